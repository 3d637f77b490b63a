namespace MatchGame.UI;

/// <summary>One goal: its picture, what is still missing, and a tick once it is met.</summary>
public partial class GoalUiElement : Component
{
    public Image image = null!, tickImage = null!;
    public Label amountText = null!;

    private int currentLevel;

    public CandyGoal? currentCandyGoal { get; private set; }

    public int targetAmount { get; private set; }

    public int currentAmount { get; private set; }

    public bool isCompleted { get; private set; }

    /// <summary>Off while more of the kind may still appear.</summary>
    public bool showCompleteStick { get; set; } = true;

    /// <summary>Makes the next update rewrite the text although the count is the same.</summary>
    public bool forceUpdate { get; set; }

    public static string PictureOf(Enum kind) => $"CandyGame/UIIcon/{kind}New";

    public static Sprite? GetResourcesSprite(Enum kind) => AssetUtility.LoadSpriteSync(PictureOf(kind));

    public void Fill(CandyGoal goal, int level)
    {
        (currentCandyGoal, currentLevel) = (goal, level);
        var file = LevelConfigManager.Instance.LoadCandyLevelConfig(level);
        targetAmount =
            goal switch { CountedGoal counted => counted.amount, DestroyAllCloudGoal => GetCloudAmount(false), _ => 0 };
        currentAmount = goal.Subject is ElementType.Floor ? file.GetElementNum(ElementType.Floor) : 0;
        showCompleteStick = goal.Subject is not MovableBlockType.MovableSnow2
            || !file.goals.Exists(static other => other.Subject is SpecialBlockType.PearlBox);
        image.Sprite = GetResourcesSprite(goal.Subject);
        ShowAmount(GetRemainAmount());
    }

    public void UpdateGoal(MatchGameState state, bool hasAnimAndSound = true)
    {
        switch (currentCandyGoal)
        {
            case DestroyAllCloudGoal clouds: UpdateClouds(clouds, state, hasAnimAndSound); break;
            case MoneyGoal money: UpdateMoney(money.Count(state), hasAnimAndSound); break;
            case CountedGoal counted: UpdateCount(counted.Count(state), hasAnimAndSound); break;
        }
    }

    /// <summary>A spreading obstacle has added to the work.</summary>
    public void AddTargetAmout(int count)
    {
        targetAmount += count;
        currentCandyGoal?.AddAmount(count);
        if (GetRemainAmount() <= 0) return;
        SetCompletedTick(false);
        // Left up, it would hold all taps and turn the next loss into a win.
        MatchGameScene.Instance.SetFlag(Flag.CompletedGoals, false);
    }

    public int GetRemainAmount() => targetAmount - currentAmount;

    /// <summary>Clouds still in their boxes have to go as well.</summary>
    public int GetCloudAmount(bool isGameSceneCloud) => isGameSceneCloud && MatchGameScene.ActiveScene is { } scene
        ? scene.tiles.Count(PieceTraits.IsCloudy)
        : LevelConfigManager.Instance.LoadCandyLevelConfig(currentLevel).tiles.Count(PieceTraits.IsCloudy);

    public void SetCompletedTick(bool completed)
    {
        isCompleted = tickImage.Node.Active = completed;
        amountText.Node.Active = !completed;
        if (completed) Celebrate();
    }

    protected virtual string GetAmountText(int amount) => $"{amount}";

    private void UpdateClouds(DestroyAllCloudGoal goal, MatchGameState state, bool loud)
    {
        if (state.destroyedAllClouds && !goal.completed)
        {
            goal.completed = true;
            Reach(tick: true, loud);
        }
        else ShowAmount(GetCloudAmount(true));
    }

    private void UpdateMoney(int count, bool loud)
    {
        if (count == currentAmount) return;
        ShowAmount(currentAmount = count);
        if (loud) Swell(amountText.Node);
    }

    private void UpdateCount(int count, bool loud)
    {
        // A goal that was met while more could come gets its tick when no more can.
        if (currentAmount == targetAmount && showCompleteStick && !isCompleted) SetCompletedTick(true);
        if (currentAmount == targetAmount || (count == currentAmount && !forceUpdate)) return;
        (currentAmount, forceUpdate) = (Math.Min(count, targetAmount), false);
        if (currentAmount == targetAmount) Reach(showCompleteStick, loud);
        ShowAmount(GetRemainAmount());
    }

    private void Reach(bool tick, bool loud)
    {
        if (tick) SetCompletedTick(true);
        if (loud) SoundManager.instance.PlaySound("ReachedGoal");
    }

    private void ShowAmount(int amount) => amountText.Text = GetAmountText(amount);
}
