namespace Merge;

internal enum MergeFlight { Play, GiftBox, Release }

/// <summary>
/// Counts what is on its way. While a drop, a merge or something collected flies, or the rows move on, the screen
/// waits; what comes out of gift boxes and the reserve holds up nobody.
/// </summary>
internal sealed class MergeFlights
{
    private readonly int[] running = new int[Enum.GetValues<MergeFlight>().Length];
    private bool rowsMove, toldBlocked;

    public event Action<bool>? RowsMoveChanged, BlockedChanged;

    public bool Blocked => rowsMove || Any(MergeFlight.Play);

    public bool RowsMove
    {
        get => rowsMove;
        set
        {
            if (rowsMove == value) return;
            rowsMove = value;
            RowsMoveChanged?.Invoke(value);
            TellBlocked();
        }
    }

    public bool Any(MergeFlight kind) => running[(int)kind] > 0;

    public void Begin(MergeFlight kind) => Count(kind, 1);

    public void End(MergeFlight kind) => Count(kind, -1);

    /// <summary>Counts an animation that may refuse to start. <paramref name="ended"/> finds it counted off.</summary>
    public bool TryStart(MergeFlight kind, Func<Action, bool> start, Action? ended = null)
    {
        Begin(kind);
        var started = start(() =>
        {
            End(kind);
            ended?.Invoke();
        });
        if (!started) End(kind);
        return started;
    }

    private void Count(MergeFlight kind, int change)
    {
        running[(int)kind] += change;
        TellBlocked();
    }

    private void TellBlocked()
    {
        if (toldBlocked == Blocked) return;
        toldBlocked = Blocked;
        BlockedChanged?.Invoke(toldBlocked);
    }
}
