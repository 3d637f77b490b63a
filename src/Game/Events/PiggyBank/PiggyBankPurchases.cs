namespace LumoGame;

/// <summary>The shop grants what a pack holds; the bank notes the purchase, and is broken on the screen.</summary>
public sealed class PiggyBankPurchases : IStoreProductRule, IProductKind
{
    public bool Includes(DRShop row) => row.Is(ShopType.piggy_bank);

    public bool HasUse(DRShop row) => !PiggyBankManager.Instance.WasPackBought(row.Id);

    public UIFormType? PopupOf(DRShop row) => Includes(row) ? UIFormType.PiggyBankBreakDialog : null;

    public void OnGranted(DRShop row)
    {
        if (Includes(row)) PiggyBankManager.Instance.MarkBought(row.Id);
    }
}
