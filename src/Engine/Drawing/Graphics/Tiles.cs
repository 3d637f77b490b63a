/*
 * Walks the place tile by tile and cuts each tile at the edges, its share of the picture along
 * with it.
 */
namespace Engine;

/// <summary>Repeats a picture at its natural size, from the lower left.</summary>
internal static class Tiles
{
    public static void Add(QuadList quads, Sprite sprite, Box place, Vector2 offset, Color color)
    {
        // Keeps rounding at an edge from adding a strip too thin to matter.
        const float Sliver = .01f;
        var size = sprite.Size;
        // Only the offset's fraction counts, so tiling starts at or before the corner: 1.25 and
        // -.75 both give .25.
        var first = place.Min - (offset - new Vector2(MathF.Floor(offset.X), MathF.Floor(offset.Y))) * size;
        for (var y = first.Y; y < place.Max.Y - Sliver; y += size.Y)
            for (var x = first.X; x < place.Max.X - Sliver; x += size.X)
            {
                var tile = new Box(new Vector2(x, y), size);
                var shown = tile.Overlap(place);
                if (shown.Width < Sliver || shown.Height < Sliver) continue;
                quads.Add(sprite, shown, new Box((shown.Min - tile.Min) / size, shown.Size / size), color);
            }
    }
}
