namespace Tools;

/// <summary>
/// Keeps account of the pieces and layers that the goals ask for. What stands on the board and what is still missing
/// stay equally far apart, whatever is played: otherwise something was lost, or counted twice.
/// </summary>
internal sealed class BoardAccount
{
    private readonly MatchGameScene scene;
    private readonly Dictionary<CountedGoal, int> spares;

    /// <summary>Begins with the board as it stands.</summary>
    public BoardAccount(MatchGameScene scene)
    {
        this.scene = scene;
        spares = scene.level.goals.OfType<CountedGoal>().Where(static goal => !IsEndless(goal.Subject))
            .ToDictionary(static goal => goal, Spare);
    }

    /// <summary>What has gone wrong since the last call, on a resting board.</summary>
    public IEnumerable<string> Faults()
    {
        foreach (var (goal, before) in spares.ToList())
        {
            var now = spares[goal] = Spare(goal);
            if (goal.IsComplete(scene.gameState)) continue;
            if (now < before) yield return $"{before - now} {goal.Subject} lost, {goal.Left(scene.gameState)} missing";
            if (now > before && !IsMade(goal)) yield return $"{now - before} {goal.Subject} too many";
        }
    }

    /// <summary>The refill, or a block that stays, brings as many as are wanted.</summary>
    private static bool IsEndless(Enum kind) => kind is CandyColor or ElementType.Floor or ObstacleType.Photo
        or ObstacleType.Bone or ObstacleType.Dog;

    private bool IsMade(CountedGoal goal) => scene.level.tiles.Exists(cell => cell is { isGenerator: true }
        && cell.availableGeneratorTypes.Exists(type => Makes(type, goal)));

    private static bool Makes(GeneratorType made, CountedGoal goal) => goal.Subject is MovableBlockType wanted
        ? Enum.TryParse<MovableBlockType>($"{made}", out var type) && MovableBlockTypeUtils.IsSame(type, wanted)
        : $"{made}" == goal.GetTypeString();

    private int Spare(CountedGoal goal) => Standing(goal.Subject) + goal.Count(scene.gameState) - goal.amount
        + goal.Subject switch
        {
            CollectableType.Gold => scene.remainCollectables.Count,
            MovableBlockType.MusicalNote => Math.Max(0, goal.amount - scene.TotalSpawnMusicalNoteCnt),
            _ => 0,
        };

    /// <summary>How often the board can still count for a goal of the kind.</summary>
    private int Standing(Enum kind) => scene.tiles.Sum(piece => Worth(piece, kind))
        + scene.multiTiles.OfType<MultiTile>().Sum(thing => Worth(thing, kind))
        + scene.level.tiles.Sum(cell => cell is null ? 0 : Worth(cell, kind));

    private static int Worth(Tile? piece, Enum kind) => (piece, kind) switch
    {
        (MultiTilePart, _) => 0,
        (SpecialBlock block, SpecialBlockType wanted) => Worth(block.type, wanted),
        (MovableBlock block, MovableBlockType wanted) => Worth(block.type, wanted),
        (Block { brings: { } prize } and not LastingBlock, _) => prize == $"{kind}" ? 1 : 0,
        (Collectable find, _) => find.type.Equals(kind) ? 1 : 0,
        _ => 0,
    };

    private static int Worth(MultiTile thing, Enum kind) => thing switch
    {
        PlushtoyBox toys when kind is CollectableType.Plushtoy => toys.Tiles.Count,
        Cupboard plates when kind is ObstacleType.Plate => plates.plateNum,
        WineCoolerBigBlock or PerfumeCloset when thing.brings == $"{kind}" => thing.currentLayer,
        _ => thing.type.Equals(kind) ? 1 : 0,
    };

    private static int Worth(CandyLevelTile cell, Enum kind) => kind switch
    {
        ElementType wanted => Worth(cell.elementType, wanted),
        CoverType wanted when !cell.coverBreaking => Worth(cell.coverType, wanted),
        _ => 0,
    };

    private static int Worth<T>(T type, T wanted) where T : struct, Enum
    {
        var hits = 0;
        for (var stage = PieceRow<T>.Find(type); stage is not null; stage = stage.Next)
            if (stage.CountsFor(wanted)) hits++;
        return hits;
    }
}
