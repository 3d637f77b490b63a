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
    public List<RewardItem>? rewardList;
    public Action? OpenAction, CloseAction;

    /// <summary>Flies the rewards to their counters.</summary>
    public bool hasEffect = true;

    /// <summary>Raises the home page's top bar, and lowers it again after the flights.</summary>
    public bool AutoShowTop = true, AutoHideTop = true;

    /// <summary>The rewards were granted before, and are only shown.</summary>
    public bool skipClaimReward;

    public bool playExitAnima = true;
    public EndRewardPanelStyle? style;
}

/// <summary>Shows and grants what an event brought when it is over.</summary>
public sealed class ActivityEndRewardDialog : RewardSheet
{
    private const string Source = "EpicCardDealEndRewardPanel";

    public Button Btn_Close = null!;
    public Node Obj_Panel = null!;
    public Label Txt_Title = null!, Txt_Content = null!;
    public GuiGradient gradientTitle = null!;
    public Outline8 Outline8_Title = null!;

    /// <summary>One for card packs alone, and one for all else.</summary>
    public RewardRows Rect_Vertical1 = null!, Rect_Vertical2 = null!;

    /// <summary>Where boosters fly while the way into a level is not to be seen.</summary>
    public Node Obj_ItemCellIcon = null!;

    private EndRewardPanelData data = new();
    private List<RewardItem> rewardList = [];
    private bool isOnlyHavePack;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Btn_Close.Clicked.Add(OnClickClose);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as EndRewardPanelData ?? new();
        rewardList = data.rewardList ?? [];
        // Left open, it could not be closed and would hold back every dialog after it.
        if (rewardList.Count > 0 && data.style is { } style) Open(style);
        else Leave(0, null, data.CloseAction);
    }

    private void Open(EndRewardPanelStyle style)
    {
        Obj_Panel.Active = true;
        isOnlyHavePack = ItemManager.IsOnlyHavePackReward(rewardList);
        data.OpenAction?.Invoke();
        if (!data.skipClaimReward) ItemManager.Instance.GetRewards(rewardList, Source);
        Rect_Vertical1.Node.Active = isOnlyHavePack;
        Rect_Vertical2.Node.Active = !isOnlyHavePack;
        if (isOnlyHavePack) ShowPackReward();
        else
        {
            ShowReward();
            ShowCounters(data.AutoShowTop, data.AutoHideTop);
        }
        Txt_Title.Text = $"{style.titleTextId}".ToLocalizedString();
        Txt_Title.FontSize = style.titleFontSize;
        gradientTitle.topColor = style.titleGradientTopColor;
        gradientTitle.bottomColor = style.titleGradientBottomColor;
        Outline8_Title.effectColor = style.titleTextOutlineColor1;
        Txt_Content.Text = $"{style.contentTextId}".ToLocalizedString();
        Txt_Content.FontSize = style.contentFontSize;
    }

    public void OnClickClose()
    {
        if (IsLeaving) return;
        var flights = !isOnlyHavePack && data.playExitAnima
            ? FlyAway(Obj_Panel, Rect_Vertical2, Obj_ItemCellIcon, data.hasEffect)
            : 0;
        Leave(flights, rewardList, data.CloseAction);
    }

    /// <summary>Card packs alone: the best in front, at most two above the rest.</summary>
    private void ShowPackReward()
    {
        rewardList.Sort(static (a, b) => b.rewardID - a.rewardID);
        var above = rewardList.Count == 3 ? 1 : 2;
        Rect_Vertical1.Show(rewardList, pack => rewardList.IndexOf(pack) < above ? 0 : 1);
    }

    private void ShowReward()
    {
        var tools = rewardList.Count(static item => IsTool(item.rewardID));
        var timed = rewardList.Where(static item => item.IsTimed).ToList();
        // Two at most stand beside the tools.
        var beside = rewardList.Count > 3 ? 0 : 2 - tools;
        Rect_Vertical2.Show([.. rewardList.Except(timed), .. timed], RowOf);

        int RowOf(RewardItem item)
        {
            if (item.IsPack()) return 2;
            return IsTool(item.rewardID) || item.IsTimed && timed.IndexOf(item) < beside ? 1 : 0;
        }
    }

    private static bool IsTool(int id) =>
        id is Constant.Item.BottomBarHorizontalBomb or Constant.Item.BottomBarRoundBomb
            or Constant.Item.BottomBarVerticalBomb or Constant.Item.MagicWand;
}
