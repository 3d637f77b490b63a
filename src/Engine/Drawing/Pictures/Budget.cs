namespace Engine;

/// <summary>Chooses what a store of pictures gives up.</summary>
public static class Budget
{
    /// <summary>What is cleared is cleared down to this share, so that it happens seldom.</summary>
    private const double Slack = .8;

    /// <summary>
    /// What has to go for the rest to fit, the longest unseen first. What was seen since that drawing stays.
    /// </summary>
    public static HashSet<T> Beyond<T>(long mostBytes, int since, IEnumerable<T> things,
        Func<T, (long Bytes, int Seen)> use)
    {
        var (bytes, beyond) = (things.Sum(thing => use(thing).Bytes), new HashSet<T>());
        if (bytes <= mostBytes) return beyond;
        foreach (var thing in things.OrderBy(thing => use(thing).Seen))
        {
            if (bytes <= mostBytes * Slack || use(thing).Seen >= since) break;
            beyond.Add(thing);
            bytes -= use(thing).Bytes;
        }
        return beyond;
    }
}
