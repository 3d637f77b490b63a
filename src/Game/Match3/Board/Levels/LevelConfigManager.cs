namespace MatchGame.Common;

/// <summary>Turns a level's number into the level: numbers above the last file go round in a circle of files.</summary>
public sealed partial class LevelConfigManager : MonoSingleton<LevelConfigManager>
{
    private int circleEnd = 1000, circleStart = 356;

    /// <summary>The highest level that has a file of its own.</summary>
    public static int LevelCircleIndex => Instance.circleEnd;

    /// <summary>The last level before the circle.</summary>
    public static int LevelCircleStartIndex => Instance.circleStart;

    public static int RealLevelCircleIndex => LevelCircleIndex;

    /// <summary>The version that the shown moves of a level are kept for.</summary>
    public static int LevelVersion => Instance.localConfig.config_version;

    /// <summary>Every load reads its file anew, and no local settings are read.</summary>
    public bool TestMode { get; set; }

    public static int GetMapLevel(int levelId) => GetMapLevel(levelId, LevelCircleIndex);

    /// <summary>The level whose file serves for that number; 0 stands for the last one.</summary>
    public static int GetMapLevel(int levelId, int maxLevel)
    {
        if (levelId <= maxLevel) return levelId % maxLevel is var rest and not 0 ? rest : maxLevel;
        // A circle that ends before it starts would have no level in it.
        var start = Math.Min(LevelCircleStartIndex, maxLevel - 1);
        return start + 1 + (levelId - maxLevel - 1) % (maxLevel - start);
    }

    /// <summary>No level of the road is a bonus level.</summary>
    public static bool NextLevelIsBonusLevel(int level) => false;

    public string GetLevelCircleIndex() => circleEnd.ToString();

    public void SetMaxCycleLevelIndex(int index) => circleEnd = index;
}
