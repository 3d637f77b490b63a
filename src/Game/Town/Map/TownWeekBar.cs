/*
 * Shows the week's count against the next chest's goal and claims that chest once the goal is met.
 * UpdateWeeklyTaskView sets the bar at a stroke, FinsihTaskEffect runs it up after a finished
 * task, and TryShowTaskChangeAnima runs it down again for the next chest. Their timelines are tied
 * to this component's node, so a redraw can stop them and then settle any claim itself. Task data
 * comes from TownletTaskManager.
 */
namespace LumoGame;

/// <summary>The week's tasks on the way to the next chest, at the top of the map.</summary>
public sealed class TownWeekBar : Component
{
    private const float TokenTime = .5f, BeatTime = .3f, BeatScale = 1.2f, ChestTime = .3f, RewardScale = .75f;

    private static readonly Vector2 RewardOffset = new(-.3f, -.6f);

    public Button weekTaskButton = null!, tipsMask = null!;
    public Node taskImg = null!;
    public Image rewardImg = null!;
    public CountBar Bar = null!;
    public CountdownLabel Clock = null!;
    public AmorelSeasonTips tips = null!;

    private static TownletTaskManager Tasks => TownletTaskManager.Instance;

    /// <summary>Draws the bar, and claims a chest that is due.</summary>
    public void UpdateWeeklyTaskView()
    {
        // Stops a running count-up together with the claim at its end; the check at the bottom of
        // this method makes up for that claim. A stopped tween may leave a picture half scaled,
        // hence the reset below.
        Node.KillTweens();
        taskImg.Scale = rewardImg.Node.Scale = 1;
        Clock.Follow(SecondsLeft);
        if (!Tasks.TryGetWeeklyTaskSate(out _, out var count, out var allDone, out var chest)) return;
        // The count can pass the goal: 7 of 5 is drawn as 5 of 5.
        Bar.Show(Math.Clamp(count, 0, chest.TaskNumber), chest.TaskNumber);
        rewardImg.Sprite = chest.Picture(open: allDone);
        if (count >= chest.TaskNumber && !chest.IsClaim) Claim(chest);
    }

    /// <summary>A token flies from a finished task to the bar, which counts it.</summary>
    public void FinsihTaskEffect(Vector2 from)
    {
        TrailPlayUI.Instance.ShowTaskItemFinish(from, taskImg.WorldPosition, TokenTime);
        if (!Tasks.TryGetNowAnimaWeeklyTaskState(out var before, out var goal, out _)) return;
        // In a week that has just begun nothing is counted yet.
        var (now, chest) = (Math.Min(Tasks.Data!.WeeklyTaskCurrentCount, goal), Tasks.Data.Chest);
        // The data already holds the new count, so the bar goes back to the old one and waits
        // until the token lands.
        Bar.Show(before, goal);
        var show = Timeline().Wait(TokenTime)
            .Append(taskImg.ScaleTo(BeatScale, BeatTime)).Append(taskImg.ScaleTo(1, BeatTime))
            .Append(Bar.RunTo(now, goal));
        // Capping makes equality enough: with a goal of 5 and a count of 6, now is 5 and the chest
        // is claimed after the bar has filled.
        if (now == goal) show.Call(() => Claim(chest));
    }

    /// <summary>The next chest takes the place of the one that was emptied.</summary>
    public void TryShowTaskChangeAnima()
    {
        UIManager.RefreshTownletEntry();
        if (!Tasks.TryGetWeeklyTaskSate(out _, out var count, out var allDone, out var chest)) return;
        // With everything done no further chest slides in, so a plain redraw shows the open one.
        if (allDone)
        {
            UpdateWeeklyTaskView();
            return;
        }
        // Starts full, as the emptied chest left it, and drops to what counts for the new one, say
        // from 5 of 5 to 1 of 5. The picture is swapped while its scale is 0.
        Bar.Show(chest.TaskNumber, chest.TaskNumber);
        Timeline().Append(rewardImg.Node.ScaleTo(0, ChestTime))
            .Join(Bar.RunTo(Math.Clamp(count, 0, chest.TaskNumber), chest.TaskNumber))
            .Call(() => rewardImg.Sprite = chest.Picture(open: false))
            .Append(rewardImg.Node.ScaleTo(1, ChestTime).Ease(Ease.OutBack));
    }

    public void TryShowReward(List<RewardItem> rewards, Action? done) =>
        TrailPlayUI.Instance.ShowGainItems(rewardImg.Node.WorldPosition + RewardOffset, rewards, done, RewardScale);

    public void OnClickTopRewardMask()
    {
        tips.ShowHide(false);
        tipsMask.Node.Active = false;
    }

    protected override void OnCreated()
    {
        rewardImg.Get<Button>()!.Clicked.Add(OnClickTopReward);
        tipsMask.Clicked.Add(OnClickTopRewardMask);
        weekTaskButton.Clicked.Add(() => GameEntry.UI.OpenUIForm(UIFormType.TownletWeeklyRewardDialog));
    }

    private static double SecondsLeft() => Tasks.TryGetWeeklyTaskCutDownTime(out var left) ? left.TotalSeconds : 0;

    private Sequence Timeline() => Motion.Sequence().On(Node).OwnedBy(this);

    private void Claim(TownletWeeklyTaskData chest)
    {
        rewardImg.Sprite = chest.Picture(open: true);
        Tasks.TryGetWeeklyReward();
    }

    private void OnClickTopReward()
    {
        if (!Tasks.TryGetWeeklyTaskSate(out _, out _, out _, out var chest)) return;
        var rewards = chest.GetRewards();
        // Up to three rewards pass their own number; from four on it is half, rounded up: 4 gives
        // 2, 5 gives 3.
        tips.SetGridGroupRowCount(rewards.Count < 4 ? rewards.Count : (rewards.Count + 1) / 2);
        tipsMask.Node.Active = true;
        tips.ShowAt(rewardImg.Node, rewards);
    }
}
