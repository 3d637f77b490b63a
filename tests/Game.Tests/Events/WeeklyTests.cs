/*
 * Checks the weekly ranking on a clock that starts on a Monday evening, so the week ends at the
 * midnight after the coming Sunday. LevelSucceed adds the player's wins, and rivals score by
 * script or by the passing of time. Claim pays a finished week and sets the score to 0 for the
 * next. Scores builds a new array at each call, so a test can keep one as the final standing.
 */
namespace Game.Tests;

public sealed class WeeklyTests() : HomeGame("level 43, date 2030-03-04 20:00, weekly")
{
    private static WeeklyCompetitionManager Week => WeeklyCompetitionManager.Instance;

    private static int[] Scores => [.. Week.GetRankList().Select(line => line.Score)];

    [Fact]
    public void In_sixty_days_each_week_pays_its_place_once()
    {
        int[] prizes = [1000, 500, 300];
        List<int> places = [];
        Assert.Equal((42, 15), (Week.Score, Scores.Length));
        for (var day = 0; day < 60; day++)
        {
            // Both are read before Claim, which changes them. The place counts from 0 and is the
            // index into prizes; below the third place ElementAtOrDefault gives 0.
            var (before, place) = (Diamonds, Week.GetUserRank());
            if (Week.Claim() is not null)
            {
                Assert.Null(Week.Claim());
                Assert.Equal((prizes.ElementAtOrDefault(place), 0, 0), (Diamonds - before, Week.Score, day % 7));
                places.Add(place);
            }
            // Weeks without wins alternate with weeks of 40 a day, so the player ends up both
            // first and below third. The claims fall on days 7 to 56, eight in all.
            for (var wins = places.Count % 2 * 40; wins > 0; wins--) Week.LevelSucceed();
            Apply("weekly-robots 10");
            if (day % 15 == 3) Restart("later 1d");
            else Apply("later 1d");
            game.Play("tap RankBtn, tap HomeBtn");
        }
        Assert.Equal((8, true, true), (places.Count, places.Contains(0), places.Max() > 2));
    }

    [Fact]
    public void Rivals_play_while_the_game_is_closed_and_nobody_scores_after_the_end()
    {
        var start = Scores.Sum();
        Restart("date 2030-03-10 23:59");
        Assert.Equal((false, true), (Week.IsOver, Scores.Sum() > start));

        Week.LevelSucceed();
        Assert.NotNull(Week.End);
        // This minute crosses midnight. After it neither a win, 400 seconds of running nor two
        // days away may move a score.
        Apply("later 1m");
        Assert.Null(Week.End);
        var final = Scores;
        Week.LevelSucceed();
        Host.Run(400, frame: 1);
        Restart("later 2d");
        Assert.Equal(final, Scores);
    }

    [Fact]
    public void It_outlasts_a_clock_that_is_set_back_and_ends_at_the_midnight_of_wherever_the_player_is()
    {
        Apply("weekly 30");
        var (score, left) = (Week.Score, Week.SecondsLeft);
        Assert.InRange(score, 30, int.MaxValue);
        Restart("later -10d");
        Restart("later 10d");
        Assert.Equal(score, Week.Score);
        Assert.InRange(left - Week.SecondsLeft, 0, 60);

        left = Week.SecondsLeft;
        Apply("travel -9");
        // Nine hours further west midnight comes nine hours later, which adds 32400 seconds.
        Assert.Equal(9 * 3600, Week.SecondsLeft - left, 0);
    }

    [Fact]
    public void A_claim_pays_before_its_show_and_gives_the_tabs_back()
    {
        game.Play("later 6d, tap RankBtn, weekly 500, later 5h");
        var due = Diamonds + 1000;
        game.Play("tap btnClaim");
        // The tap alone has paid and opened the next week; the check after the show proves that it
        // adds nothing.
        Assert.Equal((due, false), (Diamonds, Week.IsOver));
        game.Play("wait 3, tap m_BlackMask, tap HomeBtn, gone WeeklyCompetitionDialog");
        Assert.Equal(due, Diamonds);
    }

    [Fact]
    public void Who_is_far_down_waits_above_the_tabs()
    {
        Apply("weekly-robots 30");
        game.Play("tap RankBtn, wait 1, drag Ranking 0 -600, wait 1");
        var portrait = game.App.Shown("Own/Portrait/Frame")!.WorldBounds;
        var chosenTab = GameEntry.UI.GetForms<MainPageUI>().Single().Tabs.BottomSelectionBackground.WorldBounds;
        Assert.InRange(portrait.Y, chosenTab.Max.Y, float.MaxValue);
    }

    /// <summary>
    /// A base is multiplied by the rival's OriginRate of 2, or by 1.25 if the player is the target,
    /// and then shifted by the gap of 10 points times a slope. The first row gives .4 * 2 - .02 *
    /// 10 = .6.
    /// </summary>
    [Theory]
    [InlineData(true, false, 110, .4f * 2 - .02f * 10)]
    [InlineData(true, false, 90, .75f * 2 - .004f * 10)]
    [InlineData(true, true, 90, .9f * 1.25f + .006f * 10)]
    [InlineData(false, true, 110, .62f * 1.25f - .014f * 10)]
    public void A_rivals_chance_follows_its_gap_to_the_player(bool online, bool isTarget, int score, float chance)
    {
        var rival = new WeeklyCompetitionRobot { Score = score, OriginRate = 2 };
        var row = GameEntry.DataTable.Row<DRCompetition>(1)!;
        Assert.Equal(chance, Week.Rivals.Chance(rival, row, new PlayerScore(100, isTarget), online),
            4);
    }
}
