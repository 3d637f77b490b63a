namespace Engine;

public sealed partial class SpriteShelf
{
    /// <summary>Fingers are coarse, so a small painting is enough.</summary>
    private const float TouchScale = .25f;

    private readonly Dictionary<Sprite, Picture> touched = [];

    /// <summary>How opaque a sprite is at a place of it, in shares from the lower left.</summary>
    internal float AlphaAt(Sprite sprite, Vector2 share)
    {
        if (!touched.TryGetValue(sprite, out var picture))
            touched[sprite] = picture = app.Pictures.PaintNow(sprite, TouchScale);
        var at = new Vector2(share.X, 1 - share.Y) * sprite.Size * picture.Scale;
        var (x, y) = ((int)at.X - picture.Part.Left, (int)at.Y - picture.Part.Top);
        if (x < 0 || y < 0 || x >= picture.Part.Width || y >= picture.Part.Height) return 0;
        using var pixels = picture.Image!.PeekPixels();
        return pixels.GetPixelColor(x, y).Alpha / 255f;
    }
}
