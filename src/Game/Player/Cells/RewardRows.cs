namespace LumoGame;

/// <summary>Rewards in rows, with cells that are the larger the fewer there are.</summary>
public sealed class RewardRows : ScreenFitter
{
    private const int Small = 0, Medium = 1, Large = 2;
    private const float FirstPop = .2f, NextPop = .07f;

    private static readonly float[] CellSides = [64, 100, 140];

    public PurchaseSuccessCell Cell = null!;

    /// <summary>From top to bottom.</summary>
    public GridGroup[] Rows = [];

    /// <summary>The size below which no cell goes, from small (0) to large (2).</summary>
    public int LeastSize;

    private SlotList<PurchaseSuccessCell>[] cells = [];

    public IEnumerable<PurchaseSuccessCell> Cells => cells.SelectMany(static row => row);

    /// <summary>A reward without a picture gets no cell; it is granted all the same.</summary>
    public void Show(IEnumerable<RewardItem> rewards, Func<RewardItem, int> rowOf)
    {
        // Before its first showing the whole may have been hidden.
        if (cells.Length == 0) cells = Array.ConvertAll(Rows, ListIn);
        var entries = rewards.ToLookup(rowOf, EntryOf);
        List<PurchaseSuccessCellExpData>[] rows =
            [.. Rows.Select((_, row) => entries[row].Where(static entry => entry.sprite is not null).ToList())];
        var size = Math.Max(LeastSize, SizeFor(rows));
        foreach (var (index, row) in rows.Index()) Fill(index, row, size);
        Fit();
        foreach (var (index, cell) in Cells.Index()) cell.Node.PopIn(FirstPop + index * NextPop);
    }

    public override void Fit() => Node.FillRoom();

    private static int SizeFor(List<PurchaseSuccessCellExpData>[] rows) =>
        rows.Sum(static row => row.Count) <= 1 ? Large
        : Array.TrueForAll(rows, static row => row.Count > 0) || rows.Max(static row => row.Count) > 2 ? Small
        : Medium;

    private static PurchaseSuccessCellExpData EntryOf(RewardItem reward) => new()
    {
        content = reward.RewardString,
        sprite = reward.GetRewardSprite(),
        itemType = PurchaseSuccessCell.GetRewardItemType(reward.rewardID),
        rewardID = reward.rewardID,
        rewardNum = reward.rewardNum,
    };

    private SlotList<PurchaseSuccessCell> ListIn(GridGroup row)
    {
        var list = new SlotList<PurchaseSuccessCell>();
        list.Init(Cell, row.Node, hidePrefab: false);
        return list;
    }

    private void Fill(int row, List<PurchaseSuccessCellExpData> entries, int size)
    {
        Rows[row].Node.Active = entries.Count > 0;
        Rows[row].CellSize = new Vector2(CellSides[size]);
        cells[row].SetCount(entries.Count);
        foreach (var (cell, entry) in cells[row].Zip(entries))
        {
            entry.size = size;
            cell.RefreshUI(entry);
            cell.ShowSumEffect(size);
        }
    }
}
