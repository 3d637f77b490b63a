namespace LumoGame;

/// <summary>Runs routines for code that has no component of its own.</summary>
public sealed class CoroutineHelper : MonoSingleton<CoroutineHelper>
{
    public void DoActionDelay(float delay, Action? action) => this.Delay(delay, action);
}
