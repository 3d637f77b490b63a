/*
 * Opens the shop in twelve game states, first at the store's own prices and then in yen, and
 * writes one line per state to a text file. A line holds the state, the cells noted as best value,
 * the cells in tree order with a plus where a first gift is due, and the lucky spin rule.
 */
namespace Game.Tests.Shop;
public sealed class ProbeTests : ShopGame
{
    [Fact]
    public void Days()
    {
        var lines = new List<string>();
        foreach (var yen in new[] { false, true })
        foreach (var s in new[] { "level 1", "level 8", "level 20", "level 31, day 4", "level 40, day 5", "level 40, day 10", "level 60, day 13", "level 75, day 16", "level 151, day 31, photos 0", "level 40, day 34, bought 3 3 3 4 4 4 14 15 24", "level 40, day 55, bought 7 8 10 11 13", "level 200, day 60, bought 1 2 3 4 5 6 7 14 15 17 18 19 24" })
        {
            StartAs(s); AwaitStore();
            if (yen)
            {
                ServiceSettings.Current.Store = new StoreSettings { Currency = "JPY", Sign = "¥", Rate = 150m, Decimals = 0 };
                // The provider is initialised again after the settings change and before the shop
                // opens, so the cells are built with yen prices.
                Purchases.Provider.Initialize(Purchases, [.. ShopManager.Instance.shopList.Select(static row => new ProductDefinition(row.PurchaseId, false, (decimal)row.Price))]);
                Host.Run(.2f);
            }
            game.Play("tap DiamondCurrentCell, wait 1");
            var cells = GameEntry.UI.GetForms<ShopDialog>().Single().Node.FindAll<ProductCell>();
            var best = cells.Where(c => c.noteTxt.Alive() && c.noteTxt.Node.ActiveInTree && c.noteTxt.Text == "Best value").Select(c => c.data!.Id);
            lines.Add($"{s}|{string.Join(",", best)}|{string.Join(" ", cells.Select(c => c.data!.Id + (ShopManager.Instance.FirstGiftOf(c.data!) > 0 ? "+" : "")))}|{LuckySpinChances.GreatRule}");
        }
        // WriteAllLines replaces an earlier file but does not create the folder, which must exist.
        File.WriteAllLines("/tmp/reviewsell/days.txt", lines);
    }
}
