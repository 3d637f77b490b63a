namespace LumoGame;

/// <summary>The mall's rules, one class a subject, made together with the record that they keep.</summary>
public sealed class MallTopics(DodOvavManager mall)
{
    public DodOvavData Record => mall.Data!;

    public MallFloors Floors { get; } = new(mall);

    public BookedOpening Opening { get; } = new(mall);

    public MallProsperity Prosperity { get; } = new(mall);

    public MallProduction Production { get; } = new(mall);

    public MallWarehouse Warehouse { get; } = new(mall);

    public MallLessons Lessons { get; } = new(mall);

    public MallPeople People { get; } = new(mall);

    public MallReports Reports { get; } = new(mall);

    public MallOrders Orders { get; } = new(mall);

    public MallBook Book { get; } = new(mall);

    public BookRewards BookRewards { get; } = new(mall);

    public BookChests BookChests { get; } = new(mall);

    public MallGuests Guests { get; } = new(mall);

    /// <summary>
    /// The order is binding: the open stores are known first, and orders find goods to ask for. An error in one leaves
    /// the others alone.
    /// </summary>
    internal bool Ensure()
    {
        var changed = false;
        foreach (var topic in (MallTopic[])[Prosperity, Book, Warehouse, Production, Orders, Floors, Reports, Guests])
            App.Current.Guard(mall, () => changed |= topic.Ensure());
        return changed;
    }
}
