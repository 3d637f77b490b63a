namespace LumoGame;

/// <summary>So many timed tasks a day.</summary>
public sealed class TownDay : ITimed
{
    private static TownletTaskManager Board => TownletTaskManager.Instance;

    public long? Ends => Board.Open is { } data ? TimeUtils.Midnight(data.Today.AddDays(1)) : null;

    public void Turn() => Board.BeginDay();
}

/// <summary>The chests that claimed tasks fill.</summary>
public sealed class TownWeek : ITimed
{
    private static TownletTaskManager Board => TownletTaskManager.Instance;

    public long? Ends => Board.Open?.WeekEnds;

    public IReadOnlyList<UIFormType> Pages { get; } =
        [UIFormType.TownletDialog, UIFormType.TownletTaskDialog, UIFormType.TownletWeeklyRewardDialog];

    public void Turn() => Board.RefreshWeeklyTask();
}

/// <summary>The timed task, while it is neither finished nor overdue.</summary>
public sealed class TownWish : ITimed
{
    private static TownletTaskManager Board => TownletTaskManager.Instance;

    public long? Ends => Board.Tasks.Where(static task => task is { RunsOut: true, IsOverdue: false })
        .Min(static task => (long?)task.EndTime);

    public void Turn() => Board.CheckTimeLimitTask();
}
