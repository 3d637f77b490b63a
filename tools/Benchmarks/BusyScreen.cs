using System.Numerics;
using Engine;
using SkiaSharp;

namespace Tools;

/// <summary>A level at its busiest, drawn into memory; everything that can move does.</summary>
internal sealed class BusyScreen : Benchmark
{
    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(750, 1624, SKColorType.Rgba8888, SKAlphaType.Premul));
    private readonly List<Node> moving = [];
    private HeadlessHost host = null!;
    private MemoryPainter painter = null!;

    public override string About => "draws 81 pieces, 300 sparks, 60 interface parts and 15 outlined labels";

    public override Benchmark Against => new StraightScreen();

    public override void Prepare()
    {
        host = new HeadlessHost();
        painter = new MemoryPainter(host.App);
        var screen = new Node("screen").Add<Canvas>().Node;
        foreach (var part in BusyPart.All())
        {
            var sprite = host.App.Sprites.Get(part.Art);
            var node = new Node(part.Art, screen) { Size = sprite.Size * (part.Size / sprite.Size.Y), AnchorMin = Vector2.Zero, AnchorMax = Vector2.Zero, AnchoredPosition = part.Place };
            node.Add<Image>().Sprite = sprite;
            if (part.Turns) moving.Add(node);
        }
        foreach (var (place, text) in BusyPart.Texts())
        {
            var label = new Node(text, screen) { Size = new Vector2(80, 30), AnchorMin = Vector2.Zero, AnchorMax = Vector2.Zero, AnchoredPosition = place }.Add<Label>();
            (label.Text, label.FontSize) = (text, BusyPart.TextSize);
            label.Node.Add<Outline>();
        }
        painter.Draw(surface);
    }

    public override void Run()
    {
        foreach (var node in moving) node.LocalAngle += 5;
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
    public const int TextSize = 20;

    public static IEnumerable<BusyPart> All()
    {
        string[] colors = ["blue", "green", "orange", "purple", "red", "yellow"], parts = ["coin", "heart", "star", "gift", "diamond", "chest"];
        yield return new BusyPart("art/parts/level-background", new Vector2(187.5f, 406), 812);
        for (var i = 0; i < 81; i++) yield return new BusyPart("art/parts/candy-" + colors[i * 5 % 6], new Vector2(20 + i % 9 * 41, 200 + i / 9 * 41), 40);
        for (var i = 0; i < 60; i++) yield return new BusyPart("art/parts/" + parts[i % 6], new Vector2(25 + i % 10 * 36, 600 + i / 10 * 36), 30);
        for (var i = 0; i < 300; i++) yield return new BusyPart("art/pieces/Fx-spark", new Vector2(10 + i * 37 % 355, 10 + i * 101 % 792), 16, Turns: true);
    }

    public static IEnumerable<(Vector2 Place, string Text)> Texts()
    {
        for (var i = 0; i < 15; i++) yield return (new Vector2(60 + i % 3 * 120, 40 + i / 3 * 30), $"{i * 739}");
    }
}
