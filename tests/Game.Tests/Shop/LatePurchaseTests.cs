/*
 * Hands receipts straight to the purchase handler, with no order placed by the page, and compares
 * what the player gained with what the screen shows. One test walks the shop table on several
 * pages, the other watches a tool counter inside a running level.
 */
namespace Game.Tests.Shop;

public sealed class LatePurchaseTests : ShopGame
{
    /// <summary>They open something where they were bought, and hold nothing to carry away.</summary>
    private static readonly ShopType[] Licences = [ShopType.fortuneBoost, ShopType.dodOvav_pass];

    [Theory]
    [InlineData("wait 1")]
    [InlineData("start, lesson")]
    [InlineData("tap DiamondCurrentCell, wait 1")]
    [InlineData("tap TownletEntry, wait 2")]
    [InlineData("open DodOvavDialog, wait 2")]
    public void Whatever_row_is_delivered_late_is_granted_once_and_seen_once_on_any_page(string way)
    {
        StartAs("level 112, chapter 8, mall 103, town");
        AwaitStore();
        game.Play(way);
        List<string> wrong = [];
        foreach (var row in ShopManager.Instance.shopList.ToList())
        {
            var (purchase, before) = (Receipt(row), Belongings.Now());
            Purchases.ProcessPurchase(purchase);
            // The same receipt goes in twice, so a second grant would make the gain larger than
            // what is shown.
            Purchases.ProcessPurchase(purchase);
            var gained = Belongings.Gained(before);
            // A gain gets up to ten seconds to appear; without one, a short run is enough.
            Host.RunUntil(() => Belongings.Shown().Length > 0, gained.Length > 0 ? 10 : .1f);
            var shown = Belongings.Shown();
            // The right side reads as (gained is empty) != (row is a licence): a licence must gain
            // nothing and other rows something.
            if (shown != gained || gained.Length == 0 != Licences.Contains((ShopType)row.Type))
                wrong.Add($"{row.Id}: {gained} is shown as {shown}");
            // Left open, this popup would be read as the next row's.
            foreach (var popup in GameEntry.UI.GetForms<PurchaseSuccessDialog>()) popup.Close(ignoreFade: true);
        }
        Assert.None(wrong);
    }

    [Fact]
    public void A_level_counts_the_tools_that_come_late()
    {
        game.Play("start, lesson");
        var brush = MatchGameScene.Instance.gameUi.GetBottomBooster(BoosterType.ColorBomb);
        Assert.False(brush.amountGroup.Active);
        Purchases.ProcessPurchase(Receipt(Row(16)));
        Assert.Equal((true, "3"), (brush.amountGroup.Active, brush.amountText.Text));
    }

    private static PurchaseEventArgs Receipt(DRShop row) =>
        LocalReceipts.Sign(new(row.PurchaseId, $"{Guid.NewGuid()}", (decimal)row.Price, "USD"));
}
