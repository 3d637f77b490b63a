namespace MatchGame.Common;

/// <summary>Asks for so many frames a second when its scene starts.</summary>
[StandsReady]
public sealed class SetFps : Component
{
    public int fps = 60;

    protected override void OnStarted() => GameEntry.Base.FrameRate = fps;
}
