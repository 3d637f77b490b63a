namespace LumoGame;

/// <summary>What the rivals measure themselves against.</summary>
/// <param name="IsTarget">The player has passed the score from which they play by their target columns.</param>
public readonly record struct PlayerScore(int Score, bool IsTarget);

/// <summary>How rivals score by chance and keep close to the player. One whose row is gone stands still.</summary>
/// <param name="stepOf">The points of one move.</param>
/// <param name="lagSpurs">Whether lagging behind raises a rival's chance; else it lowers it.</param>
public sealed class RivalModel<TRow>(Func<TRow, int> stepOf, RivalModel<TRow>.LagRule lagSpurs)
    where TRow : RivalRow, new()
{
    public delegate bool LagRule(bool online, bool isTarget);

    private static RandomSource Dice => App.Current.Rules;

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

    /// <summary>One chance for each, while the game runs.</summary>
    public void MoveOnline(IEnumerable<Rival> rivals, PlayerScore player)
    {
        foreach (var rival in rivals)
            if (RowOf(rival) is { } row) TryMove(rival, row, player, online: true);
    }

    /// <summary>
    /// A leap towards the player, then one chance for each begun hour from <paramref name="since"/> on.
    /// </summary>
    public void MoveOffline(IEnumerable<Rival> rivals, PlayerScore player, DateTime since, DateTime end)
    {
        var isOver = TimeUtils.Now >= end;
        var hours = (int)Math.Ceiling(((isOver ? end : TimeUtils.Now) - since).TotalHours);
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

    private void TryMove(Rival rival, TRow row, PlayerScore player, bool online)
    {
        if (Dice.Value <= Chance(rival, row, player, online)) rival.Score += stepOf(row);
    }
}
