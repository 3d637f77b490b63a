/*
 * Presents several lists as one. For each entry of data, cumulativeCounts keeps where it starts in
 * the whole and how long it is; the indexer, Insert and RemoveAt find their sublist there by
 * binary search, while searching, copying and enumerating walk data itself. Sublists are held by
 * reference, so a change made here also shows in the list that the caller passed in. Whatever
 * changes a size here must rebuild the table afterwards, or later indexes land in the wrong place.
 */
namespace LumoGame;

/// <summary>
/// Several lists that read as one. A list that is changed directly counts with its new size after the next change made
/// here.
/// </summary>
[StandsReady]
public sealed class ListOfList<T> : IList<T>
{
    /// <summary>One of the lists.</summary>
    public struct ListOfListItem
    {
        public List<T> list;
    }

    private readonly record struct SubListInfo(int startIndex, int count);

    /// <summary>
    /// Sublists of 3, 0 and 2 items give (0, 3), (3, 0) and (3, 2), hence a Count of 5.
    /// </summary>
    private readonly List<SubListInfo> cumulativeCounts = [];

    /// <summary>Filled by layouts; code uses <see cref="AddSubList"/>.</summary>
    public List<ListOfListItem> data = [];

    public int Count => cumulativeCounts.Count == 0 ? 0 : cumulativeCounts[^1].startIndex + cumulativeCounts[^1].count;

    public bool IsReadOnly => false;

    public T this[int index]
    {
        get
        {
            var (list, place) = FindListIndex(index);
            return data[list].list[place];
        }
        set
        {
            var (list, place) = FindListIndex(index);
            data[list].list[place] = value;
        }
    }

    public void AddSubList(List<T> subList)
    {
        data.Add(new ListOfListItem { list = subList });
        UpdateCumulativeCounts();
    }

    public List<T> GetSubList(int index) => data[index].list;

    public void Add(T item)
    {
        // Without a sublist there is nothing to append to, so an empty one is made first.
        if (data.Count == 0) AddSubList([]);
        data[^1].list.Add(item);
        UpdateCumulativeCounts();
    }

    /// <summary>Goes into the list that holds the place now, so never behind the last item.</summary>
    public void Insert(int index, T item)
    {
        // With sublists of 3 and 2 items, index 3 inserts at the front of the second, not at the
        // end of the first.
        var (list, place) = FindListIndex(index);
        data[list].list.Insert(place, item);
        UpdateCumulativeCounts();
    }

    public void RemoveAt(int index)
    {
        var (list, place) = FindListIndex(index);
        data[list].list.RemoveAt(place);
        UpdateCumulativeCounts();
    }

    public bool Remove(T item)
    {
        var index = IndexOf(item);
        if (index >= 0) RemoveAt(index);
        return index >= 0;
    }

    public int IndexOf(T item)
    {
        var offset = 0;
        foreach (var part in data)
        {
            if (part.list.IndexOf(item) is >= 0 and var place) return offset + place;
            // Turns a place within a sublist into one in the whole, by the sizes of the sublists
            // already passed.
            offset += part.list.Count;
        }
        return -1;
    }

    public bool Contains(T item) => data.Exists(part => part.list.Contains(item));

    public void CopyTo(T[] array, int arrayIndex)
    {
        foreach (var part in data)
        {
            part.list.CopyTo(array, arrayIndex);
            arrayIndex += part.list.Count;
        }
    }

    public void Clear()
    {
        data.Clear();
        cumulativeCounts.Clear();
    }

    public IEnumerator<T> GetEnumerator()
    {
        foreach (var part in data)
            foreach (var item in part.list)
                yield return item;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private (int List, int Place) FindListIndex(int globalIndex)
    {
        if (globalIndex < 0 || globalIndex >= Count) throw new IndexOutOfRangeException();
        var (low, high) = (0, cumulativeCounts.Count - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var (start, count) = cumulativeCounts[middle];
            // For index 4 in (0, 3), (3, 0), (3, 2) the middle entry fails both tests, so the
            // search moves right and returns list 2, place 1. An empty sublist never matches, as
            // it ends where it starts.
            if (globalIndex < start) high = middle - 1;
            else if (globalIndex < start + count) return (middle, globalIndex - start);
            else low = middle + 1;
        }
        throw new KeyNotFoundException("Index not found in any sublist");
    }

    private void UpdateCumulativeCounts()
    {
        cumulativeCounts.Clear();
        // Count reads the last entry added so far, which makes it the start of the next sublist;
        // this works only because the table was cleared first.
        foreach (var part in data) cumulativeCounts.Add(new SubListInfo(Count, part.list.Count));
    }
}
