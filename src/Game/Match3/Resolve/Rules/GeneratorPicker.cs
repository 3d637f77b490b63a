namespace MatchGame.Common;

/// <summary>Draws what a generator makes. No answer means that nothing is left to draw from.</summary>
/// <param name="hasEnough">Whether the board and the goal's count hold all the pieces that a goal asks for.</param>
/// <param name="remainCollectables">The collectables that the level has not brought yet.</param>
public sealed class GeneratorPicker(CandyLevel level, Func<CandyGoal, bool> hasEnough,
    List<CollectableType> remainCollectables)
{
    private readonly List<WeightedGeneratorType> offered = [], candidates = [];

    /// <summary>For each goal the type that bears its name.</summary>
    private readonly GeneratorType?[] linked =
        [.. level.goals.Select(static goal => Enum.TryParse<GeneratorType>(goal.GetTypeString(), out var type)
            ? type
            : (GeneratorType?)null)];

    /// <summary>Whether one of the marked types bears the name of a goal.</summary>
    public bool IsLinked(List<GeneratorType> types, List<bool> marks)
    {
        for (var i = 0; i < types.Count; i++)
            if (IsMarked(marks, i) && linked.Contains(types[i])) return true;
        return false;
    }

    /// <summary>Only what the linked goals still need; after that only the unmarked types.</summary>
    public GeneratorType? DrawLinked(List<GeneratorType> types, List<float>? weights, List<bool> marks)
    {
        WeightedGeneratorType.CreateWeightedGeneratorType(types, weights, offered);
        candidates.Clear();
        for (var i = 0; i < types.Count; i++)
            for (var goal = 0; goal < linked.Length; goal++)
                if (IsMarked(marks, i) && linked[goal] == types[i] && !hasEnough(level.goals[goal])) Offer(offered[i]);
        if (candidates.Count > 0) return Draw();

        for (var i = 0; i < types.Count; i++)
            if (!IsMarked(marks, i)) Offer(offered[i]);
        return Draw();
    }

    /// <summary>Any of the types by its weight, but for those of which there are enough.</summary>
    public GeneratorType? DrawUnlinked(List<GeneratorType> types, List<float>? weights)
    {
        WeightedGeneratorType.CreateWeightedGeneratorType(types, weights, offered);
        candidates.Clear();
        foreach (var entry in offered)
            if (!HasEnough(entry.generatorType)) Offer(entry);
        return Draw();
    }

    private bool HasEnough(GeneratorType type)
    {
        for (var goal = 0; goal < linked.Length; goal++)
            if (linked[goal] == type && hasEnough(level.goals[goal])) return true;
        return false;
    }

    private void Offer(WeightedGeneratorType entry)
    {
        if (entry.generatorType != GeneratorType.Gold || remainCollectables.Count > 0) candidates.Add(entry);
    }

    private GeneratorType? Draw() =>
        candidates.Count == 0 ? null : WeightedGeneratorTypeUtils.Random(candidates).generatorType;

    private static bool IsMarked(List<bool> marks, int index) => index < marks.Count && marks[index];
}
