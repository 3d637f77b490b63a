/*
 * Keeps a booster button in step with what BoosterHelper knows. RefreshStatus is the hub: it reads
 * lock, stock, free time and choice, and derives the one status that decides which nodes show and
 * what a click does. It runs after a click that changes the choice, on a stock event, when the
 * countdown moves and after a purchase. The component does not call it on being created or
 * enabled, so its owner sets BoosterType and calls it first.
 */
using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <summary>
/// Counts from 1, so a status that was never refreshed, 0, equals none of these.
/// </summary>
public enum BoardBoosterBtnStatus { Lock = 1, NotEnough, EnoughDeselect, EnoughSelected }

/// <summary>
/// A booster that can be taken along into the level. What the player has chosen herself is kept for the next one; one
/// that is free for a time comes along anyway.
/// </summary>
public sealed class BoardBoosterBtn : Component
{
    private const string TextLocked = "20071", TextStaysOn = "30118";

    public BoosterType BoosterType;
    public Button button = null!;
    public Node padlock = null!, plus = null!, stock = null!, chosen = null!, timer = null!;
    public Label stockText = null!, timerText = null!;

    /// <summary>
    /// The free seconds last shown; 0 when there are none or boosters are locked.
    /// </summary>
    private int lastTime;

    /// <summary>She has tapped it while there was none: it comes along as soon as she has one.</summary>
    private bool isWished;

    public BoardBoosterBtnStatus Status { get; private set; }

    public bool IsSelected => Status == BoardBoosterBtnStatus.EnoughSelected;

    private int SecondsLeft =>
        BoosterHelper.IsUnlockBoardBooster() ? BoosterHelper.GetTimelimitBoardBooster(BoosterType) : 0;

    protected override void OnCreated() => button.Clicked.Add(ClickBtn);

    protected override void OnEnabled() =>
        EventManager.Instance.AddEventListener(Constant.Event.CandyBoosterNumUpdate, OnStockChanged);

    protected override void OnDisabled()
    {
        // A wish ends with the button's display, so stock gained later does not select the booster
        // by itself.
        isWished = false;
        EventManager.Instance.RemoveEventListener(Constant.Event.CandyBoosterNumUpdate, OnStockChanged);
    }

    protected override void OnUpdate()
    {
        // Refreshes once per changed second. The step from 1 to 0 still passes, which hides the
        // timer; after that the check rests until another refresh finds free time.
        if (lastTime > 0 && SecondsLeft != lastTime) RefreshStatus();
    }

    public void RefreshStatus()
    {
        lastTime = SecondsLeft;
        timer.Active = lastTime > 0;
        timerText.Text = lastTime.SecondsToMinutesAndSeconds();
        // Must precede the status below, which reads the choice back. With a stock of 0 the choice
        // is dropped but the wish stays; once the stock is 1, the wish becomes the choice and is
        // used up.
        if (BoosterHelper.GetStock(BoosterType) < 1) Choose(false);
        else if (isWished) Choose(true);
        Show(!BoosterHelper.IsUnlockBoardBooster() ? BoardBoosterBtnStatus.Lock
            : BoosterHelper.GetBoosterCount(BoosterType) < 1 ? BoardBoosterBtnStatus.NotEnough
            : BoosterHelper.IsUsingBoardBooster(BoosterType) ? BoardBoosterBtnStatus.EnoughSelected
            : BoardBoosterBtnStatus.EnoughDeselect);
    }

    private void OnStockChanged(object?[]? _) => RefreshStatus();

    private void Show(BoardBoosterBtnStatus status)
    {
        // Set before the nodes, since IsSelected reads it.
        Status = status;
        padlock.Active = status == BoardBoosterBtnStatus.Lock;
        plus.Active = status == BoardBoosterBtnStatus.NotEnough;
        stock.Active = status == BoardBoosterBtnStatus.EnoughDeselect;
        chosen.Active = IsSelected;
        stockText.Text = $"{BoosterHelper.GetBoosterCount(BoosterType)}";
    }

    private void ClickBtn()
    {
        if (Status == BoardBoosterBtnStatus.Lock)
            UIManager.ToastLocalized(TextLocked, BoosterHelper.LastLevelWithoutBoardBoosters);
        else if (Status == BoardBoosterBtnStatus.NotEnough) OfferMore();
        else if (lastTime > 0) UIManager.ToastLocalized(TextStaysOn);
        else
        {
            Choose(!IsSelected);
            RefreshStatus();
        }
        // The second half of a double tap would leave it behind again.
        if (NewPlayerGuideUI.CloseGuide(BoardBoosterUnlock, Dimen2, Dimen3)) button.ChangeMeaning();
    }

    private void Choose(bool chosen)
    {
        if (chosen) isWished = false;
        BoosterHelper.SetBoardBoosterIsUsing(BoosterType, chosen);
    }

    private void OfferMore()
    {
        // Noted before the offer opens, so that the refresh after a purchase finds it.
        isWished = true;
        var offer = new BuyBoosterDialogData(BoosterType, RefreshStatus);
        GameEntry.UI.OpenUIForm(UIFormType.BuyBoosterDialog, offer, isEnQueue: false);
    }
}
