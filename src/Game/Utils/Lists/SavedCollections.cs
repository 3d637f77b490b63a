/*
 * Standard collections that copy their contents into public arrays for saving and refill
 * themselves from those arrays. OnBeforeSerialize has to run before the arrays are written out,
 * OnAfterDeserialize once they are filled; loading adds to what the collection already holds and
 * does not clear it. The types with one array share SavedArray for loading and text, while the
 * dictionary pairs two arrays by index.
 */
namespace LumoGame;

/// <summary>A collection that can be saved as plain arrays and shown as text.</summary>
[StandsReady]
public interface IUCollection
{
    string GetGUIString();

    /// <summary>Puts the contents into arrays.</summary>
    void OnBeforeSerialize();

    /// <summary>Fills the collection from the arrays, and drops them.</summary>
    void OnAfterDeserialize();
}

[StandsReady]
public interface IUDictionary : IUCollection;

[StandsReady]
public interface IUHashSet : IUCollection;

[StandsReady]
public interface IULinkedList : IUCollection;

[StandsReady]
public interface IUQueue : IUCollection;

[StandsReady]
public interface IUStack : IUCollection;

[StandsReady]
public sealed class UDictionary<K, V> : Dictionary<K, V>, IUDictionary where K : notnull
{
    public K[]? _SerialKeys;
    public V[]? _SerialValues;

    public string GetGUIString() => string.Concat(this.Select(static entry => $"{entry.Key}:{entry.Value}\n"));

    public void OnBeforeSerialize()
    {
        // Keys and Values enumerate in the same order, so index i in both arrays belongs to one
        // entry.
        _SerialKeys = [.. Keys];
        _SerialValues = [.. Values];
    }

    /// <summary>Arrays that don't fit each other are left alone.</summary>
    public void OnAfterDeserialize()
    {
        if (_SerialKeys is null || _SerialValues is null || _SerialKeys.Length != _SerialValues.Length) return;
        // Add throws on a key that is already present, and the arrays then stay set.
        foreach (var (key, value) in _SerialKeys.Zip(_SerialValues)) Add(key, value);
        _SerialKeys = null;
        _SerialValues = null;
    }
}

[StandsReady]
public sealed class UHashSet<T> : HashSet<T>, IUHashSet
{
    public T[]? _SerialArray;

    public string GetGUIString() => SavedArray.Text(this);

    public void OnBeforeSerialize() => _SerialArray = [.. this];

    public void OnAfterDeserialize() => SavedArray.Take(ref _SerialArray, item => Add(item));
}

[StandsReady]
public sealed class ULinkedList<T> : LinkedList<T>, IULinkedList
{
    public T[]? _SerialArray;

    public string GetGUIString() => SavedArray.Text(this);

    public void OnBeforeSerialize() => _SerialArray = [.. this];

    public void OnAfterDeserialize() => SavedArray.Take(ref _SerialArray, item => AddLast(item));
}

[StandsReady]
public sealed class UQueue<T> : Queue<T>, IUQueue
{
    public T[]? _SerialArray;

    public string GetGUIString() => SavedArray.Text(this);

    public void OnBeforeSerialize() => _SerialArray = [.. this];

    public void OnAfterDeserialize() => SavedArray.Take(ref _SerialArray, Enqueue);
}

/// <summary>Saved from top to bottom.</summary>
[StandsReady]
public sealed class UStack<T> : Stack<T>, IUStack
{
    public T[]? _SerialArray;

    public string GetGUIString() => SavedArray.Text(this);

    public void OnBeforeSerialize() => _SerialArray = [.. this];

    public void OnAfterDeserialize()
    {
        // Push leaves the last item on top, so the array is turned round first: 1, 2, 3 pushed are
        // saved as 3, 2, 1, reversed to 1, 2, 3, and 3 ends on top again.
        Array.Reverse(_SerialArray ?? []);
        SavedArray.Take(ref _SerialArray, Push);
    }
}

[StandsReady]
internal static class SavedArray
{
    public static string Text<T>(IEnumerable<T> items) => string.Concat(items.Select(static item => $"{item}\n"));

    /// <summary>
    /// Hands the items to add in array order; a null array adds nothing. Clearing the caller's
    /// field through ref keeps a second load from adding them twice.
    /// </summary>
    public static void Take<T>(ref T[]? saved, Action<T> add)
    {
        foreach (var item in saved ?? []) add(item);
        saved = null;
    }
}
