namespace LumoGame;

/// <summary>Saves a list as an object with the one member "Items".</summary>
public static class JsonHelper
{
    private sealed class Wrapper<T>
    {
        public List<T> Items = [];
    }

    public static string ToJson<T>(List<T> list, bool prettyPrint = false) =>
        GeneralJsonHelper.ToJson(new Wrapper<T> { Items = list }, prettyPrint);

    public static List<T> FromJson<T>(string json) => GeneralJsonHelper.ToObject<Wrapper<T>>(json)?.Items ?? [];

    public static List<T> JsontoList<T>(string json) => [.. FromJson<T>(json)];
}
