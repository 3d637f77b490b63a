/*
 * Checks how wins fill the light ball to ten bulbs, what a lit ball gives in the following levels,
 * and how its stronger bombs play. The first tests book results or win levels from the home
 * screen, the last two play real boards. Each test builds and disposes its own host, and many set
 * the count on the shared manager directly, before the perks are asked for or the board starts.
 */
namespace Game.Tests.Events;

public sealed class LightBallTests
{
    private static SuperLightBallManager Ball => SuperLightBallManager.Instance;

    /// <summary>
    /// With 7 bulbs the loss costs nothing, and wins at 130, 131 and 132 make ten, lit by 132. With
    /// 9 the win at 130 lights it, the loss empties it and the last win makes 1, while 130 stays
    /// noted. From level 125 one of three wins does not count, and on day 2 none does.
    /// </summary>
    [Theory]
    [InlineData("level 125, day 3", "www", 2, 0)]
    [InlineData("level 130, day 2", "www", 0, 0)]
    [InlineData("level 130, day 3, bulbs 7", "lwww", 10, 132)]
    [InlineData("level 130, day 3, bulbs 9", "wwlw", 1, 130)]
    public void Wins_light_the_ball_and_only_a_shining_one_is_lost(string situation, string plays, int count, int litBy)
    {
        using var game = new GameHost(situation).GoHome();
        foreach (var play in plays)
        {
            if (play == 'l') LevelEvents.Instance.BookLoss();
            else new LevelWin { Level = PuzzleMatchManager.CurrentLevel }.Book(isRestartApp: true);
        }
        Assert.Equal((count, litBy), (Ball.TotalSuccessCount, Ball.LastActiveLevel));
    }

    [Fact]
    public void The_next_levels_after_it_was_lit_have_more_moves_and_kinder_colours()
    {
        using var game = new GameHost("level 130, day 3, bulbs 10").GoHome();
        var perks = new[] { 0, 130, 129, 128, 127, 126 }.Select(static lit =>
        {
            Ball.LastActiveLevel = lit;
            // The level stays 130, so the lit level sets the distance: one or two levels on give
            // moves and colour help, three only moves, four nothing. ToList runs this once for
            // each value, before the asserts read it.
            return LevelEvents.Instance.AskPerks();
        }).ToList();
        Assert.All(perks, static perk => Assert.True(perk.SuperBombs));
        Assert.Equal([(0, 0), (0, 0), (5, 5), (5, 5), (5, 0), (0, 0)], perks.ConvertAll(p => (p.Moves, p.ColorHelp)));
    }

    [Fact]
    public void The_win_that_opens_it_is_told_behind_any_number_of_gains()
    {
        using var game = new GameHost("level 125, day 3, rush 2 Gem, ladder 4").GoHome();
        List<UIFormType> opened = [];
        // The listener is added before the play, so it notes each form that opens, also those
        // closed again by the end.
        EventManager.Instance.AddEventListener(Constant.Event.GUIFormOpen,
            args => opened.Add((UIFormType)(int)args![0]!));
        game.Play("win-levels, answer-all");
        Assert.Contains(UIFormType.StreakWinDialog, opened);
        Assert.Contains(UIFormType.SuperLightBallDialog, opened);
    }

    [Fact]
    public void A_last_move_is_judged_after_the_second_strike_of_two_super_bombs()
    {
        using var board = new BoardHost(situation: "level 130, day 3");
        var level = BoardText.Parse("*^*^b2^b2^X");
        // The tap spends the only move. If the level were judged before the second strike, the ice
        // goal would still be open and RunUntil would run out of time.
        level.limit = 1;
        level.goals = [new CollectElementGoal { elementType = ElementType.Ice, amount = 4 }];
        Ball.TotalSuccessCount = 10;
        board.Start(level, number: 130).Tap(0, 0);
        Assert.True(board.Host.RunUntil(() => board.Scene.goalCompleted, 8));
    }

    [Fact]
    public void A_super_bomb_takes_more_and_the_board_comes_to_rest()
    {
        using var board = new BoardHost(situation: "level 130, day 3");
        foreach (var partner in "r-@f*")
        {
            var (plain, super) = (Cleared(partner, bulbs: 0), Cleared(partner, bulbs: 10));
            // With a wrapped piece or a second bomb the plain bomb leaves nothing to take.
            Assert.True(super > plain || partner is '@'
                or '*' && super == plain, $"with {partner}: {super} against {plain}");
        }

        int Cleared(char partner, int bulbs)
        {
            // Even rows begin with "bgry" and odd ones with "rybg", so no equal pieces touch at
            // the start. Row 4 then gets the bomb in column 4 and its partner in column 5.
            var rows = Enumerable.Range(0, 9).Select(row => "bgrybgrybgry".Substring(row % 2 * 2, 9)).ToArray();
            rows[4] = $"bgry*{partner}ryb";
            var level = BoardText.Parse(string.Join('/', rows));
            // Goals of 999 are far beyond one move on 81 cells, so the level does not end before
            // the board has come to rest.
            level.goals =
                [.. level.availableColors.Select(color => new CollectCandyGoal { candyType = color, amount = 999 })];
            Ball.TotalSuccessCount = bulbs;
            board.Start(level, number: 130);
            board.Play(4, 4);
            Assert.None(board.Faults());
            return board.Scene.gameState.collectedCandies.Values.Sum();
        }
    }
}
