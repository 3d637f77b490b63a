using System.Text.Encodings.Web;
using System.Text.Json;

namespace Framework;

/// <summary>How whole records are written into the store: JSON of their public fields, in declaration order.</summary>
public static class SavedRecord
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        PropertyNameCaseInsensitive = false,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private static readonly JsonSerializerOptions Indented = new(Options) { WriteIndented = true };

    public static string Write<T>(T record, bool indented = false) => JsonSerializer.Serialize(record, indented ? Indented : Options);

    public static T? Read<T>(string json) => JsonSerializer.Deserialize<T>(json, Options);
}
