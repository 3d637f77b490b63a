/*
 * Picks a customer who is not in the mall yet and places them in a store or on the pavement.
 * MallCrowd calls TrySpawn when it begins and whenever its timer runs out; a false result means
 * that nobody was added. The draws of stores and visits also serve guests whom MallCrowd adopts,
 * and ShopperRoute asks DrawStore for a shopper's next store. Both lists are scratch space,
 * refilled for each draw, so their content means nothing between calls.
 */
namespace LumoGame;

/// <summary>Decides who comes to the mall next, and to which store.</summary>
internal sealed class Newcomers(MallCrowd crowd)
{
    private const float GreetingChance = .3f;

    private readonly List<DRDodOvavNPC> missing = [];
    private readonly List<IShoppersStore> welcoming = [];

    private ShopperRules Rules => crowd.Rules;

    private RandomSource Luck => crowd.Luck;

    /// <param name="fromAfar">From one of the street's ends, instead of having been there all the while.</param>
    public bool TrySpawn(bool fromAfar)
    {
        // Rules.Most is checked here as well, apart from the number that the crowd wants; no
        // customer is drawn when all of them are in the mall.
        if (crowd.Everybody.Count >= Rules.Most || DrawCustomer() is not { } customer) return false;
        var newcomer = new Shopper(customer) { Pace = Luck.Range(Rules.Pace.X, Rules.Pace.Y) };
        // A regular is found in the own store, if possible.
        if (!fromAfar && (TypeOf(customer) == DodOvavNpcType.Regular || Luck.Value < Rules.StartsInStore)
            && StartInStore(newcomer))
            return true;
        // Also reached when no place was found in a store. StartInStore changes nothing on the
        // newcomer in that case, so they can start afresh outside.
        return StartOutside(newcomer, fromAfar);
    }

    /// <summary>A store that can take one more; regulars know only their own.</summary>
    public IShoppersStore? DrawStore(DRDodOvavNPC customer, IShoppersStore? but = null)
    {
        // Null when no store qualifies: a regular gets none while their own store is closed, full
        // or the one to leave out.
        welcoming.Clear();
        foreach (var store in crowd.Stores)
            if (store != but && store.IsOpen
                && (TypeOf(customer) != DodOvavNpcType.Regular || store.Id == customer.FloorID) && HasRoom(store))
                welcoming.Add(store);
        return Draw(welcoming);
    }

    /// <summary>Any open store, however full.</summary>
    public IShoppersStore? DrawOpenStore()
    {
        welcoming.Clear();
        foreach (var store in crowd.Stores)
            if (store.IsOpen) welcoming.Add(store);
        return Draw(welcoming);
    }

    public int DrawVisits(DRDodOvavNPC customer) =>
        TypeOf(customer) != DodOvavNpcType.Regular && Luck.Value < Rules.SecondStore ? 2 : 1;

    private static DodOvavNpcType TypeOf(DRDodOvavNPC customer) => (DodOvavNpcType)customer.NpcType;

    private bool HasRoom(IShoppersStore store)
    {
        var guests = 0;
        // IsOf also counts those on their way, so a place is held from the draw on. With room for
        // three, one inside, one on the pavement and one coming from another store fill it.
        foreach (var shopper in crowd.Everybody)
            if (shopper.IsOf(store)) guests++;
        return guests < Rules.MostInStore;
    }

    /// <summary>Nobody is at two places at once.</summary>
    private DRDodOvavNPC? DrawCustomer()
    {
        missing.Clear();
        foreach (var customer in crowd.Customers)
            if (!crowd.IsHere(customer.Id)) missing.Add(customer);
        return Draw(missing);
    }

    private T? Draw<T>(List<T> some) where T : class => some.Count == 0 ? null : some[Luck.Range(0, some.Count)];

    private bool StartInStore(Shopper newcomer)
    {
        if (DrawStore(newcomer.Customer) is not { } store || !crowd.Route.TryFindPlace(newcomer, store)) return false;
        newcomer.Store = store;
        // TryFindPlace has set the target to a free spot; they start on it instead of walking
        // there.
        newcomer.Place = newcomer.Target;
        newcomer.FacesRight = true;
        // Enter counts a visit on arrival by lift. Nobody rides here, so it is counted by hand, or
        // GoOn would grant one store too many.
        newcomer.Visits = 1;
        newcomer.MostVisits = DrawVisits(newcomer.Customer);
        ShopperRoute.Appear(newcomer, ShopperState.Appears);
        crowd.Add(newcomer);
        return true;
    }

    private bool StartOutside(Shopper newcomer, bool fromAfar)
    {
        var street = crowd.Street.Points;
        var last = street.Length - 1;
        // Without a store they only stroll past; that also happens to a would-be buyer when no
        // store has room.
        newcomer.Store = Luck.Value < Rules.Shopping ? DrawStore(newcomer.Customer) : null;
        // From afar the draw is 0 or 1 times the last index: with five points 0 or 4. Otherwise it
        // may be any point.
        var start = fromAfar ? Luck.Range(0, 2) * last : Luck.Range(0, street.Length);
        var isAtEnd = start == 0 || start == last;
        // A stroller from one end crosses to the other, 4 to 0 for instance; one from between
        // picks either end.
        var target = newcomer.Store is not null
            ? crowd.Street.Door
            : street[isAtEnd ? last - start : Luck.Range(0, 2) * last];
        newcomer.FacesRight = street[start].X <= target.X;
        newcomer.Aside = crowd.Route.DrawLane(newcomer.FacesRight);
        newcomer.Place = street[start] + newcomer.Aside;
        newcomer.Target = target + newcomer.Aside;
        newcomer.IsOutside = true;
        // Checked before anything is added, so the newcomer is simply dropped when the spot is
        // taken.
        if (crowd.Room.IsTaken(outside: true, null, newcomer.Place)) return false;
        if (newcomer.Store is not null) newcomer.MostVisits = DrawVisits(newcomer.Customer);
        // Held back until they are fully visible, when ShopperRoute.EndFade shows it.
        if (!isAtEnd && Luck.Value < GreetingChance) newcomer.NextFeeling = DodOvavNpcEmojiType.Happy;
        ShopperRoute.Appear(newcomer, ShopperState.WalksOutside);
        crowd.Add(newcomer);
        return true;
    }
}
