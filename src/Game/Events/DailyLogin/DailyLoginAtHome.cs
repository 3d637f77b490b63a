namespace LumoGame;

public sealed class DailyLoginAtHome : IHomeFeature
{
    public void Join(HomeHooks home) =>
        home.Popups.Add(HomeStep.DailyLogin, () => DailyLoginManager.Instance.CheckShowDailyLoginDialog());
}
