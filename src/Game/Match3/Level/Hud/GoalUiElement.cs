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

    /// <summary>What the last frame showed as collected.</summary>
    private int drawnAmount;

    private bool isReached;

    public CandyGoal? currentCandyGoal { get; private set; }

    /// <summary>What has been seen to be collected, though not more than the goal asks for.</summary>
    public int currentAmount { get; private set; }

    /// <summary>The tick is shown.</summary>
    public bool isCompleted { get; private set; }

    private int Missing => currentCandyGoal is CountedGoal { amount: var amount } ? amount - currentAmount : left;

    public static string PictureOf(Enum kind) => $"CandyGame/UIIcon/{kind}New";

    public static Sprite? GetResourcesSprite(Enum kind) => AssetUtility.LoadSpriteSync(PictureOf(kind));

    /// <summary>Shows a goal as it stands when its level begins.</summary>
    public void Fill(CandyGoal goal, int level) =>
        Fill(goal, MatchGameState.AtStartOf(LevelConfigManager.Instance.LoadCandyLevelConfig(level)));

    public void Fill(CandyGoal goal, MatchGameState state)
    {
        currentCandyGoal = goal;
        image.Sprite = GetResourcesSprite(goal.Subject);
        Count(goal, state);
        drawnAmount = currentAmount;
    }

    /// <summary>So much that is counted already will still fly here: the number waits for it.</summary>
    public void Await(MatchGameState state, int amount = 1)
    {
        onTheWay += amount;
        Count(currentCandyGoal!, state);
    }

    public void Receive(int amount = 1) => onTheWay -= amount;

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
        isReached = goal.IsComplete(state) && Missing == 0;
        if (hasAnimAndSound && isReached && !wasReached) SoundManager.instance.PlaySound("ReachedGoal");
        // A goal that is met while more may come gets its tick when no more can, and keeps it until more has come.
        var ticked = isReached && (isCompleted || !goal.MayGrow);
        if (ticked != isCompleted) SetCompletedTick(ticked);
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
        if (currentAmount > drawnAmount) Bounce();
        drawnAmount = currentAmount;
    }

    protected virtual string GetAmountText(int amount) => $"{amount}";

    private void Count(CandyGoal goal, MatchGameState state)
    {
        left = goal.Left(state);
        var counted = goal.Count(state);
        // What was counted a moment ago may set out for here later in the same frame.
        var seen = Math.Clamp(counted - onTheWay, Math.Min(drawnAmount, counted), counted);
        currentAmount = goal is CountedGoal { amount: var amount } ? Math.Min(amount, seen) : seen;
        amountText.Text = GetAmountText(goal is MoneyGoal ? currentAmount : Missing);
    }
}
