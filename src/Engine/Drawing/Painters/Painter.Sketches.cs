using SkiaSharp;

namespace Engine;

// Camera images and blurs are drawn beside the target, and only when what they show has changed.
public abstract partial class Painter
{
    private readonly Dictionary<object, Sketch> sketches = [];

    private protected abstract SKSurface MakeSurface(SKImageInfo info);

    private Sketch MakeSketch(Vector2 size) =>
        new(MakeSurface(new SKImageInfo((int)size.X, (int)size.Y, SKColorType.Rgba8888, SKAlphaType.Premul)), size);

    /// <summary>The sketch of an owner. It stays while it has room, so that what grows needs few.</summary>
    private Sketch SketchOf(object owner, Vector2 size, bool exact = false)
    {
        const int Step = 64;
        if (!exact) size = new Vector2(MathF.Ceiling(size.X / Step), MathF.Ceiling(size.Y / Step)) * Step;
        var sketch = sketches.GetValueOrDefault(owner);
        if (sketch is null || sketch.Sprite.Size != (exact ? size : Vector2.Max(size, sketch.Sprite.Size)))
        {
            sketch?.Dispose();
            sketch = sketches[owner] = MakeSketch(size);
        }
        sketch.Seen = Pass;
        return sketch;
    }

    /// <summary>Draws entries on a sketch, in the middle of another drawing.</summary>
    private void DrawOn(Sketch sketch, Vector2 size, ReadOnlySpan<DrawEntry> entries, bool sharp)
    {
        Open(null, null);
        Flush();
        var (target, before) = (Target, visible);
        Target = sketch.Begin();
        visible = new Box(Vector2.Zero, size);
        if (!sharp) Draw(entries);
        else foreach (ref readonly var entry in entries) Draw(entry);
        Open(null, null);
        Flush();
        sketch.End();
        Target = target;
        visible = before;
    }

    /// <summary>Differs whenever the entries would give another picture.</summary>
    private static int ContentOf(ReadOnlySpan<DrawEntry> entries)
    {
        var content = new HashCode();
        foreach (ref readonly var entry in entries)
        {
            content.Add((entry.Drawn, entry.Drawn.Placings, entry.Blur is { } blur ? blur.Radius : 0));
            for (var scope = entry.Scope; scope is not null; scope = scope.Outer)
                if (scope.Mask is { } mask)
                    content.Add((mask.Node.PlaceVersion, mask.Shape?.Version, scope.IsInverted));
                else content.Add(scope.Group!.Alpha);
        }
        return content.ToHashCode();
    }

    /// <summary>A camera image keeps its picture as long as it is shown.</summary>
    private protected void ReleaseSketches(bool all)
    {
        foreach (var (owner, sketch) in sketches)
        {
            if (!all && (sketch.Seen == Pass || owner is CameraImage { ActiveAndEnabled: true })) continue;
            if (owner is CameraImage image)
            {
                image.Show(null);
                image.PicturesTaken = 0;
            }
            sketch.Dispose();
            sketches.Remove(owner);
        }
    }
}
