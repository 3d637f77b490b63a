namespace Tools;

/// <summary>Packs rectangles, unturned, into a square of at most 8 × 8 cells.</summary>
internal static class Packing
{
    /// <summary>Whether for each cell there is a way to pack all things so that one of them lies on it.</summary>
    public static bool CanCoverEachCell(int side, IReadOnlyList<(int Width, int Height)> things)
    {
        var places = things.OrderByDescending(thing => thing.Width * thing.Height)
            .Select(thing => Places(side, thing.Width, thing.Height).ToArray()).ToArray();
        return Enumerable.Range(0, side * side).All(cell => Fits(places, 0, 1UL << cell));
    }

    /// <summary>Each place is a bit for every cell that the thing covers there.</summary>
    private static IEnumerable<ulong> Places(int side, int width, int height) =>
        from x in Enumerable.Range(0, Math.Max(0, side - width + 1))
        from y in Enumerable.Range(0, Math.Max(0, side - height + 1))
        select Enumerable.Range(y, height)
            .Aggregate(0UL, (cells, row) => cells | ((1UL << width) - 1) << (row * side + x));

    private static bool Fits(ReadOnlySpan<ulong[]> things, ulong taken, ulong wanted)
    {
        if (things.IsEmpty) return (taken & wanted) != 0;
        foreach (var place in things[0])
            if ((place & taken) == 0 && Fits(things[1..], taken | place, wanted)) return true;
        return false;
    }
}
