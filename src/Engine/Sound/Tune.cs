namespace Engine;

/// <summary>A tune in pieces of a few seconds, each of which the cache keeps under a key of its own.</summary>
internal sealed class Tune(Recipe recipe, int variant, UInt128 key)
{
    public const int LongestPiece = 3 * Samples.Rate;

    public Recipe Recipe => recipe;

    public int Variant => variant;

    public int Length { get; } = Synthesiser.LengthOf(recipe);

    public int Pieces => (Length + LongestPiece - 1) / LongestPiece;

    /// <summary>Pairs of each piece; the last may have a few less.</summary>
    public int PieceLength => (Length + Pieces - 1) / Pieces;

    /// <summary>All of it, when the cache can't keep it.</summary>
    public Samples? Whole { get; set; }

    public UInt128 KeyOf(int piece) => key + (uint)piece;

    public int LengthOf(int piece) => Math.Min(PieceLength, Length - piece * PieceLength);
}
