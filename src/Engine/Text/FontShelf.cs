using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The game's font families, as fonts/families.txt lists them, and the system's fonts for what those lack.
/// </summary>
public sealed class FontShelf(AssetFiles files)
{
    public const string Usual = "usual";

    private const string Bold = "bold", Reading = "reading";

    private readonly Dictionary<(string Name, string Weight), FontFamily> families = [];
    private readonly Dictionary<string, FontFile?> opened = [];
    private readonly Dictionary<(int Character, string? Language), FontFile?> fromSystem = [];
    private string? language;

    /// <summary>
    /// Chinese and Japanese share characters that each writes in its own way; a code such as "ja" or "zh-TW" chooses.
    /// </summary>
    public string? Language
    {
        get => language;
        set
        {
            if (language == value) return;
            language = value;
            foreach (var family in families.Values) family.Forget();
        }
    }

    /// <summary>Lends its memory to measurements.</summary>
    internal TextLayout Scratch { get; } = new();

    internal FontFamily Get(string? name, bool bold)
    {
        if (families.Count == 0) Load();
        var weight = bold ? Bold : Reading;
        return name is not null && families.TryGetValue((name, weight), out var family)
            ? family
            : families[(Usual, weight)];
    }

    public bool Has(string name)
    {
        if (families.Count == 0) Load();
        return families.ContainsKey((name, Bold));
    }

    /// <summary>The characters of a text that the game's own fonts lack in either weight.</summary>
    public IEnumerable<string> Lacking(string text) =>
        from character in text.EnumerateRunes().Distinct()
        where !Characters.IsUnseen(character.Value)
        where !Get(Usual, bold: true).Has(character.Value) || !Get(Usual, bold: false).Has(character.Value)
        select character.ToString();

    /// <summary>
    /// A font of the system that has a character, as the given language writes it, or else the chosen one.
    /// </summary>
    internal FontFile? FromSystem(int character, string? own)
    {
        var key = (character, own ?? language);
        if (fromSystem.TryGetValue(key, out var known)) return known;
        var typeface = SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold,
            key.Item2 is { } code ? [code] : null, character);
        return fromSystem[key] = typeface is null
            ? null
            : Open($"{typeface.FamilyName}-{typeface.FontWeight}", () => FontFile.Load(typeface));
    }

    private void Load()
    {
        foreach (var line in files.ReadText("fonts/families.txt")
            .Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (line[0] == '#') continue;
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var own = words[2].StartsWith('@') ? words[2][1..] : null;
            var found = words[(own is null ? 2 : 3)..].Select(Entry).Where(entry => entry.File is not null)
                .Select(entry => (entry.File!, entry.Factor)).ToArray();
            families[(words[0], words[1])] =
                new FontFamily(this, own, found.Length > 0 ? found : [(FontFile.Load(SKTypeface.Default), 1)]);
        }
    }

    private (FontFile? File, float Factor) Entry(string text)
    {
        var parts = text.Split('*');
        return (OpenAsset(parts[0]), parts.Length > 1 ? float.Parse(parts[1], CultureInfo.InvariantCulture) : 1);
    }

    private FontFile? OpenAsset(string name) =>
        Open(name, () => FontFile.Load(files.Find($"fonts/{name}.ttf")
            ?? throw new FileNotFoundException($"There is no font \"{name}\".")));

    private FontFile? Open(string name, Func<FontFile> load)
    {
        if (opened.TryGetValue(name, out var known)) return known;
        try
        {
            return opened[name] = load();
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            Log.Error($"The font \"{name}\" can't be read: {e.Message}");
            return opened[name] = null;
        }
    }
}
