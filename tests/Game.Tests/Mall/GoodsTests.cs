/*
 * Checks how finished goods get from a store's bubble into the warehouse. The fixture has goods
 * ready at floor 101; a tap books them into the stock at once, while the flight to the warehouse
 * is only a picture that ends later. Once nothing is ready, the same bubble opens the dialog for
 * hurrying production instead.
 */
namespace Game.Tests;

public sealed class GoodsTests() : HomeGame("mall 102 5, mall-ready")
{
    private const int Florist = 101, Bouquets = 101, Batch = 4;

    private static DodOvavPanel Panel => GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel;

    private static DodOvavFloorProductionView Bubble => Panel.Floors.GetFloorViewById(Florist)!.Production;

    private static int Stored => DodOvavManager.Instance.GetWarehouseProductCount(Bouquets);

    [Fact]
    public void A_tap_fetches_what_is_ready_and_only_once()
    {
        game.Play("open DodOvavDialog, wait 1");
        Assert.True(Bubble.RedPoint.Active);
        // The second tap may neither book another batch nor start a second flight. Stock is
        // already 4 while the one flight is still in the air.
        game.Play("tap FloristFloor_3/Room, tap FloristFloor_3/Room");
        Assert.Equal((Batch, 1, false), (Stored, Panel.ProductFlights.Count, Bubble.RedPoint.Active));
        Bubble.Bubble.Click();
        Assert.Equal((Batch, true), (Stored, IsOpen(UIFormType.DodOvavProductionAccelerateDialog)));
        Host.Run(3);
        Assert.Equal(0, Panel.ProductFlights.Count);
    }

    /// <summary>
    /// The larger two units are kept and the rest is cut off, not rounded: 7530 s is 2 h 5 min 30 s
    /// and reads 2h05m. The second unit is padded to two digits; under a minute one unit is left.
    /// </summary>
    [Theory]
    [InlineData(7530, "2h05m")]
    [InlineData(2949, "49m09s")]
    [InlineData(31, "31s")]
    public void A_bubble_tells_the_time_until_its_goods_are_ready_in_two_units(int seconds, string left)
    {
        Apply($"mall 102 5, mall-ready {seconds}s");
        game.Play("open DodOvavDialog, wait 1");
        Assert.Equal(left, Bubble.TimeLeft.Text);
    }

    [Fact]
    public void A_double_tap_on_the_bubble_fetches_and_does_not_ask_to_hurry_the_next_batch()
    {
        game.Play("open DodOvavDialog, wait 1");
        var bubble = Bubble.Bubble.Node;
        Host.Tap(bubble, 2);
        // After this pause a tap counts as a new one and opens the dialog.
        Host.Run(.3f);
        Assert.Equal((Batch, false), (Stored, IsOpen(UIFormType.DodOvavProductionAccelerateDialog)));
        Host.Tap(bubble);
        Assert.True(IsOpen(UIFormType.DodOvavProductionAccelerateDialog));
    }

    [Fact]
    public void A_flight_ends_with_its_page_and_tells_nothing()
    {
        var arrived = 0;
        game.Play("open DodOvavDialog, wait 1");
        // Panel and product are kept in locals, since the properties look for an open dialog and
        // this one is left below.
        var (panel, source) = (Panel, Bubble.Product);
        panel.ProductFlights.PlayProductFlyToWarehouse(source.Sprite, source.Node, () => arrived++);
        Host.Run(.9f);
        Assert.Equal(1, arrived);
        panel.ProductFlights.PlayProductFlyToWarehouse(source.Sprite, source.Node, () => arrived++);
        Host.Run(.3f);
        // Leaving at .3 s cuts the second flight: its callback stays silent, so arrived remains 1,
        // and the warehouse icon must be back at scale 1.
        game.Play("tap HomeBtn, wait 2");
        Assert.Equal((1, 0, 1), (arrived, panel.ProductFlights.Count, panel.Header.Warehouse.Node.Scale));
    }
}
