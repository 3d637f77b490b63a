namespace LumoGame;

/// <summary>A part of a larger picture.</summary>
public sealed class PicturePart : Graphic
{
    public Sprite? picture;

    /// <summary>As shares of the picture, from its lower left.</summary>
    public Box part = new(0, 0, 1, 1);

    protected override void Paint(QuadList quads) => quads.Add(picture, Node.Rect, part, Color);
}

internal static class InlinePictures
{
    /// <summary>Draws a picture in the room of one of the label's characters, as wide as that.</summary>
    public static void PaintAt(this Label label, int place, QuadList quads, Sprite? picture, Box part)
    {
        var room = label.Layout.BoxOf(label.Layout.CharacterAt(place));
        var size = new Vector2(room.Width);
        quads.Add(picture, new Box(room.Center - size / 2, size), part, Color.White.Fade(label.Alpha));
    }

    /// <summary>
    /// Puts a picture, if there is one, over characters of a label. Those that its rectangle can't hold get none.
    /// </summary>
    public static void Cover(this Label label, int from, int count, Sprite? picture, Box part, Vector2 size,
        Vector2 offset)
    {
        var (layout, first) = (label.Layout, label.Layout.CharacterAt(from));
        if (picture is null || first + count > layout.Fitting) return;
        var (start, end) = (layout.BoxOf(first), layout.BoxOf(first + count - 1));
        var node = new Node("picture", label.Node) { Size = size };
        node.Attach(new PicturePart { picture = picture, part = part, TakesTaps = false });
        node.LocalPosition = (start.Min + end.Max) / 2 + offset;
    }
}
