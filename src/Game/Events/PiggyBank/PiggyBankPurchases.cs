namespace LumoGame;

/// <summary>The shop grants what a pack holds; the bank notes the purchase, and is broken on the screen.</summary>
public sealed class PiggyBankPurchases : IStoreProductRule
{
    public UIFormType? PopupOf(DRShop row) => row.Is(ShopType.piggy_bank) ? UIFormType.PiggyBankBreakDialog : null;

    public void OnGranted(DRShop row)
    {
        if (row.Is(ShopType.piggy_bank)) PiggyBankManager.Instance.MarkBought(row.Id);
    }
}
