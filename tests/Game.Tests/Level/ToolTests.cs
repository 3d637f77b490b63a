/*
 * Uses the tools of a level on boards written as text and compares the text that is left, the
 * stock and the aiming flag. Take starts a board, sets the stock and taps the tool's button, so
 * the next tap on a cell uses the tool. The fixture's host is shared by the tests of this class,
 * which is why a test starts its own board and sets its own stock. The offer behind an empty
 * button, board boosters and the praise for big moves are checked on the same host.
 */
using Game.Tests.Board;
using Game.Tests.Resolve;
using static LumoGame.BoosterType;

namespace Game.Tests.Level;

public sealed class ToolTests(Boards boards) : IClassFixture<Boards>
{
    private const int AllToolsOpen = 31;

    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    private bool Aiming => Scene.GetFlag(Flag.OnBoosterMode);

    private void Take(BoosterType tool, CandyLevel level, int stock = 2)
    {
        board.Start(level, number: AllToolsOpen);
        // AddAmount takes a difference, so what an earlier test left is subtracted: with 5 in
        // stock and 2 wanted, -3 is added.
        BoosterHelper.AddAmount(tool, stock - BoosterHelper.GetStock(tool), "test", notify: true);
        // Comes after the stock is set, because an empty button opens the offer instead of giving
        // the tool.
        board.Host.Tap(Scene.gameUi.GetBottomBooster(tool).Node);
    }

    private void Take(BoosterType tool, string rows, int stock = 2) => Take(tool, BoardText.Parse(rows), stock);

    private BuyBoosterDialog OpenOffer(int diamonds)
    {
        // Adds only the difference to what is held, so the test begins with exactly the diamonds
        // it names.
        ProxyManager.userProxy.AddDiamond(diamonds - Diamonds);
        Take(Bomb, "rrb", stock: 0);
        board.Host.Run(.5f);
        Assert.True(UIManager.TryGetUIForm<BuyBoosterDialog>(UIFormType.BuyBoosterDialog, out var offer));
        return offer;
    }

    /// <summary>
    /// Cells count from the top left, and candies fall into what was cleared. The wand takes one
    /// cell, the comb (Lollipop) a row and Switch a column. The bomb takes five by five without the
    /// corners: tapped at 2,2 it leaves the r and y at the ends of the first column. ColorBomb
    /// takes every candy of the tapped colour.
    /// </summary>
    [Theory]
    [InlineData(MagicWand, "rrb/gyb", 1, 1, "r.b/grb")]
    [InlineData(MagicWand, "rrb/gyvb", 1, 1, "rrb/gyb")]
    [InlineData(MagicWand, "rrb/g-b", 1, 1, ".../rrb")]
    [InlineData(Lollipop, "rrbg/gy1bb", 3, 1, "..../rrbg")]
    [InlineData(Lollipop, "gX#Gb/rrbgg", 0, 0, ".X#G./rrbgg")]
    [InlineData(Lollipop, "r/r/b", 0, 2, "./r/r")]
    [InlineData(Switch, "rrb/gyb/byg", 1, 0, "r.b/g.b/b.g")]
    [InlineData(Switch, "rrb", 2, 0, "rr.")]
    [InlineData(Bomb, "rrbbgg/rbbbbg/gbbbbg/ybbbbg/ybbbrg", 2, 2, ".....g/.....g/.....g/r...gg/y...rg")]
    [InlineData(Bomb, "bbbg/bbbg/bbrg", 0, 0, "...g/...g/..rg")]
    [InlineData(ColorBomb, "rbbb/bbrb", 0, 0, ".b.b/bbbb")]
    public void A_tool_clears_its_shape_for_one_of_the_stock_and_no_move(BoosterType tool, string rows, int x, int y,
        string left)
    {
        Take(tool, rows);
        // The cell is tapped a second time at once, which must cost neither another tool nor a
        // move: one of two tools is left and the limit stays at 25.
        board.Tap(x, y).Play(x, y);
        Assert.Equal((left, 1, 25, false), (board.Text, BoosterHelper.GetStock(tool), Scene.currentLimit, Aiming));
        Assert.Equal(Layers.Board, Scene.rootObject.Layer);
        Assert.None(board.Faults());
    }

    /// <summary>The tap is on the first cell. The block stands in place of every gold bar.</summary>
    [Theory]
    [InlineData("JewelBoxClose", null, MagicWand, "Gb", false)]
    [InlineData("JewelBoxClose", null, MagicWand, "Gvb", true)]
    [InlineData("JewelBoxClose", null, Lollipop, "GG/bb", false)]
    [InlineData("JewelBoxClose", null, Lollipop, "Gb/bb", true)]
    [InlineData("JewelBoxClose", null, Switch, "Gb/Gb", false)]
    [InlineData("JewelBoxClose", null, Bomb, "GG.../GG..b", false)]
    [InlineData("JewelBoxClose", null, Bomb, "GGb/GG.", true)]
    [InlineData("JewelBoxOpen", null, MagicWand, "Gb", true)]
    [InlineData("CloudCreater", null, MagicWand, "Gb", false)]
    [InlineData("BoneCans", null, MagicWand, "Gb", false)]
    [InlineData("BoneCans", "Bone", MagicWand, "Gb", true)]
    [InlineData("ToteBag", null, MagicWand, "Gb", false)]
    [InlineData("Camera", "Photo", MagicWand, "Gb", true)]
    [InlineData("Camera", "Bone", MagicWand, "Gb", false)]
    [InlineData("Phonograph", null, MagicWand, "Gb", true)]
    [InlineData("Cupboard", null, MagicWand, "Gb", false)]
    public void A_tool_is_not_spent_where_it_would_do_nothing(string kind, string? goal, BoosterType tool, string rows,
        bool serves)
    {
        Take(tool, ObstacleTests.Level(kind, rows, goal));
        board.Play(0, 0);
        // The stock began at two, so one left means the tool was spent. The bomb reaches two
        // cells: the b in "GG..b" is four away and doesn't count, while the one in "GGb" does.
        Assert.Equal((serves ? 1 : 2, false), (BoosterHelper.GetStock(tool), Aiming));
        Assert.None(board.Faults());
    }

    [Fact]
    public void The_comb_is_not_spent_on_a_row_under_a_curtain()
    {
        var level = BoardText.Parse("bg/rr");
        // Indexes 0 and 1 are both cells of the upper row, so the comb finds nothing uncovered
        // there.
        foreach (var index in (int[])[0, 1]) GoalTests.Hang(level, index, count: 5, height: 1);
        Take(Lollipop, level);
        Assert.Equal(("bg/rr", 2), (board.Play(0, 0).Text, BoosterHelper.GetStock(Lollipop)));
    }

    /// <summary>The first group has hit the block; its candies still gather when the tool comes.</summary>
    [Theory]
    [InlineData("Camera", "Photo", MagicWand)]
    [InlineData("Camera", "Photo", Lollipop)]
    [InlineData("Camera", "Photo", Bomb)]
    public void A_tool_counts_on_what_was_hit_just_before(string kind, string goal, BoosterType tool)
    {
        Take(tool, ObstacleTests.Level(kind, "Grrr/Xrrr", goal));
        // With the tool still in hand the next tap would use it instead of playing the group of r.
        Scene.PutToolBack();
        board.Tap(1, 0).Host.Tap(Scene.gameUi.GetBottomBooster(tool).Node);
        // Makes sure the tool really comes while the candies gather; later the test would prove
        // nothing.
        Assert.True(Scene.GetFlag(Flag.MatchTileCreatingBooster));
        board.Play(0, 0);
        // One photo comes from the group and one from the tool, so the first hit is neither lost
        // nor counted twice.
        Assert.Equal((2, 1), (Scene.gameState.collectedObstacle[ObstacleType.Photo], BoosterHelper.GetStock(tool)));
    }

    [Theory]
    [InlineData(MagicWand, .76f)]
    [InlineData(Bomb, .8f)]
    public void A_tool_lets_the_board_explode_after_its_swing(BoosterType tool, float swing)
    {
        Take(tool, "rrb");
        // Looks .07 seconds before the end of the swing and .03 after it: for the wand at .69 and
        // .79 seconds.
        board.Tap(0, 0).Host.Run(swing - .07f);
        Assert.Equal("rrb", board.Text);
        board.Host.Run(.1f);
        Assert.StartsWith(".", board.Text);
    }

    [Fact]
    public void The_comb_spreads_floor_from_where_it_meets_it()
    {
        Take(Lollipop, "rb=gy");
        // The floor lies under the second cell only, so the first stays bare and the two after it
        // are covered.
        Assert.Equal("..=.=.=", board.Play(0, 0).Text);
    }

    [Fact]
    public void A_second_tap_on_the_button_puts_the_tool_back()
    {
        Take(Bomb, "rrb");
        board.Host.Tap(Scene.gameUi.GetBottomBooster(Bomb).Node);
        // With the bomb put back this is a plain move, which takes the pair of r and nothing from
        // the stock.
        Assert.Equal(("..b", 2), (board.Play(0, 0).Text, BoosterHelper.GetStock(Bomb)));
    }

    [Fact]
    public void A_level_against_the_clock_has_no_tools()
    {
        var level = BoardText.Parse("rrb");
        level.limitType = LimitType.Time;
        Take(Bomb, level);
        Assert.False(Aiming);
    }

    [Fact]
    public void A_tool_can_win_the_level_and_none_is_spent_or_left_in_hand_after_that()
    {
        Take(Lollipop, Player.OneTapLevel());
        board.Tap(0, 0).Host.Run(.3f);
        // A second tool is in hand when the win is settled. It has to be gone from the hand by the
        // end and still be in the stock, so only the first use is paid for.
        board.Host.Tap(Scene.gameUi.GetBottomBooster(Lollipop).Node);
        Assert.True(Aiming);
        board.Tap(0, 2).Rest();
        Assert.Equal((true, false, 1), (Scene.goalCompleted, Aiming, BoosterHelper.GetStock(Lollipop)));
    }

    [Theory]
    [InlineData(2999, 2999, 0)]
    [InlineData(6000, 3000, 3)]
    public void An_empty_button_sells_three_once_and_takes_none_in_hand(int diamonds, int left, int stock)
    {
        var offer = OpenOffer(diamonds);
        // Three cost 3000 and 6000 would pay twice, so a second sale would show as no diamonds
        // left and six bombs.
        board.Host.Tap(offer.diamondButton.Node, 2);
        board.Host.Run(3);
        Assert.Equal((left, stock, false), (Diamonds, BoosterHelper.GetStock(Bomb), Aiming));
        Assert.Equal((stock == 0, $"{stock}"),
            (offer.missing.ActiveInTree, Scene.gameUi.GetBottomBooster(Bomb).amountText.Text));
    }

    [Fact]
    public void A_level_that_ends_behind_the_offer_closes_it_unpaid()
    {
        // The diamonds are enough, but no time runs between this tap and the end of the level, so
        // the sale must be dropped.
        board.Host.Tap(OpenOffer(3000).diamondButton.Node);
        Scene.EndGame();
        board.Host.Run(3);
        Assert.Equal((3000, 0, false),
            (Diamonds, BoosterHelper.GetStock(Bomb), Player.Sees(UIFormType.BuyBoosterDialog)));
        Assert.None(board.Errors);
    }

    [Theory]
    [InlineData(BoardRoundBomb, "r@b")]
    [InlineData(BoardVerticalBomb, "r|b")]
    [InlineData(Step5, "rrb")]
    public void A_board_booster_turns_its_piece(BoosterType type, string after)
    {
        // Arguments are evaluated from left to right, so the board has been started before its
        // tile is looked up.
        new BoardItemBooster(type).Resolve(board.Start("rrb").Scene, Scene.GetTile(1, 0)!);
        Assert.Equal(after, board.Text);
    }

    [Theory]
    [InlineData(17, null)]
    [InlineData(18, "Beautiful!")]
    [InlineData(36, "Trendy!")]
    public void A_big_move_is_praised(int candies, string? word)
    {
        // The r are filled up with X to 45 cells and cut into five rows of nine: 18 make two full
        // rows, and 17 stay just below the first praise.
        var rows = new string('r', candies).PadRight(45, 'X').Chunk(9).Select(row => new string(row));
        board.Start(string.Join('/', rows)).Play(0, 0);
        Assert.Equal(word, Scene.praise.content.Active ? Scene.praise.word.Text : null);
    }
}
