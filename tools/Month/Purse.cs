namespace Tools;

/// <summary>What she would pay for a button with a price, going by the picture on it as a person does.</summary>
internal sealed class Purse(Random chance, bool isThrifty)
{
    /// <summary>
    /// While the story goes on its tasks come first; only what lies above this is spent on other things.
    /// </summary>
    private const int SavedCoins = 1500;

    private const double DaysBetweenPurchases = 4;

    private DateTime nextPurchase = DateTime.MinValue;

    public bool Pays(PriceButton price) => SignOf(price) switch
    {
        "" => true,
        "film" => chance.Next(3) > 0,
        "coin" => ProxyManager.userProxy.Model.CoinCount > SavedCoins,
        "diamond" => chance.Next(3) == 0,
        _ => WantsToBuy,
    };

    /// <summary>She has the store's sheet before her, and decides once more.</summary>
    public bool Confirms()
    {
        if (!WantsToBuy) return false;
        nextPurchase = TimeUtils.Now.AddDays(DaysBetweenPurchases * (.5 + chance.NextDouble()));
        return true;
    }

    private bool WantsToBuy => !isThrifty && TimeUtils.Now >= nextPurchase;

    private static string SignOf(PriceButton price)
    {
        var face = price.Get<Image>()?.Sprite?.Name ?? "";
        return price.Sign.Node.Active
            ? Path.GetFileName(price.Sign.Sprite?.Name ?? "")
            : face.Contains("price-money") ? "money" : "";
    }
}
