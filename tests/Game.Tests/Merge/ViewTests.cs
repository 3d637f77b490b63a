/*
 * Tests the board's views on a sample page in a headless host, with time moved by hand through Run
 * and Step. The sample holds the things, the input, the board view and an overlay; a thing in the
 * air is drawn in the overlay as a copy while its own view stays with the board. Input goes in as
 * screen pixels, which PixelOf works out from a cell, and ViewOf and Copies find the two kinds of
 * view. Several tests count callbacks, as a flight has to report its end exactly once however it
 * ends.
 */
using Merge;

namespace Game.Tests.Merge;

/// <summary>The merge board as it is seen and touched, without a game behind it.</summary>
public sealed class ViewTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly MergeSample sample;

    public ViewTests()
    {
        // An error in the log becomes a failed assertion, also in tests that do not look for one.
        host.App.Log.Written += line => Assert.False(line.Level == LogLevel.Error, line.Text);
        var canvas = new Node("canvas").Add<Canvas>().Node;
        sample = host.App.Templates.Make("gallery/merge-board", canvas).Find<MergeSample>()!;
        host.Run(.1f);
    }

    private MergeBoardView Board => sample.Board;

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(0, -3.5, -3, "4,0", "4,0")]
    [InlineData(0, 0, 0, "7,3",
        "6,3")]          // an edge belongs to the cell above; a drop half-way goes to the even row
    [InlineData(0, -2.5, .4, "7,1", "7,0")]
    [InlineData(0, 3.5, 3, "", "9,6")]
    [InlineData(0, 3.51, 0, "", "")]
    [InlineData(0, float.NaN, 0, "", "")]
    [InlineData(.2f, .6f, 0, "", "6,4")]         // between two cells
    public void A_point_hits_a_cell_and_a_drop_finds_the_nearest(float gap, float x, float y, string hit, string drop)
    {
        // Seven columns and six rows of size 1 are centred on zero, and the lowest row is number
        // 4. Point (0, 0) is thus 3 rows up, in row 7, column 3. With a gap of .2 the board is 8.2
        // wide, so x = .6 is 4.7 from the left: 1.1 past the start of column 3, in the gap. For a
        // drop that is half-way between columns 3 and 4, and the even one wins.
        var layout = new MergeBoardLayout(7, 6, 4, 1, gap);
        Assert.Equal(hit, layout.TryGetCell(new(x, y), out var row, out var column) ? $"{row},{column}" : "");
        Assert.Equal(drop, layout.TryGetDropCell(new(x, y), out row, out column) ? $"{row},{column}" : "");
    }

    [Theory]
    [InlineData(2, 1, 1.2414f, .5972f)]
    [InlineData(-2, 1, -1.2414f, .5972f)]
    public void A_new_thing_swings_out_on_its_way(float x, float y, float halfWayX, float halfWayY)
    {
        // The flight lasts .5, so .25 is half its time. A straight line would be at (1, .5) there;
        // the path bends outwards, and mirrored for a target on the left.
        var flight = SpawnFlight.Between(Vector2.Zero, new(x, y), Vector2.One, new())!;
        Assert.InRange(Vector2.Distance(flight.At(.25f), new(halfWayX, halfWayY)), 0, .001f);
        Assert.Equal((Vector2.Zero, flight.Landing), (flight.At(0), flight.At(.5f)));
        // Without a distance there is no flight, so callers have to expect null.
        Assert.Null(SpawnFlight.Between(new(x, y), new(x, y), Vector2.One, new()));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void A_new_thing_is_largest_on_three_quarters_of_its_way(float rows)
    {
        // The time of the greatest size, .2965, is the same for one row and for five, so neither
        // duration nor size depends on the distance.
        var flight = SpawnFlight.Between(Vector2.Zero, new(0, rows), Vector2.One, new())!;
        Assert.Equal(1.7f, flight.ScaleAt(.2965f), .001f);
        Assert.Equal(.75f, flight.At(.2965f).Y / flight.Landing.Y, .001f);
        Assert.Equal((.8f, 1), (flight.ScaleAt(0), flight.ScaleAt(.5f)));
    }

    /// <summary>It is taken at its edge, and the window takes another shape on the way.</summary>
    [Theory]
    [InlineData(375, 812, 900, 1600)]
    [InlineData(1080, 1920, 400, 900)]
    public void A_dragged_thing_stays_under_the_pointer_at_every_window_size(int width, int height, int laterWidth,
        int laterHeight)
    {
        host.App.Screen.Fit(width, height);
        host.Step();
        // Presses .3 of a cell's width off the middle in both directions: for a window 375 wide
        // that is about 16 pixels.
        var press = PixelOf(1, 0) + new Vector2(.3f * width / 7);
        host.App.Input.Press(press);
        host.Step();
        for (var i = 1; i <= 30; i++)
        {
            if (i == 20) host.App.Screen.Fit(laterWidth, laterHeight);
            // The target is worked out anew at each step, because after the change of size at step
            // 20 the cell lies at other pixels.
            var way = Vector2.Lerp(press, PixelOf(2, 4), i / 30f);
            host.App.Input.Move(way);
            host.Step();
            // The copy's own centre has to be under the pointer although the thing was taken near
            // its edge.
            Assert.InRange(Vector2.Distance(way, Assert.Single(Copies()).Node.ToScreen(Vector2.Zero)), 0, .05f);
        }
        Assert.True(ViewOf(2, 4).Invites);
        host.App.Input.Release(host.App.Input.Pointer);
        host.Run(.5f);
        Assert.Empty(Copies());
        Assert.Null(sample.ThingIn(1, 0));
        // The two things merged into level 3, so the drop reached its cell in spite of the new
        // window size.
        Assert.Equal(3, sample.ThingIn(2, 4)!.Level);
    }

    [Theory]
    [InlineData("let go over the bench")]
    [InlineData("let go outside the window")]
    [InlineData("focus")]
    [InlineData("minimised")]
    [InlineData("disabled")]
    [InlineData("hidden")]
    public void A_drag_that_ends_elsewhere_brings_the_thing_back(string end)
    {
        var (thing, home) = (sample.ThingIn(1, 0)!, PixelOf(1, 0));
        host.App.Input.Press(home);
        host.Step();
        host.App.Input.Move(home + new Vector2(200, 50));
        host.Step();
        // Makes sure that a drag is really under way; otherwise the endings below would prove
        // nothing.
        Assert.Single(Copies());
        switch (end)
        {
            case "let go over the bench": host.App.Input.Release(new Vector2(375, 100)); break;
            case "let go outside the window": host.App.Input.Release(new Vector2(-300, 5000)); break;
            case "focus": host.App.Focus(false); break;
            case "minimised": host.App.Pause(true); break;
            case "disabled": sample.Input.SetInputEnabled(false); break;
            case "hidden": sample.Viewport.Active = false; break;
        }
        // Matters for the hidden case, where the viewport must be back before positions and
        // visibility can be checked; elsewhere it changes nothing.
        sample.Viewport.Active = true;
        host.Run(.5f);
        Assert.Empty(Copies());
        Assert.Same(thing, sample.ThingIn(1, 0));
        Assert.True(sample.Input.TryGetItemPresentation(1, 0, out var place, out _));
        Assert.InRange(Vector2.Distance(home, Board.Node.ToScreen(Board.Node.ToLocal(place))), 0, .05f);
        // The board's own view has to be visible again, not merely free of its copy.
        Assert.True(Board.Things.FindAll<MergeItemView>()
            .Single(item => item.ViewId == thing.ViewId).Body.ActiveInTree);
    }

    [Fact]
    public void A_board_that_was_out_of_sight_when_the_window_came_back_answers()
    {
        // The order is the point: focus returns while the viewport is inactive, so the board must
        // not depend on noticing that moment to accept input again.
        host.App.Focus(false);
        sample.Viewport.Active = false;
        host.App.Focus(true);
        sample.Viewport.Active = true;
        host.Tap(PixelOf(1, 0));
        Assert.True(Board.IsCellSelected(1, 0));
    }

    [Theory]
    [InlineData("pressed", 1, 1)]
    [InlineData("tapped", 1, 1.05f)]
    [InlineData("dropped into a free cell", 1, 1.1f)]
    [InlineData("new", .8f, 1.7f)]
    [InlineData("landing", 1, 1)]
    [InlineData("freed", 1, 1)]
    public void A_tapped_thing_swells_a_little_and_what_lands_keeps_its_size(string what, float least, float most)
    {
        // Frees cell 1, 1, which the drop into a free cell needs.
        sample.Change((1, 1, "."));
        var (thing, shares) = (ViewOf(1, 0), new List<float>());
        // The width at rest is taken before the act, so the samples below are shares of it and do
        // not depend on the size of the window.
        var rest = Width();
        switch (what)
        {
            case "pressed": host.App.Input.Press(PixelOf(1, 0)); break;
            case "tapped": host.Tap(PixelOf(1, 0)); break;
            case "dropped into a free cell": Drag((1, 0), (1, 1)); break;
            case "new": Board.TryPlaySpawnedItemFromPosition(thing.ViewId, new(2, 2), null); break;
            case "landing": Board.TryPlaySpawnedItemLandingFromPosition(thing.ViewId, new(2, 2), null); break;
            case "freed": Board.TryPlayObstacleBreakEffect(1, 0); break;
        }
        for (var frame = 0; frame < 90; frame++)
        {
            // Measures before time moves on, so the state right after the act counts as well; 90
            // frames of .01 cover .9 seconds.
            shares.Add(Width() / rest);
            host.Run(.01f);
        }
        // Besides the extremes, the last share must be 1: whatever the act, the thing ends at its
        // normal size.
        Assert.Equal((least, most, 1), (shares.Min(), shares.Max(), shares[^1]), Near);

        float Width() => thing.Icon.Node.WorldBounds.Width;
        // Adds up the three deviations, so together they have to stay below .02.
        bool Near((float, float, float) a, (float, float, float) b) =>
            MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) + MathF.Abs(a.Item3 - b.Item3) < .02f;
    }

    [Theory]
    [InlineData("by itself")]
    [InlineData("a new press")]
    [InlineData("another board")]
    [InlineData("cleared")]
    [InlineData("closed")]
    public void Every_flight_tells_its_end_once(string end)
    {
        // One counter for each of the eight flights; a callback that is lost leaves 0 and a
        // repeated one gives 2.
        var (told, thing, size) = (new int[8], sample.ThingIn(0, 0)!, new Vector2(.5f));
        Action Tell(int flight) => () => told[flight]++;
        Assert.True(Board.TryPlayItemMotion(0, 0, Vector2.Zero, .2f, 1.1f, 1, Tell(0)));
        Assert.True(Board.TryPlayItemAbsorption(0, 1, Vector2.Zero, .2f, 1.1f, 0, Tell(1)));
        Assert.True(Board.TryPlaySpawnedItemFromPosition(sample.ThingIn(0, 3)!.ViewId, Vector2.Zero, Tell(2)));
        Assert.True(Board.TryPlaySpawnedItemLandingFromPosition(sample.ThingIn(0, 4)!.ViewId, Vector2.Zero, Tell(3)));
        Assert.True(Board.TryPlayMergeSpawnedItem(1, 1, 0, 5, .1f, Tell(4)));
        Assert.True(Board.TryPlayMergeResultAnimation(2, 0, .22f, Tell(5)));
        Assert.True(sample.Overlay.TryPlayItemFlight(thing, Vector2.Zero, Vector2.One, size, Vector2.Zero, .3f, 1,
            1, Tell(6)));
        // The landing callback returns false, so the board does not take this flight over and the
        // overlay itself has to report the end.
        Assert.True(sample.Overlay.TryPlaySpawnedItemFlight(thing, Vector2.Zero, Vector2.One, size, size,
            Board.ExternalSpawnAnimationSettings, _ => false, Tell(7)));
        host.Run(.05f);
        // No flight may have ended yet: the shortest time given is .1, and .05 has passed.
        Assert.Equal(new int[8], told);
        switch (end)
        {
            // The board ends just its own flights; the last two belong to the overlay and need
            // CancelAll.
            case "a new press": Board.CompleteMergePresentationImmediately(); sample.Overlay.CancelAll(); break;
            case "another board": Board.Render(sample.Look(1)); sample.Overlay.CancelAll(); break;
            case "cleared": Board.Clear(); sample.Overlay.CancelAll(); break;
            case "closed": sample.Node.Destroy(); break;
        }
        // A forced end has to be reported at once, before any more time passes.
        if (end != "by itself") Assert.All(told, count => Assert.Equal(1, count));
        host.Run(2);
        // Two seconds later the counts are still 1, so no timer left over has called a second
        // time.
        Assert.All(told, count => Assert.Equal(1, count));
        Assert.Empty(Board.Air.FindAll<MergeItemView>());
        // Clearing must leave the board fit to be initialized again.
        if (end == "cleared") Assert.True(Board.Initialize(sample.Look(0), "Hats", new MergeItemSpriteCache("Hats")));
    }

    [Fact]
    public void A_flight_that_the_board_takes_over_ends_there()
    {
        var (thing, log) = (sample.ThingIn(0, 3)!, new List<string>());
        sample.Input.TryGetItemPresentation(0, 3, out var place, out var size);
        // Hides the board's own view, or the thing would be seen twice while its copy flies.
        Board.TrySetItemOverlayHidden(thing.ViewId, true);
        sample.Overlay.TryPlaySpawnedItemFlight(thing, new Vector2(2, -4), place, size, size,
            Board.ExternalSpawnAnimationSettings, Land, () => log.Add("lost"));
        host.Run(1);
        // Once Land has returned true the flight belongs to the board, so the overlay's own end,
        // which would log lost, must not come.
        Assert.Equal(["lands", "rests"], log);
        Assert.Empty(Copies());

        // Turns the place where the copy arrives into the board's coordinates and starts the
        // landing there, so that the thing goes on from the same spot.
        bool Land(Vector2 at)
        {
            log.Add("lands");
            return sample.Input.TryGetBoardLocalPosition(at, out var start)
                && Board.TryPlaySpawnedItemLandingFromPosition(thing.ViewId, start, () => log.Add("rests"));
        }
    }

    [Fact]
    public void Rows_leave_one_after_another_or_all_at_once()
    {
        var log = new List<string>();
        // From row 0 the starts have to follow one by one: 1, 3 leaves one out and is refused, and
        // so are four at once. While 1, 2 is running, a further advance is refused too.
        Assert.False(Play(1, 3));
        Assert.False(Play(1, 2, 3, 4));
        Assert.True(Play(1, 2));
        Assert.False(Play(1));
        host.Run(1.2f);
        Assert.Equal(["row 0", "row 1"], log);
        var half = Board.Rows.LocalPosition.Y;
        // Both rows have reported, but the second shift is still under way, so the rows are off
        // their place.
        Assert.InRange(half, 20, 28);
        host.Run(1);
        Assert.Equal("row 0, row 1, done", string.Join(", ", log));
        // At the end the start row takes over the shift and the offset returns to zero; an offset
        // left behind would count the movement twice.
        Assert.Equal((2, Vector2.Zero), (Board.VisibleStartRow, Board.Rows.LocalPosition));

        Assert.True(Play(3));
        // Ending at once skips the row's own callback but still gives done, and the second that
        // follows adds no other.
        Board.CompleteViewportAdvanceImmediately();
        host.Run(1);
        Assert.Equal("row 0, row 1, done, done", string.Join(", ", log));
        Assert.Equal((3, Vector2.Zero), (Board.VisibleStartRow, Board.Rows.LocalPosition));

        bool Play(params int[] starts) =>
            Board.TryPlayViewportAdvance([.. starts.Select(sample.Look)], .8f, .035f, row => log.Add($"row {row}"),
                () => log.Add("done"));
    }

    [Fact]
    public void A_thing_keeps_its_view_wherever_it_goes()
    {
        var (one, other) = (ViewOf(0, 0), ViewOf(0, 1));
        Drag((0, 0), (0, 1));
        host.Run(.5f);
        // The two things do not merge but change places, and their view objects go with them.
        Assert.Equal((other, one), (ViewOf(0, 0), ViewOf(0, 1)));
        Board.Render(sample.Look(0));
        // A full render has to find the same views by their ids instead of making new ones.
        Assert.Equal((other, one), (ViewOf(0, 0), ViewOf(0, 1)));
    }

    [Fact]
    public void A_drag_allocates_nothing_and_an_idle_board_is_not_drawn_again()
    {
        // What shimmers or floats moves for ever.
        sample.Change((2, 3, "a5"), (1, 4, "a1"));
        host.Run(1);
        // Marks the picture as drawn, so a redraw asked for in the next two seconds comes from the
        // idle board.
        host.App.Drawn();
        host.Run(2);
        Assert.False(host.App.NeedsRedraw);

        // The press and its step come before the measured part, so what they allocate is not
        // counted.
        host.App.Input.Press(PixelOf(1, 0));
        host.Step();
        Assert.Allocates(0, () =>
        {
            for (var i = 0; i < 60; i++)
            {
                host.App.Input.Move(PixelOf(2, 3) + 150 * new Vector2(MathF.Sin(i * .3f), MathF.Cos(i * .2f)));
                host.Step();
            }
        });
        Assert.True(host.App.NeedsRedraw);
    }

    private void Drag((int, int) from, (int, int) to) =>
        host.Drag(PixelOf(from.Item1, from.Item2), PixelOf(to.Item1, to.Item2));

    /// <summary>
    /// Looks the view up by the id of the thing in that cell, not by its place on the screen, so it
    /// also works while the view moves. The cell must not be empty.
    /// </summary>
    private MergeItemView ViewOf(int row, int column) =>
        Board.Node.FindAll<MergeItemView>().Single(item => item.ViewId == sample.ThingIn(row, column)!.ViewId);

    private IEnumerable<MergeItemView> Copies() => sample.Overlay.Node.FindAll<MergeItemView>();

    private Vector2 PixelOf(int row, int column)
    {
        Assert.True(sample.Input.TryGetCellPresentation(row, column, out var place, out _));
        // The cell's place is in world coordinates and goes through the board's local ones to
        // become pixels.
        return Board.Node.ToScreen(Board.Node.ToLocal(place));
    }
}
