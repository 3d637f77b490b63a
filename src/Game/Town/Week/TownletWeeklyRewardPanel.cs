/*
 * Draws the week's chests and the progress towards the current one from the state that
 * TownletTaskManager reports. UpdateList reads that state afresh on opening and on turning, fills
 * the cells, then sets the large chest, text, bar and timer. Cells decide their look from the
 * manager and the current task that the panel hands them. Nothing here changes the week's data;
 * taps on chests lead to Peek, which shows their contents.
 */
namespace LumoGame;

public sealed class TownletWeeklyRewardDialog : PanelDialog<TownletWeeklyRewardPanel>;

public sealed class TownletWeeklyTipsDialog : BaseDialog;

/// <summary>The week's chests from the bottom up, under the one that is being filled. The map pays them.</summary>
public sealed class TownletWeeklyRewardPanel : DialogPanel
{
    public TownletWeeklyRewardCell[] Steps = [];
    public Button Chest = null!, HelpButton = null!;
    public Label Missing = null!;
    public CountBar Bar = null!;
    public CountdownLabel WeekTimer = null!;

    private static TownletTaskManager Board => TownletTaskManager.Instance;

    public override void OnOpen(object? userData) => UpdateList();

    public override void OnTurned() => UpdateList();

    protected override void OnCreated()
    {
        Chest.Clicked.Add(() => Board.Data?.Chest.Peek(Chest.Node));
        HelpButton.Clicked.Add(static () =>
            GameEntry.UI.OpenUIForm(UIFormType.TownletWeeklyTipsDialog, isEnQueue: false));
    }

    private void UpdateList()
    {
        // When the manager has no state to give, the panel keeps what it showed before.
        if (!Board.TryGetWeeklyTaskSate(out _, out var count, out var allDone, out var current)) return;
        var week = Board.Data!;
        // Cells past the end of the task list get null and hide themselves.
        foreach (var (index, cell) in Steps.Index())
            cell.SetData(week.WeeklyTaskList.ElementAtOrDefault(index), current);
        // Progress may run past the need: 12 of 10 is shown as 10 of 10. Clamp throws if
        // TaskNumber is below 0.
        count = Math.Clamp(count, 0, current.TaskNumber);
        Chest.Get<Image>()!.Sprite = current.Picture(open: allDone);
        Missing.Text = current.ToGo(count, allDone);
        Bar.Show(count, current.TaskNumber);
        WeekTimer.Follow(() => week.WeekLeft.TotalSeconds);
    }
}

/// <summary>One chest of the week with what it holds.</summary>
public sealed class TownletWeeklyRewardCell : Component
{
    /// <summary>
    /// The numeric values are handed to LookSwitch, so the order here must match its looks.
    /// </summary>
    private enum Look { Ahead, Current, Collected }

    public Label Need = null!;
    public Button Chest = null!;
    public RewardItemCell[] Prizes = [];

    private TownletWeeklyTaskData? step;

    public void SetData(TownletWeeklyTaskData? shown, TownletWeeklyTaskData current)
    {
        Node.Active = (step = shown) is not null;
        if (step is null) return;
        var passed = TownletTaskManager.Instance.HasPassWeeklyTask(step.ID);
        // A passed step counts as collected even if it is also the current one.
        Get<LookSwitch>()!.Show((int)(passed ? Look.Collected : step == current ? Look.Current : Look.Ahead));
        Need.Text = $"{step.TaskNumber}";
        Chest.Get<Image>()!.Sprite = step.Picture(open: passed);
        var rewards = step.GetRewards();
        Prizes.Show(rewards, numberOnly: true);
    }

    /// <summary>
    /// The handler is added once and reads the field at the tap, so it follows later SetData calls.
    /// </summary>
    protected override void OnCreated() => Chest.Clicked.Add(() => step.Peek(Chest.Node));
}
