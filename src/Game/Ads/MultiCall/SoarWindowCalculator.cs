namespace LumoGame;

/// <summary>The rewarded units as the remote values name them.</summary>
public sealed record SoarConfig(int[]? max_soar_window_positions, string? reward_default_aid,
    PricedAidEntry[]? reward_priced_aids);

/// <param name="v">The unit's floor.</param>
public sealed record PricedAidEntry(string aid, double v);

/// <summary>
/// Picks the few priced units that are worth loading: those some steps above what the plain unit earns.
/// </summary>
public static class SoarWindowCalculator
{
    public static bool IsValidValue(double value) => double.IsFinite(value) && value >= 0;

    /// <summary>From the highest floor down. A position beyond the ladder means its top.</summary>
    public static List<string> Select(AdsTuKey.PricedAdUnit[] sortedUnits, double sEcpm, int[] positions,
        out int available)
    {
        available = 0;
        if (!IsValidValue(sEcpm) || positions.Length == 0) return [];
        var above = sortedUnits.SkipWhile(unit => unit.FloorPrice <= sEcpm).ToArray();
        available = above.Length;
        if (available == 0) return [];
        return [.. positions.Where(position => position >= 1).OrderDescending()
            .Select(position => above[Math.Min(position, above.Length) - 1].AdUnitId)
            .Where(id => id.Length > 0).Distinct()];
    }
}
