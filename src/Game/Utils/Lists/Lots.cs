/*
 * Draws a prize from weighted lots; a single lot wins outright, without using the random source.
 */
namespace LumoGame;

/// <summary>One outcome of a draw.</summary>
public readonly record struct Lot<T>(T Prize, float weight) : IWeighted;

public static class Lots
{
    public static T Draw<T>(this List<Lot<T>> lots, RandomSource chance) =>
        lots is [var only] ? only.Prize : Weighted.Draw(lots, chance).Prize;
}
