/*
 * Fills the card afresh from a task on each Show call, so one card can serve different tasks in
 * turn.
 */
namespace LumoGame;

/// <summary>A task as a card: who asks, for what, how far it has come, and what it pays.</summary>
public sealed class TownTaskFace : Component
{
    /// <summary>
    /// These go to LookSwitch as numbers, so reordering them changes which look is shown.
    /// </summary>
    private enum Look { Running, Timed, Finished }

    public Image Bust = null!, Icon = null!;
    public Image[] Stars = [];
    public Label TaskName = null!, Description = null!;
    public RewardItemCell Reward = null!;
    public CountBar Bar = null!;
    public CountdownLabel Timer = null!;

    public void Show(TownletTaskData task)
    {
        // Finished is tested first, so a timed task that is finished no longer looks timed.
        Get<LookSwitch>()!.Show((int)(task.IsFinished ? Look.Finished : task.IsTimeLimit ? Look.Timed : Look.Running));
        Bust.Sprite = GameEntry.DataTable.Row<DRTownCharacter>(task.PersonID)?.Bust(happy: task.IsFinished);
        foreach (var (index, star) in Stars.Index())
            star.Sprite = Node.App.Sprites.Get(index < task.StarCount ? "art/parts/star" : "art/parts/star-empty");
        Icon.Sprite = task.Icon();
        TaskName.Text = task.Title();
        Description.Text = task.Description();
        Reward.RefreshUI(task.GetRewardItem(), numberOnly: true);
        Bar.Show(task.TaskProcess, task.TaskCoefficient);
        // Without the stop, a reused card could go on counting for the task it showed before.
        if (task.RunsOut) Timer.Follow(() => task.SecondsLeft);
        else Timer.Stop();
    }
}
