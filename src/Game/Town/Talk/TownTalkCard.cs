/*
 * Fills a card from one task. Show sets every part again on each call, so the same card can pass
 * from task to task.
 */
namespace LumoGame;

/// <summary>The task that a talk is about.</summary>
public sealed class TownTalkCard : Component
{
    public LookSwitch Looks = null!;
    public Image Icon = null!, Reward = null!;
    public Label Title = null!, Description = null!, Amount = null!;
    public CountBar Progress = null!;
    public CountdownLabel Clock = null!;
    public Node Stars = null!;

    private enum Look { Plain, Timed, Done }

    public void Show(TownletTaskData task)
    {
        var reward = task.GetRewardItem();
        // Finished wins over timed: a timed task that is finished looks Done.
        Looks.Show((int)(task.IsFinished ? Look.Done : task.IsTimeLimit ? Look.Timed : Look.Plain));
        (Icon.Sprite, Title.Text, Description.Text) = (task.Icon(), task.Title(), task.Description());
        (Reward.Sprite, Amount.Text) = (reward.GetRewardSprite(), reward.RewardString.Replace("+", ""));
        Progress.Show(Math.Clamp(task.TaskProcess, 0, task.TaskCoefficient), task.TaskCoefficient);
        foreach (var (index, star) in Stars.Children.Index()) star.Active = index < task.StarCount;
        // When the time is up the task is replaced. Without a running limit the clock must stop,
        // or it would go on counting for the task shown before.
        if (task.RunsOut) Clock.Follow(() => task.SecondsLeft, () => TownletPanel.Replace(task));
        else Clock.Stop();
    }
}
