/*
 * Names the boosters and answers questions about their stock and item ids.
 */
namespace LumoGame;

public enum BoosterType { Lollipop, Bomb, Switch, ColorBomb, MagicWand, BoardHorizontalBomb, BoardVerticalBomb, BoardRoundBomb, BoardColorBomb }

public static partial class BoosterHelper
{
    public static List<BoosterType> SpawnBoardBoosterList => [];
    public static bool AddStep5Booster { get => false; set { } }
    public static int GetBoosterCount(BoosterType type) => 0;
    /// <summary>
    /// Follows the enum's order: Lollipop is 0 + 4 = 4, BoardColorBomb 8 + 4 = 12. Reordering the
    /// names changes the ids.
    /// </summary>
    public static int GetItemIdByBoosterType(BoosterType type) => (int)type + 4;
    public static void UseBoardBooster() { }
}
