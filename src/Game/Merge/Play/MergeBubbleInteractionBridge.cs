/*
 * Links taps on the board with the question dialog and the use cases that carry out the answer.
 * Activate subscribes to two click events and to the board's changes; a click that passes its
 * checks goes to Ask, which hands the dialog a validity test and the actions for its buttons. The
 * dialog calls back into the handlers here, and those go to the use cases. Deactivate undoes it
 * all and must be called when the board is left.
 */
namespace Merge;

/// <summary>
/// Asks the player what to do with a bubble that she has tapped, or with a thing that she may sell, and does it.
/// The question goes when the board changes under it.
/// </summary>
/// <param name="contentScaleProvider">How large the board is drawn just now.</param>
internal sealed class MergeBubbleInteractionBridge(MergeBoardModel board, string shopAssetPrefix,
    IMergeBubbleUseCase bubbles, IMergeItemRecycleUseCase sales, Func<float> contentScaleProvider)
{
    private const int PurchaseSound = 3103;

    private MergeBubbleDialog.PositionData? asked;
    private bool isActive;

    /// <summary>
    /// The flag makes a second call harmless: handlers are never added twice, so one Deactivate
    /// removes them all.
    /// </summary>
    public void Activate()
    {
        if (isActive) return;
        isActive = true;
        GameEntry.Event.Subscribe(MergeBubbleClickedEventArgs.EventId, OnBubbleClicked);
        GameEntry.Event.Subscribe(MergeItemRecycleClickedEventArgs.EventId, OnItemRecycleClicked);
        board.Changed += OnBoardChanged;
    }

    public void Deactivate()
    {
        if (!isActive) return;
        isActive = false;
        GameEntry.Event.Unsubscribe(MergeBubbleClickedEventArgs.EventId, OnBubbleClicked);
        GameEntry.Event.Unsubscribe(MergeItemRecycleClickedEventArgs.EventId, OnItemRecycleClicked);
        board.Changed -= OnBoardChanged;
        CloseBubbleDialog();
    }

    /// <summary>
    /// Clicks arrive over the game-wide event component, so those of another shop are dropped, as
    /// is a click on a cell that no longer holds a bubble.
    /// </summary>
    private void OnBubbleClicked(object? sender, FrameworkEventArgs args)
    {
        if (args is not MergeBubbleClickedEventArgs clicked || clicked.ShopId != board.ShopId) return;
        var (row, column) = clicked.Coordinate;
        if (!board.TryGetBubbleCell(row, column, out var cell)) return;
        var item = cell.Item!;
        Ask(new(shopAssetPrefix, clicked.AnchorWorldPosition, IsThere, () => bubbles.TryRemove(row, column))
        {
            Bubble = item.BubbleState,
            BuyRequested = () => HandleBuyRequested(row, column),
        });

        // Compares with the item held at the time of the tap, so another thing in the same cell
        // makes the question invalid.
        bool IsThere() => board.GetCell(row, column)?.Item == item;
    }

    private void OnItemRecycleClicked(object? sender, FrameworkEventArgs args)
    {
        if (args is not MergeItemRecycleClickedEventArgs clicked || clicked.ShopId != board.ShopId) return;
        var ((row, column), item) = (clicked.Coordinate, clicked.Item!);
        if (!sales.TryGetRewards(row, column, item, out var rewards)) return;
        Ask(new(shopAssetPrefix, clicked.AnchorWorldPosition, () => sales.CanRecycle(row, column, item),
            () => HandleRecycleRequested(row, column, item))
        { Rewards = rewards });
    }

    /// <summary>
    /// Any former question goes first. The copy takes the board's scale at this moment, and the
    /// dialog gets the same record that OnBoardChanged tests later.
    /// </summary>
    private void Ask(MergeBubbleDialog.PositionData question)
    {
        CloseBubbleDialog();
        asked = question with { ContentScale = contentScaleProvider() };
        GameEntry.UI.OpenUIForm(UIFormType.MergeBubbleDialog, asked, isEnQueue: false);
    }

    /// <summary>
    /// Forgets the question before closing, so a board change during the closing finds nothing left
    /// to close.
    /// </summary>
    private void CloseBubbleDialog()
    {
        asked = null;
        GameEntry.UI.CloseUIForm(UIFormType.MergeBubbleDialog);
    }

    /// <summary>
    /// The dialog has checked the question and closed itself before this runs. Results other than
    /// the two cases pass without sound or message.
    /// </summary>
    private void HandleBuyRequested(int row, int column)
    {
        switch (bubbles.TryPurchase(row, column))
        {
            case MergeBubblePurchaseResultType.Success:
                GameEntry.Sound.PlaySound(PurchaseSound);
                break;
            case MergeBubblePurchaseResultType.NotEnoughCoin:
                UIManager.OpenNotEnoughCoinDialog(UIFormType.MergeBubbleDialog, isShowBottom: false);
                break;
        }
    }

    /// <summary>
    /// The sale can still fail here, and then nothing is shown. The rewards shown come from the
    /// sale itself, not from the list offered in the question.
    /// </summary>
    private void HandleRecycleRequested(int row, int column, MergeItemRuntimeData item)
    {
        if (!sales.TryRecycle(row, column, item, out var rewards)) return;
        var hasNoPack = ItemManager.IsHaveNoPackReward(rewards);
        UIManager.PopRewards("", MergeItemRecycleUseCase.RewardSource, rewards, isEnQueue: false,
            playExitAnima: hasNoPack, skipClaimReward: true,
            overrideExitAnimation: hasNoPack);
    }

    /// <summary>
    /// A merge elsewhere leaves the question open, as its thing is still in place.
    /// </summary>
    private void OnBoardChanged(MergeBoardChangeSet change)
    {
        // When the rows move on, the question would point at another thing.
        if (asked is not null && (change.ViewportChanged || !asked.IsRequestValid())) CloseBubbleDialog();
    }
}
