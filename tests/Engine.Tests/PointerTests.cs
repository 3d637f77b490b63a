/*
 * Drives a headless app with taps, drags and pointer moves and checks which components hear of
 * them. The fields are set up anew for each test, as xUnit makes a new instance, so a test starts
 * with its own host, one canvas and an empty list. Picture and Listening build nodes, Ear and
 * DragEar write what reaches them into the shared list, and Heard joins and empties it, so that an
 * assertion sees what came since the last one. The pauses made with host.Run matter, since click
 * counts and repeated taps depend on time.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class PointerTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly List<string> heard = [];
    /// <summary>
    /// Parent of the pictures that are given no other. TapOn aims at its middle, where they lie
    /// unless a test moves them.
    /// </summary>
    private readonly Node canvas;

    public PointerTests()
    {
        canvas = new Node("canvas");
        canvas.Add<Canvas>();
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The suffix tells two ears on one node apart, as in "front.down front2.down". The click entry
    /// carries the count, so the second tap of a series gives "front.click2".
    /// </summary>
    private sealed class Ear(List<string> heard, string suffix = "")
        : Component, IPointerPress, IPointerClick, IPointerHover
    {
        public void OnPointerDown(PointerEvent e) => Hear("down");

        public void OnPointerUp(PointerEvent e) => Hear("up");

        public void OnPointerClick(PointerEvent e) => Hear("click" + e.ClickCount);

        public void OnPointerEnter(PointerEvent e) => Hear("enter");

        public void OnPointerExit(PointerEvent e) => Hear("exit");

        private void Hear(string what) => heard.Add($"{Name}{suffix}.{what}");
    }

    private sealed class DragEar(List<string> heard) : Component, IPointerDrag
    {
        public Axis? Only { get; init; }

        /// <summary>
        /// Without Only it takes a drag in any direction. Otherwise the part of the way along the
        /// axis must be at least half of its length: for (60, 0) a horizontal ear compares 60 with
        /// 30 and takes it, a vertical one compares 0 with 30 and leaves it to a node further up.
        /// </summary>
        public bool TakesDrag(PointerEvent e)
        {
            var way = e.Position - e.PressPosition;
            return Only is not { } axis || MathF.Abs(way.Along(axis)) >= way.Length() / 2;
        }

        public void OnDragBegan(PointerEvent e) => heard.Add($"{Name}.begin");

        public void OnDragEnded(PointerEvent e) => heard.Add($"{Name}.end");
    }

    /// <summary>
    /// Refuses points up to 10 from the zero point, so a tap on the middle of its node goes
    /// through.
    /// </summary>
    private sealed class Hole : Component, ITapFilter
    {
        public bool TakesTap(Vector2 point) => point.Length() > 10;
    }

    /// <summary>
    /// The order of calls decides what is on top: of two pictures under one parent, the later one
    /// lies over the earlier.
    /// </summary>
    private Node Picture(string name, Node? parent = null, float size = 100)
    {
        var node = new Node(name, parent ?? canvas) { Size = new Vector2(size) };
        node.Add<Image>();
        return node;
    }

    private Node Listening(string name, Node? parent = null)
    {
        var node = Picture(name, parent);
        node.Attach(new Ear(heard));
        return node;
    }

    /// <summary>
    /// Leaves out enter and exit, so that tests of taps need not list the hovering that goes with
    /// them; the test of hovering reads the list itself.
    /// </summary>
    private string Heard()
    {
        var all = string.Join(' ', heard.Where(h => !h.EndsWith("enter") && !h.EndsWith("exit")));
        heard.Clear();
        return all;
    }

    [Fact]
    public void A_double_tap_does_not_press_the_button_that_its_first_half_has_shown()
    {
        // The price is made last, so once shown it lies over the opener and is what the second tap
        // meets.
        var (opener, price) = (Picture("opener").Add<Button>(), Picture("price").Add<Button>());
        price.Node.Active = false;
        opener.Clicked.Add(() => price.Node.Active = true);
        price.Clicked.Add(() => heard.Add("paid"));
        TapOn(.1f, 2);
        Assert.Equal((true, ""), (price.Node.Active, Heard()));

        // With the pause after the second tap this makes .3 seconds, enough for the next tap to
        // count as a new one.
        host.Run(.2f);
        TapOn(.1f, 1);
        Assert.Equal("paid", Heard());
    }

    [Fact]
    public void A_button_that_has_just_changed_its_meaning_counts_as_a_new_one()
    {
        var button = Picture("button").Add<Button>();
        var ready = true;
        // Only the first click changes the meaning. The second tap, .4 later, must therefore be
        // ignored, or "hurried" would be heard too.
        button.Clicked.Add(() =>
        {
            heard.Add(ready ? "fetched" : "hurried");
            if (ready) button.ChangeMeaning();
            ready = false;
        });
        TapOn(.4f, 2);
        Assert.Equal("fetched", Heard());

        // The next tap now comes .5 after the ignored one and counts. So does its follower .1
        // later, as the meaning has not changed in between.
        host.Run(.1f);
        TapOn(.1f, 2);
        Assert.Equal("hurried hurried", Heard());
    }

    /// <summary>The opener goes with the first tap; what comes up instead is at its place.</summary>
    [Theory]
    [InlineData(false, .3f, 2, 1)]
    [InlineData(true, .2f, 9, 0)]
    [InlineData(true, .9f, 9, 0)]
    [InlineData(true, 1.1f, 3, 2)]
    public void A_button_that_settles_something_takes_no_tap_of_a_series_that_began_before_it(bool settles, float pause,
        int taps, int expected)
    {
        // The opener is made last and takes the first tap. With pauses of .2 or .9 the series
        // never breaks, so even the ninth tap pays nothing; a gap of 1.1 begins a new series, and
        // the second and third of three taps both pay. Without Settles a gap of .3 is enough.
        var (price, opener) = (Picture("price").Add<Button>(), Picture("opener").Add<Button>());
        price.Settles = settles;
        opener.Clicked.Add(() => opener.Node.Active = false);
        price.Clicked.Add(() => heard.Add("paid"));
        TapOn(pause, taps);
        Assert.Equal(expected, heard.Count);
    }

    [Fact]
    public void A_button_that_settles_something_answers_once_it_could_be_read()
    {
        var price = Picture("price").Add<Button>();
        price.Settles = true;
        price.Clicked.Add(() => heard.Add("paid"));
        // Shown for only .3 seconds, the price ignores the first tap; the two at about .6 and .7
        // count.
        host.Run(.3f);
        TapOn(.3f, 1);
        Assert.Equal("", Heard());
        TapOn(.1f, 2);
        Assert.Equal("paid paid", Heard());

        // The next tap comes .1 after the last and so belongs to a series older than the new
        // meaning. Gaps of .6 do not end that series, hence all three are ignored.
        price.ChangeMeaning();
        TapOn(.6f, 3);
        Assert.Equal("", Heard());
        // Moving to another place ends the series, so the next tap pays without a longer wait.
        host.App.Input.Move(new Vector2(1, 1));
        host.Step();
        TapOn(.1f, 1);
        Assert.Equal("paid", Heard());
    }

    /// <summary>Nothing tells her that a veil has taken the first tap on what she sees.</summary>
    [Theory]
    [InlineData("an unseen veil over it", "paid")]
    [InlineData("a picture that hid it", "")]
    [InlineData("an unseen veil before it came", "")]
    public void A_series_was_meant_for_what_was_seen_at_its_first_tap(string taker, string expected)
    {
        var price = Picture("price").Add<Button>();
        price.Settles = true;
        price.Clicked.Add(() => heard.Add("paid"));
        // The text of the case chooses the setup: here whether the price is there at the first
        // tap, below whether the cover can be seen.
        price.Node.Active = !taker.EndsWith("before it came");
        var cover = Picture("cover");
        if (taker.StartsWith("an unseen veil")) cover.Get<Image>()!.Alpha = 0;
        // Long enough for a visible price to be read, so that only the first tap decides the
        // outcome.
        host.Run(1);
        // The cover was made last and takes this tap. The next comes .6 later, still in the same
        // series, and reaches the price; it pays only if the price was in sight at the first one.
        TapOn(.2f, 1);
        price.Node.Active = true;
        host.Run(.4f);
        cover.Active = false;
        TapOn(.2f, 1);
        Assert.Equal(expected, Heard());
    }

    /// <summary>Taps evenly at one place, whatever is there.</summary>
    private void TapOn(float pause, int times)
    {
        for (var tap = 0; tap < times; tap++)
        {
            host.Tap(HeadlessHost.MiddleOf(canvas));
            // Runs after the last tap too, so whatever follows TapOn comes at least this pause
            // later.
            host.Run(pause);
        }
    }

    [Fact]
    public void The_topmost_handler_gets_the_event_and_the_nearest_above_when_it_has_none()
    {
        var back = Listening("back");
        var front = Listening("front");
        // Has no ear of its own, so its events go up to front and not to back, which lies behind.
        var icon = Picture("icon", front, 20);
        host.Tap(icon);
        Assert.Equal("front.down front.up front.click1", Heard());
        host.Tap(icon);
        Assert.Equal("front.down front.up front.click2", Heard());

        front.Attach(new Ear(heard, "2"));
        // Lets the series run out; otherwise the next click would be counted as the third.
        host.Run(1);
        host.Tap(icon);
        Assert.Equal("front.down front2.down front.up front2.up front.click1 front2.click1", Heard());

        // Both must let go: if the icon still took taps, its events would go up to front as
        // before.
        front.Get<Image>()!.TakesTaps = icon.Get<Image>()!.TakesTaps = false;
        host.Tap(icon);
        Assert.Equal("back.down back.up back.click1", Heard());
        Assert.Equal([back], host.App.Pointer.All(HeadlessHost.MiddleOf(back)));
    }

    [Fact]
    public void What_has_shrunk_to_nothing_takes_no_taps()
    {
        var back = Listening("back");
        // Lies over back, and its middle is still where the tap goes.
        Listening("front").Scale = 0;
        host.Tap(back);
        Assert.Equal("back.down back.up back.click1", Heard());
    }

    [Fact]
    public void Filters_canvases_and_groups_let_taps_through()
    {
        Listening("back");
        var front = Listening("front");
        // The wait keeps the count at click1 for each call. The tap is aimed at front each time,
        // and the name tells who got it.
        void Expect(string name)
        {
            host.Run(1);
            host.Tap(front);
            Assert.Equal($"{name}.down {name}.up {name}.click1", Heard());
        }
        Expect("front");
        var hole = front.Add<Hole>();
        Expect("back");
        // Each means is switched off before the next is tried, so that a tap reaching back has one
        // cause only.
        hole.Enabled = false;
        front.Add<CanvasGroup>().BlocksTaps = false;
        Expect("back");
        front.Get<CanvasGroup>()!.Destroy();
        front.Add<Canvas>().TakesTaps = false;
        Expect("back");
        front.Get<Canvas>()!.TakesTaps = true;
        Expect("front");
    }

    [Fact]
    public void Clear_pixels_let_taps_through_on_request()
    {
        Listening("back");
        var front = Listening("front").Get<Image>()!;
        // Drawing counts y downwards, so the rectangle from 20 to 40 fills the lower half. Points
        // of a node count y upwards, so (0, 20) is in the clear half and (0, -20) in the painted
        // one.
        front.Sprite = Sprite.Painted("lower half", new Vector2(40),
            canvas => canvas.DrawRect(0, 20, 40, 20, new SkiaSharp.SKPaint()));
        var upper = front.Node.ToScreen(new Vector2(0, 20));
        host.Tap(upper);
        Assert.StartsWith("front", Heard());
        front.TouchAlpha = .1f;
        host.Tap(upper);
        Assert.StartsWith("back", Heard());
        host.Tap(front.Node.ToScreen(new Vector2(0, -20)));
        Assert.StartsWith("front", Heard());
    }

    [Fact]
    public void What_stands_in_the_world_is_no_part_of_the_interface()
    {
        // Has no canvas above it, so neither its image nor its ear makes it part of the interface.
        var piece = new Node("piece") { Size = new Vector2(1) };
        piece.Add<Image>();
        piece.Attach(new Ear(heard));
        host.Tap(piece);
        Assert.Equal("", Heard());
        Assert.False(host.App.Pointer.OverInterface);
        // The pointer is still where the tap was, and the picture counts at once, without a step
        // and without a handler.
        Picture("cover");
        Assert.True(host.App.Pointer.OverInterface);
    }

    [Theory]
    [InlineData(5, "button.down button.up button.click1")]
    [InlineData(60, "button.down button.up list.begin list.end")]
    public void A_press_that_wanders_becomes_a_drag_and_no_click(float way, string expected)
    {
        // The list is the parent of the button. After 5 the press is still a click; after 60 the
        // button gets its release but no click, and the drag goes up to the list.
        var list = Picture("list");
        list.Attach(new DragEar(heard));
        var button = Listening("button", list);
        host.Drag(button, new Vector2(way, 0));
        Assert.Equal(expected, Heard());
    }

    [Theory]
    [InlineData(0, 60, "outer.begin outer.end")]
    [InlineData(60, 0, "inner.begin inner.end")]
    public void A_drag_goes_to_the_nearest_that_wants_its_direction(float x, float y, string expected)
    {
        var outer = Picture("outer");
        // A way of (0, 60) is asked of inner first, which refuses as 0 is less than 30, and then
        // goes up to outer.
        outer.Attach(new DragEar(heard) { Only = Axis.Vertical });
        var inner = Picture("inner", outer);
        inner.Attach(new DragEar(heard) { Only = Axis.Horizontal });
        host.Drag(inner, new Vector2(x, y));
        Assert.Equal(expected, Heard());
    }

    [Fact]
    public void Leaving_before_the_release_is_no_click()
    {
        var button = Listening("button");
        // The button reaches 50 to each side, so the release is outside it. It still hears "up",
        // as the node that was pressed.
        host.Drag(button, new Vector2(200, 0));
        Assert.Equal("button.down button.up", Heard());
    }

    [Fact]
    public void Hovering_reaches_everything_above_and_is_told_once()
    {
        var panel = Listening("panel");
        // The children span -40 to -20 and 20 to 40, both inside the panel. Going from one to the
        // other therefore leaves the panel entered, and the second place, one unit beside the
        // first, adds nothing.
        var a = Listening("a", panel);
        (a.Size, a.AnchoredPosition) = (new Vector2(20), new Vector2(-30, 0));
        var b = Listening("b", panel);
        (b.Size, b.AnchoredPosition) = (new Vector2(20), new Vector2(30, 0));
        foreach (var place in (Vector2[])[HeadlessHost.MiddleOf(a), HeadlessHost.MiddleOf(a) + Vector2.One,
            HeadlessHost.MiddleOf(b), Vector2.Zero])
        {
            host.App.Input.Move(place);
            host.Step();
        }
        Assert.Equal("a.enter panel.enter a.exit b.enter b.exit panel.exit", string.Join(' ', heard));
    }

    [Fact]
    public void A_press_chooses_a_control_until_something_else_is_pressed()
    {
        var button = Picture("button");
        button.Add<Button>();
        var beside = Picture("beside");
        // Leaves a gap of 50 between the two pictures, so the second tap meets only this one,
        // which has no button.
        beside.AnchoredPosition = new Vector2(0, 150);
        host.Tap(button);
        Assert.Equal(button, host.App.Pointer.Selected);
        host.Tap(beside);
        Assert.Null(host.App.Pointer.Selected);
    }

    [Fact]
    public void A_handler_may_destroy_what_it_was_called_on()
    {
        var button = Picture("button");
        button.Add<Button>().Clicked.Add(button.Destroy);
        // Made later but put first among its siblings, so it lies behind the button and is reached
        // only when that is gone.
        Listening("below").SetFirst();
        host.Tap(button);
        host.Run(1);
        host.Tap("below");
        Assert.Equal("below.down below.up below.click1", Heard());
    }
}
