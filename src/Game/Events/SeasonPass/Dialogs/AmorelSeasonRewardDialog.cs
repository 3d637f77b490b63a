/*
 * Wraps the common rewards dialog: OnOpen turns its own Data into that dialog's data and keeps the
 * pass rewards in offered. ShowOffer hands these to the strip below, or an empty list once the
 * pass is owned. The strip builds a cell for each reward and picks its spacing and alignment by
 * their number.
 */
namespace LumoGame;

public enum AmorelPassType { V1 = 1, V2 }

/// <summary>Lists rewards of the pass that were granted before; who has no pass also sees what it would add.</summary>
public sealed class AmorelSeasonRewardDialog : CommonRewardsDialog
{
    public sealed class Data
    {
        public string Title = "", VipTitle = "", SubText = "";
        public List<OldItemData>? ItemDatas, VipItemDatas;
        public Action? CloseAction;
        public CommonRewardsOptions Options;
        public AmorelPassType passType;
    }

    public AmorelSeasonVipRewardArea vipRewardArea = null!;
    public Button PurchaseButton = null!;

    private List<OldItemData> offered = [];

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        PurchaseButton.Clicked.Add(AmorelSeasonPurchaseUpdateDialog.Open);
    }

    protected override void OnOpen(object? userData)
    {
        var data = userData as Data ?? new Data();
        base.OnOpen(new CommonRewardsData
        {
            TitleStr = data.Title,
            SubTitleStr = data.SubText,
            ItemDatas = data.ItemDatas?.ConvertAll(static reward => reward.ToRewardItem()),
            Options = data.Options,
            CloseAction = data.CloseAction,
        });
        offered = data.VipItemDatas ?? [];
        // Called once by hand, because the two events below tell only of later changes.
        ShowOffer(null);
        AddEventListener(Constant.Event.VipSubscriptStatusChanged, ShowOffer);
        AddEventListener(Constant.Event.FantasyPassPurchasedStatusChanged, ShowOffer);
    }

    /// <summary>
    /// Ownership is read at each call, so buying the pass while the dialog is open empties the
    /// strip and thereby hides it.
    /// </summary>
    private void ShowOffer(object?[]? args) =>
        vipRewardArea.RefreshData(AmorelSeasonManager.Instance.IsPassPurchased ? [] : offered);
}

/// <summary>A strip of rewards, in the middle while they fit; without any it is hidden.</summary>
public sealed class AmorelSeasonVipRewardArea : Component
{
    private const int MostInSight = 5, FewestCrowded = 4;
    private const float Loose = 16, Crowded = 12;

    public HorizontalGroup layout = null!;
    public RewardItemCellV1 m_Temp = null!;

    private readonly SlotList<RewardItemCellV1> cells = new();

    public void RefreshData(List<OldItemData> dataList)
    {
        Node.Active = dataList.Count > 0;
        cells.Init(m_Temp, layout.Node);
        cells.SetCount(dataList.Count);
        foreach (var (cell, reward) in cells.Zip(dataList)) cell.Refresh(reward);
        // Three rewards stand 16 apart, four or more 12.
        layout.Spacing = dataList.Count < FewestCrowded ? Loose : Crowded;
        // Up to five are anchored and pivoted in the middle. From six on x is 0, so the row starts
        // at the left edge and runs out to the right.
        var x = dataList.Count > MostInSight ? 0 : .5f;
        layout.Node.SetAnchors(new Vector2(x, 0), new Vector2(x, 1));
        (layout.Node.Pivot, layout.Node.AnchoredPosition) = (new Vector2(x, .5f), Vector2.Zero);
    }
}
