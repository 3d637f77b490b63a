namespace LumoGame;

/// <summary>
/// How many shoppers there are, and how they move. Distances are units of the layer, times are seconds.
/// </summary>
public sealed class ShopperRules : ISettingGroup
{
    public int Most = 30, MostInStore = 4;

    /// <summary>There are so many for the street and for each open store, within limits.</summary>
    public int ForStreet = 3, ForStore = 3, LeastWanted = 12, MostWanted = 22;

    public int AtFirst = 6;

    /// <summary>
    /// Chances: of a newcomer to go shopping, to be in a store from the start, and to visit a second one.
    /// </summary>
    public float Shopping = .7f, StartsInStore = .5f, SecondStore = .25f;

    public float StreetSpeed = 30, StoreSpeed = 24;

    /// <summary>Everybody has a pace of their own.</summary>
    public Vector2 Pace = new(.9f, 1.15f);

    public float StreetGap = 22, StoreGap = 10;

    /// <summary>
    /// Those who walk to the right keep so far behind the middle of the pavement, the others before it.
    /// </summary>
    public float Lane = 8;

    public float LaneSpread = 2, Spread = 5;

    /// <summary>So far from the door they turn to it, and so much higher it lies.</summary>
    public float TurnIn = 38, TurnInHeight = 8;

    public float StepsHeight = 16, StepsTime = .45f, StoreHeight = 6;

    public float BuyingTime = 4.5f, LookingTime = .5f;

    public Vector2 NextIn = new(3, 6);
}
