namespace MatchGame.Headless;

/// <summary>
/// Guesses what each tap on a resting board is worth: for what it hits, for what it makes, and for what it brings
/// within reach.
/// </summary>
internal sealed class MoveJudge
{
    /// <summary>What it is worth to make a special piece, and that a fly piece lands somewhere.</summary>
    private const float Striped = 1.5f, Wrapped = 3, ColorBomb = 4, FlyHit = 2;

    /// <summary>A special piece that would do less than this is kept for later.</summary>
    private const float Reserve = 1.5f;

    /// <summary>So much counts of what the next tap could hit.</summary>
    private const float Foresight = .5f;

    /// <summary>A player aims at single obstacles only when no more than these are left.</summary>
    private const int FewTargets = 8;

    private const int BlastReach = 2;
    private const float PerRowDown = .01f;

    private readonly MatchGameScene scene;
    private readonly HitWorth worth;
    private readonly List<Cell> cells, targets;

    public MoveJudge(MatchGameScene scene)
    {
        this.scene = scene;
        worth = new HitWorth(scene);
        cells = [.. Cell.Block(0, 0, scene.level.width, scene.level.height)];
        targets = cells.FindAll(cell => worth.Direct(cell, bringsFloor: true) >= HitWorth.WantedObstacle);
        if (targets.Count > FewTargets) targets.Clear();
    }

    public List<(Cell Tap, float Worth)> Moves() =>
    [
        .. scene.GetAllMatches().Where(group => group.tiles.Exists(IsFree)).Select(BestTapOn),
        .. scene.tiles.OfType<Tile>().Where(tile => MatchGameScene.IsSpecialCandy(tile) && IsFree(tile))
            .Select(tile => (tile.pos, Fire(tile) - Reserve)),
    ];

    private bool IsFree(Tile tile) => !scene.IsCoveredTile(tile.x, tile.y);

    private (Cell, float) BestTapOn(Match group)
    {
        var candies = group.tiles.ConvertAll(static tile => tile.pos);
        var tap = (Candy)group.tiles.Where(IsFree).MaxBy(tile => Made(candies, tile.pos))!;
        return (tap.pos, Burst(candies, tap.color, candies.Exists(scene.HasFloor)) + Made(candies, tap.pos));
    }

    /// <summary>
    /// The special piece that a tap leaves, which is worth more where it comes to rest near the last obstacles.
    /// </summary>
    private float Made(List<Cell> candies, Cell tap)
    {
        var rest = tap with { y = tap.y + candies.Count(cell => cell.x == tap.x && cell.y > tap.y) };
        return tap.y * PerRowDown + Candy.LookOf(candies.Count) switch
        {
            CandyLook.ColorBomb => ColorBomb,
            CandyLook.Wrapped => Wrapped
                + Aimed(target => Math.Max(Math.Abs(target.x - rest.x), Math.Abs(target.y - rest.y)) <= BlastReach),
            // Whether it will stand or lie is left to chance.
            CandyLook.Striped => Striped + Aimed(target => target.x == rest.x || target.y == rest.y) / 2,
            _ => 0,
        };

        float Aimed(Func<Cell, bool> reaches) =>
            Foresight * Once(targets.Where(reaches)).Sum(target => worth.Direct(target, bringsFloor: true));
    }

    private float Burst(List<Cell> candies, CandyColor color, bool bringsFloor) =>
        Hit(candies, bringsFloor) + Once(candies.SelectMany(static cell => cell.Neighbours()).Except(candies))
            .Sum(cell => worth.Beside(cell, color));

    private float Fire(Tile special)
    {
        var group = new Match();
        scene.GetBoosterMatches(special, group);
        var pieces = group.tiles.Count > 0 ? MatchGameScene.GetBoosterMatchesCenter(group) : [special];
        var onFloor = pieces.Exists(scene.HasFloor);
        if (pieces is [CandyColorBomb])
        {
            var color = scene.GetMaxNumColor(out _);
            return Burst(cells.FindAll(cell => scene.GetSameColorCandy(cell.x, cell.y, color).Alive()), color, onFloor);
        }
        var hit = cells.FindAll(cell => Reaches(pieces, Math.Abs(cell.x - special.x), Math.Abs(cell.y - special.y)));
        var picksUpFloor = pieces.Exists(static tile => tile is StripedCandy) && hit.Exists(scene.HasFloor);
        return Hit(hit, onFloor || picksUpFloor) + pieces.Count(static tile => tile is FlyCandy) * FlyHit;
    }

    private static bool Reaches(List<Tile> pieces, int across, int down) => pieces switch
    {
        [CandyColorBomb, _] => true,
        [WrappedCandy, WrappedCandy] => Math.Max(across, down) <= 4 && across + down <= 6,
        [WrappedCandy, StripedCandy] => Math.Min(across, down) <= 1,
        [StripedCandy, StripedCandy] => Math.Min(across, down) == 0,
        [WrappedCandy, ..] => Math.Max(across, down) <= BlastReach,
        [StripedCandy line, ..] => (line.direction == StripeDirection.Horizontal ? down : across) == 0,
        _ => across + down <= 1,
    };

    private float Hit(List<Cell> hit, bool bringsFloor) =>
        Once(hit).Sum(cell => worth.Direct(cell, bringsFloor)) + Foresight * WithinReachAfter(hit);

    private IEnumerable<Cell> Once(IEnumerable<Cell> hit) => hit.DistinctBy(ObstacleAt);

    /// <summary>An object over several cells takes one hit of a move; a cupboard one for each cell.</summary>
    private object ObstacleAt(Cell cell) =>
        scene.GetTile(cell.x, cell.y) is MultiTilePart { Owner: { } owner and not Cupboard } ? owner : cell;

    /// <summary>
    /// What the next tap could hit of the last few obstacles. Those that this one hits count too, or it would pay to
    /// spare them.
    /// </summary>
    private float WithinReachAfter(List<Cell> hit)
    {
        if (targets.Count == 0) return 0;
        var outlook = new Outlook(scene, hit);
        return targets.GroupBy(ObstacleAt)
            .Sum(obstacle => obstacle.Max(target => worth.Direct(target, bringsFloor: true) * ChanceOf(target)));

        float ChanceOf(Cell target)
        {
            if (hit.Contains(target)) return 1;
            if (scene.GetTile(target.x, target.y) is Candy && !scene.IsCoveredTile(target.x, target.y))
                return outlook.ChanceOfGroup(target, static _ => true);
            if (target.Neighbours().Any(cell => hit.Contains(cell) && Harms(target, cell))) return 1;
            return target.Neighbours()
                .Max(cell => outlook.ChanceOfGroup(cell, color => worth.Beside(target, color) > 0));
        }
    }

    private bool Harms(Cell target, Cell beside) =>
        scene.GetCandy(beside.x, beside.y) is { } candy && worth.Beside(target, candy.color) > 0;
}
