namespace LumoGame;

/// <summary>The game's reward popup. It shows what was granted already, and sends it to the counters.</summary>
public sealed class PurchaseSuccessDialog : RewardSheet
{
    public enum RewardTitleStyle { PurchassSuccess = 0, Congratulation = 1, GrowthBonus = 2, DodOvavReward = 4 }

    public sealed class Data
    {
        /// <summary>What was granted.</summary>
        public List<RewardItem>? rewardItems;

        /// <summary>The product that brought it, if it was bought.</summary>
        public DRShop? shopData;

        /// <summary>Is asked at the tap; false keeps the dialog open.</summary>
        public Func<bool>? ConfirmAction;

        /// <summary>Called in this order, after the dialog has closed and the card packs are opened.</summary>
        public Action? CloseAction, AfterPackReward;

        public RewardTitleStyle rewardTitleStyle;

        /// <summary>Takes the mall's second title.</summary>
        public bool turnReward;

        /// <summary>The key of the text under the mall's title.</summary>
        public string dodOvavContent = "";

        public bool hasEffect = true, AutoShowTop = true, AutoHideTop = true, playExitAnima = true;
    }

    public Node panel = null!, PurchsaeIitle = null!, CommonTitle = null!, GrowthBonusTitle = null!;
    public Node dodOvavRewardTitle1 = null!, dodOvavRewardTitle2 = null!;
    public Label dodOvavRewardContent = null!;
    public Button GetButton = null!;
    public RewardPrelude? Prelude;

    public RewardRows verticalContent = null!;

    /// <summary>Where boosters fly while the play button is not there.</summary>
    public Node itemCellIcon = null!;

    private Data data = new();
    private List<RewardItem> rewardItems = [];

    public void OnGetClick()
    {
        if (IsLeaving || data.ConfirmAction?.Invoke() == false) return;
        var flights = data.playExitAnima ? FlyAway(panel, verticalContent, itemCellIcon, data.hasEffect) : 0;
        Leave(flights, rewardItems, data.CloseAction + data.AfterPackReward);
    }

    /// <summary>Shows only the first time of a described product, as unlimited lives.</summary>
    public void UpdateSingleReward(IAPDataItemModel model)
    {
        if (model.rewards.Find(static reward => reward.HasTimeReward) is { } time)
            verticalContent.Show([new RewardItem(Constant.Item.Live_Limit, time.duration)], RowOf);
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        GetButton.Clicked.Add(OnGetClick);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as Data ?? new Data();
        panel.Active = true;
        rewardItems = [.. data.rewardItems ?? []];
        if (data.shopData?.Is(ShopType.pass) == true) ItemManager.FilterRewards(rewardItems);
        ShowTitle();
        ShowCounters(data.AutoShowTop, data.AutoHideTop);
        if (Prelude.Alive()) Prelude.Play(Reveal);
        else Reveal();
    }

    /// <summary>Currencies, tools, and what is laid on the board.</summary>
    private static int RowOf(RewardItem reward) => reward.rewardID switch
    {
        >= Constant.Item.BottomBarHorizontalBomb and <= Constant.Item.MagicWand => 1,
        >= Constant.Item.BoardHorizontalBomb and <= Constant.Item.BoardColorBomb => 2,
        >= Constant.Item.BoardHorizontalBomb_Limit and <= Constant.Item.BoardColorBomb_Limit => 2,
        _ => reward.IsPack() ? 2 : 0,
    };

    private void Reveal()
    {
        verticalContent.Show(rewardItems, RowOf);
        PlayUISound(RewardSound);
    }

    private void ShowTitle()
    {
        var (style, ofMall) = (data.rewardTitleStyle, data.rewardTitleStyle == RewardTitleStyle.DodOvavReward);
        PurchsaeIitle.Active = style == RewardTitleStyle.PurchassSuccess;
        CommonTitle.Active = style == RewardTitleStyle.Congratulation;
        GrowthBonusTitle.Active = style == RewardTitleStyle.GrowthBonus;
        dodOvavRewardTitle1.Active = ofMall && !data.turnReward;
        dodOvavRewardTitle2.Active = ofMall && data.turnReward;
        dodOvavRewardContent.Node.Active = ofMall && data.dodOvavContent.Length > 0;
        if (dodOvavRewardContent.Node.Active) dodOvavRewardContent.TextKey = data.dodOvavContent;
    }
}
