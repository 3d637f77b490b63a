/*
 * Shows a list of rewards that is already granted and sends them off when the button is clicked.
 * OnOpen fills the cells, AfterScaleAnimation puts pooled lights behind short lists, and
 * OnGetClick clears the sheet, starts the flights and hands over to Leave of the base class, which
 * closes the form and goes on to card packs and CloseAction. The lights are borrowed from a shared
 * pool, so both ways out, click and close, give them back.
 */
namespace LumoGame;

/// <summary>
/// Each value is a bit of its own, so options add up: GlowEffect with TrailAnimation is 2 + 8 = 10.
/// </summary>
[Flags]
public enum CommonRewardsOptions { None = 0, GlowEffect = 2, ParticalBg = 4, TrailAnimation = 8 }

/// <summary>What the list of rewards is told. Without a title it congratulates.</summary>
public sealed class CommonRewardsData
{
    public string TitleStr = "", SubTitleStr = "";
    public List<RewardItem>? ItemDatas;
    public CommonRewardsOptions Options;
    public Action? CloseAction;
}

/// <summary>Lists rewards that were granted before.</summary>
public class CommonRewardsDialog : RewardSheet
{
    private const string TextDefaultTitle = "30049";
    private const int MostWithLight = 2;
    private const float LightScale = .65f;

    public Node panel = null!, itemEffectRoot = null!;
    public Label title = null!, subTitle = null!;
    public ItemCells itemCells = null!;
    public Button GetButton = null!;

    /// <summary>
    /// The lights on loan from the pool; whatever is listed here still has to be returned.
    /// </summary>
    private readonly List<Node> m_ItemEffects = [];
    private CommonRewardsData m_Data = new();

    public void OnGetClick()
    {
        // IsLeaving turns true in Leave, so a click during the flights does nothing.
        if (IsLeaving) return;
        ReturnEffects();
        panel.Active = false;
        FadeBackdrop();
        var counters = RewardCounters.InSight();
        // Count does the work as well as the counting: it calls Fly for each cell. Any would stop
        // at the first flight and leave the other rewards behind.
        var flights = m_Data.Options.HasFlag(CommonRewardsOptions.TrailAnimation)
            ? itemCells.Cells.Count(cell => Fly(cell, counters))
            : 0;
        // One flight or five, the wait is the same 1.2 seconds; without a flight the sheet closes
        // at once.
        Leave(flights > 0 ? FlightsTime : 0, m_Data.ItemDatas, m_Data.CloseAction);
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        itemCells.Init();
        GetButton.Clicked.Add(OnGetClick);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        m_Data = userData as CommonRewardsData ?? new CommonRewardsData();
        panel.Active = true;
        title.Text = string.IsNullOrEmpty(m_Data.TitleStr) ? TextDefaultTitle.ToLocalizedString() : m_Data.TitleStr;
        subTitle.Text = m_Data.SubTitleStr;
        itemCells.SetData(m_Data.ItemDatas, m_Data.Options.HasFlag(CommonRewardsOptions.GlowEffect));
    }

    protected override void AfterScaleAnimation(object? userData)
    {
        // The panel is inactive if the button was clicked before the scaling ended; lights added
        // then would come after ReturnEffects. A null list fails the pattern too, and three
        // rewards are too many.
        if (!panel.Active || !m_Data.Options.HasFlag(CommonRewardsOptions.ParticalBg)
            || m_Data.ItemDatas is not { Count: <= MostWithLight })
            return;
        foreach (var cell in itemCells.Cells)
        {
            var light = TrailPlayUI.Instance.ItemBgPool.GetObject();
            light.SetParent(itemEffectRoot, keepWorld: false);
            (light.Scale, light.WorldPosition) = (LightScale, cell.Node.WorldPosition);
            m_ItemEffects.Add(light);
        }
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // After a click the list is empty and this does nothing; it matters when the form is
        // closed in another way.
        if (!isShutdown) ReturnEffects();
        itemCells.Clear();
        base.OnClose(isShutdown, userData);
    }

    /// <summary>
    /// Starts the flight that suits the item and tells whether there was one. An id outside these
    /// cases gives false and doesn't prolong the wait. The cell must hold its data.
    /// </summary>
    private static bool Fly(RewardItemCellV1 cell, RewardCounters counters) => cell.itemData!.rewardID switch
    {
        Constant.Item.Live or Constant.Item.Live_Limit => EffectMoveManager.ShowLiveAnimation(cell.Node, counters.Live),
        Constant.Item.Diamond => EffectMoveManager.ShowCurrency(Constant.Item.Diamond, cell.Node, counters.Diamond),
        Constant.Item.Coin => EffectMoveManager.ShowCurrency(Constant.Item.Coin, cell.Node, counters.Coin),
        (>= Constant.Item.BottomBarHorizontalBomb and <= Constant.Item.BoardColorBomb)
            or (>= Constant.Item.BoardHorizontalBomb_Limit and <= Constant.Item.limit_Step5) =>
            EffectMoveManager.ShowBoosterAnim(cell.Node, EffectMoveManager.durationBoosterSameMove, cell.m_icon,
                normal: false),
        Constant.Item.FrenzyGift => EffectMoveManager.ShowFrenzyCrushAnim(cell.Node),
        _ => false,
    };

    private void ReturnEffects()
    {
        foreach (var light in m_ItemEffects)
        {
            // Moved back under the pool's node first, so that the light no longer hangs on this
            // dialog.
            light.SetParent(TrailPlayUI.Instance.ItemBgPool.Node, keepWorld: false);
            TrailPlayUI.Instance.ItemBgPool.ReturnObject(light);
        }
        // Emptied so that a second call can't return the same light twice.
        m_ItemEffects.Clear();
    }
}
