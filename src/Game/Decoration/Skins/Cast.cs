namespace LumoGame;

/// <summary>How the people look: what "story/cast.json" says of their figures.</summary>
internal static class Cast
{
    private static readonly PerGame<Dictionary<string, CastMember>?> people = new();

    public static CastMember? Find(string name) =>
        (people.Value ??= SavedRecord.Read<Dictionary<string, CastMember>>(App.Current.Files.ReadText("story/cast.json")))
        ?.GetValueOrDefault(name);
}

internal sealed class CastMember
{
    public string? figure = null;
    public Dictionary<string, string> tones = [];
    public Dictionary<string, string[]> looks = [];
}
