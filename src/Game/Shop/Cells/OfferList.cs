namespace LumoGame;

/// <summary>A feature's special offer. It lives with its feature, and is found by itself.</summary>
public interface IShopOffer
{
    /// <summary>None while there is nothing to sell.</summary>
    DRShop? Row { get; }

    /// <summary>It takes the place of the shop's own first offer; others stand behind that.</summary>
    bool Leads => false;

    /// <summary>It stands at the foot of the task list, and not in the shop.</summary>
    bool IsForTasks => false;

    /// <summary>An entry of its own stands on the hub, in place of the sale's.</summary>
    bool ReplacesSale => false;

    /// <summary>A layout with an <see cref="IOfferCell"/> at its root.</summary>
    string Template => OfferList.UsualCell;
}

public interface IOfferCell
{
    void RefreshUI(DRShop model, Action? clickPurchaseAction = null, Action? purchaseSuccessAction = null);
}

/// <summary>A column of special offers, each in the cell that its feature wants.</summary>
public sealed class OfferList : Component
{
    public const string UsualCell = "shop/ShopItemProCell";

    private readonly List<(string Template, Node Cell)> cells = [];

    private static ShopManager Shop => ShopManager.Instance;

    /// <summary>The shop's first offer, those of the features, then the offer of coins.</summary>
    public List<DRShop> ForShop()
    {
        var own = Shop.GetCurrentSpecialOffers()
            .ToLookup(static row => row.Id == StaticShopItemID.Coins_Offers);
        var others = Shop.FeatureOffers.Where(static offer => offer is { Leads: false, IsForTasks: false })
            .Select(static offer => offer.Row).OfType<DRShop>().Where(Shop.HasUse);
        return [.. own[false], .. others, .. own[true]];
    }

    public void Show(IEnumerable<DRShop> rows, Action<int>? clicked = null, Action<int>? bought = null)
    {
        foreach (var (_, cell) in cells) cell.Active = false;
        foreach (var (index, row) in rows.Index())
        {
            var cell = Take(Shop.FeatureOffers.FirstOrDefault(offer => offer.Row == row)?.Template ?? UsualCell);
            cell.Active = true;
            cell.SiblingIndex = index;
            cell.Get<IOfferCell>()!.RefreshUI(row, () => clicked?.Invoke(row.Id), () => bought?.Invoke(row.Id));
        }
        Node.Active = cells.Exists(static made => made.Cell.Active);
    }

    private Node Take(string template)
    {
        var spare = cells.FindIndex(made => made.Template == template && !made.Cell.Active);
        if (spare < 0) cells.Add((template, Node.App.Templates.Make(template, Node)));
        return cells[spare < 0 ? ^1 : spare].Cell;
    }
}
