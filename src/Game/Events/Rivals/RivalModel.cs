namespace LumoGame;

/// <summary>What the rivals measure themselves against.</summary>
/// <param name="IsTarget">The player has passed the score from which they play by their target columns.</param>
public readonly record struct PlayerScore(int Score, bool IsTarget);

/// <summary>
/// How rivals score by chance and keep close to the player: every few minutes while the game runs, also when she only
/// pauses. Time in which it was closed or slept for more than a move, or stood open for a night, counts by the hour
/// once she is back, and they leap towards her. A rival whose row is gone stands still.
/// </summary>
/// <param name="interval">The seconds between two moves.</param>
/// <param name="stepOf">The points of one move.</param>
/// <param name="lagSpurs">Whether lagging behind raises a rival's chance; else it lowers it.</param>
public sealed class RivalModel<TRow>(int interval, Func<TRow, int> stepOf, RivalModel<TRow>.LagRule lagSpurs)
    where TRow : RivalRow, new()
{
    private const double SecondsOfHour = 3600;

    private static readonly TimeSpan LongestPause = TimeSpan.FromHours(1);

    private long next;

    public delegate bool LagRule(bool online, bool isTarget);

    /// <summary>A stamp; none while the player is gone.</summary>
    public long? NextMove => App.Current.Pace.Idle < LongestPause ? next : null;

    private static RandomSource Dice => App.Current.Rules;

    private static long Now => TimeUtils.GetTimeStamp(true);

    /// <summary>As many of each kind as its row says, in a random order.</summary>
    public List<T> Draw<T>(Func<TRow, int> numberOf, Func<TRow, T> make) where T : Rival
    {
        List<T> rivals = [];
        foreach (var row in GameEntry.DataTable.Rows<TRow>())
            for (var i = 0; i < numberOf(row); i++)
            {
                rivals.Add(make(row));
                rivals[^1].OriginRate = Dice.Range(row.OriginRateMin, row.OriginRateMax);
            }
        rivals.ShuffleSelf();
        return rivals;
    }

    /// <summary>The stamp to save, an interval before the next move. Wins carry it into the future.</summary>
    public long LastMove => next - interval;

    /// <summary>Goes on after a start, by the saved stamp, or from now on if that lies ahead.</summary>
    public void Resume(long last) => next = Math.Min(last, Now) + interval;

    /// <summary>The next move is a whole interval away.</summary>
    public void Rest() => next = Now + interval;

    /// <summary>A win gives the player an interval more.</summary>
    public void Postpone() => next += interval;

    /// <summary>The window is back. What was due while it was minimised is one move, and no absence.</summary>
    public void ComeBack()
    {
        if (App.Current.Pace.Idle < LongestPause) next = Math.Max(next, Now);
    }

    /// <summary>
    /// Makes the next move. Where it comes so late that another one was missed, the player was gone, and all hours from
    /// <paramref name="since"/> on count, as they do at the ranking's end.
    /// </summary>
    public void Move(IEnumerable<Rival> rivals, PlayerScore player, long since, long end)
    {
        if (Now >= end || Now >= next + interval) MoveOffline(rivals, player, since, end);
        else MoveOnline(rivals, player);
        Rest();
    }

    /// <summary>One chance for each, while the game runs.</summary>
    public void MoveOnline(IEnumerable<Rival> rivals, PlayerScore player)
    {
        foreach (var rival in rivals)
            if (RowOf(rival) is { } row) TryMove(rival, row, player, online: true);
    }

    /// <summary>Below 0 the rival never moves, from 1 on always.</summary>
    public float Chance(Rival rival, TRow row, PlayerScore player, bool online)
    {
        var behind = rival.Score < player.Score;
        var (chance, correction) = (online, behind, player.IsTarget) switch
        {
            (true, false, false) => (row.OnlineKeep, row.OnlineKeepCorrect),
            (true, false, true) => (row.TargetOnlineKeep, row.TargetOnlineKeepCorrect),
            (true, true, false) => (row.OnlineBase, row.OnlineCorrect),
            (true, true, true) => (row.TargetOnlineBase, row.TargetOnlineCorrect),
            (false, false, false) => (row.OutlineKeep, row.OutlineKeepCorrect),
            (false, false, true) => (row.TargetOutlineKeep, row.TargetOutlineKeepCorrect),
            (false, true, false) => (row.OutlineBase, row.OutlineCorrect),
            (false, true, true) => (row.TargetOutlineBase, row.TargetOutlineCorrect),
        };
        var sign = behind && lagSpurs(online, player.IsTarget) ? 1 : -1;
        return chance * RateOf(rival, row, player) + sign * correction * Math.Abs(player.Score - rival.Score);
    }

    private static TRow? RowOf(Rival rival) => GameEntry.DataTable.Row<TRow>(rival.Kind);

    private static float RateOf(Rival rival, TRow row, PlayerScore player) =>
        player.IsTarget ? row.TargetRate : rival.OriginRate;

    /// <summary>A leap towards the player, then one chance for each begun hour.</summary>
    private void MoveOffline(IEnumerable<Rival> rivals, PlayerScore player, long since, long end)
    {
        var isOver = Now >= end;
        // Without a time nobody knows of an absence.
        var hours = since > 0 ? (int)Math.Ceiling((Math.Min(Now, end) - since) / SecondsOfHour) : 0;
        foreach (var rival in rivals)
        {
            if (RowOf(rival) is not { } row) continue;
            var chances = isOver ? hours - row.CatchUpHour : hours;
            if (chances < 1) continue;
            var lag = Math.Max(0, player.Score - rival.Score);
            rival.Score += (int)MathF.Ceiling(row.CatchUpRate * RateOf(rival, row, player) * lag);
            for (var i = 0; i < chances; i++) TryMove(rival, row, player, online: false);
        }
    }

    private void TryMove(Rival rival, TRow row, PlayerScore player, bool online)
    {
        if (Dice.Value <= Chance(rival, row, player, online)) rival.Score += stepOf(row);
    }
}
