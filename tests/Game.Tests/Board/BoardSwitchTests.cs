/*
 * Checks the scene's test and automatic-play switches by their effect on small boards. The class
 * fixture hands one BoardHost to all the tests here, so what a test sets on the scene or in
 * PrefsUtils can reach the next one. Each test starts a board from text, flips its switch, plays
 * or calls the scene directly, and compares the text, the clock or the procedure.
 */
namespace Game.Tests.Board;

/// <summary>What only experiments and the developer's console switch on.</summary>
public sealed class BoardSwitchTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    [Fact]
    public void An_inhibited_generator_deals_each_of_its_colours_once_on_every_third_move()
    {
        var scene = board.Start("rb").Scene;
        GeneratorType[] types =
            [GeneratorType.Red, GeneratorType.Red, GeneratorType.Blue, GeneratorType.Green, GeneratorType.Coin];
        // The preferences are set while TestMode is still off, and the null below shows that they
        // do nothing without it.
        PrefsUtils.SetInt("InhibitionCombo_ForTest", 1);
        PrefsUtils.SetInt("InhibitionCombo_Percent_ForTest", 100);
        Assert.Null(Next(3, types));

        scene.TestMode = true;
        // Three calls on move 3 use up the three colours, although Red is listed twice, and Coin
        // is not dealt. Move 4 is no third move; move 6 is, but types[3..] leaves just Green and
        // Coin, and nothing comes.
        GeneratorType?[] dealt = [Next(3, types), Next(3, types), Next(3, types)],
            spared = [Next(4, types), Next(6, types[3..])];
        // Switched off before the assertions, so that a failing one cannot leave the mode on for
        // the next test.
        scene.TestMode = false;

        Assert.Equal([GeneratorType.Blue, GeneratorType.Green, GeneratorType.Red], dealt.Order());
        Assert.Equal([null, null], spared);

        GeneratorType? Next(int move, GeneratorType[] kinds) =>
            scene.GetGeneratorTypeByInhibitionCombo(move, 0, kinds, out var type) ? type : null;
    }

    [Fact]
    public void A_lone_colour_bomb_stays_in_the_test_mode()
    {
        var scene = board.Start("*rr").Scene;

        scene.TestMode = true;
        board.Play(0, 0);
        scene.TestMode = false;

        Assert.Equal("*rr", board.Text);
    }

    [Fact]
    public void The_last_refill_brings_a_pair_of_special_pieces_once_and_not_in_the_next_level()
    {
        // The order of the runs matters: level 5 gets its pair, its second run none, level 6 right
        // after it none, and level 7 a pair again.
        Assert.Equal([2, 0, 0, 2], new[] { 5, 5, 6, 7 }.Select(SpecialsAfterLastMove));

        int SpecialsAfterLastMove(int number)
        {
            var level = BoardText.Parse("r^/r/b");
            level.limit = 1;
            board.Start(level, number: number).Tap(0, 0).Host.RunUntil(() => board.Scene.AnyFalling, 1);
            // Called while pieces are still falling after the only move, hence the wait above; the
            // specials are counted after the board has come to rest.
            board.Scene.GiveStayTimePair();
            Assert.None(board.Rest().Faults());
            return board.Scene.tiles.Count(MatchGameScene.IsSpecialCandy);
        }
    }

    [Fact]
    public void Auto_play_clears_the_board_at_speed_and_stops_after_its_last_level()
    {
        var scene = board.Start("rbG/gyX").Scene;
        scene.AutoMatchState = true;
        scene.AutoReachLevel = 1;

        scene.AutoMatch();
        // No two neighbours match, so a tap could clear nothing here. The text is read without
        // running a frame, so AutoMatch has to clear the candies within the call.
        Assert.Equal(("..G/..X", 5f), (board.Text, board.App.Clock.Scale));

        // Level 2 lies beyond AutoReachLevel, so the board must stay as dealt and the clock return
        // to normal speed.
        board.Start(BoardText.Parse("rb"), number: 2);
        Assert.Equal(("rb", 1f, false), (board.Text, board.App.Clock.Scale, scene.AutoMatchState));
    }

    [Fact]
    public void The_whole_board_test_explodes_until_the_goals_are_met_and_then_moves_on()
    {
        var level = BoardText.Parse("rb/br");
        level.goals = [new CollectCandyGoal { candyType = CandyColor.Red, amount = 2 }];
        var scene = board.Start(level).Scene;

        scene.FullScreen(2);
        // Both reds are gone after the first blast, yet play goes on; the level changes with the
        // second call.
        Assert.Equal(("../..", GameProcedure.Playing), (board.Rest().Text, scene.gameProcedure));
        scene.FullScreen(2);
        board.Host.Run(2);
        scene.Test_NoEndGame = false;

        Assert.Equal(2, scene.currentSelectLevel);
    }
}
