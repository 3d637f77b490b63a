/*
 * Keeps the wheel's button at home in step with the day, and has owed spins paid out there. The
 * button shows while the feature is open and the great wheel has cells left; Fill dresses it for
 * the wheel that is next, and a click opens that wheel through the manager.
 */
namespace LumoGame;

public sealed class LuckySpinEntry : EventEntry<LuckySpinEntry>
{
    private const string TextSpin = "1007902";

    private static LuckySpinManager Spin => LuckySpinManager.Instance;

    protected override bool IsShown => Spin is { IsSpinEnable: true, ProIsFull: false };

    protected override int[] RefreshedBy =>
    [
        Constant.Event.UIMainButtonRefresh, Constant.Event.GetCommonBootServerData,
        Constant.Event.UserDataDiamondChangeNotify,
    ];

    protected override void Fill()
    {
        var isPro = Spin.CurrentVersion == LuckySpinManager.SpinVersion.Pro;
        var picture = isPro ? "art/offers/entry/spin-grand" : "art/offers/entry/spin";
        View.ShowPicture(Node.App.Sprites.Get(picture), Node.App.Sprites.Get(picture + "-2"));
        View.ShowCaption(TextSpin.ToLocalizedString());
        View.Show(new EntryState(Dot: ProxyManager.userProxy.HasDiamonds(LuckySpinManager.SPIN_COST_DIAMOND_COUNT)));
    }

    protected override void OnClick()
    {
        // The button may be out of date, so it is refreshed and the feature asked again before
        // opening.
        Refresh();
        if (!Spin.IsSpinEnable) return;
        TLog.wheel_entrance_click();
        Spin.OpenUI(SpinSource.Home);
    }
}

public sealed class LuckySpinAtHome : IHomeFeature
{
    public void Join(HomeHooks home) =>
        home.Popups.Add(HomeStep.OwedSpins, static () => LuckySpinManager.PayOwedSpins());
}
