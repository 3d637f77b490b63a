namespace LumoGame;

public sealed class DailyLoginAtHome : IHomeFeature
{
    private static DailyLoginManager Login => DailyLoginManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Popups.Add(HomeStep.DailyLogin, () => Login.CheckShowDailyLoginDialog());
        // The day may begin while the player is at home; if she has just come, her other popups keep their order.
        home.Listen(Constant.Event.PeriodEnded, () => home.Hub.After(0, () => Login.CheckShowDailyLoginDialog()));
    }
}
