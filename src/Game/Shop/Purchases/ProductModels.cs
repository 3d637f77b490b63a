using System.Globalization;
using System.Text.RegularExpressions;

namespace LumoGame;

/// <summary>A product of the catalogue, and who hands it out.</summary>
public sealed record IAPProductData(
    string productId, int productType, IAPOrderModel orderModel, IAPPurchaseHandleCode purchaseHandleCode);

public sealed record IAPOrderModel(string PurchaseId, double price, List<RewardItem>? rewardItems, string Scene = "");

/// <summary>What a product costs in the player's country, and what it cost before the discount.</summary>
public sealed record LocalPriceData(
    string isoCurrencyCode, double price, double original_price, string price_string, string original_price_string)
{
    /// <summary>Only then is there a former price worth striking out.</summary>
    public bool IsReduced => original_price > price;

    private PriceStyle Style => new(price_string, price);

    /// <summary>Another amount as the store writes this one.</summary>
    public string Written(double amount) => Style.Write(amount);

    /// <summary>The same price, reduced from another.</summary>
    public LocalPriceData ReducedFrom(double former)
    {
        var style = Style;
        var rounded = Math.Round(former, style.Cents, MidpointRounding.AwayFromZero);
        return this with { original_price = rounded, original_price_string = style.Write(rounded) };
    }
}

/// <summary>A product that the game knows without the shop table.</summary>
public sealed record IAPLocalProduct(string ProductId, float Price, float OriginPrice)
{
    public enum ProductType { Goods }

    public ProductType Type;
    public int DiamondCount, CoinCount, StepCount;
    public int BombNum, ColorBombNum, HorizontalBombNum, VerticalBombNum, MagicWandNum;
    public float LiveNoConsumeDuration;
    public string Discount = "";

    public static class Utils
    {
        public const string
            kNewPlayersGift = "amorel.new.players.gift1_1",
            KNewPlayersGiftExp = "amorel.new.players.gift2_v1_99";

        private static readonly IReadOnlyDictionary<string, IAPLocalProduct> Dict =
            new[] { Welcome(kNewPlayersGift, .99f, 7), Welcome(KNewPlayersGiftExp, 1.99f, 2) }
                .ToDictionary(static product => product.ProductId);

        public static IAPLocalProduct? Find(string? productId) => Dict.GetValueOrDefault(productId ?? "");

        public static List<string> KeyList() => [.. Dict.Keys];

        private static IAPLocalProduct Welcome(string id, float price, int bombs) => new(id, price, OriginPrice: 30.99f)
        {
            DiamondCount = 2000, LiveNoConsumeDuration = 1800,
            BombNum = bombs, ColorBombNum = bombs, HorizontalBombNum = bombs, VerticalBombNum = bombs,
        };
    }
}

[StandsReady]
public sealed class IAPProductModel
{
    public List<IAPProductData> products = [];
}

/// <summary>Can keep a catalogue between runs; the game builds its own at every start.</summary>
[StandsReady]
public sealed class IAPProductProxy(string proxyName) : BaseProxy<IAPProductModel>(proxyName, static () => new())
{
    public void AddProduct(IAPProductData product)
    {
        if (Model.products.TrueForAll(known => known.productId != product.productId))
            Change(model => model.products.Add(product));
    }
}

public static class CommercialConstant
{
    public const int LEVEL1 = 16, LEVEL2 = 64;
}
