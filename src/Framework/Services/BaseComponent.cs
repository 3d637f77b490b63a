namespace Framework;

public enum ResourceMode { Unspecified, Package, Updatable, UpdatableWhilePlaying }

/// <summary>Frame rate and speed of the game, and where its assets come from.</summary>
public sealed class BaseComponent : FrameworkComponent
{
    /// <summary>A lower bound: the display sets the pace.</summary>
    public int FrameRate { get; set; } = 60;

    public int QualityLevel { get; set; } = 5;

    public ResourceMode ResourceMode { get; set; } = ResourceMode.Package;

    public float GameSpeed
    {
        get => Node.App.Clock.Scale;
        set => Node.App.Clock.Scale = Math.Max(0, value);
    }

    public void ResetNormalGameSpeed() => GameSpeed = 1;
}
