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
}
