/*
 * Decides whether a merge yields a bubble, and ends bubbles by expiry, removal or purchase. The
 * board holds the bubbles and changes them; the code here supplies time, chance, price and the gem
 * that takes the place of an expired or removed bubble. Removal, purchase and HasBubbleAt first
 * resolve whatever has expired, so even a query can change the board.
 */
namespace Merge;

/// <summary>Bubbles from the merge that makes them until they are bought, popped or expired.</summary>
public sealed class MergeBubbleUseCase(MergeBoardModel board, IMergeItemCatalog itemCatalog,
    IMergeGameplayOutput output, IMergeCurrencyGateway currencyGateway, IMergeTimeSource timeSource,
    IMergeRandomSource randomSource, int durationSeconds) : IMergeBubbleUseCase
{
    private readonly int duration = durationSeconds > 0
        ? durationSeconds
        : throw new ArgumentOutOfRangeException(nameof(durationSeconds));
    private long lastCheck;

    /// <summary>
    /// Skips the board while the clock still shows the second of the last check, so it can be
    /// called often; true means that the board changed. One discovery is reported however many
    /// bubbles expired, since they turn into the same item.
    /// </summary>
    public bool TickExpiration()
    {
        var now = timeSource.GetUtcNowUnixSeconds();
        if (now == lastCheck) return false;
        lastCheck = now;
        if (!board.TryResolveExpiredBubbleItems(now, CreateBubbleDiamondReplacement)) return false;
        output.DiscoverCollectionItem(board.ShopId, itemCatalog.ExpiredBubbleReplacementItemId);
        return true;
    }

    public void ResolveExpiredImmediately()
    {
        // Forgets the last check, because a tick in this same second would otherwise return before
        // it looks at the board.
        lastCheck = 0;
        TickExpiration();
    }

    public bool HasBubbleAt(int rowIndex, int columnIndex) => BubbleAt(rowIndex, columnIndex) is not null;

    public bool TryRemove(int rowIndex, int columnIndex)
    {
        if (BubbleAt(rowIndex, columnIndex) is not { } item) return false;
        var gem = CreateBubbleDiamondReplacement(item);
        if (!board.TryConvertBubbleToLevelOneDiamond(rowIndex, columnIndex, gem)) return false;
        output.DiscoverCollectionItem(board.ShopId, gem.ItemId);
        return true;
    }

    public MergeBubblePurchaseResultType TryPurchase(int rowIndex, int columnIndex)
    {
        if (BubbleAt(rowIndex, columnIndex) is not { BubbleState.NeedCoin: var price })
            return MergeBubblePurchaseResultType.BubbleUnavailable;
        if (!currencyGateway.IsAvailable) return MergeBubblePurchaseResultType.CurrencyUnavailable;
        if (currencyGateway.CoinCount < price) return MergeBubblePurchaseResultType.NotEnoughCoin;
        // Coins go only after the board has unlocked the item, so a refused unlock costs nothing.
        if (!board.TryUnlockBubbleItem(rowIndex, columnIndex)) return MergeBubblePurchaseResultType.BubbleUnavailable;
        currencyGateway.AddCoin(-price);
        return MergeBubblePurchaseResultType.Success;
    }

    public MergeItemRuntimeData CreateBubbleDiamondReplacement(MergeItemRuntimeData bubbleItem)
    {
        if (!bubbleItem.IsBubble) throw new ArgumentException(SupplyMessages.OnlyBubbles, nameof(bubbleItem));
        // The configured item must be of type C and level 1; anything else throws.
        return itemCatalog.TryCreateRuntimeItem(itemCatalog.ExpiredBubbleReplacementItemId, out var gem)
            && gem is { ItemType: MergeItemType.C, Level: 1 }
                ? gem
                : throw new InvalidOperationException(ItemMessages.NoGem);
    }

    public MergeItemRuntimeData? CreateBubbleForMerge(MergeItemRuntimeData mergedItem)
    {
        if (mergedItem.ItemType != MergeItemType.A) return null;
        if (!itemCatalog.TryGetDefinition(mergedItem.ItemId, out var row))
            throw new InvalidOperationException(ItemMessages.NoResult(mergedItem.ItemId));
        if (row.BubbleProbability <= 0) return null;
        var draw = randomSource.NextDouble();
        if (draw is not (>= 0 and < 1)) throw new InvalidOperationException(SupplyMessages.WrongDraw(draw));
        // With a probability of 0.25 a draw of 0.1 makes a bubble and 0.25 does not; a probability
        // of 1 makes one each time. An expiry time that overflows throws instead of wrapping.
        return draw < row.BubbleProbability
            ? MergeItemRuntimeData.CreateWithBubble(mergedItem.ItemId, MergeItemType.A, mergedItem.Level,
                checked(timeSource.GetUtcNowUnixSeconds() + duration), row.NeedCoin)
            : null;
    }

    /// <summary>A bubble whose time is over is none.</summary>
    private MergeItemRuntimeData? BubbleAt(int row, int column)
    {
        ResolveExpiredImmediately();
        return board.TryGetBubbleCell(row, column, out var cell) ? cell.Item : null;
    }
}
