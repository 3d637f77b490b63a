/*
 * Keeps the people on the map in step with the task data. UpdateNPC rebuilds them all at once,
 * while TryShowNpcChangeAnima plays a single change and leaves the rebuild to the last change
 * still running. JumpShowAllNPC only reveals people who are already placed, so UpdateNPC has to
 * come before it. The routines share the counters blocks and changes, which OnClosed resets when
 * it cuts them off.
 */
namespace LumoGame;

// Who stands on the map, comes and goes. Taps are held back while they jump; a jump that is cut short counts as done.
public sealed partial class TownletPanel
{
    private const float JumpDelay = .5f, JumpInterval = .5f;

    /// <summary>A house inside it is seen well enough.</summary>
    public Node FocusArea = null!;

    public Label TaskCount = null!;

    private TownletNPC[] npcs = [];
    /// <summary>
    /// Holds on taps, and task changes still being played. Both return to 0 when the routines run
    /// to their end.
    /// </summary>
    private int blocks, changes;

    public static void TryUpdateNPC() => IfOpen(static panel =>
    {
        panel.UpdateNPC();
        panel.talkPanel.Follow();
    });

    public static void TryShowNpcChange(TownletTaskData? oldTask, TownletTaskData? newTask, bool isFinish) =>
        IfOpen(panel =>
        {
            // Under a sheet nobody is seen, and its house must not scroll away.
            if (panel.blackMask.Node.Active) panel.UpdateNPC();
            else panel.Run(panel.TryShowNpcChangeAnima(oldTask, newTask, isFinish));
        });

    /// <summary>
    /// Starts from empty houses, so nobody is placed twice. Whoever has no location now, or one
    /// outside the list of houses, is left out.
    /// </summary>
    private void UpdateNPC()
    {
        foreach (var building in Map.Buildings) building.ClearNPC();
        foreach (var npc in npcs)
            if (Tasks.TryGetNPCLocation(npc.ID, out var location, out var state, out var taskId, out var timed)
                && Map.Buildings.ElementAtOrDefault(location) is { } building)
                building.AddNPC(npc.ID, state, taskId, timed);
        CountWishes();
        UpdateHints();
    }

    private void CountWishes()
    {
        // People whose task is already being done don't count; at zero the whole badge goes, not
        // just its number.
        var wishes = Map.Avatars.Count(static avatar => avatar.State != TownletTaskState.TaskDoing);
        TaskCount.Node.Parent!.Active = wishes > 0;
        TaskCount.Text = $"{wishes}";
    }

    private void ShowPeople(bool shown)
    {
        foreach (var building in Map.Buildings)
            if (shown) building.ShowAll();
            else building.OnlyShowBuilding();
    }

    /// <summary>
    /// Holds add up: with two routines under way, the first to end brings 2 down to 1 and the mask
    /// stays.
    /// </summary>
    private void Block(int by) => unClickMask.Active = (blocks += by) > 0;

    private IEnumerator<Wait> JumpShowAllNPC()
    {
        var visited = Map.Buildings.Where(static building => building.HasNPC)
            .OrderBy(static building => building.Node.WorldPosition.Y).ToList();
        // Leaves before the hold is taken, as nothing would follow to release it.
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
        var holds = oldTask is null ? 0 : 1;
        // If a second change starts during the first, this reaches 2; the first to end leaves 1
        // and skips the rebuild, which would clear the avatar still jumping.
        changes++;
        Block(holds);
        if (oldTask is not null) yield return Run(Leave(oldTask.TaskID, isFinish));
        if (newTask is not null) yield return Run(Arrive(newTask));
        Block(-holds);
        if (--changes == 0) UpdateNPC();
    }

    private IEnumerator<Wait> Leave(int taskId, bool isFinish)
    {
        if (talkPanel.IsAbout(taskId)) GameEntry.UI.CloseUIForm(UIFormType.TownletNpcTalkDialog);
        var place = Node.WorldPosition;
        if (Map.Avatars.FirstOrDefault(each => each.TaskID == taskId) is { } avatar)
        {
            yield return avatar.JumpHide(isFinish);
            place = avatar.Node.WorldPosition;
        }
        // Covers each house, as the task's person is looked up by task and not by place.
        foreach (var building in Map.Buildings) building.RemoveNPC(taskId);
        UIManager.RefreshTownletEntry();
        if (isFinish) WeeklyTask.FinsihTaskEffect(place);
    }

    private IEnumerator<Wait> Arrive(TownletTaskData task)
    {
        if (task.GetConfig() is not { } row || Map.Buildings.ElementAtOrDefault(row.Location) is not { } building)
            yield break;
        if (!FocusArea.ContainsFull(building.Node)) yield return ScrollTo(building.Node, ScrollTime);
        // A rebuild may have placed this task already, for instance during the scroll; without
        // this it would stand there twice.
        building.RemoveNPC(task.TaskID);
        var avatar = building.AddNPC(row.Person, TownletTaskState.TaskWaiting, task.TaskID, task.IsTimeLimit);
        // The rebuild that also counts may be some way off if other changes are running.
        CountWishes();
        yield return avatar.JumpShow();
    }
}
