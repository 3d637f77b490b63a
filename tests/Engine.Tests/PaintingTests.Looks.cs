/*
 * Checks cameras shown inside the interface, effects, groups, turned cards and tiles by drawing
 * the screen and reading single pixels. Staged sets up a small scene away from the interface, and
 * Show puts a camera's view of it on the canvas. The other part of the class supplies the host,
 * the pictures and the helpers Put and ColorAt, whose places are canvas units from the middle with
 * y upwards. Since ColorAt draws anew, a call whose result is dropped is there to get a first
 * picture before something changes.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests;

public sealed partial class PaintingTests
{
    private const int Stage = 9;
    private const string Black = "000000", Blue = "0000FF", DarkBlue = "000080", Green = "00FF00";

    /// <summary>A square of two blues, two world units wide, that only a camera of its own sees.</summary>
    private (Image Thing, Camera Eye) Staged()
    {
        var thing =
            new Node("thing") { Layer = Stage, Size = new Vector2(2), LocalPosition = new Vector2(50, 0) }.Add<Image>();
        thing.Sprite = host.App.Sprites.Get("art/halves");
        var eye = new Node("eye") { LocalPosition = new Vector2(50, 0) }.Add<Camera>();
        eye.Sees = Layers.Mask(Stage);
        // The view is four world units high and the picture two, so the picture takes up half the
        // height of any rectangle that shows it.
        eye.HalfHeight = 2;
        return (thing, eye);
    }

    private CameraImage Show(Camera eye, float y, float width, float height)
    {
        var node = new Node("view", host.App.Roots[0])
        {
            Size = new Vector2(width, height), LocalPosition = new Vector2(0, y)
        };
        var image = node.Add<CameraImage>();
        image.Camera = eye;
        return image;
    }

    /// <summary>
    /// In the view 100 high the picture reaches 25 units from the middle, so at 26 the green disc
    /// behind shows through. In the one 40 high it reaches 10, and the negative scale swaps its two
    /// blues.
    /// </summary>
    [Fact]
    public void A_camera_is_seen_in_two_rectangles_on_clear_ground_and_then_rests()
    {
        var (_, eye) = Staged();
        Put("disc", 0, 200, 300, 300);
        Show(eye, 200, 160, 100);
        Show(eye, -200, 40, 40).Node.LocalScale = new Vector2(-1, 1);
        Assert.Equal([Blue, DarkBlue, Green], [ColorAt(-24, 224), ColorAt(24, 176), ColorAt(26, 200)]);
        Assert.Equal([DarkBlue, Blue, Black], [ColorAt(-8, -200), ColorAt(8, -200), ColorAt(12, -200)]);
        Assert.False(host.App.NeedsRedraw);
    }

    [Fact]
    public void A_camera_that_is_off_leaves_its_last_picture_until_it_takes_another()
    {
        var (thing, eye) = Staged();
        Show(eye, 0, 100, 100);
        ColorAt(0, 0);
        thing.Sprite = host.App.Sprites.Get("art/disc");
        Assert.Equal(Green, ColorAt(-10, 0));
        // From here a change of sprite must not show until TakePicture is called, and the picture
        // taken then outlasts even the node it shows.
        eye.Enabled = false;
        thing.Sprite = host.App.Sprites.Get("art/flat");
        Assert.Equal(Green, ColorAt(-10, 0));
        eye.TakePicture();
        Assert.Equal(Blue, ColorAt(-10, 0));
        thing.Node.Destroy();
        Assert.Equal(Blue, ColorAt(-10, 0));
    }

    /// <summary>
    /// At 4000 units high, one world unit is 1000 canvas units. The picture's top edge is then at
    /// -900+1000=100, which the points at 95 and 105 enclose.
    /// </summary>
    [Fact]
    public void A_camera_image_far_larger_than_the_screen_keeps_its_places()
    {
        Show(Staged().Eye, -900, 4000, 4000);
        Assert.Equal([Blue, DarkBlue, Black], [ColorAt(-5, 95), ColorAt(5, -400), ColorAt(5, 105)]);
    }

    [Fact]
    public void A_blur_softens_its_own_tree_alone_and_follows_it()
    {
        var (soft, _) = (Put("flat", 0, 100, 100, 100), Put("flat", 0, -100, 100, 100));
        var blur = soft.Node.Add<Blur>();
        // The squares end 50 units from their middle, so 52 is just outside: black beside the
        // sharp one, tinted beside the blurred one.
        Assert.Equal([Blue, Black], [ColorAt(0, 100), ColorAt(52, -100)]);
        Assert.NotEqual(Black, ColorAt(52, 100));
        soft.Sprite = host.App.Sprites.Get("art/disc");
        Assert.Equal(Green, ColorAt(0, 100));
        blur.Enabled = false;
        Assert.Equal(Black, ColorAt(52, 100));
    }

    [Theory]
    [InlineData(typeof(Silhouette), 0, Black)]
    [InlineData(typeof(Silhouette), 60, Blue)]
    [InlineData(typeof(Highlight), 0, "4CFF4C")]
    [InlineData(typeof(Highlight), 60, Blue)]
    [InlineData(typeof(Contour), 51, "FFFFFF")]
    [InlineData(typeof(Contour), 54, Blue)]
    [InlineData(typeof(Halo), 0, Green)]
    [InlineData(typeof(Halo), 66, Blue)]
    public void Effects_follow_the_shape_of_a_picture(Type effect, float fromMiddle, string color)
    {
        Put("flat", 0, 0, 300, 300);
        Put("disc", 0, 0, 100, 100).Node.Add(effect);
        // Measures along the diagonal. At 60 the point is outside the disc's radius of 50 but, at
        // about 42 on each axis, still inside its square, so an effect that followed the rectangle
        // would be caught.
        Assert.Equal(color, ColorAt(fromMiddle * MathF.Sqrt(.5f), fromMiddle * MathF.Sqrt(.5f)));
    }

    [Fact]
    public void A_camera_glides_to_a_place_and_a_distance_together()
    {
        var eye = Staged().Eye;
        eye.GlideTo(new Vector2(1, 2), 10, .5f);
        host.Run(.6f);
        Assert.Equal(new Vector2(1, 2), eye.Node.WorldPosition);
        // The distance of 10 becomes a half height of 10 times the tangent of 30 degrees, as for a
        // view 60 degrees high.
        Assert.Equal(5.7735f, eye.HalfHeight, .001f);
    }

    [Fact]
    public void A_sideways_gradient_takes_no_notice_of_height()
    {
        Put(null, 0, 0, 200, 100).Node.Add<Gradient>().IsLeftToRight = true;
        // On a width of 200, the points at -80 and 80 are 10 and 90 percent of the way from black
        // to white: 0.1 of 255 is 1A and 0.9 is E6.
        Assert.Equal(["1A1A1A", "1A1A1A", "E6E6E6"], [ColorAt(-80, 40), ColorAt(-80, -40), ColorAt(80, 0)]);
    }

    [Fact]
    public void Bounds_with_children_leave_out_the_hidden_ones()
    {
        var parent = Put(null, 0, 0, 10, 10).Node;
        Put(null, 0, 20, 10, 10, Put(null, 30, 0, 10, 10, parent).Node);
        Put(null, -99, 0, 10, 10, parent).Node.Active = false;
        var bounds = parent.BoundsWithChildrenIn(parent);
        // The upper right corner comes from the grandchild at (30, 20), five units out each way.
        // The hidden node would have pulled the left side to -104.
        Assert.Equal((new Vector2(-5), new Vector2(35, 25)), (Vector2.Round(bounds.Min), Vector2.Round(bounds.Max)));
    }

    [Fact]
    public void A_halo_fades_outwards()
    {
        Put("disc", 0, 0, 100, 100).Node.Add<Halo>();
        // The disc is pure green, so red light can only come from the halo.
        int Light(float x) => Convert.ToInt32(ColorAt(x, 0)[..2], 16);
        Assert.InRange(Light(51), 170, 255);
        Assert.InRange(Light(57), 10, 70);
    }

    [Fact]
    public void A_group_greys_what_is_under_it_and_gives_the_colour_back()
    {
        var group = new Node("group", host.App.Roots[0]).Add<CanvasGroup>();
        Put("disc", 0, 0, 100, 100, group.Node);
        ColorAt(0, 0);
        group.Grey = true;
        // Grey weighs the channels by brightness: green counts for about 0.715, and 0.715 of 255
        // is B6.
        Assert.Equal("B6B6B6", ColorAt(0, 0));
        group.Grey = false;
        Assert.Equal(Green, ColorAt(0, 0));
    }

    /// <summary>
    /// At 60 degrees the card has half its width, so it ends at 25: -20 is on it and -30 is not.
    /// Past 90 degrees the back, itself turned by 180, takes over, and a full turn brings the front
    /// back.
    /// </summary>
    [Theory]
    [InlineData(60, -20, Blue)]
    [InlineData(60, -30, Black)]
    [InlineData(120, 0, Green)]
    [InlineData(360, 40, DarkBlue)]
    public void A_turned_card_gets_narrow_and_shows_one_side(float yaw, float x, string color)
    {
        var card = new Node("card", host.App.Roots[0]);
        var (back, front) = (Put("disc", 0, 0, 100, 100, card).Node, Put("halves", 0, 0, 100, 100, card).Node);
        back.Yaw = 180;
        back.Add<OneSided>();
        front.Add<OneSided>();
        ColorAt(0, 0);
        card.Yaw = yaw;
        Assert.Equal(color, ColorAt(x, 0));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(10, true)]
    [InlineData(-80, true)]
    public void What_fills_its_rectangle_has_soft_edges_once_it_is_turned(float angle, bool soft)
    {
        Put("flat", 0, 0, 100, 100).Node.LocalAngle = angle;
        using var picture = SKBitmap.FromImage(host.Draw());
        // The upright square covers pixels 275 to 475 across, with its top edge at 712. These
        // columns and rows therefore cross only the top edge, also when it is tilted. A straight
        // edge falls between pixels and leaves no half blue; a turned one has some in every
        // column.
        var columns = Enumerable.Range(335, 80);
        Assert.All(columns, x => Assert.Equal(soft,
            Enumerable.Range(690, 60).Any(y => picture.GetPixel(x, y).Blue is > 0 and < 255)));
    }

    /// <summary>
    /// Offsets count in tiles, so .5 and -2.5 both show the other half first. The .3 upwards
    /// changes nothing, as the picture is the same at every height. The last two points are 30
    /// units apart, three whole tiles, and must agree.
    /// </summary>
    [Theory]
    [InlineData(0, Blue)]
    [InlineData(.5f, DarkBlue)]
    [InlineData(-2.5f, DarkBlue)]
    public void Tiles_move_inside_their_rectangle(float offset, string first)
    {
        var tiles = Put("halves", 0, 0, 40, 40);
        tiles.Kind = ImageKind.Tiled;
        tiles.TileOffset = new Vector2(offset, .3f);
        Assert.Equal([Black, first, first], [ColorAt(-22, 0), ColorAt(-18, 0), ColorAt(12, 18)]);
    }
}
