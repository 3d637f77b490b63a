/*
 * Shows the rush on the hub by reading CoinRushManager afresh at each fill, and leads a click to
 * the run, to the start dialog or to a toast.
 */
namespace LumoGame;

/// <summary>The rush on the hub: the time left today, or the steps of the run.</summary>
public sealed class CoinRushCell : EventEntry<CoinRushCell>
{
    private const string TextDoneToday = "30145";

    /// <summary>For diamonds, and for coins.</summary>
    public Sprite[] sprIcons = [], sprWinks = [];

    protected override bool IsShown => Rush.Enable;

    protected override int[] RefreshedBy => [Constant.Event.CoinRushUpdate];

    private static CoinRushManager Rush => CoinRushManager.Instance;

    protected override void Fill()
    {
        // The rush type is the index, so both arrays need the picture for Gem at 0 and for Coin at
        // 1.
        View.ShowPicture(sprIcons[(int)Rush.RushType], sprWinks[(int)Rush.RushType]);
        if (Rush.IsPotOwed) View.ShowCaption(null);
        else View.ShowTime(CoinRushManager.GetTodayLeftTime);
        // A run shows its steps, such as 3 of 7; without one, only the dot can appear.
        View.Show(Rush.HasStart
            ? new EntryState(Rush.CurrentLevel, Rush.Current_Max_Level)
            : new EntryState(Dot: Rush.TodayGetGemRewardCount < Rush.Current_Daily_Max_Reward_Count),
            isNew: Rush is { HasStart: false } or { CurrentLevel: 0 });
    }

    protected override void OnClick()
    {
        // An owed pot is passed as a level success, so the last climb plays again and can lead to
        // the win.
        if (Rush.HasStart) Rush.CheckShowDialog(Rush.IsPotOwed, null);
        else if (Rush.CanStart) GameEntry.UI.OpenUIForm(UIFormType.CoinRushStartDialog);
        else UIManager.ToastLocalized(TextDoneToday);
    }
}
