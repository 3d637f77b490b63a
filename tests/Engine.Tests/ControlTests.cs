/*
 * Drives buttons, toggles, sliders, scroll views and text fields through simulated input and
 * checks what they do and report. Each test puts its controls on the shared canvas, sends taps,
 * drags or keys through the host, and lets frames pass with Step or Run before it looks at the
 * result. Input and animation need those frames, so the order of sending, running and checking
 * matters. Picture, Make and List build the nodes that the tests have in common.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class ControlTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor, so the host is there before the first node is
    /// made.
    /// </summary>
    private readonly HeadlessHost host = new();
    private readonly Node canvas;

    public ControlTests()
    {
        canvas = new Node("canvas");
        canvas.Add<Canvas>();
    }

    public void Dispose() => host.Dispose();

    private Node Picture(string name, Vector2 size, Node? parent = null)
    {
        var node = new Node(name, parent ?? canvas) { Size = size };
        node.Add<Image>();
        return node;
    }

    private T Make<T>(float width = 100, float height = 60) where T : Component, new() =>
        Picture(typeof(T).Name, new Vector2(width, height)).Add<T>();

    [Fact]
    public void A_button_tells_each_listener_while_it_reacts()
    {
        var (first, second) = (0, 0);
        void First() => first++;
        var button = Make<Button>();
        button.Clicked.Add(First);
        button.Clicked.Add(() => second++);
        // A listener that clicks the button again must not start another round: second ends at 2
        // after two taps, one for each. First is removed between the taps and stays at 1.
        button.Clicked.Add(button.Click);
        host.Tap(button.Node);
        button.Clicked.Remove(First);
        host.Tap(button.Node);
        Assert.Equal((1, 2), (first, second));

        button.Interactable = false;
        host.Tap(button.Node);
        button.Interactable = true;
        // The button itself may react again, but a group above it now forbids it, so the counts
        // stay as they are.
        canvas.Add<CanvasGroup>().Interactable = false;
        host.Tap(button.Node);
        Assert.Equal((1, 2), (first, second));

        // A group on the button's own node cuts it off from the canvas's one. Set then replaces
        // all listeners, which is why only first goes up.
        button.Node.Add<CanvasGroup>().IgnoresGroupsAbove = true;
        button.Clicked.Set(First);
        host.Tap(button.Node);
        Assert.Equal((2, 2), (first, second));
    }

    [Theory]
    [InlineData(PressLook.Sink)]
    [InlineData(PressLook.Shrink)]
    public void A_pressed_button_gives_way_but_still_takes_the_release_at_its_edge(PressLook look)
    {
        var clicks = 0;
        var button = Make<Button>();
        button.PressLook = look;
        button.Clicked.Add(() => clicks++);
        // The button is 60 high, so its top edge lies at 30 and this point is half a unit inside
        // it.
        var edge = button.Node.ToScreen(new Vector2(0, 29.5f));
        host.App.Input.Press(edge);
        host.Run(.2f);
        // The edge as drawn has sunk below the pointer, while LocalScale is untouched because the
        // movement lives in Look alone. The release at the old place must count as a click all the
        // same.
        Assert.True(button.Node.ToScreen(new Vector2(0, 30)).Y < edge.Y);
        Assert.Equal(Vector2.One, button.Node.LocalScale);
        host.App.Input.Release(edge);
        host.Run(1);
        Assert.Equal(1, clicks);
        Assert.True(button.Node.Look.IsIdentity);
    }

    [Fact]
    public void The_shortest_tap_moves_a_button_and_leaves_it_in_its_full_shape()
    {
        var button = Make<Button>();
        host.Tap(button.Node);
        // The tap is already over here, but its movement must still be seen before it fades.
        host.Run(.05f);
        Assert.False(button.Node.Look.IsIdentity);
        host.Run(1);
        Assert.True(button.Node.Look.IsIdentity);
    }

    [Fact]
    public void Of_the_toggles_in_a_group_one_stays_on()
    {
        var group = canvas.Add<ToggleGroup>();
        var told = new List<string>();
        var toggles = new[] { "a", "b" }.Select((name, i) =>
        {
            var node = Picture(name, new Vector2(40));
            // 50 apart at a width of 40, so the toggles don't overlap and a tap meets just one.
            node.AnchoredPosition = new Vector2(i * 50, 0);
            var toggle = node.Add<Toggle>();
            toggle.Group = group;
            toggle.Changed.Add(on => told.Add($"{name} {on}"));
            return toggle;
        }).ToArray();
        host.Tap("a");
        host.Tap("b", 2);
        // The toggle that goes off is told before the one that comes on.
        Assert.Equal(["a True", "a False", "b True"], told);
        // Now a tap may turn off the toggle that is on, which leaves none chosen and adds the
        // fourth message, "b False".
        group.CanBeEmpty = true;
        host.Tap("b");
        Assert.Null(group.Chosen);
        // The group learns of the silent change, but no listener does, so the count of messages
        // stays at 4.
        toggles[0].SetSilently(true);
        Assert.Equal(toggles[0], group.Chosen);
        Assert.Equal(4, told.Count);
    }

    [Fact]
    public void A_slider_follows_the_pointer_in_its_steps()
    {
        var slider = Make<Slider>(100, 20);
        slider.Most = 10;
        slider.Whole = true;
        slider.Knob = Picture("knob", new Vector2(20), slider.Node);
        var told = new List<float>();
        slider.Changed.Add(told.Add);
        // The slider reaches from -50 to 50. The press at -20 is 30 of 100 along it, which gives 3
        // of 10; the drag ends 50 beyond the right edge, where value and knob must stop at the
        // end.
        host.Drag(slider.Node.ToScreen(new Vector2(-20, 0)), slider.Node.ToScreen(new Vector2(100, 0)), .4f);
        Assert.Equal(3, told[0]);
        // Repeated values are allowed, but no step may be skipped.
        Assert.Equal([3, 4, 5, 6, 7, 8, 9, 10], told.Distinct());
        Assert.Equal(50, slider.Knob.LocalPosition.X, .01);
    }

    /// <summary>
    /// A list 200 high whose content hangs from the top edge, so its AnchoredPosition.Y is 0 at the
    /// start and grows as the list is scrolled down. The view isn't handed its content here but
    /// finds it among the nodes built before it.
    /// </summary>
    private ScrollView List(float contentHeight, float contentScale = 1, ScrollLimit limit = ScrollLimit.Elastic)
    {
        var node = Picture("list", new Vector2(100, 200));
        var viewport = new Node("Viewport", node);
        viewport.Fill();
        viewport.Add<Mask>();
        var content = Picture("Content", new Vector2(100, contentHeight), viewport);
        content.SetAnchors(new Vector2(.5f, 1), new Vector2(.5f, 1));
        content.Pivot = new Vector2(.5f, 1);
        content.Scale = contentScale;
        var view = node.Add<ScrollView>();
        view.Limit = limit;
        return view;
    }

    /// <summary>
    /// Both contents are 500 high once scaled, which leaves 300 to scroll in a viewport of 200.
    /// Position 1 is the top and 0 the bottom, so .5 lies at 150.
    /// </summary>
    [Theory]
    [InlineData(500, 1, 150)]
    [InlineData(1000, .5f, 150)]
    public void Positions_count_in_the_viewport_whatever_the_contents_scale(float height, float scale, float half)
    {
        var view = List(height, scale);
        Assert.Equal(1, view.VerticalPosition, .001);
        view.VerticalPosition = .5f;
        Assert.Equal(half, view.Content!.AnchoredPosition.Y, .01);
        view.VerticalPosition = 0;
        Assert.Equal(300, view.Content.AnchoredPosition.Y, .01);
        Assert.Equal(0, view.VerticalPosition, .001);
    }

    /// <summary>
    /// The first 10 units pass before the drag takes hold, so 100 moves the content by 90 and 600
    /// by 590 where nothing limits it. Otherwise the end is at 500 - 200 = 300, and content shorter
    /// than the viewport returns to 0.
    /// </summary>
    [Theory]
    [InlineData(ScrollLimit.Elastic, 500, 100, 90)]
    [InlineData(ScrollLimit.Elastic, 500, 600, 300)]
    [InlineData(ScrollLimit.Elastic, 500, -150, 0)]
    [InlineData(ScrollLimit.Stop, 500, 600, 300)]
    [InlineData(ScrollLimit.None, 500, 600, 590)]
    [InlineData(ScrollLimit.Elastic, 150, 100, 0)]
    public void A_drag_ends_within_the_limits(ScrollLimit limit, float height, float way, float expected)
    {
        var view = List(height, 1, limit);
        // Without coasting, only the drag and the pull back to the limit decide the end; the two
        // seconds give that pull time to finish.
        view.Inertia = false;
        host.Drag(view.Node, new Vector2(0, way));
        host.Run(2);
        Assert.Equal(expected, view.Content!.AnchoredPosition.Y, .5);
    }

    [Fact]
    public void A_thrown_list_coasts_until_it_is_touched()
    {
        var view = List(5000);
        var moves = 0;
        view.Moved.Add(_ => moves++);
        host.Drag(view.Node, new Vector2(0, 80), .1f);
        var thrown = view.Content!.AnchoredPosition.Y;
        host.Run(.2f);
        Assert.True(view.Content.AnchoredPosition.Y > thrown + 50);
        // The pointer stays down from here on. The step lets the view notice the press before the
        // resting place is read.
        host.App.Input.Press(HeadlessHost.MiddleOf(view.Node));
        host.Step();
        var stopped = view.Content.AnchoredPosition.Y;
        host.Run(.2f);
        Assert.Equal(stopped, view.Content.AnchoredPosition.Y);
        moves = 0;
        // A jump made by code is reported once, and no speed left from the throw may add further
        // moves.
        view.VerticalPosition = 1;
        host.Run(.1f);
        Assert.Equal(1, moves);
    }

    [Fact]
    public void A_row_inside_a_list_leaves_the_other_direction_to_it()
    {
        var list = List(500);
        list.Inertia = false;
        var node = Picture("row", new Vector2(100, 150), list.Content);
        node.AnchoredPosition = new Vector2(0, 150);
        var content = Picture("Content", new Vector2(300, 150), node);
        content.SetAnchors(new Vector2(0, .5f), new Vector2(0, .5f));
        content.Pivot = new Vector2(0, .5f);
        var row = node.Add<ScrollView>();
        row.Horizontal = true;
        row.Vertical = false;
        row.Inertia = false;
        row.Content = content;
        // The row scrolls only sideways, so this upward drag goes to the list around it, less the
        // 10 units before it takes hold.
        host.Drag(node, new Vector2(0, 60));
        Assert.Equal((0, 50), (MathF.Round(content.AnchoredPosition.X), MathF.Round(list.Content!.AnchoredPosition.Y)));
        host.Drag(node, new Vector2(-60, 0));
        Assert.Equal((-50, 50), (MathF.Round(content.AnchoredPosition.X),
            MathF.Round(list.Content.AnchoredPosition.Y)));
        // Slanted drags must not leak into the direction that a view doesn't scroll, so the row's
        // Y and the list's X stay at exactly 0.
        host.Drag(node, new Vector2(-60, 30));
        host.Drag(node, new Vector2(30, 60));
        Assert.Equal((0, 0), (content.AnchoredPosition.Y, list.Content.AnchoredPosition.X));
    }

    [Fact]
    public void A_field_is_edited_between_the_press_on_it_and_the_next_elsewhere()
    {
        var input = Make<TextInput>(200, 40);
        var inside = new Node("inside", input.Node) { Size = new Vector2(180, 30) };
        input.Label = new Node("label", inside) { Size = new Vector2(180, 30) }.Add<Label>();
        input.Label.Align = TextAlign.MiddleLeft;
        input.Label.Wrap = false;
        input.Text = "Anna";
        var ended = "";
        input.Ended.Add(text => ended = text);
        var keys = host.App.Input;
        void Strike(Key key)
        {
            // A frame passes between down and up, so that each stroke is seen on its own, also
            // when the same key follows.
            keys.KeyDown(key);
            host.Step();
            keys.KeyUp(key);
            host.Step();
        }
        // Nothing is being edited yet, so this text must not arrive anywhere.
        keys.Type("lost");
        host.Step();

        // The field begins at -100 and the text area at -90, so this tap lands left of the first
        // letter and puts the caret before it.
        host.Tap(input.Node.ToScreen(new Vector2(-95, 0)));
        keys.Type("Miss ");
        host.Step();
        Assert.Equal("Miss Anna", input.Label.Text);

        // Control is held across all four strokes: select all, cut, and paste twice, which doubles
        // the text.
        keys.KeyDown(Key.Control);
        Strike(Key.A);
        Strike(Key.X);
        Strike(Key.V);
        Strike(Key.V);
        keys.KeyUp(Key.Control);
        Assert.Equal("Miss AnnaMiss Anna", input.Text);
        // The right end of the text, including the shift of the label. The area is 180 wide, so
        // its edge lies at 90, and the end of a text that is too long must have been moved inside
        // it.
        var end = input.Label.Layout.BoxOf(input.Text.Length).X + input.Label.Node.AnchoredPosition.X;
        Assert.InRange(end, 0, 90);

        host.Tap(Vector2.Zero);
        Assert.False(input.Editing);
        Assert.Equal(input.Text, ended);
    }
}
