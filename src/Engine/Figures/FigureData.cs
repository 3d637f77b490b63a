namespace Engine;

/// <summary>Where a bone lies in its parent, or what is added to that: y down, degrees with the clock.</summary>
internal readonly record struct BonePose(Vector2 Move, float Turn, Vector2 Scale)
{
    public static BonePose None => new(default, 0, Vector2.One);

    public Matrix3x2 Matrix =>
        Matrix3x2.CreateScale(Scale) * Matrix3x2.CreateRotation(float.DegreesToRadians(Turn))
            * Matrix3x2.CreateTranslation(Move);

    public BonePose Plus(in BonePose other) => new(Move + other.Move, Turn + other.Turn, Scale * other.Scale);

    public static BonePose Mix(in BonePose a, in BonePose b, float share) =>
        new(Vector2.Lerp(a.Move, b.Move, share), float.Lerp(a.Turn, b.Turn, share),
            Vector2.Lerp(a.Scale, b.Scale, share));
}

/// <summary>A parent stands before its children; the root's is -1.</summary>
internal sealed record Bone(int Parent, BonePose Rest);

internal sealed record Slot(string Name, int Bone, string[] ColorGroups);

/// <summary>Skins, put on in this order, and their rows of tones by group or skin.</summary>
internal sealed record Outfit(string[] Skins, Dictionary<string, string> Colors);

internal sealed record Mood((int Slot, string State)[] States, (int Bone, BonePose Push)[] Bones);

/// <summary>What all figures of one kind share: bones, slots, skins, faces, colours, anchors and animations.</summary>
public sealed class FigureData : IAsset
{
    public required string Name { get; init; }

    public required IReadOnlyDictionary<string, FigureAnimation> Animations { get; init; }

    /// <summary>What a figure wears that is nobody in particular.</summary>
    internal Outfit Usual { get; init; } = new([], []);

    /// <summary>Those who share these bones and skins, by name.</summary>
    internal Dictionary<string, Outfit> People { get; init; } = [];

    public IReadOnlyList<string> SkinNames => Skins.Keys;

    internal OrderedDictionary<string, FigureSkin> Skins { get; init; } = [];

    internal Bone[] Bones { get; init; } = [];

    internal Slot[] Slots { get; init; } = [];

    internal Dictionary<string, Mood> Faces { get; init; } = [];

    internal Dictionary<string, (int Bone, Vector2 At)> Anchors { get; init; } = [];

    /// <summary>By group its rows of tones; the pictures are drawn in the first.</summary>
    internal Dictionary<string, OrderedDictionary<string, string>> Tones { get; init; } = [];

    public FigureSkin? FindSkin(string name) => Skins.GetValueOrDefault(name);

    public FigureAnimation? FindAnimation(string name) => Animations.GetValueOrDefault(name);

    public bool HasPerson(string name) => People.ContainsKey(name);

    internal Outfit OutfitOf(string person) => People.GetValueOrDefault(person, Usual);

    /// <summary>A new skin out of several, put on in this order. Unknown names are told and left out.</summary>
    public FigureSkin Combine(params IEnumerable<string> names)
    {
        var all = new FigureSkin("combined");
        foreach (var name in names)
            if (FindSkin(name) is { } skin) all.Add(skin);
            else Log.Warning($"The figure \"{Name}\" has no skin \"{name}\".");
        return all;
    }

    internal int SlotOf(string name)
    {
        for (var i = 0; i < Slots.Length; i++)
            if (Slots[i].Name == name) return i;
        return -1;
    }
}
