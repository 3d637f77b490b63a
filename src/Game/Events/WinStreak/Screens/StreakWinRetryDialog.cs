/*
 * Offers to win a lost streak back, and leads into the level. Both ways of paying go through
 * Leave, which takes the first answer alone and lets the player in once she has a life. The
 * offer's record is kept through the waits, since its EndTime tells later whether the same cycle
 * still runs. If she turns the offer down or gets no life, closeCallBack runs instead, and
 * answered keeps OnClosed from running it a second time.
 */
namespace LumoGame;

public sealed class StreakWinRetryDialog : PanelDialog<StreakWinRetryPanel>
{
    public sealed record Data(Action? closeCallBack, int diamonCost, int nextBoxLevel)
    {
        /// <summary>The end of the cycle whose streak was lost.</summary>
        public long EndTime { get; } = StreakWinManager.Instance.EndTime;
    }
}

/// <summary>Offers to play on with the lost streak, for diamonds or an advertisement.</summary>
public sealed class StreakWinRetryPanel : DialogPanel
{
    private const string TextWatch = "1019404";
    private const int ShopSource = 120;

    public StreakSkin skin = null!;
    public StreakWinRetryItem scene = null!;
    public PriceButton retryButton = null!, adButton = null!;
    public Button leaveButton = null!;

    private StreakWinRetryDialog.Data data = null!;
    private bool answered;

    private static StreakWinManager Streak => StreakWinManager.Instance;

    private static UserProxy Player => ProxyManager.userProxy;

    public override void OnOpen(object? userData)
    {
        data = userData as StreakWinRetryDialog.Data ?? new(null, Streak.RetryDiamondCost, Streak.GetNextBoxLevel());
        // CheckShowRetryDialog looks at this, so it makes no second offer while the flag stands.
        Streak.HasShownRetry = true;
        answered = false;
        skin.Apply(Streak.CurrentTheme);
        scene.Show(Streak.RetryStep, data.nextBoxLevel);
        retryButton.ShowDiamonds(data.diamonCost);
        adButton.Node.Active = AdManager.Instance.OffersRewardedAds
            && AdRoasManger.Instance.CanShowAd(AdsTuKey.AD_streak_retry, Streak.CurrentTheme);
        adButton.ShowAd(TextWatch);
    }

    public override void OnClosed()
    {
        if (!answered) data.closeCallBack?.Invoke();
        // An advertisement that ends after the dialog is closed then finds the question settled in
        // Leave.
        answered = true;
    }

    protected override void OnCreated()
    {
        retryButton.Button.Clicked.Add(PayDiamonds);
        adButton.Button.Clicked.Add(AskForAd);
        leaveButton.Clicked.Add(OnCloseButton);
    }

    private static void OpenShop(int price) => UIManager.OfferDiamonds(price,
        new ShopDialog.Data { source_type = ShopSource, PurchaseSuccessDialogEnterMutexQueue = false });

    private void PayDiamonds()
    {
        var offer = data;
        // Diamonds are checked here but taken in PlayForDiamonds, after the wait for a life; too
        // few open the shop and leave the offer standing.
        if (Player.HasDiamonds(offer.diamonCost)) Leave(() => PlayForDiamonds(offer));
        else OpenShop(offer.diamonCost);
    }

    /// <summary>A film pays at once, so whoever can't play gets a life first, and then the offer again.</summary>
    private void AskForAd()
    {
        if (ThreeMatchUtils.HasLife)
        {
            WatchAd();
            return;
        }
        // Settled before closing, or OnClosed would run closeCallBack while the player is still
        // getting her life.
        answered = true;
        var offer = data;
        ThreeMatchUtils.PlayWithLife(() => Reopen(offer), refused: offer.closeCallBack);
        Dialog.Close(ignoreFade: true);
    }

    private static void Reopen(StreakWinRetryDialog.Data offer) =>
        GameEntry.UI.OpenUIForm(UIFormType.StreakWinRetryDialog, offer, isEnQueue: false);

    private void WatchAd()
    {
        // Kept for the callbacks, which can come after another offer has opened; the records are
        // compared by value before the level starts.
        var offer = data;
        AdManager.Instance.ShowRewardedAD(AdsTuKey.AD_streak_retry, () =>
        {
            AdRoasManger.Instance.AddAdCount(AdsTuKey.AD_streak_retry, Streak.CurrentTheme);
            // The film is counted in any case, but the streak is restored in its own cycle alone.
            if (offer.EndTime == Streak.EndTime) Streak.DORety();
            return [];
        }, _ => offer == data && Leave(EnterLevel));
    }

    /// <summary>The first answer counts. Whoever gets no life goes on where she came from.</summary>
    private bool Leave(Action play)
    {
        if (answered) return false;
        answered = true;
        ThreeMatchUtils.PlayWithLife(play, refused: data.closeCallBack);
        Dialog.Close(ignoreFade: true);
        return true;
    }

    // She may have waited for a life: the cycle can be over by now, or the diamonds gone.
    private static void PlayForDiamonds(StreakWinRetryDialog.Data offer)
    {
        // In the same cycle with enough diamonds, the streak is restored and the offered price
        // taken; with too few, the offer and the shop open again. In another cycle the level
        // starts and nothing is paid.
        var runs = offer.EndTime == Streak.EndTime;
        if (runs && !Player.HasDiamonds(offer.diamonCost))
        {
            Reopen(offer);
            OpenShop(offer.diamonCost);
            return;
        }
        if (runs)
        {
            Streak.DORety();
            Player.AddDiamond(-offer.diamonCost);
        }
        EnterLevel();
    }

    private static void EnterLevel()
    {
        BoosterHelper.TakeFreeAlong();
        if (TileEntryManager.Instance is { } levels) levels.EnterGame();
    }
}

/// <summary>A piece of the ladder in its season: a step, and the next gift beyond it.</summary>
public sealed class StreakWinRetryItem : Component
{
    public StreakSkin skin = null!;
    public Label txtWinStreakNearNextBox = null!, txtWinStreakNextBox = null!;
    public Image gift = null!;

    public void Show(int step, int giftStep)
    {
        var streak = StreakWinManager.Instance;
        skin.Apply(streak.CurrentTheme);
        txtWinStreakNearNextBox.Text = $"{step}";
        txtWinStreakNextBox.Text = $"{giftStep}";
        // No row for that step, or no picture for its icon, leaves the sprite as it was.
        var row = streak.Rows.FirstOrDefault(row => row.WinCount == giftStep);
        gift.Sprite = RewardBoxes.SpriteOf(row?.RewardIcon) ?? gift.Sprite;
    }
}
