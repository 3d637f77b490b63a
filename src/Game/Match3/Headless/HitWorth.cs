namespace MatchGame.Headless;

/// <summary>
/// What a hit on each cell of a resting board does for the open goals, counted in candies that a goal asks for.
/// </summary>
internal sealed class HitWorth(MatchGameScene scene)
{
    public const float WantedObstacle = 2.5f;

    private const float AnyPiece = .1f, WantedCandy = 1, OtherObstacle = .4f, UnderCollectable = 2;

    /// <summary>Shared among the obstacles that a goal still lacks: the last ones are the hardest to reach.</summary>
    private const float Scarcity = 6;

    private readonly List<CandyGoal> goals = scene.level.goals.FindAll(goal => !goal.IsComplete(scene.gameState));

    /// <summary>A hit on the cell itself. Floor is laid only by an explosion that has touched some.</summary>
    public float Direct(Cell cell, bool bringsFloor)
    {
        if (scene.IsEmpty(cell.x, cell.y) || scene.IsTileCoverCurtain(cell.x, cell.y)) return 0;
        var piece = scene.GetTile(cell.x, cell.y);
        if (scene.IsCoveredTile(cell.x, cell.y)) return OfCover(cell);
        if (piece is Block or DroppableBlock or Collectable) return OfObstacle(piece);
        return (piece is Candy candy ? OfCandy(candy) : 0) + OfCover(cell) + OfGround(cell, bringsFloor);
    }

    /// <summary>What candies of a colour do to the cell when they burst beside it.</summary>
    public float Beside(Cell cell, CandyColor color)
    {
        if (scene.HasCoverThatFeels(cell.x, cell.y)) return OfCover(cell);
        if (scene.IsCoveredTile(cell.x, cell.y) || scene.IsTileCoverCurtain(cell.x, cell.y)) return 0;
        return scene.GetTile(cell.x, cell.y) is { } piece && Feels(piece, color) ? OfObstacle(piece) : 0;
    }

    /// <summary>What lies under the cell, or the floor that it lacks.</summary>
    public float OfGround(Cell cell, bool bringsFloor = false) =>
        scene.GetCandyLevelTile(cell.x, cell.y)?.elementType switch
        {
            null or ElementType.Floor => 0,
            ElementType.None => bringsFloor ? OfElement(ElementType.Floor) : 0,
            var element => OfElement(element.Value),
        };

    private static bool Feels(Tile piece, CandyColor color) => piece switch
    {
        IColorBox box => color == box.candyColor,
        MultiTilePart { Owner: WineCoolerBigBlock cooler } => color == cooler.currentColor,
        MultiTilePart { Owner: PerfumeCloset closet } => closet.ContainColor(color),
        _ => true,
    };

    private float OfCandy(Candy candy)
    {
        var wanted = goals.Exists(goal => MatchGameScene.Serves(candy, goal)) || scene.GetTargetCurtain(candy).Alive();
        var inTheWay = IsUnderCollectable(candy) && goals.Exists(static goal => goal is CollectCollectableGoal);
        return AnyPiece + (wanted ? WantedCandy : 0) + (inTheWay ? UnderCollectable : 0);
    }

    private bool IsUnderCollectable(Tile piece) =>
        Enumerable.Range(0, piece.y).Any(y => scene.GetTile(piece.x, y) is Collectable);

    private float OfObstacle(Tile piece) => piece switch
    {
        not ((Block or DroppableBlock) and { destructable: true })
            or MovableBlock { runtimeType: MovableBlockType.JewelBoxClose } => 0,
        _ when goals.Find(goal => MatchGameScene.Serves(piece, goal) || Brings(piece, goal)) is { } goal => Of(goal),
        LastingBlock => 0,
        _ => IsUnderCollectable(piece) || OfGround(piece.pos) > 0 ? WantedObstacle : OtherObstacle,
    };

    private static bool Brings(Tile piece, CandyGoal goal) =>
        piece is Block block && block.spreads.Contains(goal.Subject.ToString());

    private float OfCover(Cell cell) =>
        scene.GetCandyLevelTile(cell.x, cell.y)?.coverType is { } cover and not CoverType.None
        ? goals.Find(goal => goal is CollectCoverGoal wanted && CoverTypeUtils.IsSame(wanted.coverType, cover))
            is { } goal ? Of(goal) : OtherObstacle
        : 0;

    private float OfElement(ElementType element) =>
        goals.Find(goal => goal is CollectElementGoal wanted && ElementTypeUtils.IsSame(wanted.elementType, element))
            is { } goal ? Of(goal) : 0;

    private float Of(CandyGoal goal) =>
        WantedObstacle + (goal is CountedGoal ? Scarcity / goal.Left(scene.gameState) : 0);
}
