namespace LumoGame;

/// <summary>Destroys its node when that has been shown for some seconds on end.</summary>
public sealed class AutoKill : Component
{
    public float time = 2;

    private float accTime;

    protected override void OnEnabled() => accTime = 0;

    protected override void OnUpdate()
    {
        accTime += Node.App.Clock.Delta;
        if (accTime >= time) Node.Destroy();
    }
}
