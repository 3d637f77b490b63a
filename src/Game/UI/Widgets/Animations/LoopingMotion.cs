namespace LumoGame;

/// <summary>Plays a motion while its node is shown, each time from the beginning.</summary>
public abstract class LoopingMotion : Component
{
    private Tween? running;

    public void Play()
    {
        Kill();
        running = Begin();
    }

    public void Kill() => running?.Kill();

    protected abstract Tween? Begin();

    protected override void OnEnabled() => Play();

    protected override void OnDisabled() => Kill();
}
