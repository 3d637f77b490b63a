namespace LumoGame;

/// <summary>One step of a ladder.</summary>
/// <param name="Need">The points that it takes beyond the step before.</param>
/// <param name="Chest">The picture for several rewards.</param>
public sealed record LadderStep(int Need, IReadOnlyList<RewardItem> Rewards, Sprite? Chest = null)
{
    public Sprite? Picture { get; init; } = Chest ?? Rewards.FirstOrDefault()?.GetRewardSprite();

    /// <summary>Asked for when it is shown: ladders are made before any words have loaded.</summary>
    [field: MaybeNull]
    public string Amount
    {
        get => field ?? (Chest is null && Rewards is [var first, ..] ? first.RewardString.TrimStart('+', 'x') : "");
        init;
    }
}

public enum StepState { Ahead, Next, Reached, Paid }

/// <summary>
/// The rules of steps that points climb. The points and the paid steps lie in the event's own record.
/// </summary>
public sealed class RewardLadder(IReadOnlyList<LadderStep> steps)
{
    public IReadOnlyList<LadderStep> Steps => steps;

    /// <summary>
    /// How many steps are reached, and how far the next one is. On top, the last step's bar stays full.
    /// </summary>
    public (int Reached, int Count, int Goal) Locate(int points)
    {
        var (reached, rest) = (0, Math.Max(0, points));
        while (reached < steps.Count && rest >= steps[reached].Need) rest -= steps[reached++].Need;
        if (reached < steps.Count) return (reached, rest, steps[reached].Need);
        var last = reached > 0 ? steps[^1].Need : 0;
        return (reached, last, last);
    }

    public StepState StateOf(int step, int points, ICollection<int> paid) => (step - Locate(points).Reached) switch
    {
        _ when paid.Contains(step) => StepState.Paid,
        < 0 => StepState.Reached,
        0 => StepState.Next,
        _ => StepState.Ahead,
    };

    /// <summary>The steps that are reached and not paid yet.</summary>
    public int[] Owed(int points, ICollection<int> paid) =>
        [.. Enumerable.Range(0, Locate(points).Reached).Where(step => !paid.Contains(step))];

    /// <summary>
    /// Grants what is owed, of one step or of all, and enters it in <paramref name="paid"/>; the caller saves that in
    /// this frame. Returns what there is to show.
    /// </summary>
    public List<RewardItem> Pay(int points, ICollection<int> paid, string source, int? only = null)
    {
        var due = Owed(points, paid).Where(step => only is null || step == only).ToArray();
        foreach (var step in due) paid.Add(step);
        var rewards = due.SelectMany(step => steps[step].Rewards).Summed();
        ItemManager.FilterRewards(rewards);
        ItemManager.Instance.GetRewards(rewards, source);
        return rewards;
    }
}
