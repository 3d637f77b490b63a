namespace LumoGame;

public sealed class PurchaseRetainDialog : BaseDialog
{
    public sealed record Data(DRShop shopData, Action<int> onConfirmPurchase);
}
