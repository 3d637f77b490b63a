namespace LumoGame;

/// <summary>New customers come at certain hours, and with a new day the counters open again.</summary>
public sealed class OrderHours : ITimed
{
    private static DodOvavManager Mall => DodOvavManager.Instance;

    public long? Ends => Mall.IsEnable ? Mall.Topics.Orders.HourEnds : null;

    public void Turn() => Mall.Topics.Orders.SettleOrders();

    public void BeginDay()
    {
        if (Mall.IsEnable) Mall.Topics.Orders.SettleOrders();
    }
}

/// <summary>The points of deliveries, and the chests along the way.</summary>
public sealed class OrderWeek : ITimed
{
    private static DodOvavManager Mall => DodOvavManager.Instance;

    public long? Ends => Mall.IsEnable ? Mall.Topics.Orders.CycleEnds : null;

    public void Turn() => Mall.Topics.Orders.BeginCycle();
}
