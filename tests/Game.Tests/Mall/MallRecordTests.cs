/*
 * Writes damaged or outdated records into the store and checks what the manager makes of them at
 * the next start. Damage replaces the saved text, a restart makes the game read it, and the tests
 * then look at the repaired state through Mall and Floor. The game has to go on from there, so a
 * store's opening is also tried on the repaired record.
 */
namespace Game.Tests.Mall;

public sealed class MallRecordTests() : HomeGame("level 40")
{
    private const string Key = DodOvavManager.SaveKey;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private static DRDodOvavFloor Floor => Mall.TryGetCurrentFloorConfig(out var floor)
        ? floor
        : throw new InvalidOperationException("No floor can be built");

    /// <summary>
    /// Text that cannot be read starts over at floor 101. A missing floor id is found again from
    /// level 5, which gives 103 and keeps the progress of 3, and ids beyond the tower end at 108.
    /// </summary>
    [Theory]
    [InlineData("no record", 101, 1)]
    [InlineData("{\"CurrentFloorId\":103,\"CurrentFloorLevel\":5,\"CurrentProgress\":", 101, 1)]
    [InlineData("{\"CurrentFloorId\":0,\"CurrentFloorLevel\":0,\"CurrentProgress\":-4}", 101, 1)]
    [InlineData("{\"CurrentFloorId\":0,\"CurrentFloorLevel\":5,\"CurrentProgress\":3}", 103, 3)]
    [InlineData("{\"CurrentFloorId\":900,\"CurrentFloorLevel\":90}", 108, 1)]
    [InlineData("{\"WarehouseItems\":null,\"OrderData\":null,"
        + "\"ProductionStates\":[null,{\"FloorId\":0},{\"FloorId\":101},{\"FloorId\":101}]}", 101, 1)]
    public void A_damaged_record_stops_neither_the_start_nor_an_event_nor_the_tower(string text, int floor,
        int progress)
    {
        Damage(text);
        Restart();
        Assert.Equal((floor, progress), (Floor.Id, Mall.CurrentProgress));

        Apply("mall-opening");
        Assert.True(Mall.TryPreparePendingStoreOpening(out var opened, out _));
        Assert.Equal(floor, opened.Id);
        // A null left in the list would throw here, and a duplicate would make two.
        Assert.Single(Mall.Data!.ProductionStates, clock => clock.FloorId == floor);
    }

    [Fact]
    public void An_unreadable_record_is_kept_aside_and_told_once()
    {
        Damage("{broken");
        var lines = 0;
        // The host is built by hand so that the counter listens before GoHome. The second TryInit
        // must not add a line.
        game.Dispose();
        game = new GameHost(game.App.Store);
        game.App.Log.Written += line => lines += line.Text.Contains(Key) ? 1 : 0;
        game.GoHome();
        Mall.TryInit();
        Assert.Equal(("{broken", 1), (game.App.Store.GetString(Key + ".broken"), lines));
    }

    [Fact]
    public void A_save_older_than_fame_and_goods_gets_both_for_its_open_stores_and_loses_none_of_its_stock()
    {
        Damage("""
            {"CurrentFloorId":103,"CurrentFloorLevel":5,
             "WarehouseItems":[{"ProductId":101,"Count":5},{"ProductId":0,"Count":9},{"ProductId":101,"Count":7}]}
            """);
        Restart();
        Mall.TryInit();
        Assert.Equal([100, 101, 102], Mall.Data!.CompletedFloorIds);
        Assert.Equal([100, 101, 102], Mall.Data.ProductionStates.Select(static clock => clock.FloorId));
        // The stores bring 55 in all, with level 3 counted as claimed and nothing left pending.
        // Below, 5 + 7 of product 101 become one entry of 12, and product 0 is dropped.
        Assert.Equal((10 + 20 + 25, 3, 0),
            (Mall.Prosperity, Mall.Data.ClaimedProsperityLevel, Mall.Data.PendingProsperityLevel));
        Assert.Equal([new(101, 12)], Mall.GetWarehouseItems());
    }

    /// <summary>
    /// The spare goes too, or the record could be restored from it.
    /// </summary>
    private void Damage(string text)
    {
        game.App.Store.SetString(Key, text);
        game.App.Store.Delete(Key + ".spare");
        game.App.Store.Delete("DodOvav.Analytics.Opened");
    }
}
