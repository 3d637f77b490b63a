namespace LumoGame;

/// <summary>One outcome of a draw. Whoever draws and whoever tells the chances read the same lots.</summary>
public readonly record struct Lot<T>(T Prize, float weight) : IWeighted;

public static class Lots
{
    public static T Draw<T>(this List<Lot<T>> lots, RandomSource chance) =>
        lots is [var only] ? only.Prize : Weighted.Draw(lots, chance).Prize;

    /// <summary>From 0 to 1.</summary>
    public static double ChanceOf<T>(this List<Lot<T>> lots, T prize) =>
        lots.Where(lot => Equals(lot.Prize, prize)).Sum(lot => lot.weight) / lots.Sum(lot => lot.weight);

    /// <summary>Every prize with its chance in words. Rounded as they are, they still make a hundred percent.</summary>
    public static IEnumerable<(T Prize, string Chance)> Told<T>(this List<Lot<T>> lots)
    {
        var (sum, passed, told) = (lots.Sum(static lot => (double)lot.weight), 0d, 0d);
        foreach (var lot in lots)
        {
            passed += lot.weight;
            var upToHere = Math.Round(passed / sum, 3);
            yield return (lot.Prize, (upToHere - told).Chance());
            told = upToHere;
        }
    }
}
