/*
 * Offers whatever the player can get next from the pass, and lists the deluxe pass's daily reward.
 * Refresh derives the whole look from two ownership flags and DailyRewardWaits, and one button
 * serves the three stages: its handler reads the same flags at the tap. OnUpdate compares the
 * manager's Revision with the one last drawn and refreshes when they differ.
 */
namespace LumoGame;

/// <summary>Below the ladder: offers the pass, then the upgrade, and at last the deluxe pass's daily reward.</summary>
public sealed class PassFooter : Component
{
    private const string TextPass = "1025102", TextDeluxe = "1010604", TextTomorrow = "31261";
    private const string TextUnlock = "30255", TextClaim = "20144", TextTaken = "10499";

    public Image Ticket = null!;
    public Sprite PassTicket = null!, DeluxeTicket = null!;
    public Label Title = null!, Words = null!, UpgradePrice = null!, DeluxeCrowns = null!, DailyCoins = null!;
    public Node PassGoods = null!, DeluxeGoods = null!, Upgrade = null!, Best = null!;
    public AmorelSeasonDailyRewardTips Daily = null!;
    public Button PurchaseButton = null!;

    private int revision;

    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    public void Refresh()
    {
        revision = Pass.Revision;
        var (hasPass, hasDeluxe) = (Pass.IsPassPurchased, Pass.IsDeluxePassPurchased);
        (Ticket.Sprite, Title.TextKey) = hasPass ? (DeluxeTicket, TextDeluxe) : (PassTicket, TextPass);
        PassGoods.Active = !hasPass;
        Daily.Node.Active = hasDeluxe;
        // Shown in the middle stage only, with the pass owned and the deluxe one not. Words gives
        // way to Upgrade then, so the text key set for it below isn't seen.
        DeluxeGoods.Active = Upgrade.Active = Best.Active = hasPass && !hasDeluxe;
        DeluxeCrowns.Text = AmorelSeasonManager.DELUXE_GIVE_CROWN.Gained();
        DailyCoins.Text = $"{AmorelSeasonManager.DailyRewards.AmountOf(Constant.Item.Coin)}";
        Words.Node.Active = !Upgrade.Active;
        Words.TextKey = !hasDeluxe ? TextUnlock : Pass.DailyRewardWaits ? TextClaim : TextTaken;
        UpgradePrice.ShowPrice(Pass.UpDeluxePassShopItem);
        // False only for a deluxe owner who has taken today's reward; the button then turns grey
        // and rests.
        var invites = !hasDeluxe || Pass.DailyRewardWaits;
        PurchaseButton.Get<CanvasGroup>()!.Grey = !invites;
        PurchaseButton.Node.Parent!.Get<Animator>()!.Play(invites ? "Breathe" : "Rest");
        if (hasDeluxe) Daily.RefreshUI(AmorelSeasonManager.DailyRewards, Pass.DailyRewardWaits);
    }

    protected override void OnCreated() => PurchaseButton.Clicked.Add(OnClickPuchase);

    // The network's time may come after the screen has opened.
    protected override void OnUpdate()
    {
        // Refresh stores the revision, so one change costs one redraw, not one in every frame.
        if (revision != Pass.Revision) Refresh();
    }

    private static void OnClickPuchase()
    {
        if (!Pass.IsDeluxePassPurchased)
        {
            // Logged just for owners of the plain pass, for whom the dialog is an upgrade.
            if (Pass.IsPassPurchased) TLog.Pass_Confirm_Up(Pass.CurrentCycleCount);
            AmorelSeasonPurchaseUpdateDialog.Open();
        }
        else if (Pass.ClaimDeluxeDailyReward() is { } rewards)
            UIManager.PopRewards("", AmorelSeasonManager.DailySource, rewards, skipClaimReward: true);
        else if (!Pass.DailyRewardWaits) UIManager.ToastLocalized(TextTomorrow);
    }
}

/// <summary>Lists the daily reward of the deluxe pass, faded once it is taken.</summary>
public sealed class AmorelSeasonDailyRewardTips : Component
{
    private const float Faded = .45f;

    public RewardItemCell[] itemCells = [];

    public void RefreshUI(List<RewardItem> rewardList, bool waits = true)
    {
        // Zip ends with the shorter list: surplus cells keep what they showed, and surplus rewards
        // aren't listed.
        foreach (var (cell, reward) in itemCells.Zip(rewardList)) cell.RefreshUI(reward);
        Node.GetOrAdd<CanvasGroup>().Alpha = waits ? 1 : Faded;
    }
}
