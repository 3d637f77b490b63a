namespace LumoGame;

/// <summary>What every selling screen reads from a row of the shop table, and how it shows that.</summary>
public static class ShopRowExtensions
{
    public static LocalPriceData LocalPrice(this DRShop row) =>
        IAPManager.Instance.GetLocalPriceInfo(row.PurchaseId, row.Price, row.OriginPrice);

    /// <summary>What all of them cost together, written like the price of one.</summary>
    public static string TotalPrice(this List<DRShop> rows)
    {
        var prices = rows.ConvertAll(LocalPrice);
        return prices is [var first, ..] ? first.Written(prices.Sum(static price => price.price)) : "";
    }

    /// <summary>A list of the caller's own.</summary>
    public static List<RewardItem> Rewards(this DRShop row) => ShopManager.Instance.HandleRewardStr(row.Reward) ?? [];

    public static bool Is(this DRShop row, ShopType type) => row.Type == (int)type;

    public static bool IsCurrency(this RewardItem reward) =>
        reward.rewardID is Constant.Item.Diamond or Constant.Item.Coin;

    /// <summary>Lives, money, tools and times: there is always a use for more of them.</summary>
    public static bool IsPlain(this RewardItem reward) =>
        reward.rewardID is (>= Constant.Item.Live and <= Constant.Item.BoardColorBomb)
            or (>= Constant.Item.Live_Limit and <= Constant.Item.limit_coin_up25);

    /// <summary>Nothing for no reward.</summary>
    public static string AmountText(this RewardItem? reward) => $"{reward?.rewardNum}";

    /// <summary>Writes a mark of the table on a tag: the text of its key, or without one its own words.</summary>
    public static void ShowMark(this Label words, string own, string key = "") =>
        words.ShowTag(Unescaped(key.Length > 0 ? key.ToLocalizedString() : own));

    /// <summary>The table writes a line break as a backslash and an n.</summary>
    public static string Unescaped(string text) => text.Replace("\\n", "\n");

    /// <summary>A tag without words is hidden.</summary>
    public static void ShowTag(this Label words, string text)
    {
        words.Text = text;
        words.Node.Parent!.Active = text.Length > 0;
    }

    /// <summary>A text with prices in it. It follows them, as all that is shown by these methods.</summary>
    public static void ShowPrices(this Label label, Func<string> text) =>
        IAPManager.Instance.ShowPrices(label.Node, () => label.Text = text());

    public static void ShowPrice(this Label label, DRShop? row) =>
        label.ShowPrices(() => row?.LocalPrice().price_string ?? "");

    /// <summary>Strikes the former price out. It is hidden without a reduction, and without a row.</summary>
    public static void ShowFormerPrice(this Label label, DRShop? row) =>
        IAPManager.Instance.ShowPrices(label.Node, () =>
        {
            var price = row?.LocalPrice();
            label.Node.Active = price?.IsReduced == true;
            label.Text = price?.original_price_string ?? "";
        });
}
