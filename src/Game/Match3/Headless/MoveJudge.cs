namespace MatchGame.Headless;

/// <summary>Guesses what each tap on a resting board is worth, counted in candies that a goal asks for.</summary>
internal sealed class MoveJudge(MatchGameScene scene)
{
    private const float AnyPiece = .1f, WantedObstacle = 2.5f, OtherObstacle = .4f, Stir = .3f, PerRowDown = .01f;

    /// <summary>What it is worth to make a special piece, and that a fly piece lands somewhere.</summary>
    private const float Striped = 1.5f, Wrapped = 3, ColorBomb = 4, FlyHit = 2;

    private readonly List<CandyGoal> goals = scene.level.goals.FindAll(goal => !goal.IsComplete(scene.gameState));
    private List<Cell>? wantedGround;
    private CandyColor? commonest;

    private IEnumerable<Cell> Cells => Enumerable.Range(0, scene.tiles.Count).Select(scene.CellOf);

    public List<(Cell Tap, float Worth)> Moves()
    {
        List<(Cell, float)> moves = [];
        foreach (var group in scene.GetAllMatches())
            if (group.tiles.Where(IsFree).MaxBy(static tile => tile.y) is { } tile) moves.Add((tile.pos, WorthOf(group) + tile.y * PerRowDown));
        foreach (var tile in scene.tiles)
            if (MatchGameScene.IsSpecialCandy(tile) && IsFree(tile)) moves.Add((tile.pos, WorthOf(tile)));
        return moves;
    }

    private bool IsFree(Tile tile) => !scene.IsCoveredTile(tile.x, tile.y);

    private float WorthOf(Match group)
    {
        var cells = group.tiles.ConvertAll(static tile => tile.pos);
        var beside = Cells.Where(cell => cells.Exists(own => own.StepsTo(cell) == 1)).Except(cells);
        var made = Candy.LookOf(cells.Count) switch { CandyLook.ColorBomb => ColorBomb, CandyLook.Wrapped => Wrapped, CandyLook.Striped => Striped, _ => 0 };
        return Hit(cells) + beside.Where(cell => Harms(group, cell)).Sum(Nudge) + made;
    }

    private bool Harms(Match group, Cell beside) => group.tiles[0] is Candy { color: var color } && scene.GetTile(beside.x, beside.y) switch
    {
        IColorBox box => color == box.candyColor,
        MultiTilePart { Owner: WineCoolerBigBlock cooler } => color == cooler.currentColor,
        MultiTilePart { Owner: PerfumeCloset closet } => closet.ContainColor(color),
        _ => true,
    };

    private float WorthOf(Tile special)
    {
        var group = new Match();
        scene.GetBoosterMatches(special, group);
        var partner = group.tiles.Count > 0 ? MatchGameScene.GetBoosterMatchesCenter(group) : [special];
        var hit = Hit([.. Cells.Where(cell => Reaches(partner, cell, Math.Abs(cell.x - special.x), Math.Abs(cell.y - special.y)))]);
        return hit + partner.Count(static tile => tile is FlyCandy) * FlyHit;
    }

    private bool Reaches(List<Tile> pieces, Cell cell, int across, int down) => pieces switch
    {
        [CandyColorBomb] => scene.GetSameColorCandy(cell.x, cell.y, commonest ??= scene.GetMaxNumColor(out _)).Alive(),
        [CandyColorBomb, _] => true,
        [WrappedCandy, WrappedCandy] => Math.Max(across, down) <= 4 && across + down <= 6,
        [WrappedCandy, StripedCandy] => Math.Min(across, down) <= 1,
        [StripedCandy, StripedCandy] => Math.Min(across, down) == 0,
        [WrappedCandy, ..] => Math.Max(across, down) <= 2,
        [StripedCandy line, ..] => (line.direction == StripeDirection.Horizontal ? down : across) == 0,
        _ => across + down <= 1,
    };

    private float Hit(List<Cell> cells)
    {
        var spreadsFloor = cells.Exists(scene.HasFloor);
        var met = cells.Where(cell => HasWantedGround(cell) && (spreadsFloor || scene.GetCandyLevelTile(cell.x, cell.y) is not { elementType: ElementType.None }));
        // What is cleared in the column of such ground, or beside it, brings other candies there.
        var stirred = (wantedGround ??= [.. Cells.Where(HasWantedGround)]).Count(ground => cells.Exists(cell => cell.y >= ground.y && Math.Abs(cell.x - ground.x) <= 1));
        return cells.Sum(Hit) + met.Count() * WantedObstacle + MathF.Sqrt(stirred) * Stir;
    }

    /// <summary>Something lies under the cell that a goal wants cleared, or its floor is missing.</summary>
    private bool HasWantedGround(Cell cell) => !scene.IsEmpty(cell.x, cell.y) && scene.GetCandyLevelTile(cell.x, cell.y)?.elementType switch
    {
        ElementType.Floor => false,
        null or ElementType.None => Wants(ElementType.Floor),
        var element => Wants(element.Value),
    };

    private float Hit(Cell cell)
    {
        if (scene.GetCandyLevelTile(cell.x, cell.y) is not { topCoverType: TopCoverType.None } record) return 0;
        var piece = scene.GetTile(cell.x, cell.y);
        if (record.coverType != CoverType.None) return WorthOf(record.coverType);
        if (piece is not Candy candy) return Nudge(cell);
        return AnyPiece + (candy.CanHorizontalOrVerticalMatch() && Wants(candy.color) ? 1 : 0)
            + (Enumerable.Range(0, cell.y).Any(y => scene.GetTile(cell.x, y) is Collectable) ? 1 : 0);
    }

    /// <summary>What a group does to a cell beside it.</summary>
    private float Nudge(Cell cell) =>
        scene.GetCandyLevelTile(cell.x, cell.y) is { coverType: CoverType.Lotion or CoverType.Adobe } covered ? WorthOf(covered.coverType)
        : scene.GetTile(cell.x, cell.y) is not ((Block or DroppableBlock) and { destructable: true }) ? 0
        : scene.GetTile(cell.x, cell.y) is MovableBlock { runtimeType: MovableBlockType.JewelBoxClose } ? 0
        : goals.Exists(static goal => goal is not (CollectCandyGoal or CollectElementGoal or CollectCoverGoal)) ? WantedObstacle
        : OtherObstacle;

    private float WorthOf(CoverType cover) =>
        goals.Exists(goal => goal is CollectCoverGoal wanted && CoverTypeUtils.IsSame(wanted.coverType, cover)) ? WantedObstacle : OtherObstacle;

    private bool Wants(CandyColor color) =>
        goals.Exists(goal => goal is CollectCandyGoal wanted && wanted.candyType == color)
        || scene.curtains.Exists(curtain => curtain.remainCount > 0 && curtain.GetCollectColor() == color);

    private bool Wants(ElementType element) => goals.Exists(goal => goal is CollectElementGoal wanted && ElementTypeUtils.IsSame(wanted.elementType, element));
}
