/*
 * Sorts rewards into rows of cells and picks one size for them all. ShowPackReward fills two rows
 * for packs alone, ShowReward three rows for mixed rewards. Both turn items into cell data with
 * Cell, which drops items without a picture, and pass each row to ShowList.
 */
namespace LumoGame;

public sealed partial class ActivityEndRewardDialog
{
    private const int Small = 0, Medium = 1, Large = 2;

    /// <summary>Card packs alone: the best in front, at most two above the rest.</summary>
    private void ShowPackReward()
    {
        // Sorts the caller's own list in place, as rewardList is the list it handed in. The
        // highest id comes first.
        rewardList.Sort(static (a, b) => b.rewardID - a.rewardID);
        // One or two packs share the upper row; 3 split into 1 and 2, 4 into 2 and 2, 5 into 2 and
        // 3.
        var above = rewardList.Count switch { <= 2 => rewardList.Count, 3 => 1, _ => 2 };
        var size = rewardList.Count == 1 ? Large : Medium;
        ShowList(Cells(rewardList.Take(above)), packRows[0], size);
        ShowList(Cells(rewardList.Skip(above)), packRows[1], size);
        Rect_Vertical1.RebuildLayout();

        static List<PurchaseSuccessCellExpData> Cells(IEnumerable<RewardItem> items) =>
            [.. items.Select(static item => Cell(item, false)).OfType<PurchaseSuccessCellExpData>()];
    }

    private void ShowReward(List<RewardItem> list)
    {
        List<PurchaseSuccessCellExpData>[] rows = [[], [], []];
        foreach (var item in list.Where(static item => !item.IsTimed))
        {
            // Row 2 takes packs, row 1 boosters and row 0 the rest. A lone reward glows unless it
            // is a booster.
            var row = item.IsPack() ? 2 : IsBooster(item.rewardID) ? 1 : 0;
            Add(row, item, row != 1 && list.Count == 1);
        }
        // Timed items come second because their place depends on how full the booster row is. With
        // one booster and two timed items, the first joins row 1, which then holds two, and the
        // second goes to row 0.
        foreach (var item in list.Where(static item => item.IsTimed))
            Add(list.Count > 3 || rows[1].Count >= 2 ? 0 : 1, item, false);

        // Counts cells, not items, so pictureless rewards don't shrink the others. Rows of 1, 1, 1
        // or any row of 3 give Small; 2, 1, 0 gives Medium.
        var size = rows.Sum(static row => row.Count) <= 1 ? Large
            : Array.TrueForAll(rows, static row => row.Count > 0) || rows.Max(static row => row.Count) > 2 ? Small
            : Medium;
        for (var i = 0; i < rows.Length; i++) ShowList(rows[i], rewardRows[i], size);
        Rect_Vertical2.RebuildLayout();

        void Add(int row, RewardItem item, bool glows)
        {
            if (Cell(item, glows) is { } cell) rows[row].Add(cell);
        }
    }

    private static bool IsBooster(int id) =>
        id is Constant.Item.BottomBarHorizontalBomb or Constant.Item.BottomBarRoundBomb
            or Constant.Item.BottomBarVerticalBomb or Constant.Item.MagicWand;

    /// <summary>None for an item without a picture; it is granted all the same.</summary>
    private static PurchaseSuccessCellExpData? Cell(RewardItem item, bool glows) =>
        item.GetRewardSprite() is not { } sprite ? null : new PurchaseSuccessCellExpData
        {
            content = item.RewardString,
            sprite = sprite,
            showEffect = glows,
            itemType = PurchaseSuccessCell.GetRewardItemType(item.rewardID),
            rewardID = item.rewardID,
            rewardNum = item.rewardNum,
        };

    private static void ShowList(List<PurchaseSuccessCellExpData> cells, SlotList<PurchaseSuccessCell> row, int size)
    {
        row.parent!.Active = cells.Count > 0;
        row.SetCount(cells.Count);
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].size = size;
            row.GetSlot(i)!.RefreshUI(cells[i]);
            row.GetSlot(i)!.ShowSumEffect(size);
        }
    }
}
