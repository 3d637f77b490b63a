namespace LumoGame;

/// <summary>Destroys its node when that has been shown for some seconds on end.</summary>
public class AutoKill : Component
{
    public float time = 2;

    private float accTime;

    protected override void OnEnabled() => accTime = 0;

    protected override void OnUpdate()
    {
        accTime += Node.App.Clock.Delta;
        if (accTime >= time) End();
    }

    protected virtual void End() => Node.Destroy();
}
