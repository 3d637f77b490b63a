/*
 * Grants the rewards of a finished event, shows them and leads the player out. OnInit builds the
 * rows once, OnOpen checks the data, and Open grants and draws. OnClickClose takes the data away
 * and either plays the exit flights first or goes straight to CloseAndShowPacks, which closes the
 * dialog and then deals with packs. The fields rewardList and isOnlyHavePack are set in Open and
 * still needed on the way out.
 */
namespace LumoGame;

/// <summary>The words and colours in which an event says good-bye.</summary>
public sealed class EndRewardPanelStyle
{
    public int titleTextId, titleFontSize = 33;
    public Color titleGradientTopColor = Color.White, titleGradientBottomColor = Color.White;
    public Color titleTextOutlineColor1 = Color.Parse("#7D0F47");
    public int contentTextId, contentFontSize = 18;
}

public sealed class EndRewardPanelData
{
    /// <summary>
    /// Null or empty makes the dialog close itself as soon as it opens.
    /// </summary>
    public List<RewardItem>? rewardList;
    public Action? OpenAction, CloseAction;

    /// <summary>Flies the rewards to their counters.</summary>
    public bool hasEffect = true;

    /// <summary>Raises the home page's top bar, and lowers it again after the flights.</summary>
    public bool AutoShowTop = true, AutoHideTop = true;

    /// <summary>The rewards were granted before, and are only shown.</summary>
    public bool skipClaimReward;

    /// <summary>
    /// Has no effect when the rewards are packs alone, as those leave without flights.
    /// </summary>
    public bool playExitAnima = true;
    /// <summary>
    /// Required: without a style the dialog closes at once and grants nothing.
    /// </summary>
    public EndRewardPanelStyle? style;
}

/// <summary>Shows and grants what an event brought when it is over.</summary>
public sealed partial class ActivityEndRewardDialog : BaseDialog
{
    private const string Source = "EpicCardDealEndRewardPanel";
    private const int RaisedTopBar = 30000;

    public Button Btn_Close = null!;
    public Node Obj_Panel = null!;
    public PurchaseSuccessCell rewardItemPrefab = null!;
    public Label Txt_Title = null!, Txt_Content = null!;
    public GuiGradient gradientTitle = null!;
    public Outline8 Outline8_Title = null!;
    public Node Rect_Vertical1 = null!, Rect_PackRow1 = null!, Rect_PackRow2 = null!;
    public Node Rect_Vertical2 = null!, Rect_RewardRow1 = null!, Rect_RewardRow2 = null!, Rect_RewardRow3 = null!;

    /// <summary>Where boosters fly while the way into a level is not to be seen.</summary>
    public Node Obj_ItemCellIcon = null!;

    private SlotList<PurchaseSuccessCell>[] packRows = [], rewardRows = [];
    private Node? coinIcon, diamondIcon, liveIcon;
    private EndRewardPanelData? data;
    private List<RewardItem> rewardList = [];
    /// <summary>
    /// Chooses between the two layouts on opening, and between flights and a plain close on
    /// leaving.
    /// </summary>
    private bool isOnlyHavePack;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        packRows = [Row(Rect_PackRow1), Row(Rect_PackRow2)];
        // The order matters, since ShowReward addresses these rows by index: 0 general, 1
        // boosters, 2 packs.
        rewardRows = [Row(Rect_RewardRow1), Row(Rect_RewardRow2), Row(Rect_RewardRow3)];
        Btn_Close.Clicked.Add(OnClickClose);
    }

    private SlotList<PurchaseSuccessCell> Row(Node parent)
    {
        var row = new SlotList<PurchaseSuccessCell>();
        row.Init(rewardItemPrefab, parent, hidePrefab: false);
        return row;
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as EndRewardPanelData;
        if (data is { rewardList.Count: > 0, style: { } style }) Open(data, data.rewardList, style);
        else
        {
            // Left open, it could not be closed and would hold back every dialog after it.
            Close(true);
            // CloseAction still runs, so a caller that waits for the end goes on. OpenAction does
            // not run in this case.
            data?.CloseAction?.Invoke();
        }
    }

    private void Open(EndRewardPanelData data, List<RewardItem> rewards, EndRewardPanelStyle style)
    {
        Obj_Panel.Active = true;
        // Keeps the same list, not a copy. CloseAndShowPacks reads it again after the dialog has
        // closed.
        rewardList = rewards;
        isOnlyHavePack = ItemManager.IsOnlyHavePackReward(rewards);
        data.OpenAction?.Invoke();
        // Granting happens on opening, so the rewards don't depend on how the dialog is left.
        // OpenAction has run by then.
        if (!data.skipClaimReward) ItemManager.Instance.GetRewards(rewards, Source);
        (Rect_Vertical1.Active, Rect_Vertical2.Active) = (isOnlyHavePack, !isOnlyHavePack);
        if (isOnlyHavePack) ShowPackReward();
        else
        {
            ShowReward(rewards);
            // Packs alone have no counters to fly to, so the top bar stays down for them.
            FindCounters(data.AutoShowTop);
        }
        (Txt_Title.Text, Txt_Title.FontSize) = ($"{style.titleTextId}".ToLocalizedString(), style.titleFontSize);
        (gradientTitle.topColor, gradientTitle.bottomColor, Outline8_Title.effectColor) =
            (style.titleGradientTopColor, style.titleGradientBottomColor, style.titleTextOutlineColor1);
        (Txt_Content.Text, Txt_Content.FontSize) =
            ($"{style.contentTextId}".ToLocalizedString(), style.contentFontSize);
    }

    private void FindCounters(bool raise)
    {
        // Without the home page there are no counters to look up and no bar to raise.
        if (!UIManager.TryGetMainPageUI(out var page)) return;
        coinIcon = page.Node.Child("ValueArea/CoinCurrentCell/Coin");
        diamondIcon = page.Node.Child("ValueArea/DiamondCurrentCell/Diamond");
        liveIcon = page.Node.Child("ValueArea/LiveCurrentCell/LiveImg");
        if (raise) page.HighlightTopBar(RaisedTopBar);
    }

    public void OnClickClose()
    {
        if (data is not { } shown) return;
        // Cleared before the exit starts, so a second tap during the flights finds null and
        // returns. The exit works on the local copy.
        data = null;
        if (!isOnlyHavePack && shown.playExitAnima) PlayAnimOnExit(shown, () => CloseAndShowPacks(shown));
        else CloseAndShowPacks(shown);
    }

    private void CloseAndShowPacks(EndRewardPanelData shown)
    {
        Close(true);
        // CloseAction is handed on as the callback of the pack check, so it waits until that calls
        // back instead of running right after Close.
        DecorationManager.Instance.CheckShowPackReward(rewardList, 0, () => shown.CloseAction?.Invoke());
    }
}
