namespace MatchGame.Common;

// What a hit does to a block that has no rule of its own: all of it stands in the block's line of the table.
public abstract partial class Block
{
    /// <summary>The hits that clear it, those of its later stages included.</summary>
    public int HitsLeft => currentLayer + HitsFrom(nextStage);

    private static int HitsFrom(string? row) =>
        row is not null && MatchTilePool.TemplateOf(row) is Block stage ? stage.Layers + HitsFrom(stage.nextStage) : 0;

    protected virtual void DestroyBlockInternal(BlockHit hit)
    {
        if (hitSound is not null) SoundManager.instance.PlaySound(hitSound);
        if (nextStage is not null) ReplaceWithStage(scene.tilePool[nextStage].Take<Block>());
        else if (--currentLayer > 0) LoseLayer();
        else Break(Node.WorldPosition);
    }

    /// <summary>It has taken a hit, and stays what it is.</summary>
    protected virtual void LoseLayer()
    {
        ShowExplosionFx(scene.fxPool);
        SetCurrentLayerFacade();
        TryShowClickAnima();
    }

    /// <summary>Gives the next stage what it must know of this one.</summary>
    protected virtual void HandOver(Block next) { }

    /// <summary>Called once its cell is empty and it has counted, for what it leaves behind.</summary>
    protected virtual void OnBroken() { }

    /// <summary>Counts it, shows it breaking, sends it to its goal and empties its cell.</summary>
    protected void Break(Vector2 at)
    {
        ShowExplosionFx(scene.fxPool, at);
        scene.RemoveFromTiles(this);
        Count();
        OnBroken();
        Leave();
    }

    /// <summary>The next stage falls on in its stead, and the same explosion leaves it alone.</summary>
    private void ReplaceWithStage(Block next)
    {
        ShowExplosionFx(scene.fxPool);
        scene.OnCreateTile(next, x, y);
        scene.HandOverPath(this, next);
        next.explosionIdList.AddRange(explosionIdList);
        HandOver(next);
        next.TryShowClickAnima();
        Count();
        Leave();
    }

    private void Count()
    {
        if (credit != Credit.None) UpdateGameState(scene.gameState);
    }

    private void Leave()
    {
        if (credit == Credit.AtOnce) scene.ShowCount(this);
        scene.TargetAction(this, onlyDestroySelf: credit != Credit.Sent);
    }
}
