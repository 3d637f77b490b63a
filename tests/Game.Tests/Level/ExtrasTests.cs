/*
 * Checks what is laid on a board besides its own pieces: chosen boosters, the gift for wins in a
 * row, gifts with moves, and the bomber plane. A test starts a board from text, triggers the extra
 * on the scene and lets the host run until flags clear or the board rests. Then it compares the
 * special pieces through Specials. The board comes from a class fixture and the chosen boosters
 * lie in a static list, so state can pass from one test to the next unless it is cleared.
 */
namespace Game.Tests.Level;

public sealed class ExtrasTests(Boards boards) : IClassFixture<Boards>
{
    private static readonly BoosterType[] Three =
        [BoosterType.BoardHorizontalBomb, BoosterType.BoardRoundBomb, BoosterType.BoardColorBomb];

    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    /// <summary>
    /// Picks the special signs out of the board's text and sorts them by character code, so * comes
    /// before -, then @, then |. Positions are chosen at random, and sorting makes the result
    /// comparable.
    /// </summary>
    private string Specials => string.Concat(board.Text.Where("-|@*".Contains).Order());

    [Theory]
    [InlineData("rrbg/gybg", "*-@", 1)]
    [InlineData("rrbvgv/gvyvbvgv", "", 0)]
    public void Chosen_boosters_are_placed_and_paid_only_when_there_is_room_for_all(string rows,
        string specials, int paid)
    {
        board.Start(rows);
        var stock = BoosterHelper.AddAmount(BoosterType.BoardRoundBomb, 2, "test");
        BoosterHelper.SpawnBoardBoosterList.AddRange(Three);
        Scene.CheeckAndShowExtra();
        board.Rest();
        // The list is static and shared, so what is left in it would come along into the next
        // board.
        BoosterHelper.SpawnBoardBoosterList.Clear();
        // Only the round bomb's stock is compared. On the second board three boosters do not fit,
        // so none is placed and none is paid, rather than a part of them.
        Assert.Equal((specials, stock - paid), (Specials, BoosterHelper.GetStock(BoosterType.BoardRoundBomb)));
        Assert.None(board.Faults());
    }

    [Theory]
    [InlineData(50, 1, "@")]
    [InlineData(50, 5, "*--@@")]
    [InlineData(49, 5, "")]
    public void The_gift_for_wins_in_a_row_holds_the_board_until_it_is_unpacked(int level, int wins, string specials)
    {
        board.Start(BoardText.Parse("rrbg/gybg"), number: level);
        ConsecutiveSuccessHelper.Instance.ConsecutiveSuccessCount = wins;
        Scene.CheeckAndShowExtra();
        Assert.True(board.Host.RunUntil(() => !Scene.GetFlags(Flag.BlockUserInputFlags)));
        Assert.Equal((specials, 0), (Specials, Scene.gameUi.boosterFlyParent.ChildCount));
        Assert.None(board.Rest().Faults());
    }

    [Fact]
    public void The_menu_stays_shut_while_a_booster_is_placed()
    {
        board.Start("rrbg/gybg");
        Scene.PlayAddExtraBoardProp(Scene.GetRandomCanRepleaceCandys(1)[0], BoosterType.BoardRoundBomb);
        // This click falls while the booster is still on its way and must be ignored; the same
        // click after the rest opens the page.
        Scene.topBarUI.OnSettingBtnClick();
        Assert.False(Scene.topBarUI.settingPage.Active);
        board.Rest();
        Scene.topBarUI.OnSettingBtnClick();
        Assert.True(Scene.topBarUI.settingPage.Active);
    }

    [Fact]
    public void Boosters_and_five_more_moves_wait_for_the_lesson()
    {
        BoosterHelper.SpawnBoardBoosterList.Add(BoosterType.BoardColorBomb);
        BoosterHelper.AddStep5Booster = true;
        // Takes the move limit before the extras are asked for, so that the five moves can be told
        // from those of the level.
        var moves = board.Start(3, withLesson: true).Scene.currentLimit;
        Scene.CheeckAndShowExtra();
        board.Host.Run(2);
        Assert.Equal(("", moves), (Specials, Scene.currentLimit));

        // Ending the lesson releases what was held back: the color bomb, seen as *, and the five
        // moves.
        Scene.guideManager.EndGuide(true);
        board.Rest().Host.Run(1);
        Assert.Equal(("*", moves + 5), (Specials, Scene.currentLimit));
    }

    [Theory]
    [InlineData("rrbg/gybg", 5, 3)]
    [InlineData("rrbg/gybg", 0, 3)]
    [InlineData("rbv-", 5, 2)]
    [InlineData("-bv-", 0, 2)]
    public void A_gift_holds_the_board_until_all_that_fits_has_arrived(string rows, int moves, int specials)
    {
        var calls = 0;
        board.Start(rows).Scene.PlayAddStepsAndBoosterAnimation([BoosterType.MagicWand, .. Three], moves,
            () => calls++);
        board.Host.RunUntil(() => !Scene.GetFlag(Flag.AddBoardBooster));
        Assert.Equal((1, specials), (calls, Specials.Length));
        Assert.None(board.Faults());
    }

    [Theory]
    [InlineData("r1r1bgy1/gyb1gr/rbyrb1", true)]
    [InlineData("r1/r1/b1", true)]
    [InlineData("XX/XX", false)]
    public void The_plane_always_hands_the_board_back(string rows, bool hits)
    {
        var calls = 0;
        var before = board.Start(rows).Text;
        Scene.SwitchProcedure(GameProcedure.End);
        Scene.gameUi.BomberPlane(() => calls++);
        board.Rest().Host.Run(2);
        Assert.Equal((1, hits, 0), (calls, board.Text != before, Scene.gameUi.boosterFlyParent.ChildCount));
        Assert.None(board.Faults());
    }
}
