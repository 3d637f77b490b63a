namespace LumoGame;

/// <summary>A store as shoppers know it; its places are in the layer where they walk.</summary>
public interface IShoppersStore
{
    int Id { get; }

    int Level { get; }

    bool IsOpen { get; }

    /// <summary>The lift.</summary>
    Vector2 Entrance { get; }

    /// <summary>Somewhere to stand: the till, or something to look at.</summary>
    Vector2 DrawPlace(out bool isTill);
}

/// <summary>The pavement: places from its left end to its right one, and the mall's door.</summary>
public sealed record ShoppersStreet(Vector2[] Points, Vector2 Door);

public enum ShopperState
{
    WalksOutside, GoesIn, RidesUp, WalksInStore, Stands, GoesOut, RidesDown, Leaves, Appears,
}

/// <summary>What somebody in a store walks to.</summary>
public enum ShopperAim
{
    Till, Look, Home, NextStore,
}

/// <summary>Somebody who walks about the mall.</summary>
public sealed class Shopper(DRDodOvavNPC customer)
{
    public readonly DRDodOvavNPC Customer = customer;

    /// <summary>Where they are; outside, where they are going, if anywhere.</summary>
    public IShoppersStore? Store;

    public IShoppersStore? NextStore;
    public ShopperState State;
    public ShopperAim Aim;
    public Vector2 Place, Target;

    /// <summary>Added to every point that they aim at, so that no two take the same way.</summary>
    public Vector2 Aside;

    public float Alpha, FadePace, Wait, Pace;

    /// <summary>They come down the steps before the door; seconds that are left of it.</summary>
    public float Steps;

    public bool IsOutside, FacesRight, HasTurnedIn;
    public int Visits, MostVisits;

    /// <summary>Who came later has a higher one.</summary>
    public int Number;

    /// <summary>So far they went in the last step.</summary>
    public float Way;

    /// <summary>What they show just now. Whoever draws it takes it away.</summary>
    public DodOvavNpcEmojiType? Feeling;

    /// <summary>What they will show once they can be seen well, or have paid.</summary>
    public DodOvavNpcEmojiType? NextFeeling;

    public bool IsWalking => State is ShopperState.WalksOutside or ShopperState.WalksInStore;

    public bool IsRiding => State is ShopperState.RidesUp or ShopperState.RidesDown;

    public bool IsAtTill => State == ShopperState.Stands && Aim == ShopperAim.Till;

    public bool GoesShopping => IsOutside && Store is not null;

    public bool IsOf(IShoppersStore? store) => store is not null && (Store == store || NextStore == store);

    public bool SharesLayer(bool outside, IShoppersStore? store) => IsOutside == outside && (outside || Store == store);

    public Shopper Copy() => (Shopper)MemberwiseClone();
}
