namespace LumoGame;

internal static class OrderWords
{
    private const int StoresForAllCounters = 106, NearlyThere = 5;
    private const string Lesson = "order-lesson";

    private static MallOrders Orders => DodOvavManager.Instance.Topics.Orders;

    private static List<DRDodOvavOrderReward> Chests =>
        [.. GameEntry.DataTable.Rows<DRDodOvavOrderReward>().OrderBy(static chest => chest.RequiredServicePoint)];

    [SituationWord("orders", "customers wait at all counters, and whatever they ask for is in stock")]
    [Command("orders", "Fill all orders", DebugDialog.DodOvavGroup)]
    private static void FillStock()
    {
        Open();
        foreach (var goods in Orders.LookAtAll().SelectMany(static order => order.Items))
            DodOvavManager.Instance.TryAddWarehouseProduct(goods.ProductId, goods.Count, out _);
    }

    [SituationWord("order-points", "this week's deliveries have earned so many points")]
    [Command("order-points", "Set order points", DebugDialog.DodOvavGroup)]
    private static string SetPoints(int points)
    {
        Open();
        if (!Orders.TrySetPoints(points)) throw new FormatException("There are no chests");
        return $"{Orders.Record.ServicePoints}/{Chests[^1].RequiredServicePoint}";
    }

    [SituationWord("order-finale", "all chests of the week but the last are emptied, and that one lacks so many points")]
    [Command("order-finale", "5 points to the last chest", DebugDialog.DodOvavGroup)]
    private static string GoToLastChest(int missing = NearlyThere)
    {
        Open();
        Orders.Record.ClaimedRewardIds = [.. Chests.SkipLast(1).Select(static chest => chest.Id)];
        return SetPoints(Chests[^1].RequiredServicePoint - missing);
    }

    [SituationWord(Lesson, "the player has not delivered anything yet")]
    private static void AwaitLesson()
    {
        Open();
        (Orders.Record.FirstGuideState, Orders.Record.FirstGuideSlotId) = (DodOvavOrderFirstGuideState.None, 0);
    }

    private static void Open()
    {
        if (!Orders.IsUnlocked) new Situation($"mall {StoresForAllCounters}").ApplyNow();
    }
}
