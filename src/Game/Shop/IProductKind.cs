namespace LumoGame;

/// <summary>
/// What a feature knows of the products it stands behind. It lives with its feature, and is found by itself. A product
/// without one is sold only if it holds nothing but plain goods.
/// </summary>
public interface IProductKind
{
    bool Includes(DRShop row);

    /// <summary>It would still bring this player something, and she may buy it now.</summary>
    bool HasUse(DRShop row);

    /// <summary>The text by which its offer calls it now.</summary>
    string NameOf(DRShop row) => row.Name;

    /// <summary>What the store's sheet lists.</summary>
    List<RewardItem> GoodsOf(DRShop row) => row.Rewards();

    /// <summary>It was just counted as bought; its goods follow.</summary>
    void OnBought(DRShop row) { }
}
