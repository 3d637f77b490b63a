/*
 * Pins down helpers for boxes, screens, scrolling, node paths, colours, numbers, curves and
 * easing, with values small enough to work out by hand. Boxes are placed by their centre and y
 * grows upwards, which the expected offsets rest on. The host supplies the screen and the log; a
 * new one for each test keeps screen sizes and error counts apart.
 */
namespace Game.Tests;

public sealed class GeometryTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The position counts from the parent, or from the world's origin without one. A box of width
    /// 20 at x 45 reaches from 35 to 55.
    /// </summary>
    private static Node Box(float x, float y, float width, float height, Node? parent = null) =>
        new("box", parent) { LocalPosition = new Vector2(x, y), Size = new Vector2(width, height) };

    [Fact]
    public void Rectangles_contain_match_and_leave_one_another()
    {
        // The area reaches from -50 to 50, so outer sticks out by 5 and is not contained.
        var (area, inner, outer) = (Box(0, 0, 100, 100), Box(20, 0, 20, 20), Box(45, 0, 20, 20));
        Assert.Equal((true, false), (area.ContainsFull(inner), area.ContainsFull(outer)));
        // The target lies far outside, and inner stops where it still fits into the area: 50 less
        // half its size gives 40.
        inner.MacthTo(Box(200, -200, 1, 1), area);
        Assert.Equal(new Vector2(40, -40), inner.WorldPosition);
        // The left edge of outer is at 35 and needs 15 to reach the area's edge at 50. Downwards,
        // its top at 10 needs 60 to reach -50.
        Assert.Equal(new Vector2(15, 0), outer.GetOutOfOffset(area));
        Assert.Equal(new Vector2(0, -60), outer.GetOutOfOffsetTop(area));
        // A box that lies wholly inside the area gets no offset.
        Assert.Equal(Vector2.Zero, Box(0, 0, 9, 9).GetOutOfOffset(area));
        outer.GetOutOf(area);
        Assert.Equal(new Vector2(60, 0), outer.WorldPosition);
    }

    [Fact]
    public void The_closest_rectangle_has_the_nearest_corner()
    {
        var camera = new Node("camera").Add<Camera>();
        var (source, near, far) = (Box(0, 0, 2, 2), Box(1.5f, 0, 2, 2), Box(4, 0, 2, 2));
        // The source reaches from -1 to 1 and near from .5 to 2.5: they overlap, but neither holds
        // the other. Far is listed first, so that the order cannot give the right answer by
        // chance.
        Assert.Same(near, source.GetCloseOne([far, near], camera, out var contains, out var intersects));
        Assert.Equal((false, true), (contains, intersects));
        // Both boxes are equally far away, and the first one wins.
        Assert.Same(near, source.GetCloseOne(near, Box(-1.5f, 0, 2, 2)));
        Assert.Null(source.GetCloseOne([], camera, out _, out _));
    }

    /// <summary>
    /// 2160 to 1080 is exactly 2 and still short; 2340 to 1080 is about 2.17 and is not.
    /// </summary>
    [Theory]
    [InlineData(1080, 2160, true)]
    [InlineData(1080, 2340, false)]
    public void A_screen_is_short_up_to_two_to_one(int width, int height, bool isShort)
    {
        host.App.Screen.Fit(width, height);
        Assert.Equal(isShort, ScreenRatioUtils.IsShortScreen());
        var size = ScreenRatioUtils.GetScreenRect();
        // The size may be in other units than the pixels given to Fit, so the ratio is compared.
        Assert.Equal((float)height / width, size.Y / size.X, .001);
        // A rectangle as large as the screen and centred on it is not outside.
        Assert.False(ScreenRatioUtils.TryGetRectOutsideScreen(size / 2, size, out var outside));
        // Half of 20 reaches from x 5 to -5, so 5 is outside on the left; half of 40 reaches 20
        // over the top.
        Assert.True(ScreenRatioUtils.TryGetRectOutsideScreen(new Vector2(5, size.Y), new Vector2(20, 40), out outside));
        Assert.Equal(new RectOffset(5, 0, 20, 0), outside);
    }

    [Fact]
    public void A_list_scrolls_to_an_item_and_stays_when_all_is_seen()
    {
        var view = Box(0, 0, 100, 100);
        var viewport = Box(0, 0, 100, 100, view);
        // Nothing hands the viewport and the content to the ScrollView, so they are named and in
        // place before it is added.
        viewport.Name = "Viewport";
        var content = Box(0, 0, 400, 100, viewport);
        content.Name = "Content";
        var scroll = view.Add<ScrollView>();
        scroll.Horizontal = true;
        var item = Box(-50, 0, 100, 100, content);
        scroll.NevigateBottomNow(item);
        Assert.Equal(-50, item.GetBoundsBottomCenter().X, .01);
        // The content is now narrower than the viewport. Nothing is left to scroll, and dividing
        // by that distance must not put the content at infinity.
        content.Width = 80;
        scroll.NevigateBottomNow(item);
        Assert.True(float.IsFinite(content.WorldPosition.X));
    }

    [Fact]
    public void Nodes_are_found_by_name_and_path()
    {
        var root = new Node("root");
        // The inactive node shares its name with the active one and comes first, so a search that
        // ignored activity would find it.
        var shadow = new Node("a", root, active: false);
        var a = new Node("a", root);
        var deep = new Node("root", new Node("b", a));
        // FindFirstInDeep passes over the node it starts from, while FindInChildren counts it in.
        Assert.Same(deep, root.FindFirstInDeep("root"));
        Assert.Same(root, root.FindInChildren("root"));
        Assert.Same(a, root.FindActive("a"));
        Assert.True(root.TryFindActive<Node>("a/b/root", out var found, out var result) && found == deep
            && result == "success");
        Assert.False(root.TryFindActive<Node>("a/x/y", out _, out result));
        // The message gives the path from the first step that failed, not the whole one.
        Assert.Equal("Fail in path:x/y", result);
        // The path leaves out the end node unless asked to include it. A node's path to itself is
        // its own name all the same, and there is none to a node that is no ancestor.
        Assert.True(deep.TryGetPathUntil(a, out var path) && path == "b/root");
        Assert.True(deep.TryGetPathUntil(a, out path, includeUntil: true) && path == "a/b/root");
        Assert.True(a.TryGetPathUntil(a, out path) && path == "a");
        Assert.False(shadow.TryGetPathUntil(a, out _));
    }

    [Fact]
    public void Colours_and_numbers_become_text_and_back()
    {
        var orange = new Color(1, .5f, 0);
        // Half of 255 is 127.5 and is cut to 127, or 7F.
        Assert.Equal(("[FF7F00]", "#FF7F00"), (orange.ToHexString(), orange.RichTextHexString()));
        Assert.Equal("FF8000".HexToColor(), 0xFF8000.ToColor());
        Assert.Equal(0xFFA500.ToColor(), "orange".ToColor());
        // An unknown name gives magenta and one logged error.
        Assert.Equal(new Color(1, 0, 1), "no colour".ToColor());
        Assert.Equal(1, host.App.Log.Errors);
        // The parts are joined as digits, so 1.10.2 becomes 1102 and 2.0 becomes 20. What is no
        // number then gives 0.
        Assert.Equal([123, 1102, 20, 0], new[] { "1.2.3", "1.10.2", "2.0", "1.2.3b" }.Select(AppUtility.VersionCode));
        // A difference in the seventh decimal does not count as larger.
        Assert.Equal((false, true), (AppUtility.LargeThan(1.0000001f, 1), AppUtility.LargeThan(1.01f, 1)));
        Assert.Equal((1500, 0), (AppUtility.Multiply(1000, 1.5f), AppUtility.Multiply(1000, .0005f)));
    }

    /// <summary>
    /// The control point lies 3 above the middle, whether the way leads right or left. A vertical
    /// way has no upper side and stays straight.
    /// </summary>
    [Theory]
    [InlineData(10, 0, "5 3")]
    [InlineData(-10, 0, "-5 3")]
    [InlineData(0, 10, "0 5")]
    public void Ways_bow_upwards(float x, float y, string control)
    {
        var end = new Vector2(x, y);
        var middle = BezierUtils.CalcControlPos(Vector2.Zero, end, 3);
        Assert.Equal(control, $"{middle.X} {middle.Y}");
        Vector2[] way = BezierUtils.GetBeizerList(Vector2.Zero, end, 4);
        // Four pieces have five points, both ends included.
        Assert.Equal((5, Vector2.Zero, end), (way.Length, way[0], way[4]));
    }

    /// <summary>
    /// The directions are no equal eighths: Left reaches at least from 140 round to -140, which is
    /// 80 degrees, while UpRight has begun by 22.6.
    /// </summary>
    [Theory]
    [InlineData(0, Direction.Right)]
    [InlineData(22.6f, Direction.UpRight)]
    [InlineData(130, Direction.UpLeft)]
    [InlineData(140, Direction.Left)]
    [InlineData(-130, Direction.DownLeft)]
    [InlineData(-140, Direction.Left)]
    [InlineData(-90, Direction.Down)]
    public void Angles_have_directions(float angle, Direction direction)
    {
        // The angle becomes a point on a circle around (1, 1), so a helper that ignored the start
        // would fail.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        Assert.Equal(direction, CUtility.Math.GetDirection(Vector2.One, Vector2.One + new Vector2(cos, sin)));
    }

    [Fact]
    public void Easing_runs_from_start_to_end()
    {
        Func<float, float, float, float, float>[] eases =
        [
            MathUtils.linearTween, MathUtils.easeInQuad, MathUtils.easeOutQuad, MathUtils.easeInOutQuad,
            MathUtils.easeInCubic, MathUtils.easeOutCubic, MathUtils.easeInOutCubic, MathUtils.easeInOutQuart,
            MathUtils.easeInOutQuint, MathUtils.easeInSine, MathUtils.easeOutSine, MathUtils.easeInOutSine,
            MathUtils.easeInExpo, MathUtils.easeOutExpo, MathUtils.easeInOutExpo, MathUtils.easeInCirc,
            MathUtils.easeOutCirc, MathUtils.easeInOutCirc,
        ];
        foreach (var ease in eases)
        {
            // The arguments are time, start, change and duration: from 5 by 2 in 4, so 5 at time 0
            // and 7 at time 4.
            Assert.Equal(5, ease(0, 5, 2, 4), .01);
            Assert.Equal(7, ease(4, 5, 2, 4), .01);
            // At three quarters of the time the value must not fall behind the one at half time or
            // go past the end.
            Assert.InRange(ease(3, 5, 2, 4), ease(2, 5, 2, 4), 7);
        }
        Assert.Equal(.5f, MathUtils.easeInOutQuad(2, 0, 1, 4));
        Assert.Equal(90, MathUtils.AngleSigned(Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ), .001);
        // The division cuts towards zero, so the rest takes the sign of the dividend: -3 * 2 - 1 =
        // -7. A divisor of 0 gives 0 and leaves everything as the rest.
        IntTool.GetDiv(-7, 2, out var result, out var rest);
        Assert.Equal((-3, -1), (result, rest));
        IntTool.GetDiv(7, 0, out result, out rest);
        Assert.Equal((0, 7), (result, rest));
    }
}
