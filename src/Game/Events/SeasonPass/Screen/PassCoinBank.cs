/*
 * Draws the coin bank and pays it out. PassLadder holds two of these and calls Refresh on both
 * with the grade it has reached; a claim asks the manager for the coins, shows them, and has the
 * ladder redraw its rows and both banks. The component must therefore sit below a PassLadder in
 * the node tree.
 */
namespace LumoGame;

/// <summary>The bank that fills with the grades, and opens at the last for whoever has the pass.</summary>
public sealed class PassCoinBank : Component
{
    private const string TextNotFull = "30469", TextTitle = "30049", TextClaim = "20144", TextTaken = "10499";
    private const int Coins = AmorelSeasonManager.COIN_BANK_NUM;

    public Image Picture = null!;
    public CountBar Bar = null!;
    public Button ClaimButton = null!, ActivateButton = null!;
    public Node Lock = null!;
    public Sprite Filling = null!, Full = null!;

    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    public void Refresh(int grade)
    {
        // The filling follows the grade passed in, not the manager's current one, so during a
        // climb the bank fills when the ladder reaches the new grade.
        var (saved, taken) = (Pass.SavedAt(grade), Pass.stateData.coin_bank_claimed);
        Bar.Show(saved, Coins);
        Picture.Sprite = saved >= Coins && !taken ? Full : Filling;
        ActivateButton.Node.Active = Lock.Active = !Pass.IsPassPurchased;
        ClaimButton.Node.Active = Pass.IsPassPurchased;
        ClaimButton.Interactable = !taken;
        // Grey but still tappable while not full, so that a tap can explain why; only a taken bank
        // stops reacting.
        ClaimButton.Get<CanvasGroup>()!.Grey = saved < Coins;
        ClaimButton.Node.Find<Label>(withHidden: true)!.TextKey = taken ? TextTaken : TextClaim;
    }

    protected override void OnCreated()
    {
        ActivateButton.Clicked.Add(AmorelSeasonPurchaseUpdateDialog.Open);
        ClaimButton.Clicked.Add(OnClickCoinBankClaim);
    }

    private void OnClickCoinBankClaim()
    {
        if (Pass.GetCoinBankProgress() < 1) UIManager.ToastLocalized(TextNotFull);
        // The toast above doesn't end the method. A null from the manager does, before any popup
        // or redraw.
        if (Pass.ClaimCoinBank() is not { } coins) return;
        var news = EventNews.Achieved(Achievement.PassReward);
        UIManager.PopRewards(TextTitle.ToLocalizedString(), AmorelSeasonManager.BankSource, coins, news,
            CommonRewardsOptions.GlowEffect | CommonRewardsOptions.ParticalBg | CommonRewardsOptions.TrailAnimation,
            isEnQueue: false, skipClaimReward: true);
        Node.FindUp<PassLadder>()!.RefreshRows();
    }
}
