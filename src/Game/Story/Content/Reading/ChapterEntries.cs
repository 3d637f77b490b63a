/*
 * Holds the shapes into which a chapter's JSON is read, from its scenes down to talks, choices,
 * messages and replies, and the shape of a person of the cast. Parse turns text into one of them
 * under the web defaults, so names match whatever their case. A word that is left out takes the
 * default written here. The records marked Disallow raise a JsonException for a word they do not
 * know, so a misspelling is noticed.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace LumoGame;

/// <summary>A chapter's file as authors write it; docs/story.md explains every word.</summary>
internal sealed record ChapterEntry(int Chapter, SceneEntry[] Scenes)
{
    /// <summary>
    /// The text "null" is valid JSON and gives no object; it is turned into the same kind of
    /// exception that malformed text raises.
    /// </summary>
    public static T Parse<T>(string json) =>
        JsonSerializer.Deserialize<T>(json, JsonSerializerOptions.Web) ?? throw new JsonException("it is empty");
}

[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Disallow)]
internal sealed record SceneEntry(
    string Id = "", string Place = "", string? Music = null, string? Fade = null, float? Wait = null,
    float[]? Camera = null, string? Tint = null, string? Film = null, bool Blur = true, string[]? Shows = null)
{
    /// <summary>
    /// Empty when left out, so a scene without people can be read like the others.
    /// </summary>
    public Dictionary<string, string> People { get; init; } = [];

    /// <summary>Read one by one, so that a damaged talk can be named.</summary>
    public JsonElement[] Talks { get; init; } = [];
}

/// <summary>
/// One record serves all kinds of talk, and Kind decides which words count. Nullable words let the
/// reader tell "not written" from a written value: without Wait a message gets a pause that depends
/// on the chat. Old is the number of messages already there, so with 2 the third is the first new
/// one.
/// </summary>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Disallow)]
internal sealed record TalkEntry(
    string Id = "", string Kind = "", string? Text = null, string? If = null, string? Next = null,
    string? Who = null, string Mood = "neutral", string Pose = "idle", string? Side = null, string? With = null,
    string? Look = null, string? Name = null, bool Small = false,
    string? Picture = null, bool Close = false, string Enter = "fade", bool Slow = false, int? For = null,
    bool Dim = false, bool Bars = false, bool Shake = false, bool Hint = false, float[]? Camera = null,
    float? Glide = null,
    float Pause = 0, float? Auto = null, string? Sound = null, string? Button = null,
    string? Film = null, string? Over = null, string? Ring = null, LiveEntry? Live = null,
    MessageEntry[]? Comments = null,
    ChoiceEntry[]? Choices = null, ChoiceEntry[]? Options = null,
    string Time = "", string? Day = null, string Lock = "quiet", string? About = null, int Old = 0,
    MessageEntry[]? Messages = null);

/// <summary>
/// Serves Choices and Options alike; a pick reads Text, Picture and To from it.
/// </summary>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Disallow)]
internal sealed record ChoiceEntry(
    string Text = "", string Colour = "rose", string? To = null, int Coins = 0, string? Result = null,
    string? Keep = null, string? Picture = null);

/// <summary>
/// Replies, where written, must be exactly two, and the first message of a chat cannot have them.
/// </summary>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Disallow)]
internal sealed record MessageEntry(
    string From = "", string? Text = null, string? Picture = null, float? Wait = null, string? Mark = null,
    ReplyEntry[]? Replies = null);

/// <summary>
/// Only the first of the two replies may cost diamonds.
/// </summary>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Disallow)]
internal sealed record ReplyEntry(string Text = "", string Answer = "", int Diamonds = 0, string? Keep = null);

internal sealed record LiveEntry(string Who = "", int Watching = 0);

/// <summary>
/// Somebody of the cast. Zoom and feet, counted from the top of the screen, place the figure in a talk.
/// </summary>
internal sealed record PersonEntry(
    string Name = "", string? Figure = null, string Plate = "rose", int Voice = 0,
    float Zoom = 1.15f, float Feet = 1016)
{
    public Dictionary<string, string[]> Looks { get; init; } = [];

    public Dictionary<string, string> Tones { get; init; } = [];
}
