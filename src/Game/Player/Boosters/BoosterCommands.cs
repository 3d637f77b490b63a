/*
 * Console commands that set or raise the stock of the bottom bar tools and of three board
 * boosters, or change how long boosters are free. The stock commands pass a rule from old amount
 * to new to Change, which hands BoosterHelper the difference. The timed ones add seconds instead
 * and leave the stock alone.
 */
using static LumoGame.DebugDialog;

namespace LumoGame;

/// <summary>What the console can do to the stock of tools and boosters.</summary>
internal static class BoosterCommands
{
    private const int FiveMinutes = 300, AllTime = 999999;
    private const string Source = "test";

    private static readonly BoosterType[] Boosters =
        [BoosterType.BoardHorizontalBomb, BoosterType.BoardRoundBomb, BoosterType.BoardColorBomb];

    private static IReadOnlyList<BoosterType> Tools => BoosterHelper.boosterTypeForGameBottom;

    public static void ClearAll()
    {
        ClearBoosterTime();
        ClearBooster();
        SetBoardBooster(0);
    }

    [Command("tools", "Set tools", BoosterGroup)]
    private static void SetBoosterInGame(int amount) => Change(Tools, _ => amount);

    [Command("addtools", "Add tools", BoosterGroup)]
    private static void AddBooster(int amount = 5) => Change(Tools, stock => stock + amount);

    [Command("booster", "99 more of each tool")]
    private static void AddBoosterbyInput() => AddBooster(99);

    [Command("clearbooster", "No tools")]
    private static void ClearBooster() => SetBoosterInGame(0);

    [Command("boosters", "Set boosters", BoosterGroup)]
    private static void SetBoardBooster(int amount) => Change(Boosters, _ => amount);

    [Command("addboosters", "Add boosters", BoosterGroup)]
    private static void AddBoardBooster(int amount = 1) => Change(Boosters, stock => stock + amount);

    [Command("boostertime", "Timed boosters", BoosterGroup)]
    private static void AddOutsideBooster(int seconds = FiveMinutes)
    {
        foreach (var type in Boosters) BoosterHelper.AddTimelimitBoardBooster(type, seconds);
    }

    /// <summary>
    /// Goes through the item rewards, with the 300 seconds as the item's amount.
    /// </summary>
    [Command("limitstep5", "Timed +5 moves", BoosterGroup)]
    private static void AddTimedMoves() =>
        ItemManager.Instance.GetReward(new RewardItem(Constant.Item.limit_Step5, FiveMinutes), Source);

    /// <summary>
    /// Time is added to the later of now and the current end, so a negative amount moves the end
    /// into the past: with 300 seconds left it lands 999699 seconds ago, and the remaining time
    /// reads 0.
    /// </summary>
    [Command("clearboostertime", "End timed ones", BoosterGroup, Deletes = true)]
    private static void ClearBoosterTime() => AddOutsideBooster(-AllTime);

    private static void Change(IEnumerable<BoosterType> types, Func<int, int> wanted)
    {
        foreach (var type in types)
        {
            // AddAmount takes a change, not a total. With 3 in stock, a wish for 10 adds 7, and a
            // wish for -5 is first raised to 0 and adds -3, so the logged amount is what really
            // changed. A difference of 0 is neither logged nor notified.
            var stock = BoosterHelper.GetStock(type);
            BoosterHelper.AddAmount(type, Math.Max(0, wanted(stock)) - stock, Source, notify: true);
        }
    }
}
