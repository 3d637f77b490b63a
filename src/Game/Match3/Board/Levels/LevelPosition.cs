namespace LumoGame;

/// <summary>How hard a level is meant to be, as its file says.</summary>
public static class LevelPosition
{
    public const int Normal = 0, Hard = 1, SuperHard = 2;

    /// <summary>A position that the game does not know counts as normal.</summary>
    public static int Known(int position) => position is Hard or SuperHard ? position : Normal;

    /// <summary>Which of the three looks a position has; what lies beyond super hard looks like it.</summary>
    public static int Look(int position) => Math.Clamp(position, Normal, SuperHard);

    /// <summary>The look of a level, also of one past the last file.</summary>
    public static int Of(int level) =>
        Look(LevelStrategyManager.Instance.GetPosition(LevelConfigManager.GetMapLevel(level)));

    public static int WinCoins(int position) => position switch { Hard => 300, SuperHard => 350, _ => 200 };
}
