namespace MatchGame.Common;

/// <summary>Something that is drawn by chance, the likelier the heavier.</summary>
public interface IWeighted
{
    float weight { get; }
}

public sealed record WeightedCandyColor(CandyColor candyColor, float weight) : IWeighted
{
    public static List<WeightedCandyColor> CreateWeightedCandyColors(List<CandyColor> colors, List<float>? weights) =>
        Weighted.Create(colors, weights, (color, weight) => new WeightedCandyColor(color, weight));
}

public sealed record WeightedGeneratorType(GeneratorType generatorType, float weight) : IWeighted
{
    public static List<WeightedGeneratorType> CreateWeightedGeneratorType(List<GeneratorType> types, List<float>? weights) =>
        Weighted.Create(types, weights, (type, weight) => new WeightedGeneratorType(type, weight));
}

public static class WeightedCandyColorUtils
{
    public static WeightedCandyColor Random(List<WeightedCandyColor> list) => Weighted.Draw(list);

    public static WeightedCandyColor? Search(List<WeightedCandyColor>? list, CandyColor color) => list?.Find(entry => entry.candyColor == color);

    public static bool ContainColor(List<WeightedCandyColor>? list, CandyColor color) => Search(list, color) is not null;
}

public static class WeightedGeneratorTypeUtils
{
    public static WeightedGeneratorType Random(List<WeightedGeneratorType> list) => Weighted.Draw(list);

    public static WeightedGeneratorType? Search(List<WeightedGeneratorType>? list, GeneratorType type) => list?.Find(entry => entry.generatorType == type);

    public static bool ContainGeneratorType(List<WeightedGeneratorType>? list, GeneratorType type) => Search(list, type) is not null;
}

internal static class Weighted
{
    /// <summary>One entry a value; weights that are not as many as the values count as 1.</summary>
    public static List<TEntry> Create<TValue, TEntry>(List<TValue> values, List<float>? weights, Func<TValue, float, TEntry> make) =>
        [.. values.Select((value, i) => make(value, weights?.Count == values.Count ? weights[i] : 1))];

    /// <summary>An entry by its weight; a draw on the border goes to the earlier one.</summary>
    public static TEntry Draw<TEntry>(List<TEntry> list) where TEntry : class, IWeighted
    {
        var left = App.Current.Rules.Range(0f, list.Sum(entry => entry.weight));
        foreach (var entry in list)
        {
            if (left <= entry.weight) return entry;
            left -= entry.weight;
        }
        return list[0];
    }
}
