/*
 * Keeps a colour as four floats and converts it to and from hex text and packed 32-bit ARGB.
 * Multiplying and mixing do not clamp, so parts may leave the range 0 to 1; Byte, which ToHex and
 * ToArgb share, brings them back. TryParse answers bad text with false, and Parse turns that into
 * an exception.
 */
using System.Globalization;

namespace Engine;

/// <summary>Red, green, blue and alpha from 0 to 1, not multiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);

    public static Color Black => new(0, 0, 0);

    /// <summary>
    /// White rather than black, so that mixing towards it changes only the alpha of white: halfway
    /// is (1, 1, 1, 0.5), with no grey.
    /// </summary>
    public static Color Clear => new(1, 1, 1, 0);

    /// <summary>How bright it looks.</summary>
    public float Light => R * .21f + G * .72f + B * .07f;

    /// <summary>The same, apart from rounding.</summary>
    public bool IsNear(Color other) =>
        new Vector4(R - other.R, G - other.G, B - other.B, A - other.A).LengthSquared() < 1e-10f;

    public Color Fade(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Mix(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    /// <summary>The colour at a share of the way through evenly spread ones; white without any.</summary>
    public static Color Along(ReadOnlySpan<Color> colors, float share)
    {
        if (colors.Length < 2) return colors.IsEmpty ? White : colors[0];
        var place = Math.Clamp(share, 0, 1) * (colors.Length - 1);
        // The last colour has no successor, so the index stops one before it. With three colours a
        // share of 1 gives place 2, index 1 and a remainder of 1, which is exactly the last
        // colour.
        var index = Math.Min((int)place, colors.Length - 2);
        return Mix(colors[index], colors[index + 1], place - index);
    }

    /// <summary>Reads "#RGB", "#RGBA", "#RRGGBB" or "#RRGGBBAA", with or without the mark.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        var digits = text.Trim().TrimStart('#');
        var wide = digits.Length >= 6;
        if (digits.Length is not (3 or 4 or 6 or 8)
            || !uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            return false;
        // Without alpha digits an opaque alpha is appended, so that Part finds red at place 3 in
        // both forms: F80 becomes F80F.
        if (digits.Length is 3 or 6) value = wide ? value << 8 | 255 : value << 4 | 15;
        float Part(int place) => wide ? (value >> place * 8 & 255) / 255f : (value >> place * 4 & 15) / 15f;
        color = new Color(Part(3), Part(2), Part(1), Part(0));
        return true;
    }

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour.");

    public string ToHex() => $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";

    internal uint ToArgb() => (uint)Byte(A) << 24 | (uint)Byte(R) << 16 | (uint)Byte(G) << 8 | (uint)Byte(B);

    internal static Color FromArgb(uint color) =>
        new((color >> 16 & 255) / 255f, (color >> 8 & 255) / 255f, (color & 255) / 255f, (color >> 24) / 255f);

    /// <summary>
    /// The clamp keeps each part within 8 bits; otherwise it would spill into its neighbours in
    /// ToArgb.
    /// </summary>
    private static int Byte(float part) => (int)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}
