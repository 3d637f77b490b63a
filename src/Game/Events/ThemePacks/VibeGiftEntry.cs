namespace LumoGame;

[NotBuilt]
public sealed class VibeGiftEntry : EventEntry<VibeGiftEntry>
{
    protected override int[] RefreshedBy => [Constant.Event.SalesDialogPurchased];
}
