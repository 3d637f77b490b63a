namespace LumoGame;

/// <summary>
/// The shine after a store was swept. Whoever shows the floor owns it, and lends it to the floor for as long as it
/// plays.
/// </summary>
public sealed class DodOvavCleanTaskEffectPlayer(Node? effect)
{
    private const float Duration = 2;

    private readonly Node? home = effect.Alive() ? effect.Parent : null;
    private Tween? end;

    /// <param name="completed">Comes once, at the end; another play or a stop drops it.</param>
    public void Play(Node? floor, Action? completed)
    {
        Stop();
        if (!effect.Alive() || !floor.Alive())
        {
            completed?.Invoke();
            return;
        }
        effect.SetParent(floor, keepWorld: false);
        effect.SetLast();
        effect.Active = true;
        effect.PlayEffect();
        end = Motion.After(Duration, () =>
        {
            Stop();
            completed?.Invoke();
        }, realTime: true).OwnedBy(effect);
    }

    public void Stop()
    {
        end?.Kill();
        end = null;
        if (!effect.Alive()) return;
        effect.StopEffect(clear: true);
        effect.Active = false;
        if (home.Alive()) effect.SetParent(home, keepWorld: false);
    }
}
