namespace LumoGame;

public static class ArrayExtension
{
    public static T? SafeGet<T>(this T[] array, int index) =>
        array.Length == 0 ? default : array[array.SafeIndex(index)];

    /// <summary>Like SafeGet, but a wrong index is told in the log.</summary>
    public static T CatchGet<T>(this T[] array, int index, string name)
    {
        if (index < 0 || index >= array.Length) Log.Error($" arrayName {name} index {index} length {array.Length}");
        return array[Math.Clamp(index, 0, array.Length - 1)];
    }

    /// <summary>The nearest index there is; -1 for an empty array.</summary>
    public static int SafeIndex<T>(this T[] array, int index) => index < 0 ? 0 : Math.Min(index, array.Length - 1);

    public static int FindIndex<T>(this T[] array, Predicate<T> value) => Array.FindIndex(array, value);

    public static T RandomOne<T>(this T[] array) => array[App.Current.Rules.Range(0, array.Length)];

    /// <summary>By weight; every item has the same chance when there are too few weights.</summary>
    public static T RandomOne<T>(this T[] array, IReadOnlyList<float> weights)
    {
        if (weights.Count < array.Length) return array.RandomOne();
        var left = App.Current.Rules.Range(0f, weights.Take(array.Length).Sum());
        for (var i = 0; i < array.Length; i++)
            if ((left -= weights[i]) <= 0) return array[i];
        return array.RandomOne();
    }

    public static void Shuffle<T>(this T[] array) => App.Current.Rules.Shuffle(array);
}

[StandsReady]
public static class RandomTool
{
    /// <summary>Each place swaps with any other, not only with those still to come.</summary>
    public static void ScrambleTheList<T>(List<T> list) => list.ShuffleSelf();
}

[StandsReady]
public static class DictionaryExtension
{
    /// <summary>One line for each entry.</summary>
    public static string ToString<TKey, TValue>(this Dictionary<TKey, TValue> dictionary, char separator)
        where TKey : notnull =>
        string.Concat(dictionary.Select(entry => $"{entry.Key}{separator}{entry.Value}\n"));
}

[StandsReady]
public static class Extensions
{
    public static IEnumerable<T> ForEach<T>(this IEnumerable<T> source, Action<T> action)
    {
        foreach (var item in source) action(item);
        return source;
    }
}
