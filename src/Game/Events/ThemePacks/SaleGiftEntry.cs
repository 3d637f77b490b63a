/*
 * Describes a hub entry, marked NotBuilt, that refreshes on SalesDialogPurchased.
 */
namespace LumoGame;

[NotBuilt]
public sealed class SaleGiftEntry : EventEntry<SaleGiftEntry>
{
    protected override int[] RefreshedBy => [Constant.Event.SalesDialogPurchased];
}
