namespace LumoGame;

/// <summary>A bow over the chest on which rewards come to rest.</summary>
public sealed class ChestArc : ISettingGroup
{
    private const int TopPlaces = 3;

    public Node center = null!;
    public float radius = 100, itemScale = 1;

    /// <summary>Degrees between neighbours, and between the outermost two at most.</summary>
    public float angle = 30, spread = 120;

    /// <summary>
    /// The rewards of the top, middle and bottom arc. Tools have the middle one; the best reward stands in the middle
    /// of the top.
    /// </summary>
    public static List<RewardItem>[] Split(IReadOnlyList<RewardItem> rewards)
    {
        var tools = rewards.ToLookup(static reward => Constant.Item.ItemIsBasicBooster(reward.rewardID));
        var others = tools[false].OrderBy(static reward => Constant.Item.GetPriority(reward.rewardID)).ToArray();
        return [BestSecond([.. others.Take(TopPlaces)]), [.. tools[true]], BestSecond([.. others.Skip(TopPlaces)])];
    }

    /// <summary>Where one of so many rewards rests, from left to right.</summary>
    public Vector2 PlaceOf(int index, int count) =>
        center.LocalPosition + radius * Fan.Direction(index, count, MathF.Min(spread, angle * (count - 1)));

    private static List<RewardItem> BestSecond(List<RewardItem> sorted)
    {
        if (sorted.Count >= TopPlaces) sorted.Swap(0, 1);
        return sorted;
    }
}

internal static class Fan
{
    /// <summary>
    /// One of so many directions that share some degrees around "up", from left to right; a single one points straight
    /// up.
    /// </summary>
    public static Vector2 Direction(int index, int count, float degrees)
    {
        var (sin, cos) = MathF.SinCos(count < 2 ? 0 : float.DegreesToRadians(degrees * (index / (count - 1f) - .5f)));
        return new Vector2(sin, cos);
    }
}
