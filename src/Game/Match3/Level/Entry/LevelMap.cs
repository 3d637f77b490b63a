namespace LumoGame;

/// <summary>Where the buttons of a level map stand.</summary>
[StandsReady]
public sealed class LevelButtonPoint : Component
{
    public Node[] points = [];

    /// <summary>Written down, or else taken from the points.</summary>
    public Vector2[] poses = [];

    public Vector2[] GetPoses() =>
        poses = poses is [] ? Array.ConvertAll(points, static point => point.LocalPosition) : poses;
}

/// <summary>The pictures of a level map from one page on, and the places of the buttons on each.</summary>
[StandsReady]
public sealed class MapConfig : ISettingGroup
{
    public int startPage;
    public Sprite[] background = [];
    public LevelButtonPoint levelButtonPosConfig = null!;

    public Vector2[] GetPoses() => levelButtonPosConfig.GetPoses();
}
