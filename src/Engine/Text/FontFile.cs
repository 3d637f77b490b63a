using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>One font file: which characters it has, how wide they are, and their pictures.</summary>
internal sealed class FontFile
{
    private const float Units = 1000;

    // One character stays one picture, so that effects can address it.
    private readonly Feature[] features = [Feature.Parse("-liga"), Feature.Parse("-clig")];

    private readonly string name;
    private readonly SKFont font;
    private readonly Font? shaper;
    private readonly HarfBuzzSharp.Buffer buffer = new();
    private readonly Dictionary<(ushort Id, float Size), Glyph> glyphs = [];

    private FontFile(string name, SKTypeface typeface, Font? shaper)
    {
        this.name = name;
        this.shaper = shaper;
        font = new SKFont(typeface, Units) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
    }

    /// <summary>
    /// A font of the game, spaced by its own tables. It is read here, since on Windows the libraries find no file whose
    /// path has letters of another alphabet.
    /// </summary>
    public static FontFile Load(string path)
    {
        var content = SKData.CreateCopy(File.ReadAllBytes(path));
        using var blob = new Blob(content.Data, (int)content.Size, MemoryMode.ReadOnly, content.Dispose);
        var face = new Face(blob, 0);
        if (face.GlyphCount == 0) throw new InvalidDataException($"{path} is no font.");
        var shaper = new Font(face);
        shaper.SetScale((int)Units, (int)Units);
        shaper.SetFunctionsOpenType();
        return new FontFile(Path.GetFileNameWithoutExtension(path),
            SKTypeface.FromData(content), shaper);
    }

    /// <summary>
    /// A font of the system. Those that fill in here need no kerning, which saves a copy of their many megabytes.
    /// </summary>
    public static FontFile Load(SKTypeface typeface) =>
        new($"{typeface.FamilyName}-{typeface.FontWeight}", typeface, null);

    public bool Has(int character) => font.ContainsGlyph(character);

    /// <summary>
    /// Adds the signs of a text, all of which this file has; their places count in shares of the font size.
    /// </summary>
    public void Shape(ReadOnlySpan<char> text, int first, float factor, List<Sign> signs, Span<float> advances)
    {
        if (shaper is null)
        {
            ShapePlainly(text, first, factor, signs, advances);
            return;
        }
        buffer.ClearContents();
        buffer.ClusterLevel = ClusterLevel.MonotoneCharacters;
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer, features);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var scale = factor / Units;
        for (var i = 0; i < infos.Length; i++)
        {
            var character = first + (int)infos[i].Cluster;
            var offset = new Vector2(places[i].XOffset * scale + advances[character], places[i].YOffset * scale);
            signs.Add(new Sign(this, (ushort)infos[i].Codepoint, factor, character, offset));
            advances[character] += places[i].XAdvance * scale;
        }
    }

    private void ShapePlainly(ReadOnlySpan<char> text, int first, float factor, List<Sign> signs, Span<float> advances)
    {
        Span<ushort> id = stackalloc ushort[1];
        Span<float> width = stackalloc float[1];
        for (var i = 0; i < text.Length;)
        {
            var length = Characters.At(text, i, out var character);
            id[0] = font.GetGlyph(character);
            font.GetGlyphWidths(id, width, default, null);
            signs.Add(new Sign(this, id[0], factor, first + i, Vector2.Zero));
            advances[first + i] = width[0] * factor / Units;
            i += length;
        }
    }

    /// <summary>Where a sign begins and ends above the base line, in shares of the font size.</summary>
    public (float Top, float Bottom) ReachOf(ushort id)
    {
        Span<float> width = stackalloc float[1];
        Span<SKRect> bounds = stackalloc SKRect[1];
        font.GetGlyphWidths([id], width, bounds, null);
        return (-bounds[0].Top / Units, -bounds[0].Bottom / Units);
    }

    public Glyph Picture(ushort id, float size)
    {
        if (glyphs.TryGetValue((id, size), out var known)) return known;
        return glyphs[(id, size)] = new Glyph($"glyph/{name}/{id}/{size}", OutlineOf(id, size), size);
    }

    private SKPath OutlineOf(ushort id, float size)
    {
        using var path = font.GetGlyphPath(id) ?? new SKPath();
        var scaled = new SKPath();
        path.Transform(SKMatrix.CreateScale(size / Units, size / Units), scaled);
        return scaled;
    }
}
