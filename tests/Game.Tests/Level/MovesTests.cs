/*
 * Checks how the number of moves a player gets depends on win streaks, diamonds, the level's
 * position value and the config version, and which rescue pack is offered. The tests set the
 * static managers directly and then ask LevelStrategyManager or its relatives for the result.
 * GetRealSteps remembers the number it first gave for a level, so the order of calls within a test
 * matters.
 */
namespace Game.Tests.Level;

public sealed class MovesTests : HomeGame
{
    [Fact]
    public void Streaks_and_wealth_cost_moves_down_to_a_floor_and_a_level_keeps_its_first_number()
    {
        (int Level, int Limit, int Position, int Direct, int Total, int Diamonds, int Moves)[] cases =
        [
            (1, 20, 0, 0, 0, 0, 27),
            (15, 40, 0, 9, 9, 0, 40),
            (16, 40, 0, 3, 3, 0, 39),
            (120, 40, 1, 9, 12, 0, 34),
            (121, 40, 1, 0, 12, 0, 35),
            (122, 30, 1, 9, 12, 0, 27),
            (123, 40, 7, 9, 12, 0, 40),
            (50, 40, 0, 0, 15, 0, 40),
            (51, 40, 0, 0, 0, 6000, 40),
            (52, 40, 2, 0, 0, 6000, 38),
            (120, 40, 1, 0, 0, 0, 34),
        ];
        // The rows share one store and run in order. Level 120 gets 34 in its first row, and again
        // in the last one although the streaks are then 0.
        foreach (var given in cases)
        {
            PuzzleMatchManager.DirectWinStreakCount = given.Direct;
            PuzzleMatchManager.WinStreakCount = given.Total;
            ProxyManager.userProxy.Model.DiamondCount = given.Diamonds;
            var moves = LevelStrategyManager.Instance.GetRealSteps(given.Limit, given.Position, given.Level);
            // Comparing whole rows makes a failure show the inputs along with the moves.
            Assert.Equal(given, given with { Moves = moves });
        }
    }

    /// <summary>
    /// The rows sit on both sides of two thresholds: help drops from 10 to 1 at 2800 diamonds, and
    /// the moves from 40 to 38 at 5000.
    /// </summary>
    [Theory]
    [InlineData(2799, 40, 10)]
    [InlineData(2800, 40, 1)]
    [InlineData(4999, 40, 1)]
    [InlineData(5000, 38, 1)]
    public void All_diamonds_in_the_purse_make_a_level_harder_the_bought_ones_too(int diamonds, int moves, float help)
    {
        Apply($"bought 17, losses 9, diamonds {diamonds}");
        Assert.Equal(moves, LevelStrategyManager.Instance.GetRealSteps(40, LevelPosition.SuperHard, 52));
        Assert.Equal(help, MatchGameScene.ShoudldUpHigtRate(LevelPosition.SuperHard));
    }

    [Fact]
    public void A_level_keeps_its_first_number_until_the_levels_have_another_version()
    {
        // The boards of the version before were other ones.
        App.Current.Store.SetInt(LevelStrategyManager.GetShownStepCacheKey(2, 45), 27);
        PuzzleMatchManager.WinStreakCount = 9;
        // 33 and not 27 shows that the number stored under the other version is passed over; it
        // then stays 33 when the streak is gone.
        Assert.Equal(33, Moves());
        PuzzleMatchManager.WinStreakCount = 0;
        Assert.Equal(33, Moves());
        // A new config version makes the stored 33 void, so the moves are worked out anew and,
        // without a streak, remain 36.
        LevelConfigManager.Instance.localConfig.config_version++;
        Assert.Equal(36, Moves());

        static int Moves() => LevelStrategyManager.Instance.GetRealSteps(36, LevelPosition.Normal, 45);
    }

    [Fact]
    public void The_experiment_begins_at_level_26_or_later_and_spares_hard_levels()
    {
        PuzzleMatchManager.DirectWinStreakCount = PuzzleMatchManager.WinStreakCount = 6;
        Assert.Equal([0, -3, 0, -8], [Change(25, 0), Change(26, 0), Change(26, 1), Change(301, 0)]);
        // The mark set at level 15 moves the beginning from level 26 to 31, so 30 is now spared.
        LevelStrategyManager.MarkEarlyLevelStrategyAdWatched(15);
        Assert.Equal([0, -3], [Change(30, 0), Change(31, 0)]);

        // Passing 0 steps makes the result the change itself, such as -3.
        static int Change(int level, int position) =>
            LevelStrategyManager.ApplyLevelStrategyExperimentSteps(0, position, level);
    }

    /// <summary>
    /// Each word stands for one day from 0 to 7, and a dash for no pack. After a payment of 5.99
    /// there is none on day 0, pack 42 on days 1 and 2, and pack 41 from day 3.
    /// </summary>
    [Theory]
    [InlineData(2.99f, "41 41 41 41 41 41 41 41")]
    [InlineData(5.99f, "- 42 42 41 41 41 41 41")]
    [InlineData(9.99f, "- 43 43 42 41 41 41 41")]
    [InlineData(12f, "- 44 44 43 43 42 42 41")]
    public void The_rescue_pack_shrinks_with_the_days_since_the_last_purchase(float paid, string byDay) =>
        Assert.Equal(byDay, string.Join(' ', Enumerable.Range(0, 8)
            .Select(days => ReliveGift.GetReliveGiftShopId(paid, days)?.ToString() ?? "-")));
}
