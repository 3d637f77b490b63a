/*
 * Times one frame of a crowded screen. Prepare builds a canvas from the lists that BusyPart yields
 * and draws it once; Run then steps the host and draws into the same surface. BusyPart works out
 * its places by arithmetic on an index, without random numbers, so the scene is the same every
 * time. The surface is made with the object but freed in CleanUp, so an instance can't draw again
 * after that.
 */
using SkiaSharp;

namespace Tools;

/// <summary>A level at its busiest, drawn into memory; everything that can move does.</summary>
internal sealed class BusyScreen : Benchmark
{
    private readonly SKSurface surface =
        SKSurface.Create(new SKImageInfo(750, 1624, SKColorType.Rgba8888, SKAlphaType.Premul));
    private HeadlessHost host = null!;
    private MemoryPainter painter = null!;

    public override string About =>
        "draws 81 pieces, 300 particles, 8 figures, 60 interface parts and 15 outlined labels";

    public override Benchmark Against => new StraightScreen();

    public override void Prepare()
    {
        host = new HeadlessHost();
        painter = new MemoryPainter(host.App);
        var screen = new Node("screen").Add<Canvas>().Node;
        foreach (var part in BusyPart.All())
        {
            var sprite = host.App.Sprites.Get(part.Art);
            // Scales width and height by one factor, so that the picture keeps its shape: a sprite
            // of 100 by 80 with a part size of 40 becomes 50 by 40.
            var size = sprite.Size * (part.Size / sprite.Size.Y);
            var node = new Node(part.Art, screen)
            {
                Size = size, AnchorMin = Vector2.Zero, AnchorMax = Vector2.Zero, AnchoredPosition = part.Place
            };
            node.Add<Image>().Sprite = sprite;
        }
        foreach (var place in BusyPart.FigurePlaces())
            BusyPart.AddFigure(new Node("figure", screen)
            {
                AnchorMin = Vector2.Zero, AnchorMax = Vector2.Zero, AnchoredPosition = place
            });
        var sparks = new Node("sparks", screen).Add<Particles>();
        sparks.Sprites = [host.App.Sprites.Get(BusyPart.SparkArt)];
        sparks.Burst = BusyPart.SparkCount;
        sparks.Diameter = BusyPart.SparkSize;
        sparks.Area = new Vector2(355, 792);
        sparks.Life = 1000;
        sparks.Spin = 300;
        sparks.Speed = 5;
        foreach (var (place, text) in BusyPart.Texts())
        {
            var node = new Node(text, screen)
            {
                Size = new Vector2(80, 30), AnchorMin = Vector2.Zero, AnchorMax = Vector2.Zero, AnchoredPosition = place
            };
            var label = node.Add<Label>();
            label.Text = text;
            label.FontSize = BusyPart.TextSize;
            label.Node.Add<Outline>();
        }
        // The first drawing is done here, so that what it alone costs stays out of Run.
        painter.Draw(surface);
    }

    public override void Run()
    {
        host.Step();
        painter.Draw(surface);
    }

    public override void CleanUp()
    {
        painter.Dispose();
        host.Dispose();
        surface.Dispose();
    }
}

/// <summary>One picture of the busy screen: where its middle is, from the lower left, and how high it is.</summary>
internal readonly record struct BusyPart(string Art, Vector2 Place, float Size, bool Turns = false)
{
    public const int TextSize = 20, SparkCount = 300, SparkSize = 16;
    public const string SparkArt = "art/pieces/Fx-spark";

    public static IEnumerable<BusyPart> All()
    {
        string[] colors = ["blue", "green", "orange", "purple", "red", "yellow"],
            parts = ["coin", "heart", "star", "gift", "diamond", "chest"];
        yield return new BusyPart("art/parts/level-background", new Vector2(187.5f, 406), 812);
        // Nine rows of nine, 41 apart, from (20, 200) to (348, 528). The factor 5 walks backwards
        // through the six colours: blue, yellow, red, purple and so on.
        for (var i = 0; i < 81; i++)
            yield return new BusyPart("art/parts/candy-" + colors[i * 5 % 6],
                new Vector2(20 + i % 9 * 41, 200 + i / 9 * 41), 40);
        for (var i = 0; i < 60; i++)
            yield return new BusyPart("art/parts/" + parts[i % 6],
                new Vector2(25 + i % 10 * 36, 600 + i / 10 * 36), 30);
    }

    /// <summary>
    /// The remainders scatter the sparks over the 355 by 792 field that the emitter above also
    /// gets, moved by 10. Spark 10 lies at x = 10 + 370 % 355 = 25 and y = 10 + 1010 % 792 = 228.
    /// </summary>
    public static IEnumerable<BusyPart> Sparks() =>
        Enumerable.Range(0, SparkCount)
            .Select(i => new BusyPart(SparkArt, new Vector2(10 + i * 37 % 355, 10 + i * 101 % 792), SparkSize,
                Turns: true));

    public static IEnumerable<Vector2> FigurePlaces() =>
        Enumerable.Range(0, 8).Select(i => new Vector2(40 + i * 42, 10));

    public static void AddFigure(Node node)
    {
        var figure = node.Add<Figure>();
        figure.Plays = ["idle", "wink"];
        figure.Zoom = .24f;
        figure.Data = node.App.Figures.Find("heroine");
    }

    public static IEnumerable<(Vector2 Place, string Text)> Texts()
    {
        // Five rows of three. Label 4 is in column 1 of row 1, so it stands at (180, 70) and reads
        // 2956.
        for (var i = 0; i < 15; i++) yield return (new Vector2(60 + i % 3 * 120, 40 + i / 3 * 30), $"{i * 739}");
    }
}
