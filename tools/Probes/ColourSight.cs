using SkiaSharp;

namespace Tools;

/// <summary>How somebody sees colours: as most do, or without the cones for red or for green.</summary>
internal enum ColourSight
{
    Full,
    WithoutRed,
    WithoutGreen,
}

internal static class ColourSights
{
    // What is left of each row of red, green and blue light.
    private static readonly Vector3[] WithoutRed =
        [new(.152286f, 1.052583f, -.204868f), new(.114503f, .786281f, .099216f), new(-.003882f, -.048116f, 1.051998f)];

    private static readonly Vector3[] WithoutGreen =
        [new(.367322f, .860646f, -.227968f), new(.280085f, .672501f, .047413f), new(-.01182f, .04294f, .968881f)];

    /// <summary>What a colour looks like to such eyes.</summary>
    public static SKColor See(this ColourSight sight, SKColor color)
    {
        if (sight == ColourSight.Full) return color;
        var rows = sight == ColourSight.WithoutRed ? WithoutRed : WithoutGreen;
        var light = new Vector3(ToLight(color.Red), ToLight(color.Green), ToLight(color.Blue));
        return new SKColor(
            FromLight(Vector3.Dot(rows[0], light)),
            FromLight(Vector3.Dot(rows[1], light)),
            FromLight(Vector3.Dot(rows[2], light)),
            color.Alpha);
    }

    /// <summary>Shows a saved picture as such eyes see it.</summary>
    public static void Repaint(this ColourSight sight, string path)
    {
        using var bitmap = SKBitmap.Decode(path);
        bitmap.Pixels = [.. bitmap.Pixels.Select(color => sight.See(color))];
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>How far two colours seem apart, from 0 to the 100 between black and white, and more.</summary>
    public static float Distance(SKColor one, SKColor other) => Vector3.Distance(Seem(one), Seem(other));

    /// <summary>Brightness, and where a colour stands from green to red and from blue to yellow (CIELAB).</summary>
    private static Vector3 Seem(SKColor color)
    {
        var (red, green, blue) = (ToLight(color.Red), ToLight(color.Green), ToLight(color.Blue));
        var x = Bend((.4124f * red + .3576f * green + .1805f * blue) / .9505f);
        var y = Bend(.2126f * red + .7152f * green + .0722f * blue);
        var z = Bend((.0193f * red + .1192f * green + .9505f * blue) / 1.089f);
        return new Vector3(116 * y - 16, 500 * (x - y), 200 * (y - z));
    }

    private static float Bend(float share) => share > .008856f ? MathF.Cbrt(share) : 7.787f * share + 16 / 116f;

    private static float ToLight(byte value)
    {
        var share = value / 255f;
        return share <= .04045f ? share / 12.92f : MathF.Pow((share + .055f) / 1.055f, 2.4f);
    }

    private static byte FromLight(float light)
    {
        var share = light <= .0031308f ? light * 12.92f : 1.055f * MathF.Pow(light, 1 / 2.4f) - .055f;
        return (byte)Math.Clamp(share * 255 + .5f, 0, 255);
    }
}
