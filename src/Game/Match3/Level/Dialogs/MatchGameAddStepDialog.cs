/*
 * Offers a player who is out of moves or time a way to go on, for diamonds, an advertisement or a
 * store pack. OnOpen fills the dialog from the ContinueOffer. Diamonds and the pack end in Accept,
 * which closes the dialog and takes the offer; the advertisement takes it in its own reward
 * callback. The close button first lets retainContinue show its pages, and when that declines, the
 * dialog closes and TryAgain runs.
 */
namespace LumoGame;

/// <summary>Shows a <see cref="ContinueOffer"/>. Closing it walks through what the loss would cost.</summary>
public sealed partial class MatchGameAddStepDialog : BaseDialog
{
    private const string TextLevel = "30317", TextFree = "20070", TextNoMoves = "1015101", TextNoTime = "1015105";
    private const string BuyThrottle = "HandleBuyButtonPressLogic";
    private const float ThrottleTime = 3, BonusDelay = .5f;
    private const int ShopSource = 7;

    public LevelSkin skin = null!;
    public Label title = null!, levelText = null!, priceText = null!, clockText = null!;
    public Node offerContent = null!, boosterGroup = null!, bonusTag = null!, diamondIcon = null!, purseIcon = null!,
        spool = null!, clock = null!, goals = null!;
    public GoalUiElement goalPrefab = null!;
    public RewardCounter moves = null!;
    public Label bonusText = null!;
    public Image[] boosterIcons = [];
    public Button playOnButton = null!, closeButton = null!;
    public RetainContinuePanel retainContinue = null!;

    private ContinueOffer offer = null!;
    /// <summary>
    /// True while the bonus is still on its way into the moves counter. OnCloseClick ignores
    /// presses until then.
    /// </summary>
    private bool showingAddStep;

    /// <summary>
    /// PayDiamonds claims the throttle under this key and Paid releases it. While it is held, the
    /// advertisement, the pack and the close button don't react, so that nothing else happens to
    /// the offer during a payment.
    /// </summary>
    private static bool Paying => !InteractionManager.Instance.CheckClickInTime(BuyThrottle, ThrottleTime);

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        playOnButton.Clicked.Add(ClickDiamondGet);
        closeButton.Clicked.Add(OnCloseClick);
        adButton.Clicked.Add(ClickADGet);
        giftButton.Clicked.Add(ClickBuyReliveGift);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        offer = (ContinueOffer)userData!;
        MatchGameScene.Instance.gameUi.PlayDog(DogState.kelian);
        skin.Apply(offer.LevelData.position);
        levelText.Text = TextLevel.ToLocalizedString(offer.Level);
        ShowOpenGoals(MatchGameScene.Instance.gameState);
        ShowDiamondOffer();
        ShowOtherWays();
        retainContinue.OnOpen();
    }

    private void ShowOpenGoals(MatchGameState state)
    {
        // Removes the goals of the last opening; the list is then built only from goals that the
        // current state leaves incomplete.
        foreach (var old in goals.FindAll<GoalUiElement>()) old.Node.Destroy();
        foreach (var goal in offer.LevelData.goals.Where(goal => !goal.IsComplete(state)))
            goalPrefab.Node.Copy(goals).Get<GoalUiElement>()!.Fill(goal, state);
    }

    private void ShowDiamondOffer()
    {
        clock.Active = offer.SellsTime;
        spool.Active = !offer.SellsTime;
        clockText.Text = offer.LevelData.limit.SecondsToMinutesAndSeconds();
        title.TextKey = offer.SellsTime ? TextNoTime : TextNoMoves;
        priceText.Text = offer.IsFree ? $"· {TextFree.ToLocalizedString()}" : $"{offer.Price}";
        // Switched on again because OnCloseClick hides it when retainContinue takes over.
        offerContent.Active = true;
        diamondIcon.Active = !offer.IsFree;
        moves.Show(offer.Moves);

        var boosters = offer.Boosters;
        boosterGroup.Active = boosters.Count > 0;
        foreach (var (index, icon) in boosterIcons.Index())
        {
            icon.Node.Active = index < boosters.Count;
            // Only shown icons look up a booster, which keeps the index inside the list: with two
            // boosters, the icon at index 2 is hidden and boosters[2] is not read.
            if (icon.Node.Active) icon.Sprite = GameUi.GetBoosterSprite(boosters[index]);
        }

        bonusTag.Scale = 0;
        // The bonus is shown for moves only. When time is sold the spool was switched off above,
        // so the flag stays false and closing isn't held up.
        showingAddStep = offer.BonusMoves > 0 && spool.Active;
        if (showingAddStep) ShowAddStepAnim();
    }

    private void ShowAddStepAnim()
    {
        bonusText.Text = $"+{offer.BonusMoves}";
        // With 5 moves and a bonus of 3 the counter ends at 8. The close button works again only
        // when the whole sequence is complete.
        Motion.Sequence().OwnedBy(Node, endWithHiding: true)
            .Wait(BonusDelay)
            .Append(bonusTag.ScaleTo(1, FadeTime).Ease(Ease.OutBack))
            .Wait(FadeTime)
            .Append(moves.Receive(bonusTag, offer.Moves + offer.BonusMoves))
            .OnComplete(() => showingAddStep = false);
    }

    private void ClickDiamondGet()
    {
        if (offer.CanPay)
        {
            PayDiamonds();
            return;
        }
        offer.Report(ContinueOffer.Press.DiamondsShort);
        // The shop gets PayDiamonds as its closing action, so that after a purchase the payment
        // goes on without another press.
        UIManager.OfferDiamonds(offer.Price,
            new ShopDialog.Data { source_type = ShopSource, PurchaseSuccessCloseAction = PayDiamonds });
    }

    /// <summary>
    /// Checks the offer and the purse again, because it also runs after the shop closes, when the
    /// offer may have ended or the diamonds may still fall short. The throttle is tried last, so
    /// that a payment refused by the first two checks doesn't claim it.
    /// </summary>
    private void PayDiamonds()
    {
        if (!offer.IsOpen || !offer.CanPay
            || !InteractionManager.Instance.TryClickInTime(BuyThrottle, ThrottleTime, isDebounce: true))
            return;
        if (offer.IsFree) Paid();
        else TrailPlayUI.Instance.ShowDiamond(purseIcon, diamondIcon, consume: true, Paid);

        void Paid()
        {
            // Released early, or the rest of the 3 seconds would still block the buttons after the
            // payment is done.
            InteractionManager.Instance.SetClickAble(BuyThrottle);
            Accept(offer.TakeForDiamonds);
        }
    }

    /// <summary>
    /// Several callbacks lead here, some long after the press, and a pack can arrive both through
    /// the store's callback and through OnBoughtLate. An offer that is no longer open is left
    /// alone.
    /// </summary>
    private void Accept(Action take)
    {
        if (!offer.IsOpen) return;
        Close(true);
        take();
    }

    private void OnCloseClick()
    {
        if (showingAddStep || Paying) return;
        if (retainContinue.TryRetainContinue(closeButton))
        {
            offerContent.Active = false;
            return;
        }
        AnimaClose();
        offer.TryAgain();
    }
}
