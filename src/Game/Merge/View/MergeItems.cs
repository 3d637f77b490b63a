namespace Merge;

/// <summary>
/// The things in sight. Each keeps its view wherever it goes; views that are left over are used again.
/// </summary>
internal sealed class MergeItems(MergeBoardView board)
{
    private const int MostIdle = 42;

    private readonly List<MergeItemView> shown = [];
    private readonly Stack<MergeItemView> idle = new();

    public IReadOnlyList<MergeItemView> Shown => shown;

    public MergeItemView? Find(int viewId)
    {
        foreach (var item in shown)
            if (item.ViewId == viewId) return item;
        return null;
    }

    public MergeItemView? In(int row, int column)
    {
        foreach (var item in shown)
            if (item.Cell is { } cell && cell.RowIndex == row && cell.ColumnIndex == column) return item;
        return null;
    }

    /// <summary>The cell is about to be filled anew.</summary>
    public void Empty(int row, int column)
    {
        if (In(row, column) is { } item) item.Cell = null;
    }

    /// <summary>Brings a cell's thing there. One that is still in the air comes down by itself.</summary>
    public void Fill(MergeCellViewData cell)
    {
        if (cell.Item is not { } data) return;
        var item = Find(data.ViewId);
        if (!item.Alive()) shown.Add(item = Take());
        if (!LooksLike(item.Data, data)) item.Show(data, board.PictureOf(data));
        item.Cell = new MergeCellCoordinate(cell.RowIndex, cell.ColumnIndex);
        item.IsCovered = cell.ObstacleType == MergeObstacleType.Full;
        if (!board.Flights.Carries(item)) PutDown(item);
    }

    /// <summary>Lays a thing into its cell.</summary>
    public void PutDown(MergeItemView item)
    {
        item.IsMoving = false;
        if (item.Cell is not { } cell) return;
        item.Node.SetParent(board.Things, keepWorld: false);
        (item.Node.LocalPosition, item.Node.Scale) = board.RestIn(cell);
    }

    /// <summary>Lets go of every thing that lies nowhere in sight.</summary>
    public void Sweep()
    {
        for (var i = shown.Count - 1; i >= 0; i--)
        {
            var item = shown[i];
            if (item.Cell is not null) continue;
            shown.RemoveAt(i);
            item.Clear();
            item.Node.Active = false;
            if (idle.Count < MostIdle) idle.Push(item);
            else item.Node.Destroy();
        }
    }

    public void Clear()
    {
        foreach (var item in shown)
            if (item.Alive()) item.Cell = null;
        Sweep();
    }

    private MergeItemView Take()
    {
        var item = idle.TryPop(out var waiting)
            ? waiting
            : board.Node.App.Templates.Make("merge/Thing", board.Things).Get<MergeItemView>()!;
        item.IsPresented = board.IsPresented;
        item.Node.Active = true;
        return item;
    }

    private static bool LooksLike(MergeItemViewData? a, MergeItemViewData b) =>
        a is not null
            && (a.ItemId, a.ItemType, a.Level, a.IsMaxLevel, a.IsBubble, a.BubbleExpireAtUnixSeconds, a.BubbleNeedCoin)
            == (b.ItemId, b.ItemType, b.Level, b.IsMaxLevel, b.IsBubble, b.BubbleExpireAtUnixSeconds, b.BubbleNeedCoin);
}
