namespace MatchGame.UI;

/// <summary>The goals of the level in the top bar. It tells the board where a piece belongs.</summary>
public sealed class GoalUi : Component
{
    private const int Crowded = 4;
    private const float Gap = 9, CrowdedGap = 2, CrowdedScale = .86f;

    public HorizontalGroup group = null!;

    /// <summary>The hollows that goals lie in; those that the level does not need are hidden.</summary>
    public Node[] wells = [];

    public GoalUiElement goalPrefab = null!;

    private readonly List<GoalUiElement> elements = [];

    public IReadOnlyList<GoalUiElement> Elements => elements;

    public void SetGoals(IReadOnlyList<CandyGoal> goals, int levelNum)
    {
        elements.ForEach(static element => element.Node.Destroy());
        elements.Clear();
        foreach (var (goal, well) in goals.Zip(wells))
        {
            var element = goalPrefab.Node.Copy(well).Get<GoalUiElement>()!;
            element.Node.Scale = GoalUiElement.RestScale;
            element.Fill(goal, levelNum);
            elements.Add(element);
        }
        SetGoalCount(goals.Count);
    }

    public void UpdateGoals(MatchGameState state) => elements.ForEach(element => element.UpdateGoal(state));

    public GoalUiElement? Find(Predicate<CandyGoal> fits) => elements.Find(element => fits(element.currentCandyGoal!));

    /// <summary>The goal that a piece adds to when it leaves the board.</summary>
    public GoalUiElement? GetGoalUiElement(Tile tile) => Find(goal => goal.Wants(tile));

    public GoalUiElement? GetGoalUiElement(Enum kind) => Find(goal => goal.Subject.Equals(kind));

    public GoalUiElement? GetGoalUiElement<T>() where T : CandyGoal => Find(static goal => goal is T);

    public bool HasExtraCoinGoal() => GetGoalUiElement<CollectExtraCoinGoal>().Alive();

    public bool HasExtraDiamondGoal() => GetGoalUiElement<CollectExtraDiamondGoal>().Alive();

    /// <summary>How many things all goals together still ask for.</summary>
    public int GetAllSurplusAmount() => elements.Sum(static element => element.GetRemainAmount());

    private void SetGoalCount(int count)
    {
        foreach (var (index, well) in wells.Index()) well.Active = index < count;
        (group.Spacing, group.Node.Scale) = count < Crowded ? (Gap, 1) : (CrowdedGap, CrowdedScale);
        group.Node.RebuildLayout();
    }
}
