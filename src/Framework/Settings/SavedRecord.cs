using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Framework;

/// <summary>
/// How whole records are written into the store and read from data files: JSON of their public fields, in declaration
/// order. Where a text holds nothing though the class promises something, the fresh value stays; an empty entry of a
/// list is left out.
/// </summary>
public static class SavedRecord
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new SpriteNames() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepPromises } },
    };

    private static readonly JsonSerializerOptions Indented = new(Options) { WriteIndented = true };

    public static string Write<T>(T record, bool indented = false) =>
        JsonSerializer.Serialize(record, indented ? Indented : Options);

    public static T? Read<T>(string json) => (T?)Read(json, typeof(T));

    public static object? Read(string json, Type type) => Whole(JsonSerializer.Deserialize(json, type, Options));

    private static void KeepPromises(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            if (!member.PropertyType.IsValueType && member.Set is { } set)
                member.Set = (record, value) =>
                {
                    if (value is not null || member.IsSetNullable) set(record, Whole(value));
                };
    }

    private static object? Whole(object? value)
    {
        if (value is null || value.GetType() is not { IsGenericType: true } type
            || type.GetGenericArguments()[^1].IsValueType)
            return value;
        if (value is IDictionary map)
            foreach (var key in map.Keys.Cast<object>().Where(key => map[key] is null).ToArray()) map.Remove(key);
        else if (value is IList { IsFixedSize: false } list)
            while (list.Contains(null)) list.Remove(null);
        return value;
    }

    /// <summary>A picture stands under its name.</summary>
    private sealed class SpriteNames : JsonConverter<Sprite>
    {
        public override Sprite? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            App.Current.Sprites.Get(reader.GetString()!);

        public override void Write(Utf8JsonWriter writer, Sprite value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.Name);
    }
}
