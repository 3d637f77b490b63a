namespace LumoGame;

/// <summary>Searches, tolerant reads and removals on lists.</summary>
public static partial class ListExtension
{
    public static bool Contains<T>(this List<T> list, Func<T, bool> func) => list.Any(func);

    public static bool Has<T>(this List<T> list, Func<T, bool> func) => list.Any(func);

    public static int GetCount<T>(this List<T> list, Func<T, bool> func) => list.Count(func);

    /// <summary>The item there, or the nearest one; nothing from a missing or empty list.</summary>
    public static T? SafeGet<T>(this IReadOnlyList<T>? list, int index) =>
        list is null or { Count: 0 } ? default : list[Math.Clamp(index, 0, list.Count - 1)];

    public static bool IsErrorIndex<T>([NotNullWhen(false)] this List<T>? list, int index) =>
        list is null || index < 0 || index >= list.Count;

    public static string LogAll<T>(this List<T> list, Func<T, string> func) =>
        string.Concat(list.Select(item => func(item) + ","));

    public static void Swap<T>(this List<T> list, int index1, int index2) =>
        (list[index1], list[index2]) = (list[index2], list[index1]);

    /// <summary>Removes in constant time: the last item takes the place.</summary>
    public static T BreakOrderRemoveAt<T>(this List<T> list, int index)
    {
        var item = list[index];
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
        return item;
    }

    /// <summary>Writes the item into every place.</summary>
    public static void Full<T>(this List<T> list, T item) => list.Full(item, list.Count);

    public static void Full<T>(this List<T> list, T item, int count)
    {
        list.Clear();
        for (; count > 0; count--) list.Add(item);
    }

    /// <summary>Moves the last items, in their order, to the end of another list.</summary>
    public static void RemoveLastTo<T>(this List<T>? list, List<T>? target, int count)
    {
        if (list is null || target is null || count <= 0) return;
        var first = Math.Max(0, list.Count - count);
        target.AddRange(list[first..]);
        list.RemoveRange(first, list.Count - first);
    }

    /// <summary>Takes out all that match, the last one first.</summary>
    public static List<T> Pick<T>(this List<T> list, Func<T, bool> func)
    {
        var picked = new List<T>();
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (!func(list[i])) continue;
            picked.Add(list[i]);
            list.RemoveAt(i);
        }
        return picked;
    }
}
