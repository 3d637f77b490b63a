namespace LumoGame;

/// <summary>
/// The five tools of the bottom bar, then what is laid on the board or counts for a time. The numbers are saved.
/// </summary>
public enum BoosterType
{
    /// <summary>Clears a row.</summary>
    Lollipop,

    Bomb,

    /// <summary>Clears a column.</summary>
    Switch,

    ColorBomb,

    /// <summary>Clears one cell.</summary>
    MagicWand,

    BoardHorizontalBomb,
    BoardVerticalBomb,
    BoardRoundBomb,
    BoardColorBomb,
    Step5,
    BoardFlyBomb,
    DoubleReward,
}
