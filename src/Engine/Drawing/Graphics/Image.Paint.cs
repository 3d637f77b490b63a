/*
 * Writes an image's quads and decides which taps it catches. Paint picks one way to cover the
 * rectangle, by kind, fill and border, then mirrors the quads it has just added. Covers goes the
 * other way, from a point back to a share of the sprite, so both must fit and flip alike.
 */
namespace Engine;

public partial class Image
{
    protected internal override bool OnPixels => true;

    protected internal override bool FadesAsOne => Color.A < 1 && Node.Get<Contour>() is { Shown: true };

    protected internal override void Paint(QuadList quads)
    {
        var place = KeepAspect && sprite is not null ? Fitted(Node.Rect, sprite.Size) : Node.Rect;
        if (place.Width <= 0 || place.Height <= 0) return;
        // Quads before this index were there already, and Mirror must not turn them.
        var first = quads.Count;
        // A filled image at 1 falls through and is drawn like a simple one, borders included.
        if (kind == ImageKind.Tiled && sprite is not null) Tiles.Add(quads, sprite, place, TileOffset, Color);
        else if (kind == ImageKind.Filled && fill < 1) PartFill.Add(quads, sprite, place, Color, fill, FillFrom);
        else if (sprite is { Border: var border } && border != Vector4.Zero && sprite.Size != place.Size)
            NineParts.Add(quads, sprite, place, Color);
        else quads.Add(sprite, place, Color);
        if (FlipX || FlipY) Mirror(quads, first, place);
    }

    protected internal override bool Covers(Vector2 point)
    {
        var place = Node.Rect;
        if (!place.Contains(point)) return false;
        if (TouchAlpha <= 0 || sprite is null) return true;
        if (KeepAspect) place = Fitted(place, sprite.Size);
        var share = (point - place.Min) / place.Size;
        // The quads were mirrored, so the share is too: with FlipX, .2 asks at .8.
        return Node.App.Sprites.AlphaAt(sprite,
            new Vector2(FlipX ? 1 - share.X : share.X, FlipY ? 1 - share.Y : share.Y)) >= TouchAlpha;
    }

    /// <summary>The largest box of the picture's shape in the middle of a place.</summary>
    private static Box Fitted(Box place, Vector2 picture)
    {
        // The smaller ratio wins: 200 by 100 in a square of 100 becomes 100 by 50.
        var size = picture * MathF.Min(place.Width / picture.X, place.Height / picture.Y);
        return new Box(place.Center - size / 2, size);
    }

    /// <summary>
    /// Reflects positions only, about the middle: between 10 and 30, x 12 becomes 28.
    /// </summary>
    private void Mirror(QuadList quads, int first, Box place)
    {
        Corner Turn(Corner corner) => corner with
        {
            Position = new Vector2(
                FlipX ? 2 * place.Center.X - corner.Position.X : corner.Position.X,
                FlipY ? 2 * place.Center.Y - corner.Position.Y : corner.Position.Y),
        };
        for (var i = first; i < quads.Count; i++)
        {
            var quad = quads.Quads[i];
            quads.Quads[i] = quad with { A = Turn(quad.A), B = Turn(quad.B), C = Turn(quad.C), D = Turn(quad.D) };
        }
    }
}
