/*
 * Controls the coin, diamond and life counters at the top of the hub. Callers name cells by flags;
 * the highlight methods turn the flags into nodes through Cells and give each node a sorting
 * order, and the remove methods undo this by destroying the cell's Canvas. A highlight has to be
 * removed with the same flags, or some cells keep their raised order. The remaining methods hide
 * cells or change which numbers they show.
 */
namespace LumoGame;

public partial class MainPageUI
{
    [Flags]
    public enum TopBarItemIndex { Coin = 1, Diamond = 2, DiamondAndCoin = 3, Live = 4, LiveAndDiamond = 6, All = 7 }

    public Node ValueArea = null!, LiveCurrentCell = null!;
    public CoinCurrentCell CoinCurrentCell = null!;
    public DiamondCurrentCell DiamondCurrentCell = null!;

    /// <summary>The cell of one flag; none for several.</summary>
    public Node? GetTopBarItem(int itemIndex) => (TopBarItemIndex)itemIndex switch
    {
        TopBarItemIndex.Coin => CoinCurrentCell.Node,
        TopBarItemIndex.Diamond => DiamondCurrentCell.Node,
        TopBarItemIndex.Live => LiveCurrentCell,
        _ => null,
    };

    /// <summary>Lifts cells above a dialog's shade, to be seen but not tapped.</summary>
    public void HighlightTopBarItem(int sortingOrder, TopBarItemIndex items)
    {
        foreach (var cell in Cells(items)) SortingOrders.Apply(cell, sortingOrder, isUI: true);
    }

    public void HighlightTopBarItem(int sortingOrder, int itemIndex) =>
        HighlightTopBarItem(sortingOrder, (TopBarItemIndex)itemIndex);

    public void RemoveHighlightTopBarItem(TopBarItemIndex items)
    {
        // A cell without a Canvas is passed over, so a removal with no highlight before it changes
        // nothing.
        foreach (var cell in Cells(items))
            if (cell.Get<Canvas>() is { } canvas) canvas.Destroy();
    }

    public void HighlightTopBar(int sortingOrder) => HighlightTopBarItem(sortingOrder, TopBarItemIndex.All);

    public void RemoveHighlightTopBar() => RemoveHighlightTopBarItem(TopBarItemIndex.All);

    public void HighlightLiveAndDiamondBar(int sortingOrder) =>
        HighlightTopBarItem(sortingOrder, TopBarItemIndex.LiveAndDiamond);

    public void RemoveHighlightOfLiveAndDiamondBar() => RemoveHighlightTopBarItem(TopBarItemIndex.LiveAndDiamond);

    /// <summary>While it is off, coins and diamonds keep their old numbers when they are shown again.</summary>
    public void SetCoinEnableUpdateState(bool enable) =>
        CoinCurrentCell.UpdateEveryEnable = DiamondCurrentCell.UpdateEveryEnable = enable;

    /// <summary>Shows the diamonds without those of the last level, which have yet to fly in.</summary>
    public void SetFakeDiamond() => DiamondCurrentCell.Show(
        ProxyManager.userProxy.Model.DiamondCount - TileGameRewardsHelper.Instance.DiamondRewardCount);

    public void HighlightDiamondCell(bool showDiamond, bool hideOtherCell)
    {
        // The diamonds are switched through ValueArea, not through the diamond cell's own node.
        ValueArea.Active = showDiamond;
        CoinCurrentCell.Node.Active = LiveCurrentCell.Active = !hideOtherCell;
    }

    public void UpdateDiamondCellInDiffView()
    {
        if (CurrentStatus == MainFormStatus.DressUp) HighlightDiamondCell(false, true);
    }

    /// <summary>
    /// HasFlag matches the combined names too, but GetTopBarItem gives null for those and OfType
    /// drops it. LiveAndDiamond (6) matches 2, 4 and 6, and so yields the diamond cell and the life
    /// cell once each.
    /// </summary>
    private IEnumerable<Node> Cells(TopBarItemIndex items) => Enum.GetValues<TopBarItemIndex>()
        .Where(item => items.HasFlag(item))
        .Select(item => GetTopBarItem((int)item))
        .OfType<Node>();
}
