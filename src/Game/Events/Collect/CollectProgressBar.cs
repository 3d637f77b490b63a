namespace LumoGame;

/// <summary>The current step: the piece, how many of it are there, and what the step pays.</summary>
public sealed class CollectProgressBar : Component
{
    private const float FillTime = .5f, AllLapsTime = 2;
    private const int StepSound = 3055;

    public CountBar Bar = null!;
    public Image Piece = null!, Reward = null!;
    public Label Amount = null!, levelText = null!;
    public Node rewardObj = null!, Burst = null!;

    private Vector2 rewardPlace;

    private static TileCollectManager Collect => TileCollectManager.Instance;

    private static RewardLadder Ladder => Collect.Ladder;

    public void UpdateInfo() => Show(Collect.Data.collectNum);

    /// <summary>The current step as it would be when it is complete.</summary>
    public void ShowMax()
    {
        UpdateInfo();
        var (_, count, goal) = Ladder.Locate(Collect.Data.collectNum);
        CountUp(count, goal, goal, FillTime);
    }

    public void Show(int pieces)
    {
        var (done, count, goal) = Ladder.Locate(pieces);
        Piece.Sprite = Collect.Kind.Icon;
        rewardObj.Scale = 1;
        rewardObj.LocalPosition = rewardPlace;
        Burst.Active = false;
        ShowReward(done);
        Bar.Show(count, goal);
    }

    /// <summary>
    /// Runs from an earlier count to the round's. The rewards of all steps on the way come in one popup.
    /// </summary>
    public IEnumerator<Wait> PlayAnim(int before)
    {
        var (first, count, _) = Ladder.Locate(before);
        var (last, rest, goal) = Ladder.Locate(Collect.Data.collectNum);
        for (var step = first; step < last; step++, count = 0)
        {
            if (step > first) ShowReward(step);
            var need = Ladder.Steps[step].Need;
            yield return CountUp(count, need, need, Math.Min(FillTime, AllLapsTime / (last - first)));
            GameEntry.Sound.PlaySound(StepSound);
            Burst.Active = false;
            Burst.Active = true;
            yield return Motion.Sequence().OwnedBy(this)
                .Append(rewardObj.ScaleTo(1.3f, .08f)).Append(rewardObj.ScaleTo(1, .1f));
        }
        if (last > first)
        {
            // The same level may have brought a new tool, which is introduced first.
            yield return Wait.While(GameEntry.UI.IsFloorTaken);
            var seen = false;
            if (Collect.TryGetRecordReward(() => seen = true)) yield return Wait.Until(() => seen);
            if (Collect.HasCollectAll) yield break;
            Bar.Show(0, goal);
            yield return NextAni(last);
        }
        yield return CountUp(count, rest, goal, FillTime);
    }

    protected override void OnCreated() => rewardPlace = rewardObj.LocalPosition;

    private Tween CountUp(int from, int to, int goal, float seconds) =>
        Motion.Float(from, to, seconds, count => Bar.Show(count, goal)).OwnedBy(this);

    /// <summary>The next reward shows itself in the middle of the screen, and flies to its place.</summary>
    private Sequence NextAni(int step)
    {
        ShowReward(step);
        (rewardObj.LocalPosition, rewardObj.Scale) = (rewardObj.Parent!.FromScreen(Node.App.Screen.Pixels / 2), 0);
        return Motion.Sequence().OwnedBy(this)
            .Append(rewardObj.ScaleTo(3, .2f)).Append(rewardObj.ScaleTo(2.9f, .1f)).Wait(.3f)
            .Append(rewardObj.FlyTo("into-place", rewardPlace, Space.Local));
    }

    private void ShowReward(int index)
    {
        index = Math.Min(index, Ladder.Steps.Count - 1);
        if (index < 0) return;
        var step = Ladder.Steps[index];
        Reward.Sprite = step.Picture;
        Amount.Text = step.Amount;
        levelText.Text = $"{index + 1}";
    }
}
