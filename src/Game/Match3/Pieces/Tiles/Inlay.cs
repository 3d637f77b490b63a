namespace MatchGame.Common;

/// <summary>
/// A second picture over or behind the image beside it. It is part of that image, so it shares its order, fading and
/// copies.
/// </summary>
public sealed class Inlay : QuadEffect
{
    /// <summary>Its size, and its shift from the middle, as shares of the image's size.</summary>
    public float share = 1;
    public Vector2 shift;

    public bool behind;

    [LayoutSetting]
    public Sprite? Picture { get; set => Set(ref field, value); }

    public override void Edit(QuadList quads)
    {
        if (Picture is null || Get<Graphic>() is not { } image) return;
        var (rect, size) = (Node.Rect, Node.Rect.Size * share);
        quads.Add(Picture, new Box(rect.Center + shift * rect.Size - size / 2, size), image.Color);
        if (!behind) return;
        quads.Quads.Insert(0, quads.Quads[^1]);
        quads.Quads.RemoveAt(quads.Count - 1);
    }
}
