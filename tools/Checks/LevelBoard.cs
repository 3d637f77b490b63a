/*
 * Finds faults in a level's board, such as cells that nothing fills, gold that can't get out,
 * teleports with one end and big objects that don't match their cells. Cells are numbered row by
 * row from the top, so adding the width goes one row down. The constructor notes which cell sends
 * to which, and Problems follows those links and the columns from cell to cell. Held counts what a
 * goal can collect, without a walk. The walks rely on a list of width times height tiles, which
 * the caller has to check first.
 */
namespace Tools;

/// <summary>Walks over a level's cells as its pieces will.</summary>
internal sealed class LevelBoard
{
    private const int MostTeleports = 10;

    private readonly CandyLevel level;
    /// <summary>
    /// Leads from the cell where a teleport ends to the one where it starts; if two end in one
    /// cell, the lower start stays. It is filled once, so the level must keep its teleports while
    /// this board is in use.
    /// </summary>
    private readonly Dictionary<int, int> senderOf = [];

    public LevelBoard(CandyLevel level)
    {
        this.level = level;
        for (var cell = 0; cell < level.tiles.Count; cell++)
            if (Sends(cell) is { } target) senderOf.TryAdd(target, cell);
    }

    public IEnumerable<string> Problems()
    {
        for (var cell = 0; cell < level.tiles.Count; cell++)
        {
            if (level.tiles[cell] is not { } tile || IsHole(cell)) continue;
            if (!IsFilled(cell)) yield return $"cell {cell} is never filled";
            if (Neighbours(cell).All(IsHole)) yield return $"cell {cell} has no neighbour to match";
            if (tile is CollectableTile { type: CollectableType.Gold } && !ReachesCollector(cell))
                yield return $"the gold of cell {cell} reaches no collector";
            if (ColourOf(tile) is { } colour && !level.availableColors.Contains(colour))
                yield return $"cell {cell} is {colour}, which the level lacks";
            if (tile.availableGeneratorTypes.Exists(type => type is GeneratorType.MagicHat or GeneratorType.Missile))
                yield return $"the generator of cell {cell} makes what it can't";
            // Exactly one object of the kind must cover the cell: with none the block is loose,
            // with two they overlap.
            if (tile is SpecialBlockTile block && ObjectClass(block.type) is { } kind
                && level.bigObjects.Count(thing => thing.GetType() == kind && thing.Contains(cell)) != 1)
                yield return $"cell {cell} is a loose part of a {block.type}";
            // This works both ways: a receiving cell needs a sender, and a cell that is sent to
            // must receive. If cell 5 sends to cell 40 and that is no receiver, cell 40 is
            // reported.
            if (Receives(cell) != senderOf.ContainsKey(cell))
                yield return $"the teleport of cell {cell} has no other end";
            if (Receives(cell) && Below(cell) is { } below && IsFixed(below))
                yield return $"something fixed stands below the teleport of cell {cell}";
            if (Receives(cell) && Below(cell) is { } next && level.tiles[next]!.isGenerator)
                yield return $"cell {next}, below a teleport, is a generator";
        }
        if (senderOf.Count > MostTeleports) yield return $"there are more than {MostTeleports} teleports";
        foreach (var thing in level.bigObjects)
        {
            foreach (var cell in thing.tiles ?? [])
                if (level.tiles[cell] is not SpecialBlockTile part || ObjectClass(part.type) != thing.GetType())
                    yield return $"cell {cell} is no part of its {thing.GetType().Name}";
            if (thing is LineData line && !thing.Contains(line.IconIndex))
                yield return $"the head of a {thing.GetType().Name} lies outside";
            if (thing is CupboardData { plateNum: < 1 }) yield return "a cupboard is empty";
        }
    }

    /// <summary>
    /// How much of a goal the board holds from the start; none where more comes during play, and for candies.
    /// </summary>
    public static int? Held(CandyLevel level, CountedGoal goal)
    {
        var tiles = level.tiles.OfType<CandyLevelTile>().ToArray();
        // A generator of the goal's own kind adds pieces during play, so the start gives no fixed
        // number. The kinds belong to different enums and are therefore compared by name.
        if (tiles.SelectMany(tile => tile.availableGeneratorTypes).Any(type => type.ToString() == goal.GetTypeString()))
            return null;
        // The first case that fits decides, so the special kinds must stand before the general one
        // of their class. Some tiles count more than once: two tiles of ice with 1 and 3 explosion
        // times make 4, and the value after Snow in its enum counts 2. A big object counts once,
        // however many cells it covers.
        return goal switch
        {
            CollectElementGoal { elementType: ElementType.Floor } => null,
            CollectElementGoal { elementType: ElementType.Ice } =>
                tiles.Where(tile => ElementTypeUtils.IsSame(tile.elementType, ElementType.Ice))
                .Sum(tile => ElementTypeUtils.GetExplosionTimes(tile.elementType)),
            CollectElementGoal g => tiles.Count(tile => ElementTypeUtils.IsSame(tile.elementType, g.elementType)),
            CollectCoverGoal g =>
                tiles.Where(tile => CoverTypeUtils.IsSame(tile.coverType, g.coverType))
                    .Sum(tile => CoverTypeUtils.GetExplosionTimes(tile.coverType)),
            CollectSpecialBlockGoal { specialBlockType: SpecialBlockType.Snow } =>
                Blocks(SpecialBlockType.Snow).Sum(type => type - SpecialBlockType.Snow + 1),
            CollectSpecialBlockGoal g when ObjectClass(g.specialBlockType) is { } kind =>
                level.bigObjects.Count(thing => thing.GetType() == kind),
            CollectSpecialBlockGoal g => Blocks(g.specialBlockType).Count(),
            CollectMovableBlockGoal { blockType: MovableBlockType.MusicalNote } => null,
            CollectMovableBlockGoal { blockType: MovableBlockType.Snowman } =>
                Blocks(SpecialBlockType.SnowBlock).Count(),
            CollectMovableBlockGoal g =>
                tiles.OfType<MovableBlockTile>().Count(tile => MovableBlockTypeUtils.IsSame(tile.type, g.blockType)),
            CollectCollectableGoal { collectableType: CollectableType.Gold } => tiles.OfType<CollectableTile>().Count(),
            CollectObstacleGoal { obstacleType: ObstacleType.Plate } =>
                level.bigObjects.OfType<CupboardData>().Sum(cupboard => cupboard.plateNum),
            CollectObstacleGoal { obstacleType: ObstacleType.Perfume } =>
                Blocks(SpecialBlockType.PerfumeCloset).Count(),
            CollectObstacleGoal { obstacleType: ObstacleType.Jewel } =>
                tiles.OfType<MovableBlockTile>().Count(tile => tile.type == MovableBlockType.JewelBoxClose),
            _ => null,
        };

        IEnumerable<SpecialBlockType> Blocks(SpecialBlockType type) =>
            tiles.OfType<SpecialBlockTile>().Select(tile => tile.type)
                .Where(other => SpecialBlockTypeUtils.IsSame(other, type));
    }

    /// <summary>Whether a special candy, or a candy with a neighbour of its colour, lies open in the cell.</summary>
    public bool CanTap(int cell)
    {
        if (level.tiles[cell] is not { coverType: CoverType.None, topCoverType: TopCoverType.None } tile) return false;
        return tile is SpecialCandyTile || (tile is CandyTile { type: < CandyType.Random } candy
            && Neighbours(cell).Any(next => level.tiles[next] is CandyTile other && other.type == candy.type));
    }

    /// <summary>
    /// The remainder keeps a step from slipping into another row: at a width of 9, cell 9 has no
    /// left neighbour, although cell 8 exists.
    /// </summary>
    private IEnumerable<int> Neighbours(int cell)
    {
        if (cell % level.width > 0) yield return cell - 1;
        if (cell % level.width < level.width - 1) yield return cell + 1;
        if (cell >= level.width) yield return cell - level.width;
        if (cell + level.width < level.tiles.Count) yield return cell + level.width;
    }

    /// <summary>Going up, or back through teleports, one meets a generator before a hole or a wall.</summary>
    private bool IsFilled(int cell)
    {
        // Teleports may lead in a circle. A walk of more steps than there are tiles has come back
        // to a cell it knew, so it would never meet a generator.
        for (var steps = 0; steps <= level.tiles.Count; steps++)
        {
            if (level.tiles[cell]!.isGenerator) return true;
            // A cell at the end of a teleport is fed by it and not from above, so the sender is
            // asked first. The test for the top row must come before those that look one row up. A
            // sending cell above gives its pieces to its own target, not to this cell.
            if (senderOf.TryGetValue(cell, out var sender)) cell = sender;
            else if (cell < level.width || IsHole(cell - level.width) || IsFixed(cell - level.width)
                || HasWallAbove(cell)
                || Sends(cell - level.width) is not null) return false;
            else cell -= level.width;
        }
        return false;
    }

    private bool ReachesCollector(int cell)
    {
        for (var steps = 0; steps <= level.tiles.Count; steps++)
        {
            if (level.tiles[cell]!.isCollector) return true;
            // A teleport takes precedence over the cell below, and a wall stops a fall but not a
            // teleport.
            if ((Sends(cell) ?? Below(cell)) is not { } next || (Sends(cell) is null && HasWallAbove(next)))
                return false;
            if (level.tiles[next] is SpecialBlockTile block && block.IsUnbreakable()) return false;
            cell = next;
        }
        return false;
    }

    private bool IsHole(int cell) => level.tiles[cell] is SpecialBlockTile { type: SpecialBlockType.UnbreakableHole };

    private bool IsFixed(int cell) => level.tiles[cell] is SpecialBlockTile;

    /// <summary>
    /// A wall can be noted on either side of the edge. The cell must not be in the top row, or the
    /// index turns negative.
    /// </summary>
    private bool HasWallAbove(int cell) =>
        level.tiles[cell]!.topBorder || level.tiles[cell - level.width]!.bottomBorder;

    private int? Below(int cell) =>
        cell + level.width < level.tiles.Count && !IsHole(cell + level.width) ? cell + level.width : null;

    private bool Receives(int cell) => level.tiles[cell]!.teleportType
        is TeleportType.PassTo or TeleportType.TeleportTo or TeleportType.TeleportFromAndTo;

    /// <summary>
    /// The target of the teleport that starts here, or null. A cell that both receives and sends
    /// keeps its target in teleport2Index, the others in teleportIndex.
    /// </summary>
    private int? Sends(int cell) => level.tiles[cell] switch
    {
        { teleportType: TeleportType.PassFrom or TeleportType.TeleportFrom } tile => tile.teleportIndex,
        { teleportType: TeleportType.TeleportFromAndTo } tile => tile.teleport2Index,
        _ => null,
    };

    /// <summary>
    /// A plain candy has the number of its colour. Special candies up to YellowWrapped repeat the
    /// colours in runs of six, so number 8 gives 8 % 6 = 2. Null means that the tile asks nothing
    /// of the level's colours.
    /// </summary>
    public static CandyColor? ColourOf(CandyLevelTile tile) => tile switch
    {
        CandyTile { type: < CandyType.Random } candy => (CandyColor)candy.type,
        SpecialCandyTile { type: <= SpecialCandyType.YellowWrapped } candy => (CandyColor)((int)candy.type % 6),
        SpecialBlockTile block when SpecialBlockTypeUtils.IsColorBox(block.type)
            || block.type == SpecialBlockType.PerfumeCloset => block.candyColor,
        MovableBlockTile block when MovableBlockTypeUtils.IsSame(block.type, MovableBlockType.MovableColorBox) =>
            block.candyColor,
        _ => null,
    };

    /// <summary>
    /// Null stands for blocks without a big object. For a kind listed here, Problems demands an
    /// object over each of its cells, and Held counts objects instead of cells.
    /// </summary>
    private static Type? ObjectClass(SpecialBlockType type) => type switch
    {
        SpecialBlockType.Bush => typeof(BushData),
        SpecialBlockType.Cupboard => typeof(CupboardData),
        SpecialBlockType.PearlBox => typeof(PearlBoxData),
        SpecialBlockType.PlushtoyBox => typeof(PlushtoyBoxData),
        SpecialBlockType.SafeBox => typeof(SafeBoxData),
        SpecialBlockType.Garland => typeof(GarlandData),
        SpecialBlockType.IcePillar => typeof(IcePillarData),
        SpecialBlockType.WineCooler => typeof(WineCoolerData),
        _ => null,
    };
}
