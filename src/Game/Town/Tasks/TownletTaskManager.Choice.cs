using static LumoGame.TownletTaskType;
using Goals = LumoGame.TownletMatchGameLevelHelper;

namespace LumoGame;

// Which rows may become tasks, and which task follows which. No person and no type stands on the board twice.
public sealed partial class TownletTaskManager
{
    private const int LeastLevelsWithGoal = 2;

    private static DataTable<DRTownTask> Rows => GameEntry.DataTable.Rows<DRTownTask>();

    public bool CanRandomTask(int taskId) => Rows.Find(taskId) is { } row && CanBeAsked(row);

    public bool TryGetRandomActivityTask(List<int> excluded, out int taskId) =>
        TryDraw(excluded, TownletTaskBigType.Activity, None, out taskId);

    public bool TryGetRandomCollectTask(List<int> excluded, out int taskId) =>
        TryGetRandomCollectTaskWithout(excluded, None, out taskId);

    public bool TryGetRandomCollectTaskWithout(List<int> excluded, TownletTaskType without, out int taskId) =>
        TryDraw(excluded, TownletTaskBigType.Collect, without, out taskId);

    /// <summary>Puts a successor in the task's place. If there is none, the task stays.</summary>
    public bool TryRepleaceTask(int taskId, [NotNullWhen(true)] out TownletTaskData? newTask)
    {
        newTask = null;
        if (!TryGetTask(taskId, out var task) || task.TaskBigType == TownletTaskBigType.Stroy) return false;
        if ((newTask = Successor(task)) is null) return false;
        Put(Data!.TaskList.IndexOf(task), newTask);
        return true;
    }

    /// <summary>A task for a board goal asks for all of it that the coming levels hold.</summary>
    internal static TownletTaskData Make(DRTownTask row)
    {
        var task = TownletTaskData.Generate(row);
        if (task.TaskType == NomralCollect) task.TaskCoefficient = Math.Max(1, Outlook(row).Amount);
        return task;
    }

    private static Goals.GoalOutlook Outlook(DRTownTask row)
    {
        Goals.CheckData();
        return Goals.OutlookOf((Goals.MatchGameGoalsType)row.TilePicture);
    }

    private bool CanBeAsked(DRTownTask row) =>
        GameEntry.DataTable.Row<DRTownCharacter>(row.Person)?.Chapter <= TownletManager.Chapter
        && GameEntry.DataTable.Row<DRTownLocation>(row.Location)?.UnlockEp <= TownletManager.Chapter
        && (TownletTaskType)row.Type switch
        {
            NomralCollect => Outlook(row) is { Levels: >= LeastLevelsWithGoal, Amount: > 0 },
            DressUp or SuperHardWin => true,
            var type => Facts.CanGive(type, row.TaskCoefficient)
                && (Facts.ThemeOf(type) ?? row.ActivityTheme) == row.ActivityTheme,
        };

    private bool TryDraw(List<int> excluded, TownletTaskBigType kind, TownletTaskType without, out int taskId)
    {
        var taken = excluded.Select(Rows.Find).OfType<DRTownTask>().ToList();
        var rows = Rows.Where(row => row.BigType == (int)kind && row.Type != (int)without
            && !taken.Exists(other => other.Person == row.Person || other.Type == row.Type));
        return (taskId = Draw(rows.Where(CanBeAsked))?.Id ?? -1) > 0;
    }

    private static DRTownTask? Draw(IEnumerable<DRTownTask> rows) =>
        rows.ToList() is [_, ..] all ? all.RandomOne() : null;

    /// <summary>The rows whose person and type none of the other tasks has.</summary>
    private IEnumerable<DRTownTask> FreeRows(TownletTaskData old) => Rows.Where(row =>
        !Tasks.Any(other => other != old && (other.PersonID == row.Person || (int)other.TaskType == row.Type)));

    private TownletTaskData? Successor(TownletTaskData old) =>
        Data!.TaskList.IndexOf(old) == CollectSlot ? TryRepleaceCollectTask(old) : TryRepleaceActivityTask(old);

    private TownletTaskData? Follow(TownletTaskData old, DRTownTask? row)
    {
        if (row is null) return null;
        var task = Make(row);
        task.PreTaskType = old.TaskType;
        if ((task.PreRefreshCount = old.PreRefreshCount + 1) < Refresh_Time_Limit_Round) return task;
        task.PreRefreshCount = 0;
        task.IsTimeLimit = TodayCanGetTimeLimitTask() && !Tasks.Any(static other => other.IsTimeLimit);
        return task;
    }

    private TownletTaskData? TryRepleaceActivityTask(TownletTaskData old)
    {
        var rows =
            FreeRows(old).Where(row => row.BigType == (int)TownletTaskBigType.Activity && CanBeAsked(row)).ToList();
        if (rows.Count == 0) Log.Warning("ActivityTask  可随机数量为0");
        return Follow(old, Draw(rows.Where(row => row.Type != (int)old.TaskType)) ?? Draw(rows));
    }

    /// <summary>The slot runs: a board goal, the collect event, a board goal, a super hard level.</summary>
    private TownletTaskData? TryRepleaceCollectTask(TownletTaskData old)
    {
        var wanted = old.TaskType != NomralCollect ? NomralCollect
            : old.PreTaskType == SpecialCollect ? SuperHardWin
            : SpecialCollect;
        var rows = FreeRows(old)
            .Where(row => row.Type == (int)wanted && row.BigType == (int)TownletTaskBigType.Collect && CanBeAsked(row));
        return Follow(old, wanted == NomralCollect ? LongestLasting(rows) : rows.FirstOrDefault());
    }

    /// <summary>The goal that spans the most levels, then the one that comes first, then chance.</summary>
    private static DRTownTask? LongestLasting(IEnumerable<DRTownTask> rows)
    {
        DRTownTask? chosen = null;
        var ties = 0;
        foreach (var row in rows.GroupBy(Rank).MaxBy(static equals => equals.Key) ?? Enumerable.Empty<DRTownTask>())
        {
            ties++;
            if (chosen is null || App.Current.Rules.Value > 1f / ties) chosen = row;
        }
        return chosen;

        static (int Span, int Earliness) Rank(DRTownTask row)
        {
            var goal = Outlook(row);
            return (goal.Last - goal.First, -goal.First);
        }
    }

    /// <summary>The same task as it reads in another theme of its event.</summary>
    private TownletTaskData? TryNewThemeTask(TownletTaskData old, int theme) =>
        FreeRows(old).FirstOrDefault(row =>
            row.Type == (int)old.TaskType && row.Star == old.StarCount && row.ActivityTheme == theme) is { } same
            ? Make(same).WithHistoryOf(old).WithProgressOf(old)
            : null;

    /// <summary>A task of another type that goes on where the old one was.</summary>
    private TownletTaskData? TryDirectedTypeInheritanceTask(TownletTaskData old, TownletTaskType type) =>
        Draw(FreeRows(old).Where(row => row.Type == (int)type && CanBeAsked(row))) is { } drawn
            ? Make(drawn).WithHistoryOf(old)
            : null;
}
