using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What a graphic looks like on the screen. It is worked out again only after the graphic, its place, or a picture
/// changed.
/// </summary>
internal sealed class DrawnGraphic(Graphic graphic)
{
    /// <summary>No place and no graphic ever has this version, so what was worked out for it holds no longer.</summary>
    private const int Outdated = -1;

    private readonly QuadList source = new();
    private readonly List<DrawnQuad> quads = [];
    private Matrix3x2 view;
    private Box rect;
    private int place = Outdated, version = Outdated, forgotten;
    private bool complete, grey;

    public ReadOnlySpan<DrawnQuad> Quads => CollectionsMarshal.AsSpan(quads);

    /// <summary>In pixels of the target, y down.</summary>
    public Box Bounds { get; private set; }

    /// <summary>The last drawing that had to work it out anew.</summary>
    public int Changed { get; private set; }

    /// <summary>How often it was worked out.</summary>
    public int Placings { get; private set; }

    /// <summary>How much it is faded as a whole; its quads are not.</summary>
    public float Fade { get; private set; } = 1;

    /// <summary>It stands still and lies on its final pixels.</summary>
    public bool Settled { get; private set; }

    /// <summary>How many of its pixels have no picture at all yet.</summary>
    public float Holes { get; private set; }

    /// <summary>Brings it up to date; false when pictures are missing or only nearly right.</summary>
    public bool Refresh(in DrawEntry entry, in DrawingPass pass)
    {
        var node = graphic.Node;
        var moved = place != node.PlaceVersion || view != entry.View.ToScreen;
        if (grey != (entry.Grey || graphic.Grey))
        {
            grey = !grey;
            version = Outdated;
        }
        if (!moved && version == graphic.Version && Settled && complete && forgotten == pass.Pictures.Forgotten)
            return true;
        // It is painted once even so, to have its pictures when it comes into sight.
        if (complete && entry.Scope is not null && graphic.RestsWhenClipped && !Scope.HasInverted(entry.Scope)
            && graphic.IsClipped)
            return Rest(pass);
        var first = place == Outdated;
        if (moved)
        {
            place = node.PlaceVersion;
            view = entry.View.ToScreen;
            if (rect != node.Rect) version = Outdated;
            rect = node.Rect;
        }
        if (version != graphic.Version) Repaint(node);
        Settled = !moved || first || !pass.Live;
        Place(entry, pass);
        return complete;
    }

    /// <summary>Whether nothing of what lies under it can be seen there.</summary>
    public bool Covers(Box area)
    {
        if (quads.Count != 1 || Fade < 1) return false;
        ref readonly var quad = ref Quads[0];
        return quad is { Plain: true, Glows: false, Picture.Opaque: true } && quad.Color[0] >> 24 == 255
            && Bounds.Grow(.1f) is var bounds && bounds.Contains(area.Min) && bounds.Contains(area.Max);
    }

    private bool Rest(in DrawingPass pass)
    {
        if (quads.Count > 0)
        {
            Changed = pass.Number;
            Placings++;
        }
        quads.Clear();
        Bounds = default;
        Settled = true;
        version = Outdated;
        return true;
    }

    private void Repaint(Node node)
    {
        source.Clear();
        version = graphic.Version;
        graphic.Paint(source);
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is IQuadEffect and { } effect && components[i].Shown) effect.Edit(source);
        Fade = graphic is { FadesAsOne: true, Color.A: < 1 } ? Math.Max(graphic.Color.A, 0) : 1;
    }

    private void Place(in DrawEntry entry, in DrawingPass pass)
    {
        quads.Clear();
        Bounds = default;
        complete = true;
        Holes = 0;
        Changed = pass.Number;
        Placings++;
        forgotten = pass.Pictures.Forgotten;
        if (graphic.Color.A <= 0) return;
        var target = graphic.Node.ToWorldMatrix * view * pass.Flip;
        var list = CollectionsMarshal.AsSpan(source.Quads);
        var placer = new QuadPlacer(target, graphic, Settled, Fade, grey);
        for (int start = 0, end; start < list.Length; start = end)
        {
            end = QuadList.RunEnd(list, start);
            complete &= Place(list[start..end], placer, entry, pass);
        }
        ChooseSampling(placer.OnPixels ? .5f : .02f);
        SoftRim.Add(quads);
        Bounds = Around();
    }

    /// <summary>One way for all quads, so that they are drawn in one go.</summary>
    private void ChooseSampling(float tolerance)
    {
        if (quads.Count == 0) return;
        var sampling = Quads[0].Suited(tolerance);
        foreach (ref readonly var quad in Quads)
            if (quad.Suited(tolerance) != sampling) sampling = Sampling.Smooth;
        foreach (ref var quad in CollectionsMarshal.AsSpan(quads))
        {
            quad.Sampling = sampling;
            if (sampling == Sampling.Exact) quad.Align();
        }
    }

    /// <summary>Places quads that show the same sprite.</summary>
    private bool Place(ReadOnlySpan<Quad> same, in QuadPlacer placer, in DrawEntry entry, in DrawingPass pass)
    {
        var sprite = same[0].Sprite ?? Sprite.Blank;
        var look = pass.LookOf(grey, same[0].Glows) | same[0].Look;
        foreach (var quad in same)
            if (!QuadPlacer.IsPart(quad)) look |= Look.Whole;
        var scale = placer.ScaleOf(same, sprite.Size, entry.OnScreen ? pass.PixelsPerUnit * entry.UsualScale : 0);
        if (scale <= 0) return true;
        look |= placer.LookOfSign(same[0], scale);
        var final = true;
        var picture = sprite.Ready ?? pass.Pictures.Find(sprite, look, scale, Settled, out final);
        if (picture is null)
        {
            Holes += placer.AreaOf(same);
            return false;
        }
        foreach (var quad in same) placer.Add(quad, picture, sprite.Size, quads);
        return final;
    }

    private Box Around()
    {
        if (quads.Count == 0) return default;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (ref readonly var quad in Quads)
            foreach (var corner in quad.Place)
                (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
        return new Box(min, max - min);
    }
}
