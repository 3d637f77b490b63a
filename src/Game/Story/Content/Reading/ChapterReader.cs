using System.Text.Json;
using System.Text.RegularExpressions;

namespace LumoGame;

/// <summary>
/// Makes a chapter's file into a <see cref="StoryPart"/>. What is wrong is noted and left out, so that the rest still
/// plays.
/// </summary>
public sealed partial class ChapterReader(string file, Func<string, bool> isKept)
{
    public const string Folder = "Story/chapters/";

    private const string EndOfScene = "end";

    private readonly List<string> faults = [];
    private readonly Dictionary<int, (string Place, string Text)> texts = [];
    private readonly List<(string Place, string To, int Scene, Action<StoryTalk> Set)> links = [];

    /// <summary>
    /// By id, where each talk stands in its scene; one that is left out stands where the next one does.
    /// </summary>
    private readonly Dictionary<string, (int Scene, int Index)> talkPlaces = [];

    private readonly StoryPart part = new();
    private StoryCast cast = null!;
    private int chapter;

    /// <summary>The scene or talk that is being read, for messages.</summary>
    private string place = "";

    /// <summary>One line each, with file and talk.</summary>
    public IReadOnlyList<string> Faults => faults;

    /// <summary>What the file says for each id of the dictionary.</summary>
    public IReadOnlyDictionary<int, (string Place, string Text)> Texts => texts;

    /// <summary>
    /// The reader of the game's resources: it tells the first fault, and throws when there is nothing to play.
    /// </summary>
    public static StoryPart Load(TextAsset asset)
    {
        var reader = new ChapterReader(asset.Name, StoryMemory.IsKept);
        var part = reader.Read(asset.Text) ?? throw new FormatException(reader.Faults[0]);
        if (reader.Faults is [var first, ..]) Log.Error($"{first} The story is played without it.");
        return part;
    }

    /// <summary>None when the file as a whole is unusable.</summary>
    public StoryPart? Read(string json)
    {
        place = file;
        try
        {
            cast = new StoryCast(Fault);
            var entry = ChapterEntry.Parse<ChapterEntry>(json);
            chapter = entry.Chapter;
            foreach (var scene in entry.Scenes ?? []) ReadScene(scene ?? throw new JsonException("a scene is empty"));
        }
        catch (Exception e) when (e is JsonException or IOException)
        {
            faults.Insert(0, $"{file}: {e.Message}");
            return null;
        }
        FollowLinks();
        part.undertakeCharacterList = cast.Dressed;
        if (part.scenes.Exists(scene => scene.talks.Count > 0)) return part;
        faults.Add($"{file}: there is no talk.");
        return null;
    }

    private void Fault(string what)
    {
        var line = $"{place}: {what}.";
        if (!faults.Contains(line)) faults.Add(line);
    }

    /// <summary>What a word stands for; an unknown one is a fault and counts as the first.</summary>
    private T OneOf<T>(string field, string? word, params (string? Word, T Value)[] known)
    {
        var index = Array.FindIndex(known, pair => pair.Word == word);
        if (index < 0) Fault($"\"{word}\" is no {field}");
        return known[Math.Max(0, index)].Value;
    }

    private void Link(string? to, Action<StoryTalk> set)
    {
        if (to is not null) links.Add((place, to, part.scenes.Count - 1, set));
    }

    private void FollowLinks()
    {
        foreach (var (from, to, scene, set) in links)
        {
            place = from;
            if (to == EndOfScene) set(TalkAt(scene + 1, 0));
            else if (talkPlaces.TryGetValue(to, out var at)) set(TalkAt(at.Scene, at.Index));
            else Fault($"there is no talk \"{to}\" to go on with");
        }
    }

    private StoryTalk TalkAt(int scene, int index)
    {
        if (part.scenes.Skip(scene).SelectMany(static later => later.talks).ElementAtOrDefault(index) is { } talk)
            return talk;
        // Beyond the last talk stands one that is never played.
        var last = part.scenes[^1].talks;
        if (last is not [.., { isPreviewForNewStory: true }]) last.Add(new StoryTalk { isPreviewForNewStory = true });
        return last[^1];
    }

    /// <summary>
    /// The id of a text of the present talk, and its wording. While the dictionary lacks it, the id is 0.
    /// </summary>
    private (int Id, string Text) Words(int number, string? written)
    {
        if (written is null) return (0, "");
        var id = textBase + number;
        texts[id] = (place, written);
        return (GameEntry.Localization.Has($"{id}") ? id : 0, Stressed().Replace(written, "<color=#C01E68>$1</color>"));
    }

    /// <summary>For the fields that have no id beside them.</summary>
    private string LookUp(int number, string? written)
    {
        var (id, text) = Words(number, written);
        return StoryUtils.Localized(id, text);
    }

    private Sprite? Picture(string? name)
    {
        var sprite = App.Current.Sprites.Find($"art/{name}");
        if (sprite is null) Fault($"there is no picture \"{name}\"");
        return sprite;
    }

    private string? Effect(string? name) => name is null ? null : Sound($"effects/{name}");

    private string? Sound(string? name)
    {
        if (name is null || App.Current.Files.Has($"sound/{name}.txt")) return name;
        Fault($"there is no sound \"{name}\"");
        return null;
    }

    /// <summary>Its length in seconds; none when it is missing.</summary>
    private float? FilmLength(string? name)
    {
        var length = Film.Find(name ?? "")?.Length;
        if (length is null) Fault($"there is no film \"{name}\"");
        return length;
    }

    [GeneratedRegex(@"\*(.+?)\*")]
    private static partial Regex Stressed();
}
