namespace LumoGame;

/// <summary>
/// Cells that are handed out and taken back one at a time; those taken back wait hidden behind the others.
/// </summary>
public sealed class PooledList<T> : CellList<T> where T : Component
{
    /// <summary>A cell, handed out or waiting; none outside the list, where writing does nothing.</summary>
    public T? this[int index]
    {
        get => At(index);
        set
        {
            if (At(index) is not null) slots![index] = value!;
        }
    }

    public override void SetCount(int count)
    {
        if (slots is not null) base.SetCount(count);
    }

    public int GetIndex(T slot) => slots?.IndexOf(slot) ?? -1;

    public T? NewOne()
    {
        if (slots is null) return null;
        if (Count == slots.Count) slots.Add(Create());
        var slot = slots[Count++];
        slot.Node.Active = true;
        return slot;
    }

    /// <summary>Takes a cell back; true when it was in use.</summary>
    public bool Remove(T obj)
    {
        if (!slots!.Remove(obj)) return false;
        var inUse = obj.Node.Active;
        if (inUse)
        {
            obj.Node.Active = false;
            Count--;
        }
        slots.Add(obj);
        return inUse;
    }

    public bool RemoveFirst(Func<T, bool> predicate) => this.FirstOrDefault(predicate) is { } found && Remove(found);

    /// <summary>Takes all back.</summary>
    public void Clear() => SetCount(0);

    /// <summary>Sorts those in use; their order under the parent stays.</summary>
    public void Sort(Comparison<T>? compare)
    {
        if (compare is not null) slots?.Sort(0, Count, Comparer<T>.Create(compare));
    }
}
