/*
 * Has the home screen refresh the wheel's entry at two events.
 */
namespace LumoGame;

public sealed class LuckySpinAtHome : IHomeFeature
{
    public void Join(HomeHooks home) =>
        home.RefreshOn("LuckySpinEntry", Constant.Event.UIMainButtonRefresh, Constant.Event.GetCommonBootServerData);
}
