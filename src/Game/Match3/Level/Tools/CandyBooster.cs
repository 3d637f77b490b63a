namespace MatchGame.Common;

/// <summary>A tool that is used on one piece. It is made for one use.</summary>
public abstract class CandyBooster
{
    /// <summary>None for a booster that is not aimed.</summary>
    public static CandyBooster? For(BoosterType type) => type switch
    {
        BoosterType.Lollipop => new HorizontalBombBooster(),
        BoosterType.Bomb => new BombBooster(),
        BoosterType.Switch => new VerticalBombBooster(),
        BoosterType.ColorBomb => new ColorBombBooster(),
        BoosterType.MagicWand => new LollipopBooster(),
        BoosterType.Step5 or BoosterType.DoubleReward => null,
        _ => new BoardItemBooster(type),
    };

    public abstract void Resolve(MatchGameScene scene, Tile tile);

    /// <summary>Whether the tool can be used on the piece.</summary>
    public virtual bool CanExplodeTile([NotNullWhen(true)] Tile? tile) =>
        tile is not (null or Collectable or Block { destructable: false });

    /// <summary>Whether it can get at a cell through what covers it.</summary>
    public virtual bool Reaches(MatchGameScene scene, Cell cell) => true;
}

/// <summary>
/// A tool that takes its time. Meanwhile nothing falls and no tap counts, so that it hits what it was aimed at.
/// </summary>
public abstract class ExplodingBooster : CandyBooster
{
    /// <summary>One cell that answers is enough.</summary>
    public sealed override bool CanExplodeTile([NotNullWhen(true)] Tile? tile) => base.CanExplodeTile(tile)
        && Cells(tile.scene.level, tile.pos)
            .Exists(cell => tile.scene.GetTile(cell.x, cell.y) is { IsWorthHitting: true });

    public sealed override void Resolve(MatchGameScene scene, Tile tile) =>
        scene.attempt.Run(HoldBoard(scene, Work(scene, tile.pos)));

    /// <summary>What it hits, in the order in which it comes there. Some may lie beside the board.</summary>
    protected abstract List<Cell> Cells(CandyLevel level, Cell target);

    protected abstract IEnumerable<Wait> Work(MatchGameScene scene, Cell target);

    protected static void HitSilently(MatchGameScene scene, Cell cell, string id, bool floorEffect) =>
        scene.ExplodeTiles(new ExplosionData
        {
            id = id, tilePos = cell, explosionType = ExplosionType.Bomb, sound = null, floorAffect = floorEffect
        });

    private static IEnumerable<Wait> HoldBoard(MatchGameScene scene, IEnumerable<Wait> work)
    {
        scene.AddFlagCount(Flag.StripedBombExplode);
        foreach (var wait in work) yield return wait;
        scene.MinusFlagCount(Flag.StripedBombExplode);
        scene.ApplyGravity();
    }
}

/// <summary>Turns a piece into a special one.</summary>
public sealed class BoardItemBooster(BoosterType boosterType) : CandyBooster
{
    public override void Resolve(MatchGameScene scene, Tile tile)
    {
        GeneratorType? special = boosterType switch
        {
            BoosterType.BoardHorizontalBomb => GeneratorType.RandomHorizontalStriped,
            BoosterType.BoardVerticalBomb => GeneratorType.RandomVerticalStriped,
            BoosterType.BoardRoundBomb => GeneratorType.RandomWrapped,
            BoosterType.BoardColorBomb => GeneratorType.ColorBomb,
            BoosterType.BoardFlyBomb => GeneratorType.Fly,
            _ => null,
        };
        if (special is not { } type) return;
        scene.ReplaceTile(tile, [type]);
        // In a fixed block's place it may hang in the air; the groups are marked anew once the board rests.
        scene.ApplyGravity();
    }
}
