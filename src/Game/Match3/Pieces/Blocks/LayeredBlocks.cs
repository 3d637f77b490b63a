namespace MatchGame.Common;

/// <summary>
/// A bust that crumbles in three stages. It totters at every group beside it, even while a cover shields it.
/// </summary>
public sealed class Statue : SpecialBlock
{
    protected override bool ShakesAt(BlockHit hit) =>
        hit is { isNeighbourEffect: true, explosionType: ExplosionType.Match };
}

/// <summary>Bursts at its second hit, and its cotton settles on the cells around it.</summary>
public sealed class Cushion : MovableBlock
{
    private const float SpreadDelay = .5f;

    protected override void OnBroken()
    {
        var (at, stage) = (scene.GetPosition(x, y), type);
        scene.CreateCotton(new Cell(x - 1, y - 1), new Cell(x + 1, y + 1), new Vector2(x + .5f, y + .5f));
        // It counts only now, when this piece may long be in use elsewhere.
        scene.attempt.After(SpreadDelay, () =>
        {
            scene.fxPool.cottonSpread.Play(at);
            SoundManager.instance.PlaySound("SpreadCotton");
            scene.gameState.AddMovableBlock(stage);
            scene.ShowCount(this);
        });
    }
}

/// <summary>Foams up in three hits; at the fourth, monsters come out on the cells around it.</summary>
public sealed class Soap : MovableBlock
{
    private const float MonsterDelay = .1f;

    protected override void OnBroken() =>
        scene.CreateMonster(new Cell(x - 1, y - 1), new Cell(x + 1, y + 1), new Vector2(x + .5f, y + .5f), MonsterDelay,
            Node.WorldPosition);
}

/// <summary>Leaves a cloud in its cell.</summary>
public sealed class LotionBox : MovableBlock
{
    protected override bool ExtraDestroyLimit(BlockHit hit) => !hit.IsLightningBeside;

    protected override void OnBroken() =>
        scene.CreateCloud(x, y, frombox: true).explosionIdList.AddRange(explosionIdList);
}
