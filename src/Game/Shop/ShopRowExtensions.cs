namespace LumoGame;

/// <summary>What every selling screen reads from a row of the shop table.</summary>
public static class ShopRowExtensions
{
    public static LocalPriceData LocalPrice(this DRShop row) =>
        IAPManager.Instance.GetLocalPriceInfo(row.PurchaseId, row.Price, row.OriginPrice);

    /// <summary>A list of the caller's own.</summary>
    public static List<RewardItem> Rewards(this DRShop row) => ShopManager.Instance.HandleRewardStr(row.Reward) ?? [];

    public static bool Is(this DRShop row, ShopType type) => row.Type == (int)type;

    public static bool IsCurrency(this RewardItem reward) => reward.rewardID is Constant.Item.Diamond or Constant.Item.Coin;

    /// <summary>The words of a tag: the text of that key, or without a key the row's own.</summary>
    public static string TagText(string own, string key = "") =>
        (key.Length > 0 ? key.ToLocalizedString() : own).Replace("\\n", "\n");
}
