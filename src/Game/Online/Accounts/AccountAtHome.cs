/*
 * Adds UserLoginEngine's TellRefusal to the home popups, at the RefusedProgress step.
 */
namespace LumoGame;

public sealed class AccountAtHome : IHomeFeature
{
    public void Join(HomeHooks home) =>
        home.Popups.Add(HomeStep.RefusedProgress, static () => UserLoginEngine.Instance.TellRefusal());
}
