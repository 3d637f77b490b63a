/*
 * Fills the rows of the list and plays the change after a finished task. ShowCells decides whether
 * the task started last is done. If it is, its row is shown once more, then Stamp, CloseTheGap and
 * SpawnNewCells follow one another, each started by the end of the one before. Otherwise the first
 * open tasks are shown at once. Cells and TaskDataList must keep the same order, since a row is
 * matched to its entry by index.
 */
namespace LumoGame;

public sealed partial class TaskDialog
{
    private const float CellPitch = 128, StampDelay = .6f, SlideTime = .5f;

    public Node CellContain = null!;

    /// <summary>From top to bottom; spare ones are hidden.</summary>
    public TaskCell[] Cells = [];

    /// <summary>
    /// The task that was started last, and the list in which it stood. It is stamped at the next opening.
    /// </summary>
    private (DressUpSectionModel Task, List<DressUpSectionModel> List)? lastStarted;

    private Sequence? slide;

    public IEnumerable<TaskCell> TaskCellList => Cells.Where(static cell => cell.Node.Active);

    public List<DressUpSectionModel> TaskDataList { get; private set; } = [];

    private static List<DressUpSectionModel> FirstOpenTasks => [.. Tasks.CurrentTaskList.Take(MaxCellCount)];

    private void ShowCells()
    {
        var open = Tasks.CurrentTaskList;
        // Done means that the same list object is still current, has tasks left and no longer
        // holds this one.
        var done = lastStarted is var (task, list) && list == open && open.Count > 0 && !open.Contains(task)
            ? task
            : null;
        lastStarted = null;
        // TaskDataList still holds the rows of the last showing; without the task among them there
        // is no row to stamp.
        var stamps = done is not null && TaskDataList.Contains(done);
        // With A done, [A, B] stays [A, B] for now and an advertisement's row drops out; the next
        // task C joins only in CloseTheGap.
        TaskDataList = stamps ? TaskDataList.FindAll(entry => entry == done || open.Contains(entry)) : FirstOpenTasks;
        if (!stamps) InsertAdCoinCell();
        CellContain.Height = Math.Max(1, TaskDataList.Count) * CellPitch;
        foreach (var (index, cell) in Cells.Index()) Fill(cell, index);
        if (stamps) Stamp(Cells[TaskDataList.IndexOf(done!)]);
        else GuideToSecondTask();
    }

    private void Fill(TaskCell cell, int index)
    {
        cell.Node.Active = index < TaskDataList.Count;
        if (!cell.Node.Active) return;
        cell.Node.AnchoredPosition = PlaceOf(cell, index);
        cell.ClickAction = ClickCell;
        cell.RefreshUI(TaskDataList[index]);
    }

    private void Stamp(TaskCell done)
    {
        // Hidden before the delay, so that the finished task can't be started again meanwhile.
        done.ShowConfirmBtn(false);
        After(StampDelay, () =>
        {
            IsPlayingAnimation = true;
            done.ComleteAnimation(() => CloseTheGap(done));
        });
    }

    private void CloseTheGap(TaskCell done)
    {
        done.Node.Active = false;
        done.Node.SetLast();
        // The finished row goes to the end to be reused: rows [A, B] become [B, A], and A's row is
        // later filled with C. The slide below relies on this order.
        Cells = [.. Cells.Where(cell => cell != done), done];
        TaskDataList = FirstOpenTasks;
        InsertAdCoinCell();
        slide = Motion.Sequence().OwnedBy(this).OnComplete(SpawnNewCells)
            .Append(CellContain.SizeTo(CellContain.Size with { Y = TaskDataList.Count * CellPitch }, SlideTime));
        foreach (var (index, cell) in TaskCellList.Index())
            slide.Join(cell.Node.MoveTo(PlaceOf(cell, index), SlideTime, Space.Anchored));
    }

    private void SpawnNewCells()
    {
        IsPlayingAnimation = false;
        foreach (var (index, cell) in Cells.Index())
        {
            // Rows that slid up already show their entry; only the rest are filled, or hidden if
            // no entry is left for them.
            if (cell.Node.Active && cell.model == TaskDataList.ElementAtOrDefault(index)) continue;
            Fill(cell, index);
            if (cell.Node.Active) cell.SpawnAnimation();
        }
        GuideToSecondTask();
    }

    private void GuideToSecondTask() =>
        GuideSoon(NewPlayerGuideStep.TaskItemClick2, NewPlayerGuideUI.ShowTaskItemGuide2);

    /// <summary>
    /// Places run downwards: row 1 with a height of 120 lies at -128 - 60 = -188.
    /// </summary>
    private static Vector2 PlaceOf(TaskCell cell, int index) => new(0, -index * CellPitch - cell.Node.Height / 2);
}
