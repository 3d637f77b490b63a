namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private ColorPicker colorPicker = null!;
    private GeneratorPicker generatorPicker = null!;

    /// <summary>For each cell, the time at which the last piece made there is out of the way.</summary>
    private double[] generatorFreeAt = [];

    private bool refillFailureTold;

    /// <summary>
    /// Makes a piece of one of the types and enters it into a cell. Only the refill, at run time, heeds goals and
    /// collectables.
    /// </summary>
    public Tile CreateTile(int x, int y, bool runtime = false, List<GeneratorType>? types = null,
        List<float>? weights = null, List<bool>? marks = null)
    {
        var type = ChooseType(IndexOf(x, y), runtime, types, weights, marks)
            ?? Fallback("nothing is left that it may make");
        var tile = CreateTileByGenetorType(x, y, runtime, type);
        OnCreateTile(tile, x, y);
        return tile;
    }

    /// <summary>Takes a piece from its pool, for a cell that it does not enter yet.</summary>
    public Tile CreateTileByGenetorType(int x, int y, bool runtime, GeneratorType type)
    {
        var pool = PoolOf(type, x, y, runtime);
        if (!pool.Alive()) return CreateTileByGenetorType(x, y, runtime, Fallback($"{type} can't be made"));
        var tile = pool.Take<Tile>();
        if (tile is CandyColorBomb bomb) bomb.SetColor(CandyColor.Blue);
        if (tile is IColorBox box) box.SetBoxColor(GetRandomCandyColor());
        if (tile is Candy candy) OfferHolidayGift(candy);
        return tile;
    }

    /// <summary>Whether the board and the count together hold all the falling blocks that a goal asks for.</summary>
    public bool CheckGeneratorTileCreateNum(CandyGoal goal)
    {
        if (goal is not CollectMovableBlockGoal { IsRationed: true } wanted) return false;
        var count = wanted.Count(gameState);
        foreach (var tile in tiles)
            if (tile is MovableBlock block && MovableBlockTypeUtils.IsSame(block.type, wanted.blockType)) count++;
        return count >= wanted.amount;
    }

    /// <summary>A new colour for a changeable candy that completes no line of three.</summary>
    public CandyColor GetRandomColor(int x, int y, CandyColor oldColor, bool runtime) => colorPicker.ForChange(oldColor,
    [
        SharedColor(x - 1, y, x - 2, y), SharedColor(x + 1, y, x + 2, y), SharedColor(x - 1, y, x + 1, y),
        SharedColor(x, y - 1, x, y - 2), SharedColor(x, y + 1, x, y + 2), SharedColor(x, y - 1, x, y + 1),
        SquareColor(x, y, -1, -1), SquareColor(x, y, 1, -1), SquareColor(x, y, -1, 1), SquareColor(x, y, 1, 1),
    ], runtime);

    private void ResetRefill()
    {
        colorPicker = new ColorPicker(level, gameState);
        generatorPicker = new GeneratorPicker(level, CheckGeneratorTileCreateNum, remainCollectables);
        generatorFreeAt = new double[level.tiles.Count];
        refillFailureTold = false;
    }

    /// <summary>Every empty generator into which nothing will fall makes one piece.</summary>
    private bool CreateTilesInternal(int moveDownCount)
    {
        var made = false;
        for (var x = 0; x < level.width; x++)
            for (var y = 0; y < level.height; y++)
            {
                var index = IndexOf(x, y);
                if (tiles[index].Alive() || level.tiles[index] is not { isGenerator: true } cell) continue;
                if (!FallRules.GeneratorMakes(level, index, GetTile(x, y - 1))) continue;
                var tile = CreateTile(x, y, runtime: true,
                    cell.availableGeneratorTypes, cell.availableGeneratorTypesWeighting,
                    cell.availableGeneratorTypesWeightingSpecial);
                BeginFall(tile, QueueAtGenerator(index, moveDownCount), isNewTile: true)
                    .Add(tilePositions[index], MoveDirection.Down);
                made = true;
            }
        return made;
    }

    /// <summary>
    /// Seconds until a new piece may come out: never before those of an earlier pass, which lie below it.
    /// </summary>
    private float QueueAtGenerator(int index, int moveDownCount)
    {
        var now = Node.App.Clock.Now;
        var delay = Math.Max(moveDownCount * TilePath.StepTime, (float)(generatorFreeAt[index] - now));
        generatorFreeAt[index] = now + delay + TilePath.StepTime;
        return delay;
    }

    private GeneratorType? ChooseType(int index, bool runtime, List<GeneratorType>? types, List<float>? weights,
        List<bool>? marks)
    {
        if (runtime && types is not null && marks is not null && generatorPicker.IsLinked(types, marks))
            return generatorPicker.DrawLinked(types, weights, marks);
        if (runtime && IsCollectableDue(types)) return GeneratorType.Gold;
        if (types is not { Count: > 0 }) return GeneratorType.Random;
        return GetGeneratorTypeByInhibitionCombo(usePerform, index, types, out var type)
            ? type
            : generatorPicker.DrawUnlinked(types, weights);
    }

    private ObjectPool? PoolOf(GeneratorType type, int x, int y, bool runtime) => type switch
    {
        GeneratorType.Random => tilePool.GetCandyPool(NewColor(x, y, runtime)),
        GeneratorType.Changeable => tilePool.GetChangeableCandyPool(NewColor(x, y, runtime)),
        _ when ColorTilt.GeneratorType2CandyColor(type) is { } color => tilePool.GetCandyPool(color),
        GeneratorType.RandomHorizontalStriped or >= GeneratorType.BlueHorizontalStriped
            and <= GeneratorType.YellowHorizontalStriped =>
            tilePool.horizontalStripedCandyPool,
        GeneratorType.RandomVerticalStriped or >= GeneratorType.BlueVerticalStriped
            and <= GeneratorType.YellowVerticalStriped =>
            tilePool.verticalStripedCandyPool,
        GeneratorType.RandomWrapped or >= GeneratorType.BlueWrapped and <= GeneratorType.YellowWrapped =>
            tilePool.wrappedCandyPool,
        GeneratorType.ColorBomb => ColorBombPool,
        GeneratorType.Fly => tilePool.flyCandyPool,
        GeneratorType.Coin => tilePool.coinPool,
        GeneratorType.Gold => remainCollectables.Count > 0 ? tilePool.GetCollectablePool(DrawCollectable()) : null,
        GeneratorType.Missile or GeneratorType.MagicHat => null,
        // The others are falling blocks of the same name.
        _ => tilePool.GetMovableBlockPool(Enum.Parse<MovableBlockType>(Enum.GetName(type)!)),
    };

    private CandyColor NewColor(int x, int y, bool runtime) =>
        colorPicker.ForNew([SharedColor(x - 1, y, x - 2, y), SharedColor(x, y - 1, x, y - 2)], runtime);

    /// <summary>The colour of two cells, when both hold plain candies of the same.</summary>
    private CandyColor? SharedColor(int x1, int y1, int x2, int y2) =>
        PlainColor(x1, y1) is { } color && PlainColor(x2, y2) == color ? color : null;

    /// <summary>The colour that would complete a square, which matters only where squares make fly pieces.</summary>
    private CandyColor? SquareColor(int x, int y, int dx, int dy) =>
        HasPlayer && ABTestManager.Instance.HasFlyCandy
        && SharedColor(x + dx, y, x, y + dy) is { } color && PlainColor(x + dx, y + dy) == color ? color : null;

    private CandyColor? PlainColor(int x, int y) =>
        GetTile(x, y) is Candy candy && candy.CanHorizontalOrVerticalMatch() ? candy.color : null;

    /// <summary>A generator must make something, or its column would stay empty.</summary>
    private GeneratorType Fallback(string reason)
    {
        if (!refillFailureTold) Log.Warning($"A generator of level {level.id} makes plain candies: {reason}.");
        refillFailureTold = true;
        return GeneratorType.Random;
    }
}
