using System.Text.Encodings.Web;
using System.Text.Json;

namespace LumoGame;

/// <summary>The one way in which the game's records become text and back.</summary>
public static class GeneralJsonHelper
{
    /// <summary>Records are plain classes with public fields; texts keep their letters.</summary>
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        AllowTrailingCommas = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private static readonly JsonSerializerOptions Indented = new(Options) { WriteIndented = true };

    public static string ToJson<T>(T obj, bool prettyPrint = false) => JsonSerializer.Serialize(obj, prettyPrint ? Indented : Options);

    public static T? ToObject<T>(string json) => JsonSerializer.Deserialize<T>(json, Options);

    public static object ToObject(Type objectType, string json) => throw new NotSupportedException("ToObject(Type objectType, string json)");
}
