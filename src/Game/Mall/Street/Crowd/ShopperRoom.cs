namespace LumoGame;

/// <summary>Who stands in whose way.</summary>
internal sealed class ShopperRoom(List<Shopper> everybody, ShopperRules rules)
{
    private const float SameWay = .5f;

    /// <param name="but">Never in their own way.</param>
    public bool IsTaken(bool outside, IShoppersStore? store, Vector2 place, Shopper? but = null)
    {
        var gap = GapOf(outside);
        foreach (var other in everybody)
        {
            if (other == but || other.IsRiding || !other.SharesLayer(outside, store)) continue;
            if (IsWithin(other.Place, place, gap) || (IsExpected(other, gap) && IsWithin(other.Target, place, gap)))
                return true;
        }
        return false;
    }

    /// <summary>How much of a step there is room for behind whoever stands there or goes the same way.</summary>
    public float Shorten(Shopper walker, Vector2 direction, float step)
    {
        var gap = GapOf(walker.IsOutside);
        var wanted = step;
        foreach (var other in everybody)
        {
            if (other == walker || other.IsRiding || !other.SharesLayer(walker.IsOutside, walker.Store)) continue;
            var away = other.Place - walker.Place;
            var ahead = Vector2.Dot(away, direction);
            if (ahead <= 0 || ahead >= gap + wanted || away.LengthSquared() - ahead * ahead > gap * gap / 4) continue;
            if (other.IsWalking && other.Target != other.Place)
            {
                var otherDirection = Vector2.Normalize(other.Target - other.Place);
                if (Vector2.Dot(otherDirection, direction) < SameWay) continue;
                // Side by side each may be ahead of the other. Then whoever came first goes on.
                if (walker.Number < other.Number && Vector2.Dot(away, otherDirection) < 0) continue;
            }
            step = Math.Min(step, Math.Max(0, ahead - gap));
        }
        return step;
    }

    /// <summary>
    /// In a store a place is kept from the first step towards it. Outside that would shut both ends of the street and
    /// the door for good.
    /// </summary>
    private static bool IsExpected(Shopper other, float gap) =>
        other.IsWalking && (!other.IsOutside || IsWithin(other.Place, other.Target, 2 * gap));

    private float GapOf(bool outside) => outside ? rules.StreetGap : rules.StoreGap;

    private static bool IsWithin(Vector2 a, Vector2 b, float distance) =>
        Vector2.DistanceSquared(a, b) < distance * distance;
}
