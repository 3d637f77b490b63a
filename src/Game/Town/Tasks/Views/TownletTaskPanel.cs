/*
 * Fills the task dialog from the board: one card for each slot, then the week's chests, track,
 * count, advice and timer. RefreshUI does all of it and can be called at any time; opening,
 * turning and the static TryRefresh lead to it.
 */
namespace LumoGame;

public sealed class TownletTaskDialog : PanelDialog<TownletTaskPanel>;

/// <summary>The board's tasks, under the track of the week's chests.</summary>
public sealed class TownletTaskPanel : DialogPanel
{
    private const float CardsApart = .07f;

    public TownletTaskItem[] Cards = [];
    public TownTrackChest[] Chests = [];
    public CountBar Track = null!;
    public Label Count = null!, Advice = null!;
    public CountdownLabel WeekTimer = null!;

    private static TownletTaskManager Board => TownletTaskManager.Instance;

    public static void TryRefresh()
    {
        // Goes over the open forms of this kind, so with none open the call does nothing.
        foreach (var dialog in GameEntry.UI.GetForms<TownletTaskDialog>()) dialog.Panel.RefreshUI();
    }

    public override void OnOpen(object? userData)
    {
        RefreshUI();
        // Each card starts .07 s after the one before it, so the third comes at .14 s.
        foreach (var (index, card) in Cards.Index()) card.Node.PopIn(index * CardsApart);
    }

    public override void OnTurned() => RefreshUI();

    public void RefreshUI()
    {
        // A slot past the end of the list yields null, and its card hides itself.
        foreach (var (slot, card) in Cards.Index()) card.UpdateTask(Board.Tasks.ElementAtOrDefault(slot));
        // Without a weekly task the cards are still up to date, but the week's widgets stay as
        // they were.
        if (!Board.TryGetWeeklyTaskSate(out var step, out var count, out var allDone, out var current)) return;
        var week = Board.Data!;
        foreach (var (index, chest) in Chests.Index())
            chest.Show(week.WeeklyTaskList.ElementAtOrDefault(index),
                isDue: index == step && Board.HasWeeklyTaskDone());

        // The chests stand evenly along the track, and each counts its tasks from 0.
        Track.Show(step + Math.Min(1, (float)count / current.TaskNumber), week.WeeklyTaskList.Count);
        // The count may run past the goal: 7 of 5 is shown as 5/5.
        Count.Text = $"{Math.Min(count, current.TaskNumber)}/{current.TaskNumber}";
        Advice.Text = current.ToGo(count, allDone);
        WeekTimer.Follow(() => week.WeekLeft.TotalSeconds);
    }
}
