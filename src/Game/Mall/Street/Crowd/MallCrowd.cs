namespace LumoGame;

/// <summary>
/// All who walk about the mall. It knows places and time, but no screen: whoever draws them reads where they are.
/// </summary>
public sealed class MallCrowd
{
    private readonly List<Shopper> everybody = [];
    private float nextIn;
    private int arrivals;

    public MallCrowd(ShopperRules rules, ShoppersStreet street, RandomSource luck)
    {
        Rules = rules;
        Street = street;
        Luck = luck;
        Room = new ShopperRoom(everybody, rules);
        Route = new ShopperRoute(this);
        Newcomers = new Newcomers(this);
    }

    /// <summary>Somebody went home or was sent away.</summary>
    public event Action<Shopper>? Left;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<Shopper> Everybody => everybody;

    public IReadOnlyList<IShoppersStore> Stores { get; private set; } = [];

    /// <summary>Those who may come.</summary>
    public List<DRDodOvavNPC> Customers { get; } = [];

    public int Wanted { get; private set; }

    internal ShopperRules Rules { get; }

    internal ShoppersStreet Street { get; }

    internal RandomSource Luck { get; }

    internal ShopperRoom Room { get; }

    internal ShopperRoute Route { get; }

    internal Newcomers Newcomers { get; }

    /// <summary>Those who are away for a moment only.</summary>
    public sealed record Memory(double Until, float NextIn, Shopper[] Shoppers);

    /// <summary>The first few are there already, until one of them would stand in another's way.</summary>
    public void Begin()
    {
        DrawNext();
        var first = Math.Min(Wanted, Rules.AtFirst);
        while (everybody.Count < first && Newcomers.TrySpawn(fromAfar: false)) { }
    }

    public void Tick(float seconds)
    {
        if (seconds <= 0) return;
        for (var i = everybody.Count - 1; i >= 0; i--) Route.Step(everybody[i], seconds);
        if (everybody.Count >= Wanted || Customers.Count == 0 || (nextIn -= seconds) > 0) return;
        DrawNext();
        Newcomers.TrySpawn(fromAfar: true);
    }

    /// <summary>
    /// Other stores, or the same in another state. Whoever is in one that is closed now is gone at once.
    /// </summary>
    public void SetStores(IReadOnlyList<IShoppersStore> stores)
    {
        Stores = stores;
        Wanted = Math.Clamp(Rules.ForStreet + Rules.ForStore * stores.Count(static store => store.IsOpen),
            Rules.LeastWanted, Rules.MostWanted);
        for (var i = everybody.Count - 1; i >= 0; i--)
            if (everybody[i] is { IsOutside: false, Store.IsOpen: false } locked) Remove(locked);
    }

    /// <summary>Whether somebody goes through that store's lift, or through the mall's door.</summary>
    public bool IsAnybodyAt(IShoppersStore? lift)
    {
        const float Near = 26, Ahead = .35f;
        foreach (var shopper in everybody)
        {
            if (lift is null ? shopper is { State: ShopperState.RidesDown, Wait: < Ahead } : shopper
                is { State: ShopperState.RidesUp, Wait: < Ahead } && shopper.Store == lift)
                return true;
            if (shopper.IsRiding || !shopper.SharesLayer(lift is null, lift)) continue;
            if (lift is null && shopper is { GoesShopping: false, Alpha: 1 }) continue;
            if (Vector2.DistanceSquared(shopper.Place, lift?.Entrance ?? Street.Door) < Near * Near) return true;
        }
        return false;
    }

    public bool IsHere(int customerId)
    {
        foreach (var shopper in everybody)
            if (shopper.Customer.Id == customerId) return true;
        return false;
    }

    /// <summary>
    /// Takes in somebody who stands before the door already, and goes straight in. None when no store is open.
    /// </summary>
    public Shopper? Adopt(DRDodOvavNPC guest, Vector2 place)
    {
        if (everybody.Count >= Rules.Most || IsHere(guest.Id)
            || (Newcomers.DrawStore(guest) ?? Newcomers.DrawOpenStore()) is not { } store)
            return null;
        var shopper = new Shopper(guest)
        {
            Store = store, IsOutside = true, HasTurnedIn = true, State = ShopperState.WalksOutside, Alpha = 1,
            Place = place, Target = Street.Door,
            FacesRight = Street.Door.X >= place.X, Pace = Luck.Range(Rules.Pace.X, Rules.Pace.Y),
            MostVisits = Newcomers.DrawVisits(guest),
        };
        Add(shopper);
        return shopper;
    }

    public void Remove(Shopper shopper)
    {
        if (everybody.Remove(shopper)) Left?.Invoke(shopper);
    }

    public void Clear()
    {
        while (everybody.Count > 0) Remove(everybody[^1]);
    }

    public Memory Remember(double until) => new(until, nextIn,
        [.. everybody.Where(static shopper => shopper.State != ShopperState.Leaves)]);

    /// <summary>
    /// They go on where they were, as far as they may still come and their stores still stand. False when nobody is
    /// left.
    /// </summary>
    public bool TryRestore(Memory memory)
    {
        foreach (var kept in memory.Shoppers)
        {
            var shopper = kept.Copy();
            shopper.Store = Find(kept.Store);
            shopper.NextStore = Find(kept.NextStore);
            shopper.Feeling = null;
            shopper.NextFeeling = null;
            var isInside = kept.Store is null || shopper.Store is { IsOpen: true };
            var hasAim = kept.NextStore is null || shopper.NextStore is not null;
            if (everybody.Count < Wanted && isInside && hasAim && MayCome(kept.Customer.Id)) Add(shopper);
        }
        nextIn = memory.NextIn;
        return everybody.Count > 0;
    }

    internal void Add(Shopper shopper)
    {
        shopper.Number = ++arrivals;
        everybody.Add(shopper);
    }

    private bool MayCome(int customerId) =>
        !IsHere(customerId) && Customers.Exists(customer => customer.Id == customerId);

    private IShoppersStore? Find(IShoppersStore? store) =>
        store is null ? null : Stores.FirstOrDefault(other => other.Id == store.Id);

    private void DrawNext() => nextIn = Luck.Range(Rules.NextIn.X, Rules.NextIn.Y);
}
