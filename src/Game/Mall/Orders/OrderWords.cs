/*
 * Debug commands and situation words that put the mall's orders into a chosen state. Each calls
 * Open first, so that the counters are there to work on, and then changes the stock, the points or
 * the guide's record. The two that set points answer with text made by Told.
 */
namespace LumoGame;

internal static class OrderWords
{
    private const int StoresForAllCounters = 106, NearlyThere = 5;
    private const string Lesson = "order-lesson";

    private static MallOrders Orders => DodOvavManager.Instance.Topics.Orders;

    [SituationWord("orders", "customers wait at all counters, and whatever they ask for is in stock")]
    [Command("orders", "Fill all orders", DebugDialog.DodOvavGroup)]
    private static void FillStock()
    {
        Open();
        // Each order adds its goods on top of the stock, so two counters that want 2 and 3 of a
        // product ask for 5 more in total.
        foreach (var goods in Orders.LookAtAll().SelectMany(static order => order.Items))
            DodOvavManager.Instance.TryAddWarehouseProduct(goods.ProductId, goods.Count, out _);
    }

    [SituationWord("order-points", "this week's deliveries have earned so many points")]
    [Command("order-points", "Set order points", DebugDialog.DodOvavGroup)]
    private static string SetDodOvavOrderServicePoints(int points)
    {
        Open();
        // Arguments are evaluated from left to right, so the call has filled both out values
        // before they are passed on.
        return Told(Orders.SetOrderServicePointsForDebug(points, out var current, out var final), current, final);
    }

    [SituationWord("order-finale",
        "all chests of the week but the last are emptied, and that one lacks so many points")]
    [Command("order-finale", "5 points to the last chest", DebugDialog.DodOvavGroup)]
    private static string SetDodOvavOrderBeforeFinalReward(int missing = NearlyThere)
    {
        Open();
        return Told(Orders.SetOrderBeforeFinalRewardForDebug(missing, out var current, out var final), current, final);
    }

    [SituationWord(Lesson, "the player has not delivered anything yet")]
    private static void AwaitLesson()
    {
        Open();
        Orders.Record.FirstGuideState = DodOvavOrderFirstGuideState.None;
        Orders.Record.FirstGuideSlotId = 0;
    }

    /// <summary>
    /// Gives "40/100" for 40 of 100 points; a failed call becomes an exception instead of an
    /// answer.
    /// </summary>
    private static string Told(bool isSet, int points, int most) =>
        isSet ? $"{points}/{most}" : throw new FormatException("There are no chests");

    private static void Open()
    {
        // A mall that already has orders is left at its present stage.
        if (!Orders.IsUnlocked) new Situation($"mall {StoresForAllCounters}").ApplyNow();
    }
}
