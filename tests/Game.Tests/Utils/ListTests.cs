/*
 * Pins down the list helpers, which read, move, pick and shuffle, and three lists with rules of
 * their own. ListOfList shows several lists as one, while SlotList and PooledList keep cells as
 * nodes under a parent and hide spare ones for later use. Shown counts the active nodes, so the
 * tests can tell cells that exist from cells that are seen. Slots prepares a SlotList, with cells
 * already in place if asked.
 */
namespace Game.Tests;

public sealed class ListTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    private sealed class Cell : Component;

    [Fact]
    public void Tolerant_reads()
    {
        List<string> list = ["a", "b", "c"];
        // An index below the range gives the first item, and one above it the last.
        Assert.Equal("abc", list.SafeGet(-5) + list.SafeGet(1) + list.SafeGet(7));
        Assert.Null(((List<string>?)null).SafeGet(0));
        Assert.Equal([true, false, true],
            [((List<string>?)null).IsErrorIndex(0), list.IsErrorIndex(2), list.IsErrorIndex(3)]);
        int[] array = [7, 8, 9], empty = [];
        // With nothing to fall back on, an empty array gives the default value and the index -1.
        Assert.Equal([7, 9, 0, -1], [array.SafeGet(-3), array.SafeGet(5), empty.SafeGet(2), empty.SafeIndex(10)]);
        // CatchGet falls back to the last item too, but logs an error. A count of 1 also shows
        // that the reads above logged none.
        Assert.Equal(9, array.CatchGet(4, "levels"));
        Assert.Equal(1, host.App.Log.Errors);
    }

    [Fact]
    public void Removals_and_moves()
    {
        List<int> list = [1, 2, 3, 4], target = [0];
        // The matches are taken out from the end, so 4 comes before 2.
        Assert.Equal([4, 2], list.Pick(static n => n % 2 == 0));
        Assert.Equal([1, 3], list);
        // Asked for 5 with 2 left, it moves those two and keeps their order.
        list.RemoveLastTo(target, 5);
        Assert.Equal([0, 1, 3], target);
        // The last item fills the gap, which turns 0, 1, 3 into 3, 1. The count is read after the
        // removal, as a tuple is evaluated from left to right.
        Assert.Equal((0, 2), (target.BreakOrderRemoveAt(0), target.Count));
        Assert.Equal([3, 1], target);
        // The old items are replaced, not added to.
        target.Full(9, 3);
        Assert.Equal("9,9,9,", target.LogAll(static n => $"{n}"));
    }

    [Fact]
    public void Weights_decide_random_picks()
    {
        List<string> items = ["a", "b", "c"];
        // A single weight above zero leaves one possible answer, so chance cannot break the test;
        // the rounds would show a stray pick.
        for (var i = 0; i < 50; i++)
        {
            Assert.Equal(1, items.GetRandomIndex([0, 5, 0]));
            Assert.Equal("c", items.GetRandom([0, 0, 1000]));
            Assert.Equal("c", items.ToArray().RandomOne([0, 0, 5f]));
        }
        // Without any weight the index is -1, but GetRandom still gives the first item.
        Assert.Equal(-1, items.GetRandomIndex([0, 0, 0]));
        Assert.Equal("a", items.GetRandom([0, 0, 0]));
    }

    [Fact]
    public void Random_handling_splits_the_whole_list()
    {
        List<int> items = [0, 1, 2, 3, 4], chosen = [], others = [];
        Assert.True(items.TryHandleRandom(2, chosen.Add, others.Add));
        Assert.Equal((2, 3), (chosen.Count, others.Count));
        Assert.Equal(items, chosen.Concat(others).Order());
        // More than there are, or none, is refused; all five are allowed.
        Assert.Equal([false, false, true],
            [items.TryHandleRandom(6, chosen.Add, others.Add), items.TryHandleRandom(0, chosen.Add),
                items.TryHandleRandom(5, chosen.Add)]);
        // The first two come from the first call. Exactly the five items after them show that the
        // refused calls handed out nothing.
        Assert.Equal(items, chosen[2..].Order());
        items.ShuffleSelf(.5f);
        items.ShuffleFromLast(2);
        // The order is left to chance, so what counts is that no item is lost or doubled.
        Assert.Equal([0, 1, 2, 3, 4], items.Order());
    }

    [Fact]
    public void A_list_of_lists_reads_as_one()
    {
        var all = new ListOfList<char>();
        all.AddSubList(['a', 'b']);
        // An empty part in the middle must be stepped over: 'c' is still index 2.
        all.AddSubList([]);
        all.AddSubList(['c', 'd', 'e']);
        Assert.Equal((5, 'b', 'c', 2, -1), (all.Count, all[1], all[2], all.IndexOf('c'), all.IndexOf('z')));
        // Index 2 lies on the border, and the item goes to the front of the later part, not to the
        // end of the first.
        all.Insert(2, 'x');
        Assert.Equal(['x', 'c', 'd', 'e'], all.GetSubList(2));
        // There are 6 items now. Insert does not take the index behind the last; Add does that.
        Assert.Throws<IndexOutOfRangeException>(() => all.Insert(6, 'y'));
        all.RemoveAt(0);
        Assert.True(all.Remove('b'));
        Assert.Equal("xcde", string.Concat(all));
        // This goes past the outer list: the item is seen when reading, but Count stays at 4 until
        // all.Add brings it to 6.
        all.GetSubList(0).Add('z');
        Assert.Equal((4, "zxcde"), (all.Count, string.Concat(all)));
        all.Add('q');
        Assert.Equal((6, 'z'), (all.Count, all[0]));
    }

    [Fact]
    public void A_slot_list_shows_as_many_cells_as_asked()
    {
        var (list, parent) = Slots();
        list.SetCount(3);
        // Fewer cells are asked for, so two are hidden and not destroyed. GetSlot still reaches
        // them, while going through the list gives the shown one.
        list.SetCount(1);
        Assert.Equal((3, 1, 1), (parent.ChildCount, Shown(parent), list.Count()));
        Assert.NotNull(list.GetSlot(2));
        Assert.Null(list.GetSlot(3));
        list.SetCount(4);
        Assert.Equal((4, 4), (parent.ChildCount, Shown(parent)));
        // The same count again must replace a cell that was destroyed from outside.
        list.GetSlot(1)!.Node.Destroy();
        list.SetCount(4);
        Assert.Equal((4, 4), (parent.ChildCount, Shown(parent)));
        list.Clear();
        // Clear removes the nodes, yet Count keeps the number last asked for. After it the list
        // refuses SetCount.
        Assert.Equal((0, 4), (parent.ChildCount, list.Count));
        Assert.Throws<InvalidOperationException>(() => list.SetCount(1));
    }

    [Fact]
    public void A_slot_list_takes_over_cells_and_moves_one_to_the_end()
    {
        var (list, parent) = Slots(placed: 3);
        list.SetCount(2);
        // The three cells found under the parent are taken over: none is made, and one is hidden.
        Assert.Equal(3, parent.ChildCount);
        var (first, second, hidden) = (list.GetSlot(0)!, list.GetSlot(1)!, list.GetSlot(2)!);
        list.RemovePrefab(first);
        // The removed cell goes behind the others, so the formerly hidden one moves into the two
        // that count.
        Assert.Equal([second, hidden], list);
        list.Sort((a, b) => a.Node.Name.CompareTo(b.Node.Name));
        // Sorting moves the nodes as well as the list's own entries.
        Assert.Equal(["0", "1", "2"], parent.Children.Select(static n => n.Name));
        Assert.Equal(0, list.GetSlotIndex(first));
    }

    [Fact]
    public void A_pooled_list_hands_out_and_takes_back()
    {
        var parent = new Node("parent");
        var list = new PooledList<Cell>();
        // Before Init there is no template to copy, so the answer is null.
        Assert.Null(list.NewOne());
        list.Init(new Node("template").Add<Cell>(), parent);
        var first = list.NewOne()!;
        list.NewOne();
        list.NewOne();
        Assert.True(list.Remove(first));
        // The removed cell is switched off and kept behind the two in use, at index 2. There it no
        // longer counts as part of the list, so a second removal fails, and NewOne gives it out
        // again.
        Assert.Equal((2, 2, false), (list.Count, list.GetIndex(first), first.Node.Active));
        Assert.False(list.Remove(first));
        Assert.Same(first, list.NewOne());
        Assert.Equal((3, 3), (list.Count, Shown(parent)));
        Assert.True(list.RemoveFirst(static _ => true));
        Assert.Null(list[-1]);
        Assert.Null(list[3]);
        list.Clear();
        // Clear hides the cells and keeps all three nodes for later.
        Assert.Equal((0, 0, 3), (list.Count, Shown(parent), parent.ChildCount));
    }

    private static (SlotList<Cell> List, Node Parent) Slots(int placed = 0)
    {
        var parent = new Node("parent");
        // The cells must be there before Init for the list to take them over. The template has no
        // parent and so is not counted among the children.
        for (var i = 0; i < placed; i++) new Node($"{i}", parent).Add<Cell>();
        var list = new SlotList<Cell>();
        list.Init(new Node("template").Add<Cell>(), parent);
        return (list, parent);
    }

    private static int Shown(Node parent) => parent.Children.Count(static child => child.Active);
}
