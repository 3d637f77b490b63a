/*
 * Describes one change of the board as three lists of cells and two flags, none of which can be
 * altered through its members. The static methods each fill in the combination that belongs to one
 * kind of change and pass it to the constructor. Readers go through a list by its count and the
 * getter that matches it.
 */
namespace Merge;

/// <summary>What one change has done to the board; its listeners run in the order in which they joined.</summary>
public sealed class MergeBoardChangeSet
{
    private readonly MergeCellCoordinate[] changedCells, removedBubbleCells, damagedObstacleCells;

    public MergeBoardChangeSet(MergeCellCoordinate[]? changedCells, bool viewportChanged, bool reserveChanged,
        MergeCellCoordinate[]? removedBubbleCells, MergeCellCoordinate[]? damagedObstacleCells)
    {
        // A missing list becomes an empty one, so counts and getters need no null check. The
        // arrays are kept as given, not copied.
        this.changedCells = changedCells ?? [];
        this.removedBubbleCells = removedBubbleCells ?? [];
        this.damagedObstacleCells = damagedObstacleCells ?? [];
        ViewportChanged = viewportChanged;
        ReserveChanged = reserveChanged;
    }

    public int ChangedCellCount => changedCells.Length;

    public int RemovedBubbleCellCount => removedBubbleCells.Length;

    public int DamagedObstacleCellCount => damagedObstacleCells.Length;

    public bool ViewportChanged { get; }

    public bool ReserveChanged { get; }

    /// <summary>
    /// The source is at index 0 and the target at index 1.
    /// </summary>
    public static MergeBoardChangeSet CreateSourceAndTargetChange(int sourceRow, int sourceColumn, int targetRow,
        int targetColumn) =>
        new([new(sourceRow, sourceColumn), new(targetRow, targetColumn)], false, false, null, null);

    public static MergeBoardChangeSet CreateSingleCellChange(int row, int column) =>
        new([new(row, column)], false, false, null, null);

    public static MergeBoardChangeSet CreateBubbleRemoval(int row, int column)
    {
        // One array serves as both lists, which works because nothing here writes to them: the
        // cell counts as changed and as a removed bubble.
        MergeCellCoordinate[] cell = [new(row, column)];
        return new(cell, false, false, cell, null);
    }

    public static MergeBoardChangeSet CreateReserveRelease(int row, int column) =>
        new([new(row, column)], false, true, null, null);

    /// <summary>
    /// The reserve counts as changed only if cells did: an empty or null list gives ViewportChanged
    /// true and ReserveChanged false.
    /// </summary>
    public static MergeBoardChangeSet CreateViewportAdvance(IReadOnlyList<MergeCellCoordinate>? changedCells) =>
        new(Copy(changedCells), true, changedCells is { Count: > 0 }, null, null);

    public static MergeBoardChangeSet Create(IReadOnlyList<MergeCellCoordinate>? changedCells, bool reserveChanged,
        IReadOnlyList<MergeCellCoordinate>? removedBubbleCells,
        IReadOnlyList<MergeCellCoordinate>? damagedObstacleCells) =>
        new(Copy(changedCells), false, reserveChanged, Copy(removedBubbleCells), Copy(damagedObstacleCells));

    /// <summary>Beyond the list this is the cell at the origin.</summary>
    public MergeCellCoordinate GetChangedCell(int index) => changedCells.ElementAtOrDefault(index);

    public MergeCellCoordinate GetRemovedBubbleCell(int index) => removedBubbleCells.ElementAtOrDefault(index);

    public MergeCellCoordinate GetDamagedObstacleCell(int index) => damagedObstacleCells.ElementAtOrDefault(index);

    /// <summary>
    /// Copies the cells, so that later edits to the caller's list don't alter this record.
    /// </summary>
    private static MergeCellCoordinate[] Copy(IReadOnlyList<MergeCellCoordinate>? cells) =>
        cells is null ? [] : [.. cells];
}
