namespace LumoGame;

public static partial class ListExtension
{
    /// <summary>An item that knows its own chance.</summary>
    public interface IRandomItem
    {
        int Weight() => 1;
    }

    private static RandomSource Random => App.Current.Rules;

    public static T RandomOne<T>(this List<T> list) => list[Random.Range(0, list.Count)];

    public static T GetRandom<T>(this List<T> list) where T : IRandomItem
    {
        var index = Draw(list, static item => item.Weight());
        return index < 0 ? list[^1] : list[index];
    }

    /// <summary>A place by its weight, or -1 when nothing weighs anything.</summary>
    public static int GetRandomIndex<T>(this List<T> list, List<int> weight) =>
        Draw(weight[..list.Count], static w => w);

    public static T GetRandom<T>(this List<T> list, Dictionary<T, int> dic) where T : notnull =>
        list.GetRandom(list.Select(item => dic[item]).ToList());

    /// <summary>By weight; among weights of nothing the first.</summary>
    public static T GetRandom<T>(this List<T> list, List<int> weight)
    {
        var left = Random.Range(0f, weight.Take(list.Count).Sum());
        for (var i = 0; i < list.Count; i++)
            if ((left -= weight[i]) <= 0) return list[i];
        return list[^1];
    }

    /// <summary>The same, told in the debug log.</summary>
    public static T GetRandomWithLog<T>(this List<T> list, List<int> weight, string tag, Func<T, string> func)
    {
        var drawn = list.GetRandom(weight);
        DebugLogUtils.Log($"{tag} {func(drawn)}");
        return drawn;
    }

    private static int Draw<T>(List<T> items, Func<T, int> weight)
    {
        var left = Random.Range(0, items.Sum(weight));
        return items.FindIndex(item => (left -= weight(item)) < 0);
    }

    /// <summary>Calls with so many different items, in random order; false when the list has too few.</summary>
    public static bool TryHandleRandom<T>(this List<T> list, int target, Action<T> handle)
    {
        if (target < 1 || target > list.Count) return false;
        foreach (var index in DrawDifferent(list.Count, target)) handle(list[index]);
        return true;
    }

    public static bool TryHandleRandom<T>(this List<T> list, int target, Action<T> handleSelect,
        Action<T> handleNotSeltect) =>
        list.TryHandleRandom(target, (item, _) => handleSelect(item), (item, _) => handleNotSeltect(item));

    /// <summary>
    /// Walks the list and splits it: so many random items go to the first handler, the rest to the second.
    /// </summary>
    public static bool TryHandleRandom<T>(this List<T> list, int target, Action<T, int> handleSelect,
        Action<T, int> handleNotSeltect)
    {
        if (target > list.Count) return false;
        var chosen = DrawDifferent(list.Count, target).ToHashSet();
        for (var i = 0; i < list.Count; i++) (chosen.Contains(i) ? handleSelect : handleNotSeltect)(list[i], i);
        return true;
    }

    private static List<int> DrawDifferent(int count, int target)
    {
        List<int> places = [.. Enumerable.Range(0, count)], drawn = [];
        for (; target > 0; target--) drawn.Add(places.BreakOrderRemoveAt(Random.Range(0, places.Count)));
        return drawn;
    }

    public static void ShuffleSelf<T>(this List<T> list) => list.Mix(0, list.Count);

    /// <summary>Mixes only the first share of the list into the whole.</summary>
    public static void ShuffleSelf<T>(this List<T> list, float percent) =>
        list.Mix(0, (int)(Math.Clamp(percent, 0, 1) * list.Count));

    public static void ShuffleFromLast<T>(this List<T> list, int count) =>
        list.Mix(Math.Max(0, list.Count - count), list.Count);

    // Each place swaps with any other, not only with those still to come.
    private static void Mix<T>(this List<T> list, int from, int to)
    {
        for (var i = from; i < to; i++) list.Swap(i, Random.Range(0, list.Count));
    }
}
