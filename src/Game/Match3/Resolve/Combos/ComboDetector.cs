/*
 * Turns a pair of pieces into the combo they make, with a priority for the swap. GetCombo ranks
 * both by Strength, matches the stronger against the weaker, and has Make build the combo with the
 * pieces in the caller's order. Nothing goes off until Resolve is called on the result.
 */
namespace MatchGame.Common;

public enum SwitchPriority
{
    NormalSwap = 1, SingleBoosterSwap = 11, DoubleBoosterSwap = 21, MatchMergeO = 31, MatchMerge4 = 32,
    MatchMergeTOrL = 33, MatchMerge5 = 34,
}

/// <summary>Knows which combo two pieces make.</summary>
public sealed class ComboDetector
{
    public Combo? GetCombo(Tile? tileA, Tile? tileB, out SwitchPriority swapPriority)
    {
        // With the stronger first, one arm serves both orders: striped (2) with colour bomb (4)
        // comes out as bomb, striped either way round.
        var (strong, weak) = Strength(tileA) >= Strength(tileB) ? (tileA, tileB) : (tileB, tileA);
        Combo? combo = (strong, weak) switch
        {
            (CandyColorBomb, CandyColorBomb) => Make<TwoColorBombCombo>(),
            (CandyColorBomb, WrappedCandy) => Make<ColorBombWithWrappedCandyCombo>(),
            (CandyColorBomb, StripedCandy) => Make<ColorBombWithStripedCandyCombo>(),
            (CandyColorBomb, FlyCandy) => Make<ColorBombWithFlyCandyCombo>(),
            (CandyColorBomb, Candy or Blank) => Make<ColorBombWithCandyCombo>(),
            (WrappedCandy, StripedCandy) => Make<WrappedWithStripedCandyCombo>(),
            (WrappedCandy, FlyCandy) => Make<FlyCandyWithWrappedCandyCombo>(),
            (WrappedCandy, _) => Make<WrappedCandyCombo>(),
            (StripedCandy, FlyCandy) => Make<FlyCandyWithStripedCandyCombo>(),
            (StripedCandy, _) => Make<StripedCandyCombo>(),
            (FlyCandy, FlyCandy) => Make<DoubleFlyCandyCombo>(),
            (FlyCandy, _) => Make<FlyCandyCombo>(),
            _ => null,
        };
        // The weaker piece decides: wrapped with striped leaves 2, a double booster; wrapped with
        // a plain candy leaves 0, a single one.
        swapPriority = combo is null ? SwitchPriority.NormalSwap
            : Strength(weak) > 0 ? SwitchPriority.DoubleBoosterSwap : SwitchPriority.SingleBoosterSwap;
        return combo;

        // A combo needs its tileA, so a lone tileB moves into that place.
        T Make<T>() where T : Combo, new() =>
            tileA.Alive() ? new T { tileA = tileA, tileB = tileB } : new T { tileA = tileB! };
    }

    private static int Strength(Tile? tile) =>
        tile switch { CandyColorBomb => 4, WrappedCandy => 3, StripedCandy => 2, FlyCandy => 1, _ => 0 };
}
