/*
 * Draws the parts, figures and texts that BusyPart lists straight onto a canvas, as a measure to
 * hold the engine against. Prepare does the costly work: it paints each SVG to an image at its
 * final size, works out a matrix for each quad of a figure, and shapes the texts. Run then only
 * walks the three lists in order, parts, limbs, texts, so later ones cover earlier ones.
 */
using SkiaSharp;
using Svg.Skia;

namespace Tools;

/// <summary>
/// The pictures of <see cref="BusyScreen"/> by the shortest loop over the drawing library that was found.
/// </summary>
internal sealed class StraightScreen : Benchmark
{
    /// <summary>
    /// Pixels for one unit of BusyPart's places and sizes; images, matrices and texts must share it
    /// to fit together.
    /// </summary>
    private const float Scale = 2;

    private static readonly SKSamplingOptions Exact = new(SKFilterMode.Nearest), Smooth = new(SKFilterMode.Linear);

    private readonly SKSurface surface =
        SKSurface.Create(new SKImageInfo(750, 1624, SKColorType.Rgba8888, SKAlphaType.Premul));
    /// <summary>
    /// Owns the images, one for each art name; parts and limbs only borrow them, so CleanUp
    /// disposes them here once.
    /// </summary>
    private readonly Dictionary<string, SKImage> images = [];
    private readonly List<(BusyPart Part, SKImage Image)> parts = [];
    private readonly List<(SKMatrix Place, SKImage Image)> limbs = [];
    private readonly List<(Vector2 Place, SKTextBlob Text)> texts = [];
    private readonly SKPaint paint = new(), fill = new() { Color = SKColors.White, IsAntialias = true },
        line = new()
        {
            Color = SKColors.Purple,
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = BusyPart.TextSize * .18f * Scale,
            StrokeJoin = SKStrokeJoin.Round,
        };

    /// <summary>
    /// Carried from one Run to the next, so turning parts stand differently each time.
    /// </summary>
    private float angle;

    public override string About => "the same without the engine";

    public override void Prepare()
    {
        var files = new AssetFiles(AssetFiles.Locate());
        foreach (var part in BusyPart.All().Concat(BusyPart.Sparks()))
        {
            // The first part with an art sets the size of its image; later ones share it whatever
            // their own size.
            if (!images.TryGetValue(part.Art, out var image)) images[part.Art] = image = Paint(files, part);
            parts.Add((part, image));
        }
        PrepareFigures(files);
        using var face = SKTypeface.FromFile(files.Find("fonts/Baloo2-ExtraBold.ttf"));
        using var font = new SKFont(face, BusyPart.TextSize * Scale);
        foreach (var (place, text) in BusyPart.Texts()) texts.Add((place, SKTextBlob.Create(text, font)!));
    }

    /// <summary>The engine is only asked once where the pictures of a standing figure lie.</summary>
    private void PrepareFigures(AssetFiles files)
    {
        using var host = new HeadlessHost();
        var node = new Node("figure", new Node("screen").Add<Canvas>().Node);
        BusyPart.AddFigure(node);
        var pose = node.Add<QuadWatcher>();
        // Drawing is what makes the engine call Edit; before it Quads is empty and no limb would
        // be added.
        host.Draw().Dispose();
        foreach (var place in BusyPart.FigurePlaces())
            foreach (var quad in pose.Quads)
            {
                var (art, down) = (quad.Sprite!.Name, quad.A.Position - quad.B.Position);
                if (!images.TryGetValue(art, out var image))
                    images[art] = image = Paint(files, new BusyPart(art, default, down.Length()));
                // B is where the image's top left corner goes, and x and y are the steps for one
                // image pixel towards C and A. Dividing by the image's real width and height makes
                // it fill the quad although Paint cuts its size to whole pixels.
                var (corner, x, y) =
                    ((place + quad.B.Position) * Scale, (quad.C.Position - quad.B.Position) * Scale / image.Width,
                        down * Scale / image.Height);
                // The engine's y grows upwards and the canvas's downwards, so the y terms are
                // negated and the corner is taken from the height: 100 becomes 1624 - 100 = 1524.
                limbs.Add((new SKMatrix(x.X, y.X, corner.X, -x.Y, -y.Y,
                    surface.Canvas.DeviceClipBounds.Height - corner.Y, 0, 0, 1), image));
            }
    }

    private sealed class QuadWatcher : Component, IQuadEffect
    {
        public Quad[] Quads { get; private set; } = [];

        /// <summary>
        /// Copies the quads to outlast the call and leaves the list as it is.
        /// </summary>
        public void Edit(QuadList quads) => Quads = [.. quads.Quads];
    }

    private static SKImage Paint(AssetFiles files, BusyPart part)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(files.Find(part.Art)!)!;
        // Size is the height to reach: a size of 100 for a picture 50 high gives 100 * 2 / 50 = 4,
        // so an image 200 high.
        var scale = part.Size * Scale / picture.CullRect.Height;
        // An opaque image needs no blending, but would lose any transparency of its picture.
        var info = new SKImageInfo((int)(picture.CullRect.Width * scale), (int)(picture.CullRect.Height * scale),
            SKColorType.Rgba8888, part.Size > 800 ? SKAlphaType.Opaque : SKAlphaType.Premul);
        using var target = SKSurface.Create(info);
        target.Canvas.Scale(scale);
        target.Canvas.DrawPicture(picture);
        return target.Snapshot();
    }

    public override void Run()
    {
        var canvas = surface.Canvas;
        canvas.Clear(SKColors.Black);
        angle += 5;
        foreach (var (part, image) in parts)
        {
            var (x, y) = (part.Place.X * Scale, surface.Canvas.DeviceClipBounds.Height - part.Place.Y * Scale);
            if (!part.Turns)
            {
                // Whole pixels let the unscaled image be copied one to one; turned parts need
                // smooth sampling instead.
                canvas.DrawImage(image, MathF.Round(x - image.Width / 2f), MathF.Round(y - image.Height / 2f),
                    Exact, paint);
                continue;
            }
            canvas.Save();
            canvas.RotateDegrees(angle, x, y);
            canvas.DrawImage(image, x - image.Width / 2f, y - image.Height / 2f, Smooth, paint);
            canvas.Restore();
        }
        foreach (var (place, image) in limbs)
        {
            // Replaces the matrix rather than adding to it, so limbs need no Save, but the texts
            // need the reset below.
            canvas.SetMatrix(place);
            canvas.DrawImage(image, 0, 0, Smooth, paint);
        }
        canvas.ResetMatrix();
        foreach (var (place, text) in texts)
        {
            // The outline goes first, so that the fill covers its inner half. Unlike parts, texts
            // count y from the top.
            canvas.DrawText(text, place.X * Scale, place.Y * Scale, line);
            canvas.DrawText(text, place.X * Scale, place.Y * Scale, fill);
        }
    }

    public override void CleanUp()
    {
        foreach (var image in images.Values) image.Dispose();
        foreach (var (_, text) in texts) text.Dispose();
        surface.Dispose();
    }
}
