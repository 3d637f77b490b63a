namespace LumoGame;

/// <summary>
/// A grid of rewards: a row for each group of items, with cells that are the smaller the more there are.
/// </summary>
public sealed class ItemCells : ScreenFitter
{
    private const int CurrencyGroup = 1, BoardGroup = 3;

    /// <summary>The cell, and the room between two.</summary>
    public sealed class ServerItemStyle : ISettingGroup
    {
        public RewardItemCellV1 temp = null!;
        public float Space;
    }

    public HorizontalCell horizontalCell = null!;
    public Node horizontalRoot = null!;

    /// <summary>For one reward, for two, and so on; the last serves all larger numbers.</summary>
    public List<ServerItemStyle> cells = [];

    public SlotList<HorizontalCell> HorizonCellList { get; } = new();

    public IEnumerable<RewardItemCellV1> Cells => HorizonCellList.SelectMany(static row => row.SlotRewards);

    /// <summary>A single item for the board gets no row of its own.</summary>
    public static List<List<RewardItem>> SplitItems(List<RewardItem> allItems)
    {
        static int GroupOf(RewardItem item) => item.DRItem?.Group ?? CurrencyGroup;
        var alone = allItems.Count(static item => GroupOf(item) == BoardGroup) == 1;
        return [.. allItems.OrderBy(GroupOf)
            .GroupBy(item => alone && GroupOf(item) == BoardGroup ? CurrencyGroup : GroupOf(item))
            .OrderBy(static row => row.Key).Select(static row => row.ToList())];
    }

    public int ScaleIndex(int count) => Math.Clamp(count, 1, cells.Count) - 1;

    public void Init()
    {
        HorizonCellList.Init(horizontalCell, horizontalRoot);
        foreach (var style in cells) style.temp.Node.Active = false;
    }

    public void SetData(List<RewardItem>? items, bool hasaGlow)
    {
        Clear();
        var rows = SplitItems(items ?? []);
        HorizonCellList.SetCount(rows.Count);
        foreach (var (row, rewards) in HorizonCellList.Zip(rows))
            row.ShowList(cells[ScaleIndex(items!.Count)], rewards, hasaGlow);
        Fit();
    }

    public override void Fit() => horizontalRoot.FillRoom();

    public void Clear()
    {
        foreach (var row in HorizonCellList) row.ClearSlot();
    }
}

/// <summary>The rewards of one group; many take several lines.</summary>
public sealed class HorizontalCell : Component
{
    private const float LineSpace = 28;

    public SlotList<RewardItemCellV1> SlotRewards { get; private set; } = new();

    public void ShowList(ItemCells.ServerItemStyle itemStyle, List<RewardItem>? itemDatas, bool hasGlow)
    {
        Node.Active = itemDatas is { Count: > 0 };
        if (itemDatas is not { Count: > 0 }) return;
        var grid = Get<GridGroup>()!;
        grid.CellSize = itemStyle.temp.Node.Size;
        grid.Spacing = new Vector2(itemStyle.Space, LineSpace);
        SlotRewards.Init(itemStyle.temp, Node);
        SlotRewards.SetCount(itemDatas.Count);
        foreach (var (slot, item) in SlotRewards.Zip(itemDatas)) slot.Refresh(item, hasGlow);
    }

    public void ClearSlot()
    {
        SlotRewards.Clear();
        SlotRewards = new();
    }
}
