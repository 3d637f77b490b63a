/*
 * Plays people's comings and goings as routines that wait for one another. JumpShowAllNPC brings
 * out the residents house by house, while TryShowNpcChangeAnima lets the old task's person leave
 * before the new one arrives. Overlapping runs share two counters, blocks for the hold on taps and
 * changes for the routines under way, so each routine must give back what it took.
 */
namespace LumoGame;

// People who come and go. Taps are held back meanwhile; a jump that is cut short counts as done.
public sealed partial class TownletPanel
{
    private const float JumpDelay = .5f, JumpInterval = .5f;

    /// <summary>A house inside it is seen well enough.</summary>
    public Node FocusArea = null!;

    private int blocks, changes;

    public static void TryShowNpcChange(TownletTaskData? oldTask, TownletTaskData? newTask, bool isFinish) =>
        IfOpen(panel => panel.Run(panel.TryShowNpcChangeAnima(oldTask, newTask, isFinish)));

    private void Block(int by) => unClickMask.Active = (blocks += by) > 0;

    private IEnumerator<Wait> JumpShowAllNPC()
    {
        // The list is fixed before the first wait and goes by rising world Y. With nobody to show,
        // the routine ends before it takes a hold.
        var visited = Map.Buildings.Where(static building => building.HasNPC)
            .OrderBy(static building => building.Node.WorldPosition.Y).ToList();
        if (visited.Count == 0) yield break;
        Block(1);
        visited.ForEach(static building => building.OnlyShowBuilding());
        yield return Wait.Seconds(JumpDelay);
        foreach (var building in visited)
        {
            building.JumpShowAllNPC();
            yield return Wait.Seconds(JumpInterval);
        }
        Block(-1);
    }

    private IEnumerator<Wait> TryShowNpcChangeAnima(TownletTaskData? oldTask, TownletTaskData? newTask, bool isFinish)
    {
        // A mere arrival holds no taps. The number is kept so that the end gives back just what
        // was taken.
        var holds = oldTask is null ? 0 : 1;
        changes++;
        Block(holds);
        if (oldTask is not null) yield return Run(Leave(oldTask.TaskID, isFinish));
        if (newTask is not null) yield return Run(Arrive(newTask));
        Block(-holds);
        // The redraw clears every house, so it waits for the last overlapping change.
        if (--changes == 0) UpdateNPC();
    }

    private IEnumerator<Wait> Leave(int taskId, bool isFinish)
    {
        if (talkPanel.IsAbout(taskId)) GameEntry.UI.CloseUIForm(UIFormType.TownletNpcTalkDialog);
        var place = Node.WorldPosition;
        if (Map.Avatars.FirstOrDefault(each => each.TaskID == taskId) is { } avatar)
        {
            yield return avatar.JumpHide(isFinish);
            // Read before the removal below; without an avatar the token starts from the panel's
            // own position.
            place = avatar.Node.WorldPosition;
        }
        foreach (var building in Map.Buildings) building.RemoveNPC(taskId);
        UIManager.RefreshTownletEntry();
        if (isFinish) WeeklyTask.FinsihTaskEffect(place);
    }

    private IEnumerator<Wait> Arrive(TownletTaskData task)
    {
        // A task without a row, or with a location outside the list of houses, brings nobody.
        if (task.GetConfig() is not { } row || Map.Buildings.ElementAtOrDefault(row.Location) is not { } building)
            yield break;
        if (!FocusArea.ContainsFull(building.Node)) yield return ScrollTo(building.Node, ScrollTime);
        building.RemoveNPC(task.TaskID);
        var avatar = building.AddNPC(row.Person, TownletTaskState.TaskWaiting, task.TaskID, task.IsTimeLimit);
        ShowResidents();
        yield return avatar.JumpShow();
    }
}
