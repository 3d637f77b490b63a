namespace LumoGame;

/// <summary>A bow over the chest on which rewards come to rest.</summary>
public sealed class ChestArc : ISettingGroup
{
    private const int TopPlaces = 3;

    /// <summary>The height of a reward with its amount, at full size.</summary>
    private const float ItemHeight = 105;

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

    /// <summary>
    /// Where every reward rests, line by line. If one arc can't hold its rewards, all lines share the height between
    /// the outermost arcs.
    /// </summary>
    public static IEnumerable<ChestPlace> Lay(ChestArc[] arcs, IReadOnlyList<RewardItem> rewards)
    {
        List<(ChestArc Arc, RewardItem[] Rewards)> lines = [];
        foreach (var (arc, items) in arcs.Zip(Split(rewards)))
            foreach (var line in RewardLines.Split(items))
                lines.Add((arc, line));
        var wraps = lines.DistinctBy(static line => line.Arc).Count() < lines.Count;
        var (top, bottom) = (arcs[0].center.LocalPosition, arcs[^1].center.LocalPosition);
        var step = (bottom - top) / Math.Max(1, lines.Count - 1);
        foreach (var (number, (arc, line)) in lines.Index())
        {
            var center = wraps ? top + number * step : arc.center.LocalPosition;
            var scale = wraps ? MathF.Min(arc.itemScale, -step.Y / ItemHeight) : arc.itemScale;
            foreach (var (index, reward) in line.Index())
                yield return new ChestPlace(reward, center + arc.PlaceOf(index, line.Length), scale);
        }
    }

    /// <summary>From the centre to one of so many rewards, from left to right.</summary>
    private Vector2 PlaceOf(int index, int count) =>
        radius * Fan.Direction(index, count, MathF.Min(spread, angle * (count - 1)));

    private static List<RewardItem> BestSecond(List<RewardItem> sorted)
    {
        if (sorted.Count >= TopPlaces) sorted.Swap(0, 1);
        return sorted;
    }
}

/// <summary>Where a reward comes to rest over the chest.</summary>
public readonly record struct ChestPlace(RewardItem Reward, Vector2 Position, float Scale);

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
