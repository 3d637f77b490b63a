/*
 * Compares three views of the same rule: which products ShopManager calls useful, which ones the
 * screens sell, and which ones the store agrees to charge for. The first test walks through the
 * home page, collects the products behind the price buttons with TakeOffers, and then orders each
 * useless product to see it refused. The second delivers a purchase while the store's sheet is
 * open and confirms the sheet afterwards. Both start a fresh game for a situation and wait for its
 * store before they order.
 */
namespace Game.Tests.Shop;

/// <summary>Nobody is offered, let alone charged for, what would bring her nothing.</summary>
public sealed class UsefulOnlyTests : ShopGame
{
    /// <summary>
    /// Product ids are joined by spaces in constants, because attributes accept only constant
    /// values. The test splits them again.
    /// </summary>
    private const string RemovalOfAdverts = "28 115 116 117 118 119", Pieces = "112 113 114", LaterPieces = "113 114",
        Upgrade = "145", TimesOfBoosters = "3 8 11 123 126 127",
        MallPasses = "150 151 152 153 154 155 156 157 158 159 160 161";

    private static IEnumerable<BaseDialog> Dialogs => GameEntry.UI.GetForms<BaseDialog>();

    /// <summary>
    /// Use depends on progress: the products in TimesOfBoosters are useless at level 5 but not at
    /// level 6, and 112 becomes useful in the cases from level 151 on.
    /// </summary>
    [Theory]
    [InlineData("level 5", $"{TimesOfBoosters} {Pieces} {Upgrade} {MallPasses}")]
    [InlineData("level 6", $"{Pieces} {Upgrade} {MallPasses}")]
    [InlineData("level 40, day 9, coins 0, diamonds 0, offers", $"{Pieces} {Upgrade} {MallPasses}")]
    [InlineData("level 40, day 20, ad-player, region BR, bought 14",
        $"{RemovalOfAdverts} {Pieces} {Upgrade} {MallPasses}")]
    [InlineData("level 151, day 4, photos 5, photo-pieces 99", $"{LaterPieces} {Upgrade} {MallPasses}")]
    [InlineData("level 151, day 4, photos 6", $"{LaterPieces} {Upgrade} {MallPasses}")]
    [InlineData("level 151, day 4, photos 0", $"{LaterPieces} {Upgrade} {MallPasses}")]
    [InlineData("level 160, day 20, photos 6, pass-bought, spun 12, fortune 82, fortune-bought, mall, mall-pass, "
        + "mall-pass-bought, bought 1 2 3 3 3 4 4 4 7 7 8 8 10 10 11 11 28 31 32 41 53 123 124 125 126 127, offers",
        $"1 2 3 4 7 8 10 11 27 31 32 41 42 43 44 45 46 47 48 49 50 51 52 53 120 121 122 123 124 125 126 127 144 "
        + $"{RemovalOfAdverts} {LaterPieces} {MallPasses}")]
    public void No_screen_at_home_offers_what_is_of_no_use_and_the_store_does_not_ask_for_it(
        string situation, string useless)
    {
        StartAs(situation);
        AwaitStore();
        var expected = useless.Split(' ').Select(int.Parse).Order().ToList();
        Assert.Equal(expected, ShopManager.Instance.shopList.Where(static row => !ShopManager.Instance.HasUse(row))
            .Select(static row => row.Id).Order());

        game.Play("wait 2");
        // Closes the dialogs that came up by themselves, which could lie over the entries that are
        // tapped next.
        var offered = TakeOffers();
        var entries = GameEntry.UI.GetForms<MainPageUI>().Single().Node.FindAll<HomeEntry>()
            .Select(static entry => $"tap {entry.Node.Name}");
        string[] ways = [.. entries, "tap BtnShop", "tap TaskBtn", "tap LiveCurrentCell", "order 14, cancel-purchase"];
        foreach (var way in ways)
        {
            game.Play($"{way}, wait 1.5");
            offered.UnionWith(TakeOffers());
        }
        // Products 5 and 14 must have been seen. Without this, a walk that found no offers at all
        // would pass the next check.
        Assert.Superset(new HashSet<int> { 5, 14 }, offered);
        Assert.Empty(offered.Intersect(expected));

        // Orders each product directly, since no screen offers it, and expects the failure dialog
        // instead of the store's sheet.
        foreach (var id in expected)
        {
            game.Play($"order {id}, until PurchaseFailedDialog");
            TakeOffers();
        }
    }

    [Theory]
    [InlineData("level 40", 2, 27, 28, 41, 53, 144)]
    [InlineData("level 40, day 9", 54)]
    [InlineData("level 40, day 16", 94)]
    [InlineData("level 40, piggy 20", 25, 26)]
    [InlineData("level 40, fortune 82", 120)]
    [InlineData("level 40, spun 11", 52)]
    [InlineData("level 151, day 4, photos 0", 112)]
    [InlineData("level 10, welcome-gift", 1)]
    public void What_arrives_while_the_store_asks_is_not_charged_again(string situation, params int[] products)
    {
        foreach (var id in products)
        {
            // Each product gets a game of its own, so that one purchase cannot make the next
            // product useless.
            StartAs(situation);
            AwaitStore();
            game.Play($"order {id}, until StoreSheet, wait .5");
            // Delivers a signed receipt for the same product while its sheet is open. Confirming
            // the sheet must then leave the count at 1.
            Purchases.ProcessPurchase(
                LocalReceipts.Sign(new(Row(id).PurchaseId, "earlier", (decimal)Row(id).Price, "USD")));
            game.Play("tap ConfirmPurchase, wait 2");
            // The id stands in both tuples only so that a failure tells which product it was.
            Assert.Equal((id, 1), (id, Count(id)));
        }
    }

    /// <summary>Closes all dialogs, also those that come next, and tells what they sold for money.</summary>
    private HashSet<int> TakeOffers()
    {
        HashSet<int> products = [];
        // Closing one dialog may let the next one come, so the loop waits and looks again until
        // none is open.
        for (; Dialogs.Any(); game.Play("wait 1"))
        {
            var prices = Dialogs.SelectMany(static dialog => dialog.Node.FindAll<PriceButton>())
                .Where(static price => price.Button.Interactable);
            // Buttons without a product give null, which OfType drops. The query runs here, before
            // the dialogs are closed.
            products.UnionWith(prices.Select(static price => price.Product?.Id).OfType<int>());
            // ToList takes a copy, because closing changes the set of open dialogs.
            foreach (var dialog in Dialogs.ToList()) dialog.Close(ignoreFade: true);
        }
        return products;
    }
}
