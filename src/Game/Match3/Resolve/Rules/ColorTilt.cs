namespace MatchGame.Common;

/// <summary>
/// Makes a level easier by favouring a few colours, which gives larger groups: those of its goals first, then those of
/// its curtains.
/// </summary>
public sealed class ColorTilt(CandyLevel level, float highRate)
{
    private sealed record Shares(List<CandyColor> High, List<CandyColor> Low, float LowWeight);

    /// <summary>Fixed by the first generator that is tilted, so that all of them favour the same colours.</summary>
    private Shares? ofGenerators;

    /// <summary>Rewrites the weights of the level and of its generators.</summary>
    public void Apply()
    {
        TiltLevel();
        foreach (var cell in level.tiles)
            if (cell is { isGenerator: true }) CalculatePromoteComboForEachGenerator(cell);
    }

    /// <summary>How many of so many colours are favoured.</summary>
    public static int GetHighAndLowCount(int total) => total switch { 3 => 2, 4 => 3, 5 or 6 => 4, _ => 0 };

    /// <summary>The colour of a type that makes a plain candy of one colour.</summary>
    public static CandyColor? GeneratorType2CandyColor(GeneratorType type) =>
        type is >= GeneratorType.Blue and <= GeneratorType.Yellow ? (CandyColor)(type - GeneratorType.Blue) : null;

    private void TiltLevel()
    {
        var colors = level.availableColors;
        if (GetHighAndLowCount(colors.Count) == 0) return;
        var weights = level.availableColorsWeighting = Complete(level.availableColorsWeighting, colors.Count);
        if (!IsSteeper(weights)) Write(Split(colors, weights.Sum()), [.. colors.Cast<CandyColor?>()], weights);
    }

    private void CalculatePromoteComboForEachGenerator(CandyLevelTile cell)
    {
        var entries = cell.availableGeneratorTypes.ConvertAll(GeneratorType2CandyColor);
        var weights = cell.availableGeneratorTypesWeighting =
            Complete(cell.availableGeneratorTypesWeighting, entries.Count);
        var colors = entries.OfType<CandyColor>().ToList();
        if (GetHighAndLowCount(colors.Count) == 0 || ofGenerators is null && IsSteeper(weights)) return;
        ofGenerators ??= Split(colors, weights.Where((_, i) => entries[i] is not null).Sum());
        Write(ofGenerators, entries, weights);
    }

    /// <summary>Chooses the favoured colours and shares out the sum of the weights anew.</summary>
    private Shares Split(List<CandyColor> colors, float sum)
    {
        List<CandyColor> high = [], low = [.. colors];
        var count = GetHighAndLowCount(colors.Count);
        var wanted = level.goals.OfType<CollectCandyGoal>().Select(goal => goal.candyType)
            .Concat(level.curtainDatas.Select(curtain => curtain.curtainColor));
        foreach (var color in wanted) Favour(color);
        while (high.Count < count) Favour(low.RandomOne());
        return new Shares(high, low, sum / (highRate * high.Count + low.Count));

        void Favour(CandyColor color)
        {
            if (high.Count < count && low.Remove(color)) high.Add(color);
        }
    }

    private void Write(Shares shares, List<CandyColor?> entries, List<float> weights)
    {
        for (var i = 0; i < entries.Count; i++)
        {
            if (entries[i] is not { } color) continue;
            if (shares.High.Contains(color)) weights[i] = shares.LowWeight * highRate;
            else if (shares.Low.Contains(color)) weights[i] = shares.LowWeight;
        }
    }

    /// <summary>Weights that the designer has tilted more than we would are left alone.</summary>
    private bool IsSteeper(List<float> weights) => highRate < weights.Max() / weights.Min();

    private static List<float> Complete(List<float> weights, int count) =>
        weights.Count == count ? weights : [.. Enumerable.Repeat(1f, count)];
}
