/*
 * Checks the painting of pictures: tones, cuts, fades, masks, backdrops, touches, the cache on
 * disk and the memory a frame costs. The constructor writes a small set of pictures and tables
 * into a temporary assets folder before starting a headless host on it. Put then adds an image to
 * the first root, and ColorAt draws the whole screen and reads one pixel, so every check sees the
 * state of that moment. Tests that need freshly read files dispose the host and start another on
 * the same folder.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests;

public sealed partial class PaintingTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("painting").FullName;
    private HeadlessHost host;

    public PaintingTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "assets", "art"));
        Write("names.txt", "");
        Write("art/tones.txt", "blue #0000FF #000080\nred #FF0000 #0000FF\n\nskin #AABBCC\ntan #112233\n");
        Write("art/cuts.txt", "panel 10\nbutton* 10 0\n");
        Write("art/flat.svg", Svg(10, 10, """<rect width="10" height="10" fill="#0000FF"/>"""));
        Write("art/halves.svg", Svg(10, 10,
            """<rect width="5" height="10" fill="#0000ff"/><rect x="5" width="5" height="10" fill="#000080"/>"""));
        Write("art/disc.svg", Svg(100, 100, """<circle cx="50" cy="50" r="50" fill="#00FF00"/>"""));
        host = Start();
    }

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, true);
    }

    private void Write(string name, string text) => File.WriteAllText(Path.Combine(folder, "assets", name), text);

    private static string Svg(int width, int height, string content) =>
        $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}">{content}</svg>""";

    private HeadlessHost Start()
    {
        var started = new HeadlessHost(new App { Files = new AssetFiles(Path.Combine(folder, "assets")) });
        // This canvas is the new host's first root, which the tests reach as Roots[0].
        new Node("screen").Add<Canvas>();
        return started;
    }

    /// <summary>A picture in the interface; places are canvas units from the middle, two pixels each.</summary>
    private Image Put(string? art, float x, float y, float width, float height, Node? parent = null)
    {
        var image = new Node(art ?? "field", parent ?? host.App.Roots[0])
        {
            Size = new Vector2(width, height), LocalPosition = new Vector2(x, y)
        }.Add<Image>();
        if (art is not null) image.Sprite = host.App.Sprites.Get("art/" + art);
        return image;
    }

    private string ColorAt(float x, float y)
    {
        using var picture = SKBitmap.FromImage(host.Draw());
        // The screen is 750 by 1624 pixels, so (375, 812) is its middle. Pixel rows count
        // downwards while y counts upwards, hence the minus.
        var color = picture.GetPixel((int)(375 + x * 2), (int)(812 - y * 2));
        return $"{color.Red:X2}{color.Green:X2}{color.Blue:X2}";
    }

    /// <summary>
    /// In the red case the first blue becomes red and the second becomes 0000FF. Replacing one
    /// after the other could turn that new 0000FF red as well. Tan has just one colour, so the
    /// second blue stays.
    /// </summary>
    [Theory]
    [InlineData("halves", "0000FF", "000080")]
    [InlineData("halves:red", "FF0000", "0000FF")]
    [InlineData("halves:blue>tan", "112233", "000080")]
    [InlineData("halves:#000080>#010203+tan", "0000FF", "010203")]
    public void Tones_are_replaced_all_at_once(string name, string left, string right)
    {
        Put(name, 0, 0, 20, 20);
        Assert.Equal((left, right), (ColorAt(-5, 0), ColorAt(5, 0)));
    }

    /// <summary>
    /// The picture is 40 by 40. Without cuts it is simply stretched, 100/40=2.5; with cuts only at
    /// the sides, the height decides, 20/40=.5. In the last case two corners of 10 do not fit into
    /// 14, and the scale is .5, not the .7 that would just fit.
    /// </summary>
    [Theory]
    [InlineData(100, 100, 10, 10, 1)]
    [InlineData(100, 100, 0, 0, 2.5f)]
    [InlineData(100, 20, 10, 0, .5f)]
    [InlineData(14, 100, 10, 10, .5f)]
    public void Corners_keep_their_shape(float width, float height, float side, float upper, float scale) =>
        Assert.Equal(scale, NineParts.CutScale(new Vector2(width, height), new Vector2(40),
            new Vector4(side, upper, side, upper)), 3);

    /// <summary>
    /// The table cuts panel 10 from each edge. On the side that is 20 long the cuts meet and leave
    /// a middle of no width, yet the centre of the image must still be painted.
    /// </summary>
    [Theory]
    [InlineData(40, 20)]
    [InlineData(20, 40)]
    public void A_picture_whose_cuts_meet_is_stretched_without_a_gap(int width, int height)
    {
        Write("art/panel.svg", Svg(width, height, """<rect width="40" height="40" fill="#0000FF"/>"""));
        // Starts over so that the new host reads the folder with panel.svg in it.
        host.Dispose();
        host = Start();
        Put("panel", 0, 0, 60, 60);
        Assert.Equal("0000FF", ColorAt(0, 0));
    }

    [Fact]
    public void Painters_take_composed_pictures_and_leave_other_code_to_the_game()
    {
        using var painter = new MemoryPainter(host.App, live: true);
        var (composed, painted) = (0, 0);
        // The task must finish although the painted sprite is never run, so waiting for it cannot
        // hang on pictures left to the game.
        var ready = host.App.Sprites.Prepare(
            [Sprite.Composed("town", Vector2.One, _ => composed++),
                Sprite.Painted("dot", Vector2.One, _ => painted++)]);
        host.Await(() => ready.IsCompletedSuccessfully);
        Assert.Equal((1, 0), (composed, painted));
    }

    [Fact]
    public void A_group_fades_as_one_picture_and_a_mask_cuts()
    {
        var group = Put("flat:red", 0, 0, 40, 40);
        Put("flat", 5, 5, 20, 20, group.Node);
        var fade = group.Node.Add<CanvasGroup>();
        fade.Alpha = .5f;
        // Through the inner picture only the black behind the group shows, not the outer picture.
        Assert.Equal(("000080", "800000"), (ColorAt(5, 5), ColorAt(-15, -15)));

        fade.Alpha = 1;
        group.Node.Add<Mask>();
        // The mask's rectangle now ends at 10, so the larger cover shows at 9 and is cut at 11.
        group.Node.Size = new Vector2(20);
        var cover = Put("flat", 0, 0, 100, 100, group.Node);
        Assert.Equal(("0000FF", "000000"), (ColorAt(9, 9), ColorAt(11, 11)));

        group.Sprite = host.App.Sprites.Get("art/disc");
        group.Node.Get<Mask>()!.ByPicture = true;
        // With the disc as mask its radius is 10: (0, 9) is inside, while (9, 9) is almost 13 away
        // and is cut although it is within the rectangle.
        Assert.Equal(("0000FF", "000000"), (ColorAt(0, 9), ColorAt(9, 9)));

        cover.Node.Add<MaskInverter>();
        // Inverted, the cover shows only outside the disc. The point at -8 is chosen because the
        // inner blue square begins at -5 and would hide the group's own green further right.
        Assert.Equal(("00FF00", "0000FF"), (ColorAt(-8, 0), ColorAt(9, 9)));
        group.Node.Get<Mask>()!.ByPicture = false;
        Assert.Equal(("00FF00", "0000FF"), (ColorAt(-8, 0), ColorAt(11, 11)));
    }

    /// <summary>
    /// The two points are a quarter and three quarters of the way across and a quarter of the way
    /// down. A share of .4 from the left reaches only the first, from the top both. Clockwise from
    /// the top it covers 144 degrees, which takes in the upper right and not the upper left. A
    /// simple image ignores Fill.
    /// </summary>
    [Theory]
    [InlineData(ImageKind.Filled, FillFrom.Left, "0000FF 000000")]
    [InlineData(ImageKind.Filled, FillFrom.Top, "0000FF 0000FF")]
    [InlineData(ImageKind.Filled, FillFrom.Clockwise, "000000 0000FF")]
    [InlineData(ImageKind.Filled, FillFrom.Counterclockwise, "0000FF 000000")]
    [InlineData(ImageKind.Simple, FillFrom.Left, "0000FF 0000FF")]
    public void A_filled_image_shows_its_share(ImageKind kind, FillFrom from, string leftAndRight)
    {
        var image = Put("flat", 0, 0, 20, 20);
        image.Kind = kind;
        image.FillFrom = from;
        image.Fill = .4f;
        Assert.Equal(leftAndRight, ColorAt(-5, 5) + " " + ColorAt(5, 5));
    }

    [Fact]
    public void Light_adds_and_grey_takes_the_colour()
    {
        Put("flat:red", 0, 0, 40, 40);
        Put("flat", 10, 0, 10, 10).Grey = true;
        new Node("glow", host.App.Roots[0]).Add<Glow>().Sprite = host.App.Sprites.Get("art/flat");
        // Added to red, blue light gives FF00FF where plain painting would cover it. Grey turns
        // pure blue into 0.072 of 255, which is 12 in hex.
        Assert.Equal(("FF00FF", "121212"), (ColorAt(0, 0), ColorAt(10, 0)));
    }

    [Fact]
    public void A_backdrop_keeps_what_lay_behind_it()
    {
        var behind = Put("flat:red", 0, 0, 375, 812);
        var backdrop = new Node("dim", host.App.Roots[0]).Add<Backdrop>();
        backdrop.Upper = Color.Black.Fade(.5f);
        backdrop.Lower = Color.Black.Fade(.5f);
        backdrop.Node.Fill();
        Assert.Equal("7F0000", ColorAt(0, 0));
        behind.Color = Color.Black;
        // Half black over red gave 7F. What lies behind is now black, but the backdrop holds its
        // stored picture until Renew.
        Assert.Equal("7F0000", ColorAt(0, 0));
        backdrop.Renew();
        Assert.Equal("000000", ColorAt(0, 0));
    }

    [Fact]
    public void A_backdrop_dims_at_once_while_pictures_are_still_missing()
    {
        using var painter = new MemoryPainter(host.App, live: true);
        using var late = new ManualResetEventSlim();
        Put(null, 0, 0, 375, 812).Color = new Color(1, 0, 0);
        painter.Draw().Dispose();
        var backdrop = new Node("dim", host.App.Roots[0]).Add<Backdrop>();
        backdrop.Upper = backdrop.Lower = Color.Black.Fade(.5f);
        backdrop.Node.Fill();
        // Painting this sprite blocks until late is set, so Draw has to return without waiting for
        // it.
        Put(null, 0, 0, 20, 20).Sprite = Sprite.Composed("late", Vector2.One, _ => late.Wait());
        using var picture = SKBitmap.FromImage(painter.Draw());
        // Releases the blocked work before the check, so that a failure cannot leave it waiting
        // while the painter is disposed. The pixel read is in the corner, far from the missing
        // picture.
        late.Set();
        Assert.InRange(picture.GetPixel(10, 10).Red, 0x7E, 0x81);
    }

    [Fact]
    public void A_dissolve_fades_from_the_screen_before_the_cut_and_leaves_nothing()
    {
        var screen = Put("flat:red", 0, 0, 375, 812);
        Assert.Equal("FF0000", ColorAt(0, 0));
        var roots = host.App.Roots.Count;
        Dissolve.Begin();
        screen.Color = Color.Black;
        // A second start in the same cut must neither take a new picture of the now black screen
        // nor add another root.
        Dissolve.Begin();
        Assert.Equal(("FF0000", roots + 1), (ColorAt(0, 0), host.App.Roots.Count));
        // The dissolve lies on top but lets touches through to the screen below.
        Assert.Same(screen.Node, host.App.Pointer.TopAt(HeadlessHost.MiddleOf(screen.Node)));
        host.Run(.2f);
        Assert.InRange(Convert.ToInt32(ColorAt(0, 0)[..2], 16), 0x40, 0xC0);
        host.Run(.3f);
        Assert.Equal(("000000", roots), (ColorAt(0, 0), host.App.Roots.Count));
    }

    [Fact]
    public void Taps_can_miss_the_clear_part_of_a_picture()
    {
        var disc = Put("disc", 0, 0, 100, 100);
        int HitsAt(float x, float y)
        {
            var hits = new List<Graphic>();
            // The pointer's y counts upwards, so it is added here, unlike in ColorAt.
            host.App.DrawList.At(new Vector2(375 + x * 2, 812 + y * 2), hits);
            return hits.Count;
        }

        Assert.Equal((1, 1), (HitsAt(0, 0), HitsAt(45, 45)));
        // The point (45, 45) is in the image's square but outside the disc. It counted as a hit
        // until this threshold made clear pixels miss.
        disc.TouchAlpha = .5f;
        Assert.Equal((1, 0), (HitsAt(0, 0), HitsAt(45, 45)));
    }

    private sealed class Glow : Graphic
    {
        public Sprite? Sprite { get; set; }

        protected override void Paint(QuadList quads)
        {
            quads.Add(Sprite, new Box(-2, -2, 4, 4), Color);
            // The quad has to be added before it can be marked. The with expression makes a
            // changed copy, so it is written back into the list.
            quads.Quads[0] = quads.Quads[0] with { Glows = true };
        }
    }

    /// <summary>
    /// Covers no file, two files that break off, and a tone that does not exist. Each shows the
    /// same striking colour, and drawing a second time must not log the error again.
    /// </summary>
    [Theory]
    [InlineData("missing", null)]
    [InlineData("damaged", "<svg")]
    [InlineData("broken", """<svg viewBox="0 0 10 10"><rect""")]
    [InlineData("flat:nowhere", null)]
    public void A_bad_picture_is_told_once_and_seen(string name, string? content)
    {
        if (content is not null) Write($"art/{name}.svg", content);
        var errors = new List<string>();
        host.App.Log.Written += line => errors.Add(line.Text);
        Put(name, 0, 0, 20, 20);
        Assert.Equal("FF00C8", ColorAt(-8, 8));
        host.Draw().Dispose();
        Assert.Contains(name, Assert.Single(errors));
    }

    [Fact]
    public void A_second_start_paints_nothing_unless_the_cache_is_damaged()
    {
        var cache = Path.Combine(folder, "generated", "painted.cache");
        string Restart()
        {
            host.Dispose();
            host = Start();
            Put("halves", 0, 0, 20, 20);
            return ColorAt(-5, 0) + ColorAt(5, 0);
        }

        Assert.Equal("0000FF000080", Restart());
        var (size, written) = (new FileInfo(cache).Length, File.GetLastWriteTimeUtc(cache));
        Assert.Equal("0000FF000080", Restart());
        // The same size and write time show that this start read the pictures from the cache and
        // wrote nothing.
        Assert.Equal((size, written), (new FileInfo(cache).Length, File.GetLastWriteTimeUtc(cache)));

        var bytes = File.ReadAllBytes(cache);
        // Spoils one byte near the end. The picture must be painted again, and the file grows
        // because the new entry is added to it.
        bytes[^5] ^= 0x55;
        File.WriteAllBytes(cache, bytes);
        Assert.Equal("0000FF000080", Restart());
        var mended = new FileInfo(cache).Length;
        Assert.True(mended > size);
        Assert.Equal(("0000FF000080", mended), (Restart(), new FileInfo(cache).Length));
        // Starts from the earlier bytes, without the last seven, so the spoiled byte is gone too.
        // The unfinished entry has to be replaced, which brings the file back to its first size.
        File.WriteAllBytes(cache, bytes[..^7]);
        Assert.Equal("0000FF000080", Restart());
        host.Dispose();
        Assert.Equal(size, new FileInfo(cache).Length);
        // The field must hold a running host again, since Dispose closes it after the test.
        host = Start();
    }

    /// <summary>
    /// Every blink changes the tree, so each draw has real work to do. Two of them cover both
    /// hiding and showing, under a gradient, a group and a camera.
    /// </summary>
    [Fact]
    public void Shaded_pictures_and_a_changing_tree_cost_no_memory()
    {
        var shaded = Put("disc", 0, 0, 20, 20);
        shaded.Node.Add<Gradient>().BottomColor = Color.Black;
        shaded.Node.Add<CanvasGroup>();
        var blinking = Put("halves", 30, 0, 20, 20).Node;
        new Node("camera").Add<Camera>();
        using var painter = new MemoryPainter(host.App);
        using var surface = SKSurface.Create(new SKImageInfo(750, 1624));
        Assert.Allocates(0, () =>
        {
            Blink();
            Blink();
        });

        void Blink()
        {
            blinking.Active = !blinking.Active;
            painter.Draw(surface);
        }
    }

    [Fact]
    public void An_unchanged_picture_costs_no_memory()
    {
        for (var i = 0; i < 20; i++) Put(i % 2 == 0 ? "halves" : "disc", i * 5, 0, 20, 20).Alpha = .5f;
        using var painter = new MemoryPainter(host.App);
        using var surface = SKSurface.Create(new SKImageInfo(750, 1624));
        // These draws let the painter settle. NeedsRedraw then confirms that nothing is pending,
        // so the measured draw is one of an unchanged tree.
        for (var i = 0; i < 3; i++) painter.Draw(surface);
        Assert.False(host.App.NeedsRedraw);
        Assert.Allocates(0, () => painter.Draw(surface));
    }
}
