namespace Merge;

/// <summary>
/// Asks the player what to do with a bubble that she has tapped, or with a thing that she may sell, and does it.
/// The question goes when the board changes under it.
/// </summary>
/// <param name="contentScaleProvider">How large the board is drawn just now.</param>
internal sealed class MergeBubbleInteractionBridge(MergeBoardModel board, string shopAssetPrefix, IMergeBubbleUseCase bubbles,
    IMergeItemRecycleUseCase sales, Func<float> contentScaleProvider)
{
    private const int PurchaseSound = 3103;

    private MergeBubbleDialog.PositionData? asked;
    private bool isActive;

    public bool IsActive
    {
        get => isActive;
        set
        {
            if (isActive == value) return;
            isActive = value;
            var events = GameEntry.Event;
            if (value)
            {
                events.Subscribe(MergeBubbleClickedEventArgs.EventId, OnBubbleClicked);
                events.Subscribe(MergeItemRecycleClickedEventArgs.EventId, OnRecycleClicked);
                board.Changed += OnBoardChanged;
                return;
            }
            events.Unsubscribe(MergeBubbleClickedEventArgs.EventId, OnBubbleClicked);
            events.Unsubscribe(MergeItemRecycleClickedEventArgs.EventId, OnRecycleClicked);
            board.Changed -= OnBoardChanged;
            Close();
        }
    }

    private void OnBubbleClicked(object? sender, FrameworkEventArgs args)
    {
        if (args is not MergeBubbleClickedEventArgs clicked || clicked.ShopId != board.ShopId) return;
        var (row, column) = clicked.Coordinate;
        if (!board.TryGetBubbleCell(row, column, out var cell)) return;
        var item = cell.Item!;
        Ask(new(shopAssetPrefix, clicked.AnchorWorldPosition, () => board.GetCell(row, column)?.Item == item, () => bubbles.TryRemove(row, column))
        {
            Bubble = item.BubbleState,
            BuyRequested = () => Buy(row, column),
        });
    }

    private void OnRecycleClicked(object? sender, FrameworkEventArgs args)
    {
        if (args is not MergeItemRecycleClickedEventArgs clicked || clicked.ShopId != board.ShopId) return;
        var ((row, column), item) = (clicked.Coordinate, clicked.Item!);
        if (!sales.TryGetRewards(row, column, item, out var rewards)) return;
        Ask(new(shopAssetPrefix, clicked.AnchorWorldPosition, () => sales.CanRecycle(row, column, item), () => Sell(row, column, item)) { Rewards = rewards });
    }

    private void Ask(MergeBubbleDialog.PositionData question)
    {
        Close();
        asked = question with { ContentScale = contentScaleProvider() };
        GameEntry.UI.OpenUIForm(UIFormType.MergeBubbleDialog, asked, isEnQueue: false);
    }

    private void Close()
    {
        asked = null;
        GameEntry.UI.CloseUIForm(UIFormType.MergeBubbleDialog);
    }

    private void Buy(int row, int column)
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

    private void Sell(int row, int column, MergeItemRuntimeData item)
    {
        if (!sales.TryRecycle(row, column, item, out var rewards)) return;
        var hasNoPack = !rewards.Exists(static reward => reward.IsPack());
        UIManager.PopRewards("", MergeItemRecycleUseCase.RewardSource, rewards, isEnQueue: false, playExitAnima: hasNoPack, skipClaimReward: true,
            overrideExitAnimation: hasNoPack);
    }

    private void OnBoardChanged(MergeBoardChangeSet change)
    {
        if (asked is not null && !asked.IsRequestValid()) Close();
    }
}
