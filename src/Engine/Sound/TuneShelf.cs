using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Hands out the pieces of tunes. What the cache doesn't have is rendered, and then kept there.</summary>
internal sealed class TuneShelf(PackedCache cache)
{
    // A tune takes some 35 MB while it is rendered, so they take turns.
    private readonly Lock turn = new();
    private Task keeping = Task.CompletedTask;

    public void Fetch(Tune tune, int piece, Span<short> into)
    {
        into = into[..(2 * tune.LengthOf(piece))];
        if (Find(tune, piece, into)) return;
        lock (turn)
        {
            keeping.Wait();
            if (Find(tune, piece, into)) return;
            var rendered = new Synthesiser(tune.Recipe, tune.Variant);
            rendered.Write(piece * tune.PieceLength, into);
            // Whoever waits for the tune need not wait for the disk.
            keeping = Task.Run(() => Keep(tune, rendered));
        }
    }

    /// <summary>The whole tune, for those who measure or write it.</summary>
    public Samples Load(Tune tune)
    {
        var data = new short[2 * tune.Length];
        for (var piece = 0; piece < tune.Pieces; piece++)
            Fetch(tune, piece, data.AsSpan(2 * piece * tune.PieceLength));
        return new Samples(data);
    }

    private bool Find(Tune tune, int piece, Span<short> into) =>
        tune.Whole is { } whole
            ? whole.Read(piece * tune.PieceLength, into)
            : cache.Find(tune.KeyOf(piece), out var entry) && cache.Read(entry, MemoryMarshal.AsBytes(into));

    private void Keep(Tune tune, Synthesiser rendered)
    {
        using var _ = rendered;
        var data = new short[2 * tune.PieceLength];
        for (var piece = 0; piece < tune.Pieces; piece++)
        {
            var part = data.AsSpan(0, 2 * tune.LengthOf(piece));
            if (Find(tune, piece, part)) continue;
            rendered.Write(piece * tune.PieceLength, part);
            cache.Write(tune.KeyOf(piece), 0, MemoryMarshal.AsBytes(part));
            if (Find(tune, piece, part)) continue;
            tune.Whole = rendered.ToSamples();
            return;
        }
    }
}
