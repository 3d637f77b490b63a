namespace LumoGame;

/// <summary>Records as text and back, in the way in which they are saved.</summary>
public static class GeneralJsonHelper
{
    public static string ToJson<T>(T obj, bool prettyPrint = false) => SavedRecord.Write(obj, prettyPrint);

    public static T? ToObject<T>(string json) => SavedRecord.Read<T>(json);

    public static object ToObject(Type objectType, string json) =>
        throw new NotSupportedException("ToObject(Type objectType, string json)");
}
