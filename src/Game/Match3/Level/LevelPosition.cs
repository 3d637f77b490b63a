namespace LumoGame;

/// <summary>How hard a level is meant to be, as its file says.</summary>
public static class LevelPosition
{
    public const int Normal = 0, Hard = 1, SuperHard = 2;

    /// <summary>A position that the game does not know counts as normal.</summary>
    public static int Known(int position) => position is Hard or SuperHard ? position : Normal;

    public static int WinCoins(int position) => position switch { Hard => 300, SuperHard => 350, _ => 200 };
}
