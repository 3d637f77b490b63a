namespace LumoGame;

/// <summary>A row or grid of cells that is set to as many as there are data.</summary>
public sealed class SlotList<T> : CellList<T> where T : Component
{
    /// <summary>Takes over the cells that stand under the parent already.</summary>
    public override void Init(T prefab, Node parent, bool hidePrefab = true)
    {
        base.Init(prefab, parent, hidePrefab);
        foreach (var child in parent.Children)
            if (child.Get<T>() is { } slot) slots!.Add(slot);
    }

    /// <summary>A cell, also one that is hidden; none past the end.</summary>
    public T? GetSlot(int index) => At(index);

    public int GetSlotIndex(T slot) => slots!.IndexOf(slot);

    /// <summary>Moves a cell to the end of the list. What is shown does not change.</summary>
    public void RemovePrefab(T prefab)
    {
        slots!.Remove(prefab);
        slots.Add(prefab);
    }

    /// <summary>Destroys every cell and forgets the template.</summary>
    public void Clear()
    {
        prefab = null;
        if (slots is null) return;
        foreach (var slot in slots)
            if (slot.Alive()) slot.Node.Destroy();
        slots.Clear();
    }

    /// <summary>Sorts all cells, hidden ones too, and puts them under their parent in that order.</summary>
    public void Sort(Comparison<T>? compare)
    {
        if (compare is null) return;
        slots!.Sort(compare);
        for (var i = 0; i < slots.Count; i++) slots[i].Node.SiblingIndex = i;
    }
}
