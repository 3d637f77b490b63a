/*
 * Checks widgets for progress, taps, tints, screen shapes, layout, depth and timed actions by
 * their public values, without drawing. Every test gets its own host, which must exist before
 * nodes run and is moved on by Step or Run. Components with fields to fill are mostly built first
 * and then attached, so the values are there when they begin. Where no frame runs between a change
 * and its check, the effect has to be immediate.
 */
namespace Game.Tests;

public sealed class WidgetTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Uneven steps are joined by straight lines: 15 is half way from 10 to 20, and 260 half way
    /// from 220 to 300. Beyond the last step the last size holds, and below the first both sides
    /// are 0.
    /// </summary>
    [Theory]
    [InlineData(15, 260, 20)]
    [InlineData(0, 100, 20)]
    [InlineData(25, 300, 20)]
    [InlineData(-1, 0, 0)]
    public void A_progress_picture_grows_between_uneven_steps(int value, float width, float height)
    {
        var sizes =
            new ProcesImageRectSize { Sizes = [new(100, 20, 120, 20), new(200, 20, 220, 20), new(300, 20, 300, 20)] };
        Assert.Equal(new Vector2(width, height),
            sizes.GetSize([0, 10, 20], value, ProcesWidth: true, ProcesHeight: false));
    }

    [Fact]
    public void A_filling_bar_jumps_over_its_gaps()
    {
        var bar = new Node("bar");
        var image = bar.Add<Image>();
        var filler =
            new ImageSizeFiller
            {
                image = image,
                fillsize = new Vector2(100, 10),
                fillSkipIsPercent = true,
                fillData = [new() { min = .3f, max = .5f }]
            };
        // Attached only once its fields are filled, unlike Add, which makes the component itself.
        bar.Attach(filler);
        // With a full width of 100, .4 lies in the gap from .3 to .5 and gives 60, its own 40 plus
        // the gap's 20. Values outside the gap, .2 and .6, are kept, while 2 and -1 are held to
        // 100 and 0.
        Assert.Equal([60f, 60f, 20f, 100f, 0f], new[] { .4f, .6f, .2f, 2, -1 }.Select(value =>
        {
            filler.SetFill(value);
            return MathF.Round(bar.Width);
        }));
        // Now the gap is in units of width: 30 to 50 out of 100 is the same gap, so .4 gives 60
        // again.
        filler.fillSkipIsPercent = false;
        filler.fillData = [new() { min = 30, max = 50 }];
        filler.SetFill(.4f);
        Assert.Equal(60, bar.Width, .01);
    }

    [Fact]
    public void Taps_that_follow_too_soon_are_dropped()
    {
        var taps = InteractionManager.Instance;
        Assert.True(taps.TryClickInTime("k", 1));
        host.Run(.4f);
        // A refused tap with isDebounce starts the wait anew. At 1.2 s the first tap is 1.2 s old
        // but this one only .8 s, so the next is refused too.
        Assert.False(taps.TryClickInTime("k", 1, isDebounce: true));
        host.Run(.8f);
        Assert.False(taps.TryClickInTime("k", 1));
        host.Run(.3f);
        // At 1.5 s the debounced tap is 1.1 s old. The plain refusal at 1.2 s did not prolong the
        // wait, and the check before the tap doesn't use it up.
        Assert.True(taps.CheckClickInTime("k", 1) && taps.TryClickInTime("k", 1));
        // Frees the key at once, although a tap was taken a moment ago.
        Assert.True(taps.SetClickAble("k") && taps.TryClickInTime("k", 1));
    }

    [Fact]
    public void A_linked_node_follows_from_under_another_parent()
    {
        var (place, top) = (new Node("place") { LocalPosition = new Vector2(5, 5) }, new Node("top"));
        var target = new Node("target", place) { LocalPosition = new Vector2(1, 0) };
        // The target moves under the other parent but keeps its place in the world: (5, 5) plus
        // (1, 0) is (6, 5).
        var link = LinkComp.CreateLinkControlUI(target, top);
        Assert.Equal((top, "target_Control", new Vector2(6, 5)), (target.Parent, link.Name, target.WorldPosition));
        place.LocalPosition = Vector2.Zero;
        // Following a move takes a frame, whereas hiding the old parent below reaches the target
        // without one.
        host.Step();
        Assert.Equal(new Vector2(1, 0), target.WorldPosition);
        place.Active = false;
        Assert.False(target.Active);
    }

    [Fact]
    public void A_tinted_group_gets_its_colours_back()
    {
        var root = new Node("root");
        var image = new Node("image", root).Add<Image>();
        image.Color = new Color(1, 0, 0);
        var tint = root.Add<MaskColorGraphic>();
        // Setting the colour changes nothing until the mask is switched on.
        tint.SetMaskColor(new Color(0, 0, 1));
        Assert.Equal(new Color(1, 0, 0), image.Color);
        tint.SetMaskActive(true);
        // The fade works on the tint's alpha; switching off must still bring back the image's own
        // red, alpha included.
        tint.DOFade(0, .1f);
        host.Run(.2f);
        Assert.Equal(new Color(0, 0, 1, 0), image.Color);
        tint.SetMaskActive(false);
        Assert.Equal(new Color(1, 0, 0), image.Color);
    }

    [Theory]
    [InlineData(1080, 2340, 1)]
    [InlineData(1080, 1920, .951f)]
    public void Scales_follow_the_screens_shape(int width, int height, float scale)
    {
        // The shape has to be set first: the scale is read right after Add, with no frame between.
        host.App.Screen.Fit(width, height);
        var node = new Node("node");
        node.Add<UICureScaleComp>();
        Assert.Equal(scale, node.Scale, .001);
    }

    /// <summary>
    /// As width over height the screen is .5. The second entry, .476, is within .1 of it, while the
    /// third, .25, is not. The second wins the scale as the last match but sets no size, so the
    /// width of 7 from the first remains.
    /// </summary>
    [Fact]
    public void Only_matching_shapes_adapt_and_the_last_or_first_wins()
    {
        host.App.Screen.Fit(1000, 2000);
        var adapter = new UIScaleAdapter
        {
            adapters =
            [
                new() { width = 1, height = 2, tolerance = .01f, scale = new Vector2(2), size = new Vector2(7) },
                new() { width = 1, height = 2.1f, tolerance = .1f, scale = new Vector2(3) },
                new() { width = 1, height = 4, tolerance = .1f, scale = new Vector2(4) },
            ],
        };
        var node = new Node("node");
        node.Attach(adapter);
        Assert.Equal((3, 7), (node.Scale, node.Width));
        adapter.FirstMatchBreak = true;
        // Applies the entries again; now the first match ends the search and gives 2.
        adapter.Check();
        Assert.Equal(2, node.Scale);
    }

    /// <summary>
    /// 1080 by 1920 is 9 to 16 and takes the short values and the width of 500. 1080 by 2340 takes
    /// the long ones, and as no entry matches it the preferred width stays 80.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 10, 2, 500)]
    [InlineData(1080, 2340, 20, 3, 80)]
    public void Short_screens_have_places_and_sizes_of_their_own(int width, int height, float place, float scale,
        float preferred)
    {
        host.App.Screen.Fit(width, height);
        var node = new Node("node") { Size = new Vector2(80) };
        node.Attach(new UIPositionAdapter { InShortPosition = new Vector2(10), InLongPosition = new Vector2(20) });
        node.Attach(new UIAdaptScale { InShortSize = new Vector2(2), InLongSize = new Vector2(3) });
        var element = node.Add<LayoutElement>();
        element.PreferredWidth = 80;
        node.Attach(new UILayoutElementAdapter
        {
            adapters = [new() { width = 9, height = 16, tolerance = .01f, perfectWidth = 500 }]
        });
        node.Attach(new UIRectFullScreen { matchWidth = true });
        Assert.Equal((place, scale, preferred), (node.LocalPosition.X, node.Scale, element.PreferredWidth));
        Assert.Equal(ScreenRatioUtils.GetScreenRect().X, node.Width);
    }

    [Theory]
    [InlineData(-1, 190)]
    [InlineData(4, 235)]
    public void Grid_cells_fill_whole_rows(int count, float width) =>
        Assert.Equal(width, ContentSizeAdapt.CellWidth(1000, 10, 180, count));

    [Fact]
    public void Looping_motions_begin_anew_when_shown()
    {
        var node = new Node("node");
        node.Attach(new TweenPosition { startValue = new Vector2(10, 0), endValue = new Vector2(20, 0), duration = 1 });
        // One and a half durations leave the motion half way from 10 to 20; the tolerance allows
        // for the length of a frame.
        host.Run(1.5f);
        Assert.Equal(15, node.LocalPosition.X, .5);
        node.Active = false;
        node.Active = true;
        // Checked without a step: showing alone puts the node back at its start.
        Assert.Equal(10, node.LocalPosition.X);
        var row = new Node("row") { Size = new Vector2(400, 60) };
        row.Add<ArithmeticLayoutGroup>();
        for (var i = 0; i < 5; i++) _ = new Node($"{i}", row);
        // The children get their places only when a frame passes.
        host.Step();
        // Measured from the first child at (30, -30): each next one is 70 further, and the middle
        // one lies 20 higher, at (170, -10).
        Assert.Equal([(0f, 0f), (70, -10), (140, -20), (210, -10), (280, 0)],
            row.Children.Select(child => (child.AnchoredPosition.X - 30, -child.AnchoredPosition.Y - 30)));
    }

    [Fact]
    public void An_element_grows_to_its_limit_and_then_anew()
    {
        var node = new Node("node") { Size = new Vector2(90) };
        // The limit counts only once the node has reached it: at a width of 90 it still asks for
        // 300, and at 300 for 100.
        node.Attach(new MaxLayoutElement { maxWidth = 100, PreferredWidth = 300 });
        Assert.Equal(300, node.PreferredSize(Axis.Horizontal));
        node.Width = 300;
        Assert.Equal(100, node.PreferredSize(Axis.Horizontal));
        // Hiding leaves the width at 50, below the limit, so growing can begin again.
        node.Active = false;
        Assert.Equal(50, node.Width);
    }

    [Fact]
    public void A_delayed_action_may_miss_an_element_that_has_gone()
    {
        var (node, told) = (new Node("node"), "");
        UIDelayEvent After(float seconds, string text, bool cancels = true)
        {
            var one = new UIDelayEvent { DelayTime = seconds, CancelInNotActive = cancels };
            one.EventAction.Add(() => told += text);
            return one;
        }

        // Timeline: "started" at .1 s, "shown" at .2 s, hidden at .3 s, which cancels "late".
        // "anyway" comes at .5 s while hidden. Shown again at .7 s, only the enable event repeats,
        // at .9 s.
        node.Attach(new UIDelayActionComp
        {
            StartEvents = [After(.1f, "started "), After(.5f, "late "), After(.5f, "anyway ", cancels: false)],
            OnEnableEvents = [After(.2f, "shown ")],
        });
        host.Run(.3f);
        node.Active = false;
        host.Run(.4f);
        node.Active = true;
        host.Run(.3f);
        Assert.Equal("started shown anyway shown ", told);
    }

    [Fact]
    public void A_finger_points_every_ten_seconds()
    {
        var (offer, finger) = (new Node("offer"), new Node("finger"));
        offer.Attach(new AdIconFingerAction { finger = finger });
        var seen = "";
        for (var second = 0; second < 30; second++)
        {
            // Noted before the second passes, so the first sign stands for time 0.
            seen += finger.Active ? '|' : '.';
            host.Run(1);
        }
        // After ten hidden seconds the finger shows for 4 and hides for 6, a round of ten. A
        // change that falls just on a sample may be seen one sign later, hence 10 or 11 at the
        // start.
        Assert.Matches(@"^\.{10,11}\|{4}\.{6}\|{4}\.{5,6}$", seen);
    }

    [Fact]
    public void A_button_that_is_let_go_outside_gets_its_colour_back()
    {
        var canvas = new Node("canvas");
        canvas.Add<Canvas>();
        var button = new Node("button", canvas) { Size = new Vector2(50) }.Add<Image>().Node;
        button.Add<CommonButton>();
        // The button reaches 25 from its middle, so a pointer moved by 100 is let go well outside
        // it.
        host.Drag(button, new Vector2(0, 100), .5f);
        host.Run(.5f);
        Assert.Equal(1, button.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void What_is_lowered_at_once_is_not_lifted_again()
    {
        var (place, above) = (new Node("place").Add<Canvas>(), new Node("above").Add<Canvas>());
        above.Order = 100;
        var target = new Node("target", place.Node);
        target.Add<UIDepth>().order = 3;
        var lift = target.Add<LinkedUIDepth>();
        lift.Init(above, isUI: true, clickable: true, order: 1, coverUIDepth: true);
        // The order is that of the canvas above plus its own: 100 and 1.
        Assert.Equal(101, target.Get<Canvas>()!.Order);
        // Lowered in the same frame as Init; nothing left over from the lift may raise it again in
        // the time that follows.
        lift.Enable(false);
        host.Run(.2f);
        Assert.Equal(3, target.Get<Canvas>()!.Order);
    }

    [Fact]
    public void Coins_jump_to_their_counter()
    {
        var root = new Node("root");
        // All parts share one parent, so the coin's final position can be compared directly with
        // that of its goal.
        Node Part(string name) => new(name, root);
        var (arrived, pop) = (false, new AddSliverCoinAnimHome
        {
            coin = Part("coin"), crystal = Part("crystal"), from = Part("from"), to = Part("to"), obj = Part("counter"),
            effect = Part("effect"),
            txtCount = Part("count").Add<Label>(), txtCrystalCount = Part("crystals").Add<Label>(),
        });
        pop.to.AnchoredPosition = new Vector2(50, 50);
        root.Attach(pop);
        host.Step();
        pop.ShowAnim(25, () => arrived = true);
        Assert.Equal(("+25", true), (pop.txtCount.Text, pop.coin.Active));
        host.Run(1.3f);
        Assert.True(arrived);
        Assert.Equal((false, false, new Vector2(50, 50)),
            (pop.coin.Active, pop.effect.Active, pop.coin.AnchoredPosition));
    }
}
