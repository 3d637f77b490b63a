using System.Runtime.InteropServices;

namespace Engine;

public sealed partial class SpriteShelf
{
    /// <summary>
    /// Paints pictures before they are shown, while something loads; the task ends when all are ready.
    /// The share is how large they will be shown in the interface, of their natural size.
    /// </summary>
    public Task Prepare(IEnumerable<string> names, float share = 1)
    {
        var scale = Canvas.PixelsPerUnit(app.Screen) * share;
        return app.Pictures.Prepare(names.Select(name => (Get(name), scale)));
    }

    /// <summary>The same for everything that a tree of nodes will show, hidden ones included.</summary>
    public Task Prepare(Node tree)
    {
        if (!app.Pictures.Live) return Task.CompletedTask;
        var (quads, wanted) = (new QuadList(), new List<(Sprite, float)>());
        var unit = Canvas.PixelsPerUnit(app.Screen);
        foreach (var graphic in tree.FindAll<Graphic>(withHidden: true))
        {
            quads.Clear();
            graphic.Paint(quads);
            var placer = new QuadPlacer(Matrix3x2.Identity, graphic, false, 1);
            var list = CollectionsMarshal.AsSpan(quads.Quads);
            for (int start = 0, end; start < list.Length; start = end)
            {
                end = QuadList.RunEnd(list, start);
                if (list[start].Sprite is { } sprite) wanted.Add((sprite, placer.ScaleOf(list[start..end], sprite.Size, unit)));
            }
        }
        return app.Pictures.Prepare(wanted);
    }
}
