namespace MatchGame.Common;

/// <summary>
/// Draws the colours of new candies: by the level's weights, and now and then among those that a goal still wants.
/// </summary>
public sealed class ColorPicker(CandyLevel level, MatchGameState state)
{
    private const int GoalBiasPercent = 31;

    private readonly List<WeightedCandyColor> allowed = [], wanted = [];

    /// <summary>A colour for a new candy. Only the refill leans towards the goals.</summary>
    public CandyColor ForNew(ReadOnlySpan<CandyColor?> ruledOut, bool runtime) =>
        Draw(Candidates(level.availableColorsWeighting, ruledOut, runtime));

    /// <summary>
    /// Another colour for a changeable candy, all equally likely; the old one only when nothing else is left.
    /// </summary>
    public CandyColor ForChange(CandyColor old, ReadOnlySpan<CandyColor?> ruledOut, bool runtime)
    {
        var candidates = Candidates(null, ruledOut, runtime);
        if (candidates == wanted && wanted.TrueForAll(entry => entry.candyColor == old)) candidates = allowed;
        if (candidates.Count > 1) Remove(candidates, old);
        return Draw(candidates);
    }

    private List<WeightedCandyColor> Candidates(List<float>? weights, ReadOnlySpan<CandyColor?> ruledOut, bool runtime)
    {
        WeightedCandyColor.CreateWeightedCandyColors(level.availableColors, weights, allowed);
        foreach (var color in ruledOut) Remove(allowed, color);
        if (!runtime || App.Current.Rules.Range(0, 100) >= GoalBiasPercent) return allowed;

        wanted.Clear();
        foreach (var goal in level.goals)
            if (goal is CollectCandyGoal candyGoal && !goal.IsComplete(state)
                && WeightedCandyColorUtils.Search(allowed, candyGoal.candyType) is { } entry)
                wanted.Add(entry);
        return wanted.Count > 0 ? wanted : allowed;
    }

    private static void Remove(List<WeightedCandyColor> list, CandyColor? color)
    {
        for (var i = list.Count - 1; i >= 0; i--)
            if (list[i].candyColor == color) list.RemoveAt(i);
    }

    private static CandyColor Draw(List<WeightedCandyColor> list) =>
        list.Count == 0 ? CandyColor.Blue : WeightedCandyColorUtils.Random(list).candyColor;
}
