/*
 * Loads the state of earlier versions into a store, starts the game on it and checks that purse,
 * lives, events and boosters carry on. Whole saves come from JSON files, while the other tests
 * write single old keys into the store of a running game and restart. Where a conversion could be
 * applied twice, a second restart shows that it happens once. Remaining seconds are turned into
 * end times by EndOf and printed by Wall as day and time, so expectations read like "4 12:05".
 */
using System.Text.Json.Nodes;

namespace Game.Tests.Player;

/// <summary>Saves of earlier versions, each of a player with everything running, open as they were left.</summary>
public sealed class EarlierSaveTests : HomeGame
{
    /// <summary>
    /// The order matters: the expected end times in the first test are matched to these types by
    /// position.
    /// </summary>
    private static readonly Type[] Running =
        [typeof(AlternationTurns), typeof(CollectRounds), typeof(PassSeasons), typeof(RotationTurns),
            typeof(StreakCycles), typeof(TreasureTurns), typeof(WeekEnd), typeof(LivesOverTime)];

    private static readonly BoosterType[] Free = [BoosterType.BoardHorizontalBomb, BoosterType.DoubleReward];

    private static UserModel Model => ProxyManager.userProxy.Model;

    [Theory]
    [InlineData("rests", 5421, 835, "gown", "4 19:15")]
    [InlineData("ends", 5121, 785, "half-gown", "4 19:00")]
    public void Purse_lives_looks_and_events_are_as_they_were(string save, int coins, int diamonds, string dress,
        string unlimitedUntil)
    {
        var store = new Store();
        var file = Path.Combine(Rules.Code.Root, $"tests/Game.Tests/Player/Saves/{save}.json");
        foreach (var (key, value) in JsonNode.Parse(File.ReadAllText(file))!.AsObject())
            store.SetString(key, value is JsonValue ? $"{value}" : value!.ToJsonString());
        // The running game is disposed before another is started on the prepared store.
        game.Dispose();
        game = new GameHost(store).GoHome();

        Assert.Equal((151, coins, diamonds, 2, $"maren/dress/{dress}:red"),
            (PuzzleMatchManager.CurrentLevel, Model.CoinCount, Model.DiamondCount, Model.LiveCount,
                Model.CurrentCharacter.dressSkin));
        var events = Calendar.Instance.Entries.ToDictionary(static entry => entry.GetType(), static entry => entry.Ends);
        Assert.Equal(
            ["9 18:00", "9 18:00", "24 00:00", "6 00:00", "9 18:00", "8 18:00", "10 23:59", unlimitedUntil],
            Running.Select(type => Wall(events[type]!.Value)));
        Assert.All(Free, static type => Assert.Equal("4 20:00", Wall(EndOf(type))));
        Assert.Equal((4, 50, 170, (int)VibeThemeManager.GiftType.DoubleGift),
            (EndlessTreasureManager.Instance.Data.Count, FortuneBoostManager.Instance.Data.collectedTokenNum,
                WeeklyCompetitionManager.Instance.Score, (int)VibeThemeManager.Instance.GetNowGiftType()));
        Assert.Equal((true, 1), (IAPManager.IsIAPPurchasedUser, ShopManager.Instance.GetTodayPurchaseCount(33)));
    }

    /// <summary>
    /// The pause is stored in local time under these keys. Zone -5 makes a mix-up with UTC visible,
    /// as it would shift the hour by five.
    /// </summary>
    [Fact]
    public void An_hour_away_counts_by_the_wall_clock_of_the_first_versions()
    {
        StartAs("level 40, zone -5, lives 0, items 107:7200");
        var (store, left) = (game.App.Store, TimeUtils.Now.AddHours(-1));
        var seconds = TimeUtils.GetTimeStamp(left, true);
        store.Delete("NextLifeAt");
        store.SetInt("kLiveCountingDownType", 1);
        // 300 s were left when the game was paused, and a life takes 900 s. In the 3600 s away
        // lives come at 300, 1200, 2100 and 3000 s, which makes 4; the fifth is due at 3900 s,
        // five minutes from now.
        store.SetFloat("kLiveNoFullCountDown", 300);
        store.SetLong("kLivePauseTime", left.Ticks);
        // A remainder counts from the pause: 7200 - 3600 leaves an hour, until 13:00. The time6
        // key holds an end instead, 9000 s after the pause, which is 13:30.
        store.SetFloat("num_candy_boosters_lefttime_state5", 7200);
        store.SetLong("BoardBoosterPasueTime", seconds);
        store.SetLong("num_candy_boosters_time6", seconds + 9000);
        store.SetFloat("num_candy_boosters_lefttime_state11", 60);
        Restart();
        Restart();
        Assert.Equal((4, "4 12:05"), (Model.LiveCount, Wall(EnergyCDManager.Instance.CountDownEnd!.Value)));
        BoosterType[] free = [BoosterType.BoardHorizontalBomb, BoosterType.BoardVerticalBomb, BoosterType.DoubleReward];
        Assert.Equal(["4 13:00", "4 13:30", "4 14:00"], free.Select(static type => Wall(EndOf(type))));
    }

    [Fact]
    public void Upright_lines_which_no_level_takes_along_become_lying_ones_once()
    {
        StartAs("level 40, items 9:2 10:3");
        // 2 and 3 make 5 at the first start; the second pass shows that nothing is added again.
        foreach (var _ in (int[])[1, 2])
        {
            Restart();
            Assert.Equal((5, 0), (BoosterHelper.GetStock(BoosterType.BoardHorizontalBomb),
                BoosterHelper.GetStock(BoosterType.BoardVerticalBomb)));
        }
    }

    [Fact]
    public void A_life_that_was_moved_away_as_a_clock_was_put_right_comes_back_in_its_time()
    {
        StartAs("level 40, lives 0");
        // Twenty hours is more than one refill can take, so the start cuts the wait to the full 15
        // minutes.
        game.App.Store.SetLong("NextLifeAt", TimeUtils.GetTimeStamp(true) + 20 * 3600);
        Restart();
        Assert.Equal("4 12:15", Wall(EnergyCDManager.Instance.CountDownEnd!.Value));
    }

    private static long EndOf(BoosterType type) =>
        TimeUtils.GetTimeStamp(true) + BoosterHelper.GetTimelimitBoardBooster(type);

    private static string Wall(long stamp) => $"{TimeUtils.GetDateTime(stamp):%d HH:mm}";
}
