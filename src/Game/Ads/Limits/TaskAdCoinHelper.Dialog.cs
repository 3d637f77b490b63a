/*
 * Decides whether a separate coin dialog may appear, from the server's rules, a daily count and
 * two saved time stamps, and draws its reward. AddShowTimeCount feeds both the pause and the daily
 * limit that CanShowAdCoinDialog checks, and RefreshTaskDialogOrder stores the coins that
 * GetAdTaskDialogCoinCount later reads.
 */
namespace LumoGame;

// The rules for the same offer in a dialog of its own. They are the server's, and no screen asks for them at present.
public sealed partial class TaskAdCoinHelper
{
    private const string kAdCoinDialogShowTimeStamp = "kAdCoinDialogShowTimeStamp", TextToday = "10498";

    private readonly DailyCounter AdCoinDialogShowTimeCounter = new("kAdCoinDialogShowTimes");

    public int AddCoinDialogPurchaseOrderIndex { get; private set; }

    private static CommonBootCoinTaskModel? Rules => ProxyManager.TaskAddCoinProxy.Model.ServerModel;

    public bool CanShowAdCoinDialog(IEnumerable<DressUpSectionModel> list) =>
        Rules is { dialog: { enable: true } dialog } rules && !IsReachShowTimesLimit()
        && DurationFromLastShowAdDialog() >= dialog.interval
        && SecondsSince(kAdCoinInsertAdCellTimeStamp) >= rules.interval
        && AdManager.Instance.hasCachedAds(ADType.Reward) && !StoryLineManager.Instance.IsFirstChapter()
        && list.All(IsTooDear);

    /// <summary>
    /// Without server rules the limit is 0, which any count reaches, so the dialog stays shut.
    /// </summary>
    public bool IsReachShowTimesLimit() => AdCoinDialogShowTimeCounter.Count() >= (Rules?.dialog?.pop_limit ?? 0);

    public long DurationFromLastShowAdDialog() => SecondsSince(kAdCoinDialogShowTimeStamp);

    public void AddShowTimeCount()
    {
        App.Current.Store.SetLong(kAdCoinDialogShowTimeStamp, TimeUtils.GetTimeStamp(true));
        AdCoinDialogShowTimeCounter.Add();
    }

    public string GetDialogTipTxt() => "1/1 " + TextToday.ToLocalizedString();

    public int GetAdTaskDialogCoinCount() => ProxyManager.TaskAddCoinProxy.Model.TaskDialogAddCoinCount;

    /// <summary>Draws the coins of the next offer by the server's chances.</summary>
    public void RefreshTaskDialogOrder()
    {
        AddCoinDialogPurchaseOrderIndex++;
        double roll = App.Current.Rules.Range(1, 101);
        // Each rate takes its share off the roll until nothing is left: with rates 0.2, 0.3 and
        // 0.5, a roll of 45 falls to 25, then to -5, and picks the second. If none matches, the
        // fixed 100 coins are used.
        var drawn = Rules?.dialog?.coin?.Find(choice => (roll -= choice.rate * 100) <= 0);
        ProxyManager.TaskAddCoinProxy.SetTaskDialogCoinCount(drawn?.num ?? GetAdTaskCellCoinCount());
    }
}
