namespace Engine;

/// <summary>A tune that plays: only the piece that sounds and the next one lie in memory.</summary>
internal sealed class TuneStream : ISamples
{
    private readonly TuneShelf shelf;
    private readonly Tune tune;
    private readonly bool waits;
    private short[] now, next;
    private int piece;
    private Task fetching;

    /// <summary>Fetches the beginning. One that waits has every piece when it is read, as recordings need it.</summary>
    public TuneStream(TuneShelf shelf, Tune tune, bool waits)
    {
        this.shelf = shelf;
        this.tune = tune;
        this.waits = waits;
        now = new short[2 * tune.PieceLength];
        next = new short[2 * tune.PieceLength];
        shelf.Fetch(tune, 0, now);
        fetching = FetchNext();
    }

    public int Length => tune.Length;

    public bool Read(int from, Span<short> into)
    {
        if (from / tune.PieceLength != piece)
        {
            if (!HasNext()) return false;
            (now, next) = (next, now);
            piece = from / tune.PieceLength;
            fetching = FetchNext();
        }
        var end = now.AsSpan(0, 2 * tune.LengthOf(piece))[(2 * (from - piece * tune.PieceLength))..];
        if (end.Length < into.Length && !HasNext()) return false;
        end = end[..Math.Min(end.Length, into.Length)];
        end.CopyTo(into);
        next.AsSpan(0, into.Length - end.Length).CopyTo(into[end.Length..]);
        return true;
    }

    private bool HasNext()
    {
        if (waits) fetching.Wait();
        return fetching.IsCompleted;
    }

    private Task FetchNext()
    {
        var (wanted, into) = ((piece + 1) % tune.Pieces, next);
        return Task.Run(() => shelf.Fetch(tune, wanted, into));
    }
}
