namespace Tools;

/// <summary>What she would pay for a button with a price, going by the picture on it as a person does.</summary>
internal sealed class Purse(Random chance, bool isThrifty)
{
    /// <summary>She does not like an empty purse. While the story goes on its tasks keep it empty anyway.</summary>
    private const int SavedCoins = 1500;

    /// <summary>What is asked for hurrying a store, or for another customer.</summary>
    private const int SmallPrice = 200;

    private const double DaysBetweenPurchases = 4;

    private DateTime nextPurchase = DateTime.MinValue;

    public bool Pays(PriceButton price) => SignOf(price) switch
    {
        "" => true,
        "film" => chance.Next(3) > 0,
        "coin" => PaysCoins(SmallPrice),
        "diamond" => chance.Next(3) == 0,
        _ => WantsToBuy,
    };

    public bool PaysCoins(int price) =>
        Player.CoinCount >= price + (Player.IsReachAllStroyEnd ? SavedCoins : 0);

    /// <summary>She has the store's sheet before her, and decides once more.</summary>
    public bool Confirms()
    {
        if (!WantsToBuy) return false;
        nextPurchase = TimeUtils.Now.AddDays(DaysBetweenPurchases * (.5 + chance.NextDouble()));
        return true;
    }

    private static UserModel Player => ProxyManager.userProxy.Model;

    private bool WantsToBuy => !isThrifty && TimeUtils.Now >= nextPurchase;

    private static string SignOf(PriceButton price)
    {
        var face = price.Get<Image>()?.Sprite?.Name ?? "";
        return price.Sign.Node.Active
            ? Path.GetFileName(price.Sign.Sprite?.Name ?? "")
            : face.Contains("price-money") ? "money" : "";
    }
}
