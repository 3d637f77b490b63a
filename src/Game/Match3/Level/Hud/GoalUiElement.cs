namespace MatchGame.UI;

/// <summary>
/// Shows one goal: its picture, what is still missing, and a tick once it is met. It lags behind the board, for what
/// flies is counted here when it has arrived.
/// </summary>
public partial class GoalUiElement : Component
{
    public Image image = null!, tickImage = null!;
    public Label amountText = null!;

    private int left, onTheWay;

    /// <summary>The number that is seen, and the one that was drawn last.</summary>
    private int shown, drawn;

    private bool isReached;

    public CandyGoal? currentCandyGoal { get; private set; }

    /// <summary>What has been seen to be collected, though not more than the goal asks for.</summary>
    public int currentAmount { get; private set; }

    /// <summary>The tick is shown.</summary>
    public bool isCompleted { get; private set; }

    public static string PictureOf(Enum kind) => $"CandyGame/UIIcon/{kind}New";

    public static Sprite? GetResourcesSprite(Enum kind) => AssetUtility.LoadSpriteSync(PictureOf(kind));

    /// <summary>Shows a goal as it stands when its level begins.</summary>
    public void Fill(CandyGoal goal, int level)
    {
        (currentCandyGoal, image.Sprite) = (goal, GetResourcesSprite(goal.Subject));
        drawn = int.MaxValue;
        Count(goal, MatchGameState.AtStartOf(LevelConfigManager.Instance.LoadCandyLevelConfig(level)));
    }

    /// <summary>Something that has been counted flies here: the number waits for it.</summary>
    public void Await(MatchGameState state)
    {
        onTheWay++;
        Count(currentCandyGoal!, state);
    }

    public void Receive() => onTheWay--;

    public void UpdateGoal(MatchGameState state, bool hasAnimAndSound = true)
    {
        if (currentCandyGoal is not { } goal) return;
        var before = currentAmount;
        Count(goal, state);
        if (goal is MoneyGoal)
        {
            if (hasAnimAndSound && currentAmount != before) Swell(amountText.Node);
            return;
        }
        var wasReached = isReached;
        isReached = goal.IsComplete(state) && shown == 0;
        if (hasAnimAndSound && isReached && !wasReached) SoundManager.instance.PlaySound("ReachedGoal");
        // A goal that is met while more may come gets its tick when no more can.
        if (isCompleted != (isReached && !goal.MayGrow)) SetCompletedTick(!isCompleted);
    }

    public int GetRemainAmount() => left;

    public void SetCompletedTick(bool completed)
    {
        isCompleted = tickImage.Node.Active = completed;
        amountText.Node.Active = !completed;
        if (completed) Celebrate();
    }

    protected override void OnLateUpdate()
    {
        // What doesn't fly is seen to count by this alone.
        if (shown < drawn && drawn != int.MaxValue && scaleSequence is not { Alive: true }) Bounce();
        drawn = shown;
    }

    protected virtual string GetAmountText(int amount) => $"{amount}";

    private void Count(CandyGoal goal, MatchGameState state)
    {
        left = goal.Left(state);
        shown = Math.Max(left, Math.Min(left + onTheWay, drawn));
        currentAmount = goal is CountedGoal counted ? counted.amount - shown : goal.Count(state);
        amountText.Text = GetAmountText(goal is MoneyGoal ? currentAmount : shown);
    }
}
