/*
 * Checks how layout groups, size fitters and aspect fitters place and size nodes. Each test builds
 * a small tree, lets the layout run, either at once through RebuildLayout or in a frame through
 * host.Step, and then compares the outcome. Slots writes the children's places as "start+length"
 * text, so that one string holds a whole row or column. The test runner creates the class anew for
 * each case, so no case sees the host or the nodes of another.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class ArrangingTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>A text in small: so many units long, broken into lines of 10 units height.</summary>
    private sealed class Lines(float length) : Component, ILayoutElement
    {
        /// <summary>
        /// The height depends on the width the node has at that moment, so a layout must settle
        /// widths before it asks for heights. 200 units in a width of 80 need 2.5 lines, rounded up
        /// to 3, so 30. The lower bound of 1 avoids a division by zero.
        /// </summary>
        public float PreferredSize(Axis axis) =>
            axis == Axis.Horizontal ? length : 10 * MathF.Ceiling(length / Math.Max(1, Node.Width));
    }

    private static Node Cell(Node parent, float width, float height) =>
        new("cell", parent) { Size = new Vector2(width, height) };

    private static T Group<T>(float width, float height, Action<T>? set = null) where T : LayoutGroup, new()
    {
        var group = new Node("group") { Size = new Vector2(width, height) }.Add<T>();
        set?.Invoke(group);
        return group;
    }

    /// <summary>The children's left edges and widths, or distances from the top and heights.</summary>
    private static string Slots(Node node, Axis axis) => string.Join(" ", node.Children.Where(c => c.ActiveInTree)
        .Select(c =>
    {
        // Y grows upwards, so distances from the top are taken between the upper edges, while
        // horizontal ones start at the left edges. Inactive children are left out of the text,
        // which shifts the later entries forward.
        var box = c.BoundsIn(node);
        var start = axis == Axis.Horizontal ? box.X - node.Rect.X : node.Rect.Max.Y - box.Max.Y;
        return $"{start:0.#}+{box.Size.Along(axis):0.#}";
    }));

    /// <summary>
    /// The children are 10, 20 and 30 wide in a row of 100, so 40 is left over. Centred, the row
    /// starts at 20; spread, each child is followed by a third of the rest, 13.3, which puts the
    /// second at 23.3. Sized children ask for nothing here and get no width unless the row is
    /// spread as well.
    /// </summary>
    public static TheoryData<string, Action<HorizontalGroup>, string> Rows => new()
    {
        { "plain", _ => { }, "0+10 10+20 30+30" },
        { "spacing and padding", g =>
        {
            g.Spacing = 5;
            g.Padding = new Padding(7, 3, 0, 0);
        }, "7+10 22+20 47+30" },
        { "overlap", g => g.Spacing = -4, "0+10 6+20 22+30" },
        { "centred", g => g.Align = TextAlign.MiddleCenter, "20+10 30+20 50+30" },
        { "right", g => g.Align = TextAlign.LowerRight, "40+10 50+20 70+30" },
        { "spread", g => g.SpreadWidth = true, "0+10 23.3+20 56.7+30" },
        { "reversed", g => g.Reversed = true, "50+10 30+20 0+30" },
        { "sized, nothing asked", g => g.SizeWidth = true, "0+0 0+0 0+0" },
        { "sized and spread", g => g.SizeWidth = g.SpreadWidth = true, "0+33.3 33.3+33.3 66.7+33.3" },
    };

    [Theory, MemberData(nameof(Rows))]
    public void A_row_places_its_children(string what, Action<HorizontalGroup> set, string expected)
    {
        var row = Group(100, 50, set).Node;
        foreach (var width in (float[])[10, 20, 30]) Cell(row, width, 10);
        row.RebuildLayout();
        Assert.True(expected == Slots(row, Axis.Horizontal), $"{what}: {Slots(row, Axis.Horizontal)}");
    }

    /// <summary>
    /// The children prefer 60 and 20. At 200 the 120 left over go to the second, which alone has a
    /// flexible share. At 50 the least widths take 20, and the other 30 cover half of the 60 wanted
    /// beyond them: 20 + 20 and 0 + 10.
    /// </summary>
    [Theory]
    [InlineData(200, "0+60 60+140")]
    [InlineData(80, "0+60 60+20")]
    [InlineData(50, "0+40 40+10")]
    public void Sized_children_grow_by_their_shares_and_shrink_to_their_least(float width, string expected)
    {
        var row = Group<HorizontalGroup>(width, 50, g => g.SizeWidth = true).Node;
        var first = Cell(row, 0, 10).Add<LayoutElement>();
        (first.MinWidth, first.PreferredWidth) = (20, 60);
        var second = Cell(row, 0, 10).Add<LayoutElement>();
        (second.MinWidth, second.PreferredWidth, second.FlexibleWidth) = (0, 20, 1);
        row.RebuildLayout();
        Assert.Equal(expected, Slots(row, Axis.Horizontal));
    }

    /// <summary>
    /// Five cells of 20 with gaps of 5 across and 10 down. Without a set count, four fit into 100
    /// because they take 95; a single row runs on past the edge instead of breaking. In the last
    /// case the two remaining cells take 45 of 70, so they start at 12.5.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 100, "0+20 25+20 50+20 75+20 0+20", 50)]
    [InlineData(2, 0, 100, "0+20 25+20 0+20 25+20 0+20", 80)]
    [InlineData(0, 1, 100, "0+20 25+20 50+20 75+20 100+20", 20)]
    [InlineData(3, 0, 70, "0+20 25+20 50+20 12.5+20 37.5+20", 50, true)]
    public void A_grid_breaks_its_rows(int columns, int rows, float width, string expected, float height,
        bool centresLastRow = false)
    {
        var grid = Group<GridGroup>(width, 0,
            g =>
            {
                g.CellSize = new Vector2(20);
                g.Spacing = new Vector2(5, 10);
            });
        grid.Columns = columns;
        grid.Rows = rows;
        if (centresLastRow)
        {
            grid.AlignsLastRow = true;
            grid.Align = TextAlign.UpperCenter;
        }
        grid.Node.Add<SizeFitter>().FitHeight = SizeRule.Preferred;
        // The cells' own size of 1 must give way to the group's CellSize.
        for (var i = 0; i < 5; i++) Cell(grid.Node, 1, 1);
        grid.Node.RebuildLayout();
        Assert.Equal(expected, Slots(grid.Node, Axis.Horizontal));
        Assert.Equal(height, grid.Node.Height);
    }

    [Fact]
    public void Rebuilding_deep_inside_makes_everything_around_final_in_the_same_call()
    {
        var list = Group<VerticalGroup>(100, 0, g =>
        {
            g.SizeWidth = true;
            g.SpreadWidth = true;
            g.Spacing = 5;
        }).Node;
        list.Add<SizeFitter>().FitHeight = SizeRule.Preferred;
        var card = new Node("card", list);
        var inner = card.Add<VerticalGroup>();
        inner.SizeWidth = true;
        inner.SizeHeight = true;
        inner.Padding = new Padding(10);
        card.Add<SizeFitter>().FitHeight = SizeRule.Preferred;
        var text = new Node("text", card);
        text.Attach(new Lines(200));
        var below = Cell(list, 100, 20);
        // Called on the innermost node, yet the list two levels up must be final too. The text
        // gets 100 less twice the padding, so 80, and needs 30 in height; the card adds 20, and
        // the list adds the gap of 5 and the cell of 20 to reach 75.
        text.RebuildLayout();
        Assert.Equal(80, text.Width);
        Assert.Equal(30, text.Height);
        Assert.Equal("0+50 55+20", Slots(list, Axis.Vertical));
        Assert.Equal(75, list.Height);
        below.Destroy();
        // With the cell its gap goes as well, so 50 is left.
        text.RebuildLayout();
        Assert.Equal(50, list.Height);
    }

    [Fact]
    public void Children_can_leave_the_layout_and_the_group_can_be_switched_off()
    {
        var list = Group<VerticalGroup>(100, 100).Node;
        var (a, b, c) = (Cell(list, 10, 10), Cell(list, 10, 10), Cell(list, 10, 10));
        host.Step();
        Assert.Equal("0+10 10+10 20+10", Slots(list, Axis.Vertical));
        // An ignored child keeps the place it had, and c moves up into the same one.
        b.Add<LayoutElement>().Ignored = true;
        host.Step();
        Assert.Equal("0+10 10+10 10+10", Slots(list, Axis.Vertical));
        a.Active = false;
        host.Step();
        Assert.Equal("10+10 0+10", Slots(list, Axis.Vertical));
        list.Get<VerticalGroup>()!.Enabled = false;
        // A position set by hand must outlast the next frame, even though a returns to the list in
        // that frame.
        c.AnchoredPosition = new Vector2(50, -70);
        a.Active = true;
        host.Step();
        Assert.Equal(new Vector2(50, -70), c.AnchoredPosition);
    }

    /// <summary>
    /// The ratio is width over height, and the node starts at 60 by 10. The first two modes keep
    /// one side of the node and don't look at the parent; the others take the largest shape inside
    /// 100 by 100 and the smallest around it.
    /// </summary>
    [Theory]
    [InlineData(AspectFit.WidthGivesHeight, 60, 30)]
    [InlineData(AspectFit.HeightGivesWidth, 20, 10)]
    [InlineData(AspectFit.InsideParent, 100, 50)]
    [InlineData(AspectFit.AroundParent, 200, 100)]
    public void An_aspect_fitter_keeps_the_shape_when_its_parent_changes(AspectFit mode, float width, float height)
    {
        var parent = new Node("parent") { Size = new Vector2(10, 10) };
        var node = Cell(parent, 60, 10);
        var fitter = node.Add<AspectFitter>();
        fitter.Ratio = 2;
        fitter.Mode = mode;
        host.Step();
        // The parent grows after a first frame, so a fitter that measured it only once would fail.
        parent.Size = new Vector2(100, 100);
        host.Step();
        Assert.Equal(new Vector2(width, height), node.Size);
    }

    [Fact]
    public void A_frame_without_a_change_costs_no_memory()
    {
        var list = Group<VerticalGroup>(100, 100).Node;
        for (var i = 0; i < 20; i++) Cell(list, 10, 10);
        Assert.Allocates(0, () =>
        {
            for (var i = 0; i < 10; i++) host.Step();
            list.RebuildLayout();
        });
    }
}
