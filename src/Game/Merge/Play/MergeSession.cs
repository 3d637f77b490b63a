namespace Merge;

/// <summary>
/// A floor's board on the screen, with all that plays on it. It stays when its screen goes, so that coming back costs
/// no more than a redraw; another floor ends it.
/// </summary>
internal sealed class MergeSession
{
    private readonly MergeManager manager;
    private readonly MergeBoardModel board;
    private readonly DRDodOvavFloor floor;
    private readonly MergeBoardView view;
    private readonly MergeBubbleUseCase bubbles;
    private readonly MergeDodOvavProgressBridge progress;
    private readonly MergeBubbleInteractionBridge questions;
    private bool isVisible, wantsInput;

    /// <param name="board">The floor's, which is entered already.</param>
    /// <param name="viewport">Where it stands on the screen.</param>
    public MergeSession(MergeManager manager, MergeGiftBoxWallet giftBoxes, MergeBoardModel board, DRDodOvavFloor floor,
        Node viewport)
    {
        this.manager = manager;
        this.board = board;
        this.floor = floor;
        view = MergeBoardView.Make(viewport);
        Input = view.Get<MergeBoardInput>()!;
        var catalog = new MergeItemCatalog();
        var output = new MergeGameplayOutput(manager, HandleViewportAdvanceRequest);
        var sales = new MergeItemRecycleUseCase(board, catalog, new MergeEndgameSettlementUseCase(catalog));
        bubbles = new(board, catalog, output, new MergeCurrencyGateway(), new MergeSystemTimeSource(),
            new MergeSystemRandomSource(),
            MergeManager.BubbleDurationSeconds);
        Presenter = new(board, view, catalog,
            new MergeGiftBoxUseCase(board, giftBoxes, catalog, output, MergeManager.GiftBoxConfigPath), bubbles,
            new MergeMaxLevelRewardUseCase(board, catalog, new MergeRewardGateway()), sales, manager, output,
            new MergeItemSpriteCache(floor.AssetPrefix));
        progress = new(board.ShopId);
        questions = new(board, floor.AssetPrefix, bubbles, sales, manager.GetCurrentBoardUiScale);
    }

    public int ShopId => board.ShopId;

    public MergePresenter Presenter { get; }

    public MergeBoardInput Input { get; }

    public bool IsVisible
    {
        get => isVisible;
        private set
        {
            isVisible = view.Node.Active = value;
            view.SetPresentationActive(value);
            if (value)
            {
                progress.Activate();
                questions.Activate();
            }
            else
            {
                progress.Deactivate();
                questions.Deactivate();
            }
            ApplySessionInputState();
        }
    }

    /// <summary>The screen has come to rest; from then on the board answers, and moves on if that is due.</summary>
    public bool WantsInput
    {
        get => wantsInput;
        set
        {
            wantsInput = value;
            ApplySessionInputState();
            if (value && isVisible) Presenter.TryRequestViewportAdvance();
        }
    }

    public bool TryStart(Node viewport, IMergeItemOverlayView overlay)
    {
        Presenter.BindItemOverlay(overlay);
        if (!Presenter.Initialize() || !Input.Initialize(view, viewport) || !Presenter.ConnectInput(Input))
            return false;
        return IsVisible = true;
    }

    /// <summary>
    /// Shows the board again as it was left, perhaps on another screen. One that went with its screen can't come back.
    /// </summary>
    public bool ShowCachedShopSession(Node viewport, IMergeItemOverlayView overlay)
    {
        if (!view.Alive()) return false;
        Hide();
        Input.RebindViewport(viewport);
        Presenter.BindItemOverlay(overlay);
        Presenter.RefreshView();
        return IsVisible = true;
    }

    public void Hide()
    {
        wantsInput = false;
        Presenter.UnbindItemOverlay();
        IsVisible = false;
    }

    public void Close()
    {
        Hide();
        Presenter.Dispose();
        view.Node.Destroy();
    }

    public void ApplySessionInputState()
    {
        Input.SetInputEnabled(isVisible && wantsInput);
        Input.SetIdleGuidePaused(manager.IsIdleGuidePaused);
    }

    /// <summary>
    /// Once a second: bursts bubbles, and moves the rows that were due while the player held something. Neither may
    /// take a thing out of her hand.
    /// </summary>
    public void Tick()
    {
        if (!isVisible || Presenter.IsViewportAdvanceAnimating || Presenter.IsHeld) return;
        bubbles.TickExpiration();
        if (wantsInput && !Presenter.IsInteractionLocked) Presenter.TryRequestViewportAdvance();
    }

    /// <summary>How far the board moves is a matter of its floor, how often as well.</summary>
    private void HandleViewportAdvanceRequest(MergeViewportAdvanceRequest request)
    {
        var rowCount = floor.PushRows.ElementAtOrDefault(board.CurrentViewportAdvanceStage + 1);
        if (rowCount > 0 && isVisible && !Presenter.IsHeld
            && request == new MergeViewportAdvanceRequest(ShopId, board.VisibleStartRow))
            Presenter.TryAdvanceViewportAnimated(rowCount, Presenter.TryRequestViewportAdvance);
    }
}
