using System.Text.Json;
using System.Text.RegularExpressions;

namespace LumoGame;

public sealed partial class ChapterReader
{
    private const string FilmPlace = "story/FilmPlace";

    /// <summary>The size of a place's picture, and how far it reaches beyond the screen on each side.</summary>
    private const float PlaceWidth = 560, PlaceHeight = 812, Overhang = 92.5f;

    /// <summary>By person the look of the moment.</summary>
    private Dictionary<string, string> looks = [];

    private TalkEntry[] entries = [];
    private int textBase;

    private StoryScene Scene => part.scenes[^1];

    private void ReadScene(SceneEntry entry)
    {
        place = $"{file}, scene {entry.Id}";
        part.scenes.Add(new StoryScene
        {
            name = entry.Id,
            bgm = Sound(TuneOf(entry.Music)),
            transition = OneOf("fade", entry.Fade, (null, StoryScene.Transition.None),
                ("black", StoryScene.Transition.BlackFade), ("white", StoryScene.Transition.WhiteFade)),
            hasCustomFirstTalkDelay = entry.Wait is not null,
            customFirstTalkDelay = entry.Wait ?? 0,
        });
        if (entry.Tint is { } tint && Tint().IsMatch(tint)) Scene.backgroundColor = Color.Parse(tint);
        else if (entry.Tint is not null) Fault($"\"{entry.Tint}\" is no colour");
        if (StoryCast.RowOf($"Rooms/{entry.Place}") is { } room) ReadRoom(entry, room);
        else ReadPlace(entry);
        looks = new(entry.People);
        ringing = 0;
        stream = null;
        entries = [.. entry.Talks.Select(Parse).OfType<TalkEntry>()];
        for (var i = 0; i < entries.Length; i++)
        {
            var talk = entries[i];
            place = $"{file}, talk {talk.Id}";
            if (!talkPlaces.TryAdd(talk.Id, (part.scenes.Count - 1, Scene.talks.Count)))
                Fault("another talk has this id");
            if (TextBaseOf(talk.Id) is not { } first) Fault("an id is chapter, scene and number, like 1a03");
            else if (talk.If is null || isKept(talk.If))
            {
                textBase = first;
                ReadTalk(talk, i);
            }
        }
    }

    /// <summary>
    /// The id of a talk's line: 2, the chapter, the scene, the talk, and three digits for its other texts.
    /// </summary>
    private int? TextBaseOf(string talkId) =>
        TalkId().Match(talkId) is { Success: true, Groups: [_, var scene, var talk] }
        ? 200_000_000 + chapter * 1_000_000 + (scene.Value[0] - 'a' + 1) * 100_000 + int.Parse(talk.Value) * 1000
        : null;

    private TalkEntry? Parse(JsonElement talk)
    {
        try
        {
            return ChapterEntry.Parse<TalkEntry>(talk.GetRawText());
        }
        catch (JsonException e)
        {
            var id = talk.ValueKind == JsonValueKind.Object && talk.TryGetProperty("id", out var named)
                ? $"{named}"
                : "without id";
            place = $"{file}, talk {id}";
            Fault($"{e.Path} is unknown, or holds the wrong kind of value");
            return null;
        }
    }

    private void ReadRoom(SceneEntry entry, DRCharacters room)
    {
        var scene = Scene;
        scene.needUndertakeBackground = true;
        scene.undertakeBgType = StoryScene.UndertakeBgType.Object2D;
        scene.undertakeBgPrefab = room.PrefabPath;
        scene.bgUndertakeChapter = chapter;
        scene.blurBackground = entry.Blur;
        scene.undertakeBgAdditionalSkins =
            [.. (entry.Shows ?? []).Where(shown => Picture($"story/{shown}") is not null)];
    }

    /// <summary>The template of a place that shows what the player has made in a task's own scene.</summary>
    internal static string? MadePlace(string place) => place switch
    {
        "dinner" => "special/Dinner",
        "pumpkin" => "special/Pumpkin",
        "nails" => "special/Nails",
        _ => null,
    };

    private void ReadPlace(SceneEntry entry)
    {
        var scene = Scene;
        if (MadePlace(entry.Place) is { } made) scene.backgroundPrefab = made;
        else scene.background = Picture($"story/scene-{entry.Place}");
        if (entry.Film is not null && FilmLength(entry.Film) is not null)
        {
            scene.backgroundPrefab = FilmPlace;
            scene.backgroundFilm = entry.Film;
        }
        if (View(entry.Camera) is not var (side, ratio, scale, pivot)) return;
        scene.backgroundPosition = (StoryScene.BackgroundPosition)side;
        scene.backgroundOffsetRatio = ratio;
        scene.backgroundScale = scale;
        scene.backgroundPivot = pivot;
    }

    /// <summary>How the background lies when a point of the place is in the middle, at some zoom.</summary>
    private (StoryTalk.BackgroundPosition Side, float Ratio, float Scale, Vector2 Pivot)? View(float[]? camera)
    {
        if (camera is null) return null;
        if (camera is not [var x, var y, >= 1 and var zoom])
        {
            Fault("a camera is x, y and a zoom of 1 or more");
            return null;
        }
        var (away, middle) = (new Vector2(x - PlaceWidth / 2, PlaceHeight / 2 - y), new Vector2(.5f));
        var side = away.X < 0 ? StoryTalk.BackgroundPosition.Left : StoryTalk.BackgroundPosition.Right;
        return zoom == 1
            ? (side, MathF.Abs(away.X) / Overhang, 1, middle)
            : (StoryTalk.BackgroundPosition.Middle, 1, 1 / zoom,
                middle - away / new Vector2(PlaceWidth, PlaceHeight) * zoom / (zoom - 1));
    }

    /// <summary>A mood without a tune of its own borrows one.</summary>
    private static string? TuneOf(string? music) => music is null ? null : "tunes/" + music switch
    {
        _ when App.Current.Files.Has($"sound/tunes/{music}.txt") => music,
        "morning" => "town",
        "workshop" => "home",
        "mischief" => "mall",
        "hurry" => "story-tense",
        "stage" => "event",
        "cosy" or "night" or "wistful" => "story-calm",
        _ => music,
    };

    [GeneratedRegex("^[0-9]+([a-i])([0-9]{2})$")]
    private static partial Regex TalkId();

    [GeneratedRegex("^#[0-9A-Fa-f]{6}$")]
    private static partial Regex Tint();
}
