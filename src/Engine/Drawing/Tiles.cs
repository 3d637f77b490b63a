namespace Engine;

/// <summary>Repeats a picture at its natural size, from the lower left.</summary>
internal static class Tiles
{
    public static void Add(QuadList quads, Sprite sprite, Box place, Color color)
    {
        var size = sprite.Size;
        for (var y = 0f; y < place.Height - .01f; y += size.Y)
            for (var x = 0f; x < place.Width - .01f; x += size.X)
            {
                var tile = Vector2.Min(size, place.Size - new Vector2(x, y));
                // The upper part of a drawing belongs to the upper edge, so a cut tile shows its lower part.
                quads.Add(sprite, new Box(place.Min + new Vector2(x, y), tile), new Box(Vector2.Zero, tile / size), color);
            }
    }
}
