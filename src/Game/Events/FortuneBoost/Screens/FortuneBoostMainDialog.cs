/*
 * Runs the event's main dialog. OnOpen fills the sums, the timer and the ladder, and
 * RefreshPurchaseArea then picks the button that fits the state of the plan. A purchase leads to
 * OnUnlocked and a claim to Claim. Both change the ladder and call RefreshPurchaseArea again,
 * which also passes the red dot on to the hub's entry.
 */
namespace LumoGame;

public sealed class FortuneBoostMainDialog : PanelDialog<FortuneBoostMainPanel>;

/// <summary>What the plan pays, its ladder, and one button that unlocks, collects or leads to a level.</summary>
public sealed class FortuneBoostMainPanel : DialogPanel
{
    private const string TextAtOnce = "1023702", TextReached = "1023703", TextWhole = "1023709";
    private const int UnlockSound = 4012;
    private const float TipsDelay = .4f;

    private static readonly int[] AdCoins = [200, 240, 260];

    public FortuneBoostLadder Ladder = null!;
    public FortuneBoostSums Whole = null!, Reached = null!, Ahead = null!;
    public Label WholeWord = null!, ReachedWord = null!;
    public FortuneBoostTipsExplain Obj_TipsExplain = null!;
    public Animator Machine = null!;
    public CountdownLabel Timer = null!;
    public PriceButton Btn_Purchase = null!;
    public Button Btn_Tips = null!, Btn_GetReward = null!, Btn_GoPlay = null!;
    public AdGiftItem ADGiftItem = null!;

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    public override void OnOpen(object? userData)
    {
        if (!Boost.CanShowFortuneBoostEntry())
        {
            Dialog.Close(ignoreFade: true);
            return;
        }
        Obj_TipsExplain.HideExplain();
        WholeWord.Text = TextWhole.ToLocalizedString(Boost.StepCount);
        Whole.Show(Boost.PlanRewards);
        Reached.Show(Boost.ReachedRewards);
        Ahead.Show(Boost.RewardsAhead);
        Timer.Follow(() => FBAndPBManager.Instance.GetCurrentActivityRemainTime());
        Ladder.Show(this);
        RefreshPurchaseArea();
        ADGiftItem.SetTuAndLisenter(AdsTuKey.AD_fortune_boost_free, OnGetAdReward, Boost.Data.cycle);
        if (!Boost.HasShowFortuneBoostTips) After(TipsDelay, OnClickTips);
    }

    public override void OnBoughtLate()
    {
        // The button is still active only if OnUnlocked hasn't run, because RefreshPurchaseArea
        // hides it once the plan is bought. So the unlocking isn't played twice.
        if (Boost.WasBought && Btn_Purchase.Node.Active) OnUnlocked();
    }

    /// <summary>Pays one step, or all that wait.</summary>
    public void Claim(FortuneBoostDataItem? only)
    {
        // A null step asks for all that wait. If nothing was paid, neither the rows nor the popup
        // are touched.
        if (Boost.Claim(only) is not { Count: > 0 } rewards) return;
        Ladder.RefreshStates();
        RefreshPurchaseArea();
        // The rows and buttons are already up to date when the popup opens. The ladder moves on
        // only in AfterRewards.
        UIManager.PopRewards("", FortuneBoostManager.Source, rewards, AfterRewards, skipClaimReward: true);
    }

    public void TurnKnob() => Machine.Play("Turn");

    protected override void OnCreated()
    {
        Btn_Tips.Clicked.Add(OnClickTips);
        Btn_GetReward.Clicked.Add(() => Claim(null));
        Btn_GoPlay.Clicked.Add(OnGoPlay);
    }

    private static void OnClickTips()
    {
        Boost.HasShowFortuneBoostTips = true;
        GameEntry.UI.OpenUIForm(UIFormType.FortuneBoostTipsDialog);
    }

    private void RefreshPurchaseArea()
    {
        var (bought, row) = (Boost.WasBought, Boost.GetDRShop());
        // At most one button shows: buy while locked, collect while a reached step waits, play
        // otherwise. A locked plan without a shop row shows none of them.
        var waits = bought && !Boost.HasGetAllRewardCanClaim();
        ReachedWord.TextKey = bought ? TextReached : TextAtOnce;
        Btn_Purchase.Node.Active = !bought && row is not null;
        Btn_GetReward.Node.Active = waits;
        Btn_GoPlay.Node.Active = bought && !waits;
        if (!bought && row is not null)
            Btn_Purchase.AskMoney(row, FortuneBoostManager.PurchaseSource, shown: OnUnlocked);
        // Has to be set before the event goes out, because the hub's entry reads it when that
        // event refreshes it.
        Boost.CanShowRedPoint = waits;
        EventManager.Instance.NotifyEvent(Constant.Event.UpdateFortuneBoostRedPoint);
    }

    private void OnUnlocked()
    {
        // The purchase can be reported after the dialog has closed. Nothing needs to be played
        // then, as the next OnOpen draws the ladder from WasBought.
        if (!ActiveAndEnabled) return;
        GameEntry.Sound.PlaySound(UnlockSound);
        TurnKnob();
        Ladder.Unlock();
        RefreshPurchaseArea();
    }

    private void AfterRewards()
    {
        // Same guard as in OnUnlocked. After the last step the end dialog opens, otherwise the
        // ladder glides to the next step.
        if (!ActiveAndEnabled) return;
        if (Boost.HasGetAllReward()) GameEntry.UI.OpenUIForm(UIFormType.FortuneBoostEndDialog);
        else Ladder.ScrollToNext();
    }

    private void OnGoPlay() => ThreeMatchUtils.LeaveForLevel("", () => Dialog.Close(ignoreFade: true));

    private static List<RewardItem> OnGetAdReward()
    {
        // Draws one of the three amounts anew for each advertisement, so the reward isn't known
        // before it is granted.
        var coins = AdCoins[App.Current.Rules.Range(0, AdCoins.Length)];
        return ItemManager.Instance.Grant([new RewardItem(Constant.Item.Coin, coins)], "AdFreeGift");
    }
}
