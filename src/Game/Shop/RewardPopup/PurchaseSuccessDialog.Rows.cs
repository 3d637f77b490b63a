/*
 * Lays the rewards out in up to three rows. DirectShowReward turns them into entries, groups these
 * by RowOf, picks one size for all rows, lets ShowList fill each grid, and then scales the whole
 * to its parent.
 */
namespace LumoGame;

public sealed partial class PurchaseSuccessDialog
{
    private const int Small = 0, Medium = 1, Large = 2, LongestRow = 5;
    private const float LargestZoom = 1.3f, FirstPop = .2f, NextPop = .07f;

    private static readonly float[] CellSides = [64, 100, 140];

    public PurchaseSuccessCell itemCell = null!;
    public Node verticalContent = null!;

    /// <summary>Currencies, tools, and what is laid on the board.</summary>
    public GridGroup[] rows = [];

    /// <summary>
    /// One list for each grid, so rows must not hold more than three.
    /// </summary>
    private readonly SlotList<PurchaseSuccessCell>[] cellLists = [new(), new(), new()];

    private IEnumerable<PurchaseSuccessCell> Cells => cellLists.SelectMany(static cells => cells);

    /// <summary>Shows only the first time of a described product, as unlimited lives.</summary>
    public void UpdateSingleReward(IAPDataItemModel model)
    {
        if (model.rewards.Find(static reward => reward.HasTimeReward) is { } time)
            DirectShowReward([new RewardItem(Constant.Item.Live_Limit, time.duration)]);
    }

    /// <summary>
    /// The ranges rest on the numeric order of the item ids; an id outside them that is no pack
    /// lands in row 0.
    /// </summary>
    private static int RowOf(int itemId) => itemId switch
    {
        >= Constant.Item.BottomBarHorizontalBomb and <= Constant.Item.MagicWand => 1,
        >= Constant.Item.BoardHorizontalBomb and <= Constant.Item.BoardColorBomb => 2,
        >= Constant.Item.BoardHorizontalBomb_Limit and <= Constant.Item.BoardColorBomb_Limit => 2,
        _ => Constant.Item.ItemIdIsPack(itemId) ? 2 : 0,
    };

    private static PurchaseSuccessCellExpData EntryOf(RewardItem reward) => new()
    {
        content = reward.RewardString,
        sprite = reward.GetRewardSprite(),
        itemType = PurchaseSuccessCell.GetRewardItemType(reward.rewardID),
        rewardID = reward.rewardID,
        rewardNum = reward.rewardNum,
    };

    private void DirectShowReward(List<RewardItem> rewards)
    {
        var entries = rewards.Select(EntryOf).Where(static entry => entry.sprite is not null)
            .ToLookup(static entry => RowOf(entry.rewardID));
        // Entries without a sprite are gone by now, and entries.Count is the number of rows in
        // use. With three grids, two rows of two are Medium, but three rows of one are Small.
        var size = entries.Sum(static row => row.Count()) == 1 ? Large
            : entries.Count < rows.Length && entries.All(static row => row.Count() <= 2) ? Medium
            : Small;
        // A lookup gives an empty sequence for a missing key, so unused rows are visited too and
        // hidden.
        for (var row = 0; row < rows.Length; row++) ShowList([.. entries[row]], row, size);
        FitRows();
        foreach (var (index, cell) in Cells.Index()) cell.Node.PopIn(FirstPop + index * NextPop);
    }

    private void ShowList(List<PurchaseSuccessCellExpData> entries, int row, int size)
    {
        var grid = rows[row];
        grid.Node.Active = entries.Count > 0;
        grid.CellSize = new Vector2(CellSides[size]);
        // More than five entries are split over two lines: seven give four columns. An empty row
        // still gets one column.
        grid.Columns = Math.Max(1, entries.Count > LongestRow ? (entries.Count + 1) / 2 : entries.Count);
        // Must precede the Zip, which stops at the shorter side and would leave entries without a
        // cell.
        cellLists[row].SetCount(entries.Count);
        foreach (var (cell, entry) in cellLists[row].Zip(entries))
        {
            entry.size = size;
            cell.RefreshUI(entry);
            cell.ShowSumEffect(size);
        }
    }

    /// <summary>
    /// The rows fill the room between title and chest, on every screen and for any number of rewards.
    /// </summary>
    private void FitRows()
    {
        // The size read next is only current after the rebuild.
        verticalContent.RebuildLayout();
        // The floor of one avoids a division by zero. The tighter side decides: a room of 600 by
        // 400 for content of 400 by 500 gives 1.5 and .8, so the scale is .8.
        var share = verticalContent.Parent!.Size / Vector2.Max(verticalContent.Size, Vector2.One);
        verticalContent.Scale = MathF.Min(LargestZoom, MathF.Min(share.X, share.Y));
    }
}
