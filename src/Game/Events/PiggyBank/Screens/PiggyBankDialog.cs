/*
 * Shows the bank in one of three states: collecting, full with both packs, or a last chance with
 * only the high-level pack. OnOpen checks that the state still holds and lays out the panel.
 * Purchases and giving up change the data in PiggyBankManager, and the panel reads it again
 * afterwards. Once IsOldData is false the turn is over, and the dialog closes.
 */
namespace LumoGame;

public sealed class PiggyBankDialog : PanelDialog<PiggyBankDlgPanel>
{
    /// <summary>
    /// Only LastBuyTips changes the layout; FirstGuide opens the same panel as no data at all.
    /// </summary>
    public const string FirstGuide = "firstGuide", LastBuyTips = "lastBuyTips";

    public sealed record Data(string source);
}

/// <summary>The pig on its cushion: with two bars while it collects, with two packs when it is full.</summary>
public sealed class PiggyBankDlgPanel : DialogPanel
{
    private const string TextCollecting = "1016102", TextFull = "30418", TextLastChance = "30424";
    private const float HintDelay = .45f, GiveUpDelay = 2.5f;

    public PiggyFigure Pig = null!;
    public CountdownLabel Timer = null!;
    public Label Hint = null!;
    public Node Sheet = null!, Collecting = null!, Packs = null!, Gift = null!, Leaving = null!, CloseButton = null!;
    public CountBar DiamondBar = null!, CoinBar = null!;
    public PiggyPack CommonPack = null!, HighLevelPack = null!;
    public AdGiftItem adGiftItem = null!;
    public Button MoreButton = null!, GoButton = null!, GiveUpButton = null!;

    private static PiggyBankManager Bank => PiggyBankManager.Instance;

    public override void OnOpen(object? userData)
    {
        var lastChance = userData is PiggyBankDialog.Data { source: PiggyBankDialog.LastBuyTips };
        // The bank may have changed while the dialog waited in the queue. The two conditions
        // exclude each other: a full bank whose time is up has no entry any more, and only such a
        // bank can have a last chance.
        if (lastChance ? !Bank.IsLastChanceDue : !Bank.CanShowPiggyBankEntry())
        {
            Dialog.Close(ignoreFade: true);
            return;
        }
        // Must follow the check above, since IsLastChanceDue is false as soon as the mark is set.
        if (lastChance) Bank.MarkLastChanceShown();
        var bank = Bank.Data;
        Collecting.Active = !bank.full;
        Packs.Active = bank.full;
        Gift.Active = false;
        CloseButton.Active = !lastChance;
        CommonPack.Node.Active = !lastChance;
        Leaving.Active = lastChance;
        GiveUpButton.Node.Active = false;
        Hint.TextKey = lastChance ? TextLastChance : bank.full ? TextFull : TextCollecting;
        Hint.Node.PopIn(HintDelay);
        Pig.Fill(bank.Share());
        Pig.Drop();
        // Only a full bank has a deadline, and in a last chance it has already passed.
        Timer.Node.Active = bank.full && !lastChance;
        Timer.Follow(() => FBAndPBManager.Instance.GetCurrentActivityRemainTime());
        DiamondBar.Show(bank.currentDiamond, bank.targetDiamond);
        CoinBar.Show(bank.currentCoin, bank.targetCoin);
        ShowPacks();
        if (bank.full) adGiftItem.SetTuAndLisenter(AdsTuKey.AD_piggy_bank_free, OnAdRewardGet, bank.cycle);
        // The close button is hidden in a last chance, so the button for giving up follows after
        // 2.5 seconds.
        if (lastChance) After(GiveUpDelay, OfferGivingUp);
    }

    public override void OnBoughtLate()
    {
        // The purchase is already noted, so the packs are drawn anew. If it was the second pack,
        // or the time was up, MarkBought has set the targets to 0 and the dialog closes.
        ShowPacks();
        if (!Bank.IsOldData()) Dialog.AnimaClose();
    }

    /// <summary>A last chance stands until it is answered.</summary>
    public override void OnTurned()
    {
        // Leaving is active only in a last chance, so it doubles as the flag for that state.
        if (!Leaving.Active) base.OnTurned();
    }

    /// <summary>
    /// After giving up this is the second such call, as EndCurrentCycle makes one before the dialog
    /// closes.
    /// </summary>
    public override void OnClosed() => FBAndPBManager.Instance.SetActivityIntevralTime();

    protected override void OnCreated()
    {
        MoreButton.Clicked.Add(ClickMoreBtn);
        GoButton.Clicked.Add(ClickGoBtn);
        GiveUpButton.Clicked.Add(OnCloseLastChanceClick);
    }

    private static void ClickMoreBtn()
    {
        GameEntry.UI.OpenUIForm(UIFormType.MoneyBoxTipsDialog);
        TLog.piggybank_directions_show("click");
    }

    private static List<RewardItem> OnAdRewardGet() =>
        ItemManager.Instance.Grant(PiggyBankManager.AdFreeRewards, "piggy_bank_free_ad_gift");

    private void ShowPacks()
    {
        // Data is read on each call because a purchase changes its flags between calls.
        CommonPack.Show(Bank.Data.commonShopId, Bank.Data.hasBuyCommonShop, AfterBreaking);
        HighLevelPack.Show(Bank.Data.highLevelShopId, Bank.Data.hasBuyHighLevelShop, AfterBreaking);
    }

    private void AfterBreaking()
    {
        // The breaking may end after the panel was hidden; then there is nothing left to show.
        if (!ActiveAndEnabled) return;
        // With time left, one bought pack leaves the other for sale and the pig drops in again.
        // After both, or after either one in a last chance, the turn is over.
        if (Bank.IsOldData()) Pig.Drop();
        else Dialog.Close(ignoreFade: true);
    }

    private void OfferGivingUp()
    {
        GiveUpButton.Node.Active = true;
        GiveUpButton.Node.PopIn();
    }

    private void OnCloseLastChanceClick()
    {
        // Ends the turn before the closing animation, so the bank is already shut while the dialog
        // fades.
        Bank.EndCurrentCycle();
        Dialog.AnimaClose();
    }

    private void ClickGoBtn() => ThreeMatchUtils.LeaveForLevel("piggy_bank", () => Dialog.Close(ignoreFade: true));
}
