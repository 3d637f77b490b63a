/*
 * Checks the storm event through its manager, its level hooks and its dialog: how wins in a row
 * raise the score, when gifts and prizes are paid, and what outlasts a kill. Book feeds finished
 * levels in without playing them. Paid measures the coins around an action and CoinsUpTo reckons
 * from the data table what a score has earned, so the tests compare the money received with the
 * money owed.
 */
namespace Game.Tests;

public sealed class StreakStormTests() : HomeGame("level 40, day 3, storm")
{
    private static StreakStormManager Storm => StreakStormManager.Instance;

    [Fact]
    public void Wins_in_a_row_count_more_and_a_loss_costs_two_steps()
    {
        List<int> gains = [];
        foreach (var result in "WWWWWWLWWW")
        {
            var before = Storm.GetCurrentScore();
            Book(won: result == 'W');
            gains.Add(Storm.GetCurrentScore() - before);
        }
        // The fifth win reaches the cap of 100 and the sixth stays there. The loss adds nothing,
        // and after it two wins count 1 before one counts 5, a win more than the first climb took.
        Assert.Equal([1, 5, 10, 20, 100, 100, 0, 1, 1, 5], gains);
    }

    [Fact]
    public void In_sixty_days_it_comes_back_and_pays_every_gift_and_prize_once()
    {
        var (dice, storms, paid) = (new Random(5), 0, 0);
        for (var day = 0; day < 60; day++)
        {
            if (Storm.IsResultDue)
            {
                Book(won: true);
                var due = CoinsUpTo(Storm.GetCurrentScore()) + CoinsIn(Storm.GetPrize());
                // paid already holds the storm's coins from TakeNews. The second claim is measured
                // too, so paying twice would break the sum even if it returned null.
                paid += Paid(() => Assert.NotNull(Storm.ClaimResult())) + Paid(() => Assert.Null(Storm.ClaimResult()));
                Assert.Equal(due, paid);
                storms++;
                paid = 0;
            }
            Calendar.Instance.Look();
            Storm.BeginMatch();
            for (var level = dice.Next(30); level > 0; level--)
            {
                Book(won: dice.Next(8) > 0);
                if (Storm.IsMatching && dice.Next(9) == 0) paid += Paid(() => Storm.TakeNews());
            }
            if (day % 12 == 1) Restart("later 1d");
            else Apply("later 1d");
        }
        Assert.InRange(storms, 9, 30);
    }

    [Fact]
    public void The_row_climbs_to_its_place_and_a_kill_on_the_way_keeps_the_gifts()
    {
        Apply("storm-robots 20");
        Storm.TakeNews();
        var (oldRank, coins) = (Storm.GetCurrentRank(), Coins);
        Apply("storm-wins 8");
        game.Play("tap StreakStormEntry, wait .3");
        var ranking = GameEntry.UI.GetForms<StreakStormMainDialog>().Single().Panel.Ranking;
        Assert.Equal($"{oldRank}", ranking.Own.Place.Text);

        Host.Run(4.5f);
        var rows = ranking.Rows.FindAll<RankingRow>().Append(ranking.Own)
            .OrderByDescending(row => row.Node.AnchoredPosition.Y);
        var shown = rows.Select(row => (Place: int.Parse(row.Place.Text), row.Player.Text)).ToList();
        Assert.InRange(Storm.GetCurrentRank(), 1, oldRank - 5);
        // The rows were sorted from top to bottom. If the top one shows place 4, the comparison
        // starts at the fourth line of the list.
        Assert.Equal(Storm.GetRankList().Select((line, i) => (i + 1, line.Name)).Skip(shown[0].Place - 1)
            .Take(shown.Count), shown);

        Restart();
        Storm.TakeNews();
        // coins was noted before the wins, so their gifts must be paid exactly once over the
        // dialog, the kill and this second TakeNews.
        Assert.Equal(coins + CoinsUpTo(Storm.GetCurrentScore()), Coins);
    }

    [Theory]
    [InlineData(7, "1024402")]
    [InlineData(60, "1020601")]
    public void The_bar_promises_a_next_gift_only_while_there_is_one(int wins, string heading)
    {
        Apply($"storm-wins {wins}");
        game.Play("tap StreakStormEntry, wait 8");
        Assert.Equal(heading, game.App.Shown("Btn_ScoreReward")!.Find<StormGiftBar>()!.Heading.TextKey);
    }

    [Fact]
    public void A_result_waits_through_kills_until_it_is_claimed()
    {
        Apply("storm-wins 60");
        Restart("later 3d");
        Restart();
        var due = Coins + CoinsUpTo(Storm.GetCurrentScore()) + CoinsIn(Storm.GetPrize());
        game.Play("tap Btn_Claim");
        Assert.Equal(due, Coins);
        game.Play("settle 3MatchBtn");
        Assert.Equal((due, false), (Coins, Storm.IsEnable));
    }

    [Fact]
    public void A_level_that_was_left_by_closing_the_game_costs_the_rate()
    {
        Apply("storm 3");
        game.Play("start");
        Assert.Equal(3, Storm.GetCurrentRateIndex());
        Restart();
        Assert.Equal(0, Storm.GetCurrentRateIndex());
    }

    private static void Book(bool won)
    {
        if (won) new StreakStormLevels().BookWin(new WonLevel(40, 0, 0, Doubled: false));
        else new StreakStormLevels().BookLoss();
    }

    private static int Paid(Action claim)
    {
        var before = Coins;
        claim();
        return Coins - before;
    }

    private static int CoinsIn(IEnumerable<RewardItem> rewards) => rewards.AmountOf(Constant.Item.Coin);

    /// <summary>
    /// NeedScores is the distance from one gift to the next, so each row takes its share off score
    /// until it falls below zero. With needs of 10 and 20, a score of 25 leaves 15, then -5: one
    /// gift. The lambda changes its parameter, so the rows must be read once and in order.
    /// </summary>
    private static int CoinsUpTo(int score) => CoinsIn(GameEntry.DataTable.Rows<DRStreakStormScoreReward>()
        .TakeWhile(row => (score -= row.NeedScores) >= 0).SelectMany(row => ItemManager.String2RewardList(row.Reward)));
}
