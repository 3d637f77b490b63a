/*
 * Plays boards through the bench screen: `Open` lays out a floor by script and opens it, the tests
 * drag and tap, and `ExpectRest` lets movement end and compares what is shown with the model.
 * Gestures come from script words such as `merge-drag`, or directly from the host where a test
 * must act while something still moves. In board texts `[a1]` is a full obstacle, `(a1)` a half
 * one and `a1*` a bubble.
 */
using Merge;

namespace Game.Tests.Merge;

/// <summary>A floor's board played with the pointer, as on the screen. Row 0 is the lowest.</summary>
public sealed class PlayTests() : HomeGame("level 50")
{
    private const string Boxes = "[a1] [a1] [a1] [a1] [a1] [a1] [a1]";

    private static MergeManager Manager => MergeManager.Instance;

    private static MergeBoardModel Board => Manager.CurrentBoard!;

    private static MergeBench Bench => GameEntry.UI.GetForms<MergeBench>().Single();

    /// <summary>Without what is free above and to the right.</summary>
    private static string Things =>
        string.Join(" / ", MergeBoardText.Of(Board).Split(" / ").Select(static row => row.TrimEnd('.', ' '))
            .SkipWhile(static row => row.Length == 0));

    private static string Reserve => string.Join(' ', Board.RuntimeData.ReserveItems.Select(MergeBoardText.Of));

    /// <summary>
    /// In the last case two pairs of a1 become a2 in columns 1 and 3, and these become a3 in column
    /// 3. The bubble a4* swaps with a4 instead of merging, and a merge beside `[b1]` loosens it to
    /// `(b1)`.
    /// </summary>
    [Theory]
    [InlineData("a1 . a2", "merge-drag 0 0 0 1", ". a1 a2")]
    [InlineData("a1 . a1", "merge-drag 0 0 0 2", ". . a2")]
    [InlineData("a1 . a2", "merge-drag 0 0 0 2", "a2 . a1")]
    [InlineData("a1 . (a1) [b1]", "merge-drag 0 0 0 2", ". . a2 (b1)")]
    [InlineData("a1 . (a2)", "merge-drag 0 0 0 2", "a1 . (a2)")]
    [InlineData("a8 . a8", "merge-drag 0 0 0 2", "a8 . a8")]
    [InlineData("a4* . a4", "merge-drag 0 0 0 2", "a4 . a4*")]
    [InlineData("(a1) . a4", "merge-drag 0 0 0 1", "(a1) . a4")]
    [InlineData(". . . a1 / a2 / a3", "drag Viewport 0 -300", ". . . a1 / a2 / a3")]
    [InlineData("a1 a1 a1 a1", "merge-drag 0 0 0 1, merge-drag 0 2 0 3, merge-drag 0 1 0 3", ". . . a3")]
    public void A_drop_does_what_its_cell_allows(string before, string acts, string after)
    {
        Open(before);
        game.Play(acts);
        ExpectRest();
        Assert.Equal(after, Things);
    }

    [Fact]
    public void A_quick_hand_waits_for_no_drop()
    {
        Open("a1 a2 b1");
        // a1 goes to column 3, a2 and b1 change places, then a2 goes on from column 2 to 4. No
        // wait stands between them, so a board that locked while a drop settles would lose a drag.
        Drag(0, 3);
        Drag(1, 2);
        Drag(2, 4);
        ExpectRest();
        Assert.Equal(". b1 . a1 a2", Things);

        void Drag(int column, int target) => Host.Drag(InLowestRow(column), InLowestRow(target));
    }

    [Fact]
    public void A_thing_that_still_flies_in_can_be_merged_at_once()
    {
        Open($"{Boxes} / {Boxes} / {Boxes} / {Boxes} / {Boxes} / a1 . b1 b2 b3 c1 d1", more: ", merge-boxes 1");
        Host.PushTap(HeadlessHost.MiddleOf(Bench.Gift.Node));
        // Only column 1 is free, so the box's a1 belongs there at once though its picture is still
        // on the way; the drag makes a2 of both.
        Host.Run(.05f);
        Host.Drag(InLowestRow(0), InLowestRow(1));
        Host.Run(.2f);
        Assert.Empty(Bench.Node.Find<MergeItemOverlayView>()!.Node.FindAll<MergeItemView>());
        ExpectRest();
        Assert.Equal(". a2 b1 b2 b3 c1 d1", Things.Split(" / ")[^1]);
    }

    [Fact]
    public void A_thing_that_still_flies_in_leaves_with_its_row()
    {
        const string Full = "a1 a2 a3 a4 a5 a6 a7";
        Open($"{Full} / {Full} / {Full} / {Full} / {Full} / a2", floor: 104, ", merge-reserve b1, merge-boxes 1");
        // The first tap brings b1 from the reserve, the second opens the box.
        Host.PushTap(HeadlessHost.MiddleOf(Bench.Gift.Node));
        Host.Run(.4f);
        Host.PushTap(HeadlessHost.MiddleOf(Bench.Gift.Node));
        // Polls for up to 50 × .02 = 1 second for the rows to start moving.
        for (var i = 0; i < 50 && !Bench.Commands!.IsViewportAdvanceAnimating; i++) Host.Run(.02f);
        Host.Run(.05f);
        var flying = Bench.Node.Find<MergeItemOverlayView>()!.Node.FindAll<MergeItemView>().ToList();
        Assert.Equal((3, 3), (flying.Count, flying.DistinctBy(static copy => copy.ViewId).Count()));
        ExpectRest();
    }

    [Fact]
    public void What_finds_no_cell_waits_in_the_reserve_and_comes_back_when_there_is_room()
    {
        Open($"{Boxes} / {Boxes} / {Boxes} / {Boxes} / a1 a2 a1 a5 a5 a2 a1 / a2 a1 a2 a1 a2 a1 a2");
        // Making a6 also brings c1 and d1: c1 takes the cell the drag left, and d1 finds the board
        // full.
        game.Play("merge-drag 1 3 1 4");
        Assert.True(Bench.Commands!.IsInteractionLocked);
        ExpectRest();
        Assert.Equal(("a1 a2 a1 c1 a6 a2 a1 / a2 a1 a2 a1 a2 a1 a2", "d1"), (Things.Split("[a1] / ")[^1], Reserve));
        // The first tap finds no room. The merge empties column 1, the second tap puts d1 there,
        // and the third changes nothing on the full board.
        game.Play("tap Gift, merge-drag 0 1 0 3, tap Gift, tap Gift");
        ExpectRest();
        Assert.Equal(("a1 a2 a1 c1 a6 a2 a1 / a2 d1 a2 a2 a2 a1 a2", ""), (Things.Split("[a1] / ")[^1], Reserve));
    }

    [Fact]
    public void A_cleared_board_moves_on_as_far_as_its_floor_says()
    {
        Open("c1 c2 / b1 b2 b3 / a1 a2 . a5 (a5)", floor: 104);
        var counts = new List<int>();
        Bench.Commands!.ReserveItemsChanged += items => counts.Add(items.Count);
        game.Play("merge-drag 0 3 0 4");
        ExpectRest();
        // Clearing the obstacle moves the view up two rows. Their six things and the c1 and d1
        // that a6 brings make eight, added to the reserve one at a time.
        Assert.Equal((2, "a1 a2 a6 b1 b2 b3 c1 d1"),
            (Board.VisibleStartRow, string.Join(' ', Reserve.Split(' ').Order())));
        Assert.Equal(Enumerable.Range(1, 8), counts.Distinct());
        var last = Board.RuntimeData.ReserveItems[^1];
        // The reserve gives out its last thing first.
        game.Play("tap Gift");
        Assert.Contains(Board.VisibleCells, cell => cell.Item == last);
        game.Play("merge-expect 0 c1 c2, merge-drag 0 0 0 1, merge-expect 0 c2 c1");
    }

    [Fact]
    public void Rows_that_are_due_wait_for_the_hand()
    {
        Open("a1 a2", floor: 104, ", merge-reserve b1");
        game.Play("tap Gift, wait .1");
        game.App.Input.Press(InLowestRow(0));
        Host.Run(.1f);
        game.App.Input.Move(InLowestRow(3));
        // The held a1 keeps the rows back for these three seconds; they move only after the
        // release. Dropped in column 3, a1 follows a2 into the reserve.
        Host.Run(3);
        Assert.Equal(0, Board.VisibleStartRow);
        game.App.Input.Release(InLowestRow(3));
        ExpectRest();
        Assert.Equal((2, "a2 a1"), (Board.VisibleStartRow, Reserve));
    }

    [Fact]
    public void Things_can_be_moved_without_a_pointer()
    {
        Open("a1 a2 . a2");
        var presenter = (MergePresenter)Bench.Commands!;
        Assert.Equal(MergeMoveResultType.Success, presenter.TryMoveItem(0, 0, 0, 2));
        Assert.Equal(MergeSwapResultType.Success, presenter.TrySwapItems(0, 2, 0, 3));
        // By now columns 1 and 2 hold a2 and column 3 holds a1: a plain move needs an empty
        // target, and a swap needs two different things.
        Assert.Equal((MergeMoveResultType.TargetOccupied, MergeSwapResultType.ItemsMatch),
            (presenter.TryMoveItem(0, 1, 0, 3), presenter.TrySwapItems(0, 1, 0, 2)));
        ExpectRest();
        Assert.Equal(". a2 a2 a1", Things);
    }

    [Fact]
    public void New_things_end_whatever_the_board_still_shows()
    {
        Open("a1 a1 a4 a4");
        game.Play("merge-drag 0 2 0 3, merge-board 101 b1 b2 b3 b4");
        // Asked at once, without running time: the new board must end the lock along with the
        // unfinished merge.
        Assert.False(Bench.Commands!.IsInteractionLocked);
        ExpectRest();
        Assert.Equal("b1 b2 b3 b4", Things);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nothing_is_astray_after_a_hasty_hand(int seed)
    {
        const string Full =
            "a4 a4 a5 a5 a6 a6 a7 / a7 b1 b1 c1 c1 d1 d1 / a4* . a5* a1 a1 a2 a2 / a1 a1 . . (a1) (a2) a3";
        Open($"{Boxes} / {Boxes} / {Full}", floor: 104, ", merge-boxes 50, coins 9000");
        var (chance, input, viewport) = (new Random(seed), game.App.Input, Bench.Viewport);
        for (var i = 0; i < 300; i++)
        {
            input.Press(Anywhere());
            Host.Run(chance.NextSingle() * .1f);
            if (chance.Next(3) > 0) input.Move(Anywhere());
            Host.Run(chance.NextSingle() * .1f);
            input.Release(Anywhere());
            Host.Run(chance.NextSingle() * chance.NextSingle() * .5f);
            if (chance.Next(4) == 0) Host.PushTap(HeadlessHost.MiddleOf(Bench.Gift.Node));
        }
        game.Play("settle Gift");
        ExpectRest();
        var left = (MergeBoardText.Of(Board), Reserve);
        // The reopened board must equal the one left on screen, so saving has to keep up with the
        // hasty hand too.
        Restart();
        game.Play("merge-open 104, wait .5");
        Assert.Equal(left, (MergeBoardText.Of(Board), Reserve));

        // The factor 1.1 lets points fall up to a tenth past the viewport's far edges.
        Vector2 Anywhere() =>
            viewport.ToScreen(viewport.Rect.Lerp(new Vector2(chance.NextSingle(), chance.NextSingle()) * 1.1f));
    }

    /// <summary>
    /// Aims at a cell's middle in a view of 7 by 6: column 3 gives 3.5/7 = .5 across and .5/6 up.
    /// </summary>
    private static Vector2 InLowestRow(int column) =>
        Bench.Viewport.ToScreen(Bench.Viewport.Rect.Lerp(new Vector2((column + .5f) / 7, .5f / 6)));

    private void Open(string things, int floor = 101, string more = "") =>
        game.Play($"merge-board {floor} {things}{more}, merge-open {floor}, wait .5");

    /// <summary>
    /// Whatever was done, in the end every thing is seen in its cell, and nothing holds up the screen.
    /// </summary>
    private void ExpectRest()
    {
        Host.Run(4);
        Assert.False(Bench.Commands!.IsInteractionLocked || Bench.Commands.IsGiftBoxItemAnimating);
        var seen = Bench.Node.FindAll<MergeItemView>().ToList();
        // An equal count speaks against views missing or left behind; the loop then checks each
        // view against the cell it claims.
        Assert.Equal(Board.VisibleCells.Count(static cell => !cell.IsEmpty), seen.Count);
        Assert.All(seen, static view =>
        {
            var (row, column) = view.Cell!.Value;
            var item = Board.GetCell(row, column)!.Item!;
            Assert.Equal((item.ItemId, item.IsBubble, false, false),
                (view.Data!.ItemId, view.Data.IsBubble, view.IsHidden, view.IsMoving));
        });
    }
}
