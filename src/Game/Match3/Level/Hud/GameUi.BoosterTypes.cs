using System.Collections.Immutable;

namespace MatchGame.UI;

public sealed partial class GameUi
{
    private const int UnknownBooster = 1;

    // The boosters of the start dialog come before the tools of the bar.
    private static readonly ImmutableArray<BoosterType> BoosterOrder =
        [BoosterType.BoardHorizontalBomb, BoosterType.BoardRoundBomb, BoosterType.BoardVerticalBomb,
            BoosterType.BoardColorBomb, BoosterType.MagicWand, BoosterType.Lollipop, BoosterType.Bomb,
            BoosterType.Switch, BoosterType.ColorBomb];

    /// <summary>The place of a booster among the pictures of all.</summary>
    public static int GetIndexByCandyBoosterType(BoosterType type) =>
        BoosterOrder.IndexOf(type) is >= 0 and var place ? place : UnknownBooster;

    /// <summary>The booster of the start dialog that does what a tool does.</summary>
    public static BoosterType GetIndexByCandyBoosterType2(BoosterType type) => type switch
    {
        BoosterType.Bomb => BoosterType.BoardRoundBomb,
        BoosterType.Switch => BoosterType.BoardVerticalBomb,
        BoosterType.ColorBomb => BoosterType.BoardColorBomb,
        _ => BoosterType.BoardHorizontalBomb,
    };
}
