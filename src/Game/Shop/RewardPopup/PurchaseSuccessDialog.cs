namespace LumoGame;

/// <summary>The game's reward popup. It shows what was granted already, and sends it to the counters.</summary>
public sealed partial class PurchaseSuccessDialog : BaseDialog
{
    private const int RewardSound = 3009, AboveDialogs = 30000;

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

    private Data data = new();
    private List<RewardItem> rewardItems = [];
    private bool isPlayAni;

    /// <summary>The shop covers the hub, and has counters of its own.</summary>
    private static MainPageUI? HubInSight =>
        !UIManager.CheckHasUIForm(UIFormType.ShopDialog) && UIManager.TryGetMainPageUI(out var hub) ? hub : null;

    public void OnGetClick()
    {
        if (isPlayAni || data.ConfirmAction?.Invoke() == false) return;
        isPlayAni = true;
        var (shown, rewards) = (data, rewardItems);
        if (shown.playExitAnima) PlayAnimOnExit(Finish);
        else Finish();

        void Finish()
        {
            // Somebody else may have closed the form meanwhile, and opened it for other rewards.
            if (data == shown && Node.Active) Close(ignoreFade: true);
            DecorationManager.Instance.CheckShowPackReward(rewards, 0, shown.CloseAction + shown.AfterPackReward);
        }
    }

    public void CheckHideTop()
    {
        if (data.AutoHideTop && HubInSight is { } hub) hub.RemoveHighlightTopBar();
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        foreach (var (cells, row) in cellLists.Zip(rows)) cells.Init(itemCell, row.Node, hidePrefab: false);
        GetButton.Clicked.Add(OnGetClick);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        (data, isPlayAni, panel.Active) = (userData as Data ?? new Data(), false, true);
        rewardItems = [.. data.rewardItems ?? []];
        if (data.shopData?.Is(ShopType.pass) == true) ItemManager.FilterRewards(rewardItems);
        ShowTitle();
        if (data.AutoShowTop && HubInSight is { } hub) hub.HighlightTopBar(AboveDialogs);
        if (Prelude.Alive()) Prelude.Play(Reveal);
        else Reveal();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        if (!isShutdown) CheckHideTop();
        base.OnClose(isShutdown, userData);
    }

    private void Reveal()
    {
        DirectShowReward(rewardItems);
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
