/*
 * Passes the hit of an explosion to blocks, droppables and covers in a cell or on its four sides.
 * The DestroyNeighbour methods walk Sides and mostly hand each adjoining piece to the matching
 * Internal method, which also takes direct hits. Blocks handle a hit in their own DestroyBlock,
 * whereas a droppable is scored and taken off the board here. Side hits stop at a curtain, through
 * Neighbour for pieces and HasCoverThatFeels for covers.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>
    /// Rows count downwards, so the cell above has the smaller y.
    /// </summary>
    private static readonly Cell Left = new(-1, 0), Right = new(1, 0), Above = new(0, -1), Below = new(0, 1);
    private static readonly Cell[] Sides = [Left, Right, Below, Above];

    /// <summary>
    /// A hit on a fixed block; the source is the neighbour whose explosion it was, none for a direct hit.
    /// </summary>
    public void DestroySpecialBlocksInternal(string? id, Tile? tile, ExplosionType type, Tile? source = null)
    {
        // A direct hit does not pass through Neighbour, so the curtain has to be checked here as
        // well.
        if (tile is SpecialBlock block && !IsTileCoverCurtain(block.x, block.y))
            HitBlock(block, id, type, source);
    }

    /// <summary>The same for a falling block.</summary>
    public void DestroyMovableBlocksInternal(string? id, Tile? tile, ExplosionType type, Tile? source = null)
    {
        if (tile is MovableBlock block) HitBlock(block, id, type, source);
    }

    public void DestroyDroppableBlocksInternal(Tile? tile)
    {
        if (tile is not DroppableBlock { destructable: true }) return;
        // A piece no longer in tiles is not credited or removed again, but its cell still hears of
        // the hit.
        if (tiles.Contains(tile))
        {
            tile.UpdateGameState(gameState);
            tile.ShowExplosionFx(fxPool);
            TargetAction(tile);
            RemoveFromTiles(tile);
            if (tile is Coin) SoundManager.instance.PlaySound("Coin");
        }
        TellCellHit(tile.pos);
    }

    private void HitBlock(Block block, string? id, ExplosionType type, Tile? source)
    {
        if (!block.destructable) return;
        // Only a block that counts explosions is given the id of the one that hit it.
        if (block.countsExplosions) block.DestroyBlock(id, type, source.Alive(), source);
        else block.DestroyBlock(type, source.Alive(), source);
        TellCellHit(block.pos);
    }

    private void DestroyNeighbourMovableBlocks(string? id, Tile source, ExplosionType type)
    {
        foreach (var side in Sides) DestroyMovableBlocksInternal(id, Neighbour(source, side), type, source);
    }

    private void DestroyNeighbourSpecialBlocks(string? id, Tile source, ExplosionType type)
    {
        foreach (var side in Sides) DestroySpecialBlocksInternal(id, Neighbour(source, side), type, source);
        // Runs after all four sides, so clouds broken together update the goal once.
        CheckCloudGoal();
    }

    private void DestroyNeighbourDroppableBlocks(Tile source)
    {
        foreach (var side in Sides) DestroyDroppableBlocksInternal(Neighbour(source, side));
    }

    /// <summary>Vines and lotion feel a match or a colour bomb beside them; no other cover does.</summary>
    internal bool HasCoverThatFeels(int x, int y) => !IsTileCoverCurtain(x, y)
        && GetCandyLevelTile(x, y) is { coverType: CoverType.Vine or CoverType.Vine2 or CoverType.Lotion };

    private void DestroyNeighbourVineBlocks(Tile source, ExplosionType type)
    {
        if (type is not (ExplosionType.Match or ExplosionType.Color)) return;
        foreach (var side in Sides)
        {
            // Works on coordinates, not on Neighbour, because a cover belongs to the cell's record
            // and can be hit without a piece there.
            var (x, y) = (source.x + side.x, source.y + side.y);
            if (HasCoverThatFeels(x, y)) DestroyCovers(x, y);
        }
    }

    /// <summary>What stands under a curtain is out of reach.</summary>
    private Tile? Neighbour(Tile source, Cell side) =>
        IsTileCoverCurtain(source.x + side.x, source.y + side.y) ? null : GetTile(source.x + side.x, source.y + side.y);

    private void CheckCloudGoal()
    {
        if (gameState.destroyedAllClouds) return;
        var left = tiles.Count(Cloud.IsCloudy);
        // Set before the early return, so a count that already stood at 0 still marks the goal as
        // reached.
        gameState.destroyedAllClouds = left == 0;
        if (left == gameState.clouds) return;
        gameState.clouds = left;
        gameUi.UpdateGoal<DestroyAllCloudGoal>(gameState);
    }
}
