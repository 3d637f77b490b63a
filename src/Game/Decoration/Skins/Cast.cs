namespace LumoGame;

/// <summary>Everybody who can appear, with their figures, colours and looks; read once.</summary>
internal static class Cast
{
    public const string File = "story/cast.json";

    private static readonly PerGame<OrderedDictionary<string, PersonEntry>?> people = new();

    public static OrderedDictionary<string, PersonEntry> People =>
        people.Value ??= ChapterEntry.Parse<OrderedDictionary<string, PersonEntry>>(App.Current.Files.ReadText(File));
}
