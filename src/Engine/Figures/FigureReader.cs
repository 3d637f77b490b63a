/*
 * Turns the JSON of one figure into a FigureData, with the names of bones and slots replaced by
 * their places in its arrays. Bones are read first, then slots, because all that follows looks its
 * names up in the two dictionaries that those steps fill. The readers for skins, faces and
 * animations rest on small helpers that take a part that is missing, or mostly one of another
 * kind, as empty or as a default. A reader serves one file, since the dictionaries are not emptied
 * between reads.
 */
using System.Text.Json;

namespace Engine;

/// <summary>
/// Reads a figure's file; docs/effects.md describes it. What is wrong throws a <see cref="FormatException"/>.
/// </summary>
internal sealed class FigureReader(string name)
{
    /// <summary>
    /// From name to index in the array being read; an entry gets the count before it is added, so
    /// the first is 0.
    /// </summary>
    private readonly Dictionary<string, int> bones = [], slots = [];

    /// <summary>Pictures are named from the file's own folder.</summary>
    private readonly string folder = name[..(name.LastIndexOf('/') + 1)];

    public FigureData Read(byte[] content)
    {
        try
        {
            // Elements point into this document and die with it, so what is returned must hold
            // finished arrays and strings, no lazy queries.
            using var document = JsonDocument.Parse(content);
            return Read(document.RootElement);
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException
            or ArgumentException or IndexOutOfRangeException)
        {
            // A FormatException from further down is not in the filter and passes as it is.
            throw new FormatException(e.Message, e);
        }
    }

    /// <summary>
    /// The initializers run from top to bottom, so Bones and Slots must stay above whatever names
    /// them. A key that occurs twice in one of these maps throws in building the dictionary.
    /// </summary>
    private FigureData Read(JsonElement file) => new()
    {
        Name = name,
        Bones = List(file, "bones", ReadBone),
        Slots = List(file, "slots", ReadSlot),
        Skins = new(Map(file, "skins", (key, skin) => KeyValuePair.Create(key, ReadSkin(key, skin)))),
        Animations = Map(file, "animations", ReadAnimation).ToDictionary(animation => animation.Name),
        Faces = Map(file, "faces", (key, face) => (key, ReadMood(face))).ToDictionary(),
        Anchors = Map(file, "anchors", (key, anchor) => (key, (bones[Text(anchor, "bone")!], Pair(anchor, "at"))))
            .ToDictionary(),
        Tones = Map(file, "colours", (group, rows) => (group, ReadTones(rows))).ToDictionary(),
        Usual = ReadOutfit(Part(file, "wear")),
        People = Map(file, "people", (who, outfit) => (who, ReadOutfit(outfit))).ToDictionary(),
    };

    private Bone ReadBone(JsonElement bone)
    {
        // Looked up before the bone itself is added, so a parent that comes later, or the bone
        // itself, throws. Figure.Pose needs this order: it multiplies by the parent's finished
        // matrix.
        var parent = Text(bone, "parent") is { } above ? bones[above] : -1;
        bones.Add(Text(bone, "name")!, bones.Count);
        return new Bone(parent, Pose(bone, "at"));
    }

    private Slot ReadSlot(JsonElement slot)
    {
        // The order in the file is also the order of painting, later slots over earlier ones.
        slots.Add(Text(slot, "name")!, slots.Count);
        return new Slot(Text(slot, "name")!, bones[Text(slot, "bone")!], Texts(slot, "colours"));
    }

    private Mood ReadMood(JsonElement face) =>
        new(States(face, "slots"), Known(face, "bones", bones, (bone, push) => (bone, Pose(push, "move"))));

    /// <summary>
    /// Both maps end in one dictionary, so a name that stands in both throws.
    /// </summary>
    private static Outfit ReadOutfit(JsonElement outfit) =>
        new(Texts(outfit, "skins"), Rows(outfit, "colours").Concat(Rows(outfit, "dye")).ToDictionary());

    private static IEnumerable<(string, string)> Rows(JsonElement outfit, string key) =>
        Map(outfit, key, (what, row) => (what, row.GetString()!));

    private FigureSkin ReadSkin(string key, JsonElement source)
    {
        var skin = new FigureSkin(key)
        {
            Clears = Texts(source, "clear"),
            Hides = List(source, "hide", slot => slots[slot.GetString()!]),
            FixedStates = States(source, "state"),
            Dye = Text(source, "dye"),
        };
        foreach (var (slot, content) in Map(source, "slots", (slot, content) => (slot, content)))
        {
            // Unlike fixed states, which skip unknown slots, a skin must know the slots that it
            // fills or hides.
            if (!slots.ContainsKey(slot))
                throw new FormatException($"the skin \"{key}\" fills the unknown slot \"{slot}\"");
            // Without "states" the content itself is the only picture, under an empty state name.
            // With them the file's order counts, as index 0 is what a slot shows by default.
            skin.Attachments[slot] = new Attachment(skin,
                Map(content, "states", ReadPicture) is { Length: > 0 } states ? states : [ReadPicture("", content)]);
        }
        return skin;
    }

    /// <summary>
    /// In "figures/cat.json" the picture "parts/ear.png" becomes "figures/parts/ear". Without a
    /// picture the state shows nothing. The offset is taken from the pivot, so pivot 10 and offset
    /// 3 give 7, and the picture lies 3 further right.
    /// </summary>
    private SlotPicture ReadPicture(string state, JsonElement picture) =>
        new(state, Text(picture, "picture") is { } file ? folder + Path.ChangeExtension(file, null) : null,
            Pair(picture, "pivot") - Pair(picture, "offset"));

    private FigureAnimation ReadAnimation(string key, JsonElement animation) =>
        new(key, Number(animation, "duration"), Part(animation, "loop").ValueKind == JsonValueKind.True,
            Markers(Part(animation, "events"), "name"))
        {
            Bones = Known(animation, "bones", bones, ReadKeys),
            Slots = Known(animation, "slots", slots, (slot, keys) => new SlotKeys(slot, Markers(keys, "show"))),
            Fades = Known(animation, "fades", slots, ReadFades),
        };

    /// <summary>
    /// A key without "alpha" is fully seen. Keys stay in the file's order here and in ReadKeys, and
    /// Smooth.Between expects rising times.
    /// </summary>
    private static FadeKeys ReadFades(int slot, JsonElement keys) =>
        new(slot, [.. keys.EnumerateArray().Select(key => (Number(key, "t"), Pair(key, "alpha", 1).X))]);

    private static BoneKeys ReadKeys(int bone, JsonElement keys) =>
        new(bone, [.. keys.EnumerateArray().Select(key => (Number(key, "t"), Pose(key, "move")))]);

    /// <summary>
    /// Keeps the order of the rows, since Figure.Change takes the first as the one the pictures are
    /// drawn in.
    /// </summary>
    private static OrderedDictionary<string, string> ReadTones(JsonElement rows) =>
        new(rows.EnumerateObject()
            .Select(row => KeyValuePair.Create(row.Name, string.Join(',', row.Value.EnumerateArray()))));

    private (int, string)[] States(JsonElement owner, string key) =>
        Known(owner, key, slots, (slot, state) => (slot, state.GetString()!));

    /// <summary>Figures share motions and moods, so these may name bones and slots that one of them lacks.</summary>
    private static T[] Known<T>(JsonElement owner, string key, Dictionary<string, int> places,
        Func<int, JsonElement, T> read) =>
        [.. Map(owner, key, KeyValuePair.Create).Where(entry => places.ContainsKey(entry.Key))
            .Select(entry => read(places[entry.Key], entry.Value))];

    /// <summary>
    /// Sorted because Figure.Run stops at the first event still to come and SlotKeys.At searches
    /// from the end. Equal times keep the file's order.
    /// </summary>
    private static Marker[] Markers(JsonElement list, string key) =>
        list.ValueKind == JsonValueKind.Array
            ? [.. list.EnumerateArray().Select(one => new Marker(Number(one, "t"), Text(one, key)!))
                .OrderBy(one => one.Time)]
            : [];

    /// <summary>
    /// What is left out changes nothing when added to a rest: no move, no turn, scale 1.
    /// </summary>
    private static BonePose Pose(JsonElement owner, string place) =>
        new(Pair(owner, place), Number(owner, "turn"), Pair(owner, "scale", 1));

    /// <summary>
    /// The default element has the kind Undefined, so a missing part can be asked for its own parts
    /// in turn.
    /// </summary>
    private static JsonElement Part(JsonElement owner, string key) =>
        owner.ValueKind == JsonValueKind.Object && owner.TryGetProperty(key, out var part) ? part : default;

    private static string? Text(JsonElement owner, string key) =>
        Part(owner, key) is { ValueKind: JsonValueKind.String } text ? text.GetString() : null;

    private static string[] Texts(JsonElement owner, string key) => List(owner, key, text => text.GetString()!);

    private static float Number(JsonElement owner, string key) =>
        Part(owner, key) is { ValueKind: JsonValueKind.Number } number ? number.GetSingle() : 0;

    /// <summary>
    /// A single number counts for both axes: 2 gives (2, 2). An array with fewer than two entries
    /// throws.
    /// </summary>
    private static Vector2 Pair(JsonElement owner, string key, float missing = 0) => Part(owner, key) switch
    {
        { ValueKind: JsonValueKind.Array } pair => new Vector2(pair[0].GetSingle(), pair[1].GetSingle()),
        { ValueKind: JsonValueKind.Number } both => new Vector2(both.GetSingle()),
        _ => new Vector2(missing),
    };

    private static T[] List<T>(JsonElement owner, string key, Func<JsonElement, T> read) =>
        Part(owner, key) is { ValueKind: JsonValueKind.Array } list ? [.. list.EnumerateArray().Select(read)] : [];

    /// <summary>
    /// Keeps the file's order and also repeated keys; the caller decides what a repetition means.
    /// </summary>
    private static T[] Map<T>(JsonElement owner, string key, Func<string, JsonElement, T> read) =>
        Part(owner, key) is { ValueKind: JsonValueKind.Object } map
            ? [.. map.EnumerateObject().Select(entry => read(entry.Name, entry.Value))]
            : [];
}
