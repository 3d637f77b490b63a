using System.Runtime.InteropServices;

namespace Engine;

public sealed partial class SpriteShelf
{
    /// <summary>Without a window every drawing waits for its pictures, and preparing them does nothing.</summary>
    public bool PaintsAhead => app.Pictures.Live;

    /// <summary>
    /// Paints pictures before they are shown, while something loads; the task ends when all are ready.
    /// The share is how large they will be shown in the interface, of their natural size.
    /// </summary>
    public Task Prepare(IEnumerable<string> names, float share = 1) => Prepare(names.Select(Get), share);

    public Task Prepare(IEnumerable<Sprite> sprites, float share = 1)
    {
        var scale = Canvas.PixelsPerUnit(app.Screen) * share;
        return app.Pictures.Prepare(sprites.Select(sprite => (sprite, Look.Plain, scale)));
    }

    /// <summary>The same for everything that a tree of nodes will show, hidden ones included.</summary>
    public Task Prepare(Node tree) => Prepare(tree, node => Canvas.PixelsPerUnit(app.Screen) * UsualScaleOf(node));

    /// <summary>The same for a tree in the world, seen by a camera that shows half that height.</summary>
    public Task Prepare(Node tree, float halfHeight) =>
        Prepare(tree, node => MathF.Abs(node.WorldScale.X) * app.Screen.Height / (2 * halfHeight));

    /// <summary>The same for a template of the interface, as large as its copies will be on the screen.</summary>
    /// <param name="usualScale">That of the canvas in which they will lie.</param>
    public Task PrepareTemplate(Node template, float usualScale = 1)
    {
        if (!PaintsAhead) return Task.CompletedTask;
        var stage = new Node("stage", active: false) { Size = app.Screen.Pixels / Canvas.PixelsPerUnit(app.Screen) };
        stage.Add<Canvas>().UsualScale = usualScale;
        var painting = Prepare(template.Copy(stage));
        stage.Destroy();
        return painting;
    }

    /// <summary>
    /// What code draws can't be painted beside the game: this paints it at once, for that width in the interface.
    /// </summary>
    public void PaintNow(Sprite sprite, float width)
    {
        var scale = Canvas.PixelsPerUnit(app.Screen) * width / sprite.Size.X;
        if (PaintsAhead && !sprite.PaintsBeside) app.Pictures.Find(sprite, Look.Plain, scale, still: true, out _);
    }

    /// <summary>
    /// While the screen is covered: all processors paint what was prepared so far, and the task ends with it.
    /// </summary>
    public Task Hurry() => app.Pictures.Hurry();

    private static float UsualScaleOf(Node node)
    {
        var scale = 1f;
        for (var canvas = node.FindUp<Canvas>(); canvas.Alive(); canvas = canvas.Above) scale *= canvas.UsualScale;
        return scale;
    }

    private Task Prepare(Node tree, Func<Node, float> pixelsPerUnit)
    {
        if (!PaintsAhead) return Task.CompletedTask;
        var (quads, wanted) = (new QuadList(), new List<(Sprite, Look, float)>());
        foreach (var graphic in tree.FindAll<Graphic>(withHidden: true))
        {
            quads.Clear();
            graphic.PaintAhead(quads);
            foreach (var effect in graphic.Node.Components.OfType<IQuadEffect>()) effect.Edit(quads);
            var placer = new QuadPlacer(Matrix3x2.CreateScale(pixelsPerUnit(graphic.Node)), graphic, false, 1);
            var list = CollectionsMarshal.AsSpan(quads.Quads);
            for (int start = 0, end; start < list.Length; start = end)
            {
                end = QuadList.RunEnd(list, start);
                var look = list[start].Look;
                if (list[start].Glows) look |= Look.Glows;
                if (graphic.Grey) look |= Look.Grey;
                if (list[start].Sprite is { } sprite)
                    wanted.Add((sprite, look, placer.ScaleOf(list[start..end], sprite.Size, 0)));
            }
        }
        return app.Pictures.Prepare(wanted);
    }
}
