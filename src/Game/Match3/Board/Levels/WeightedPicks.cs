/*
 * Pairs colours or generator types with weights and draws one of them by chance. The create
 * methods build such lists through Weighted.Fill, Random picks an entry through Weighted.Draw, and
 * the Search and Contain methods look up a value through Weighted.Find. The shared generic code
 * keeps no state; a caller can pass an old list in again to have it emptied and refilled.
 */
namespace MatchGame.Common;

/// <summary>Something that is drawn by chance, the likelier the heavier.</summary>
public interface IWeighted
{
    float weight { get; }
}

public readonly record struct WeightedCandyColor(CandyColor candyColor, float weight) : IWeighted
{
    public static List<WeightedCandyColor> CreateWeightedCandyColors(List<CandyColor> colors, List<float>? weights,
        List<WeightedCandyColor>? into = null) =>
        Weighted.Fill(into ?? [], colors, weights, static (color, weight) => new WeightedCandyColor(color, weight));
}

public readonly record struct WeightedGeneratorType(GeneratorType generatorType, float weight) : IWeighted
{
    public static List<WeightedGeneratorType> CreateWeightedGeneratorType(
        List<GeneratorType> types, List<float>? weights, List<WeightedGeneratorType>? into = null) =>
        Weighted.Fill(into ?? [], types, weights, static (type, weight) => new WeightedGeneratorType(type, weight));
}

public static class WeightedCandyColorUtils
{
    public static WeightedCandyColor Random(List<WeightedCandyColor> list) => Weighted.Draw(list);

    /// <summary>
    /// The colour is passed along as an argument, so the static lambda captures nothing and needs
    /// no closure.
    /// </summary>
    public static WeightedCandyColor? Search(List<WeightedCandyColor>? list, CandyColor color) =>
        Weighted.Find(list, color, static (entry, color) => entry.candyColor == color);

    public static bool ContainColor(List<WeightedCandyColor>? list, CandyColor color) =>
        Search(list, color) is not null;
}

public static class WeightedGeneratorTypeUtils
{
    public static WeightedGeneratorType Random(List<WeightedGeneratorType> list) => Weighted.Draw(list);

    public static WeightedGeneratorType? Search(List<WeightedGeneratorType>? list, GeneratorType type) =>
        Weighted.Find(list, type, static (entry, type) => entry.generatorType == type);

    public static bool ContainGeneratorType(List<WeightedGeneratorType>? list, GeneratorType type) =>
        Search(list, type) is not null;
}

/// <summary>The refill draws for every new piece, so nothing here allocates.</summary>
internal static class Weighted
{
    /// <summary>One entry a value; weights that are not as many as the values count as 1.</summary>
    public static List<TEntry> Fill<TValue, TEntry>(List<TEntry> list, List<TValue> values, List<float>? weights,
        Func<TValue, float, TEntry> make)
    {
        list.Clear();
        // Weights apply only when there is one per value: three values with two weights, or with
        // null, get 1 apiece.
        for (var i = 0; i < values.Count; i++)
            list.Add(make(values[i], weights?.Count == values.Count ? weights[i] : 1));
        return list;
    }

    public static TEntry? Find<TValue, TEntry>(List<TEntry>? list, TValue value,
        Func<TEntry, TValue, bool> fits) where TEntry : struct
    {
        // For a null list the comparison with a null count is false, so the loop is skipped and
        // null comes back.
        for (var i = 0; i < list?.Count; i++)
            if (fits(list[i], value)) return list[i];
        return null;
    }

    /// <summary>An entry by its weight; a draw on the border goes to the earlier one.</summary>
    public static TEntry Draw<TEntry>(List<TEntry> list, RandomSource? chance = null)
        where TEntry : struct, IWeighted
    {
        var sum = 0f;
        foreach (var entry in list) sum += entry.weight;
        // With weights 1 and 3, a draw of 2.5 passes the first entry, leaves 1.5 and lands on the
        // second.
        var left = (chance ?? App.Current.Rules).Range(0f, sum);
        foreach (var entry in list)
        {
            if (left <= entry.weight) return entry;
            left -= entry.weight;
        }
        // Reached when rounding leaves a remainder past the last weight; an empty list throws
        // here.
        return list[0];
    }
}
