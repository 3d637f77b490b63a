namespace MatchGame.Common;

/// <summary>Draws what a generator makes. No answer means that nothing is left to draw from.</summary>
/// <param name="hasEnough">Whether the board and the goal's count hold all the pieces that a goal asks for.</param>
/// <param name="remainCollectables">The collectables that the level has not brought yet.</param>
public sealed class GeneratorPicker(CandyLevel level, Func<CandyGoal, bool> hasEnough,
    List<CollectableType> remainCollectables)
{
    private readonly List<WeightedGeneratorType> offered = [], candidates = [];

    /// <summary>
    /// The falling blocks that generators stop making once their goal has enough: what is made, and the stage that is
    /// counted.
    /// </summary>
    public static (GeneratorType Made, MovableBlockType Counted)? Rationed(CandyGoal goal) =>
        (goal as CollectMovableBlockGoal)?.blockType switch
        {
            MovableBlockType.MovableSnow => (GeneratorType.MovableSnow, MovableBlockType.MovableSnow),
            MovableBlockType.Vase => (GeneratorType.Vase, MovableBlockType.Vase2),
            MovableBlockType.Pearl4 => (GeneratorType.Pearl, MovableBlockType.Pearl4),
            MovableBlockType.Juice2 => (GeneratorType.Juice2, MovableBlockType.Juice2),
            MovableBlockType.MovableColorBox => (GeneratorType.MovableColorBox, MovableBlockType.MovableColorBox),
            _ => null,
        };

    /// <summary>Whether one of the marked types bears the name of a goal.</summary>
    public bool IsLinked(List<GeneratorType> types, List<bool> marks)
    {
        for (var i = 0; i < types.Count; i++)
            foreach (var goal in level.goals)
                if (IsMarked(marks, i) && Serves(types[i], goal)) return true;
        return false;
    }

    /// <summary>Only what the linked goals still need; after that only the unmarked types.</summary>
    public GeneratorType? DrawLinked(List<GeneratorType> types, List<float>? weights, List<bool> marks)
    {
        WeightedGeneratorType.CreateWeightedGeneratorType(types, weights, offered);
        candidates.Clear();
        for (var i = 0; i < types.Count; i++)
            foreach (var goal in level.goals)
                if (IsMarked(marks, i) && Serves(types[i], goal) && !hasEnough(goal)) Offer(offered[i]);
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
        foreach (var entry in offered) Offer(entry);
        foreach (var goal in level.goals)
            if (Rationed(goal) is var (made, _) && WeightedGeneratorTypeUtils.Search(candidates, made) is { } entry
                && hasEnough(goal))
                candidates.Remove(entry);
        return Draw();
    }

    private void Offer(WeightedGeneratorType entry)
    {
        if (entry.generatorType != GeneratorType.Gold || remainCollectables.Count > 0) candidates.Add(entry);
    }

    private GeneratorType? Draw() =>
        candidates.Count == 0 ? null : WeightedGeneratorTypeUtils.Random(candidates).generatorType;

    private static bool IsMarked(List<bool> marks, int index) => index < marks.Count && marks[index];

    private static bool Serves(GeneratorType type, CandyGoal goal) => goal.GetTypeString() == Enum.GetName(type);
}
