namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private bool gravityAsked;

    /// <summary>
    /// Asks for a pass of gravity. It runs in the first later frame in which nothing holds the pieces up.
    /// </summary>
    public void ApplyGravity()
    {
        SetFlag(Flag.OnRoundPlay, true);
        gravityAsked = true;
    }

    /// <summary>
    /// The cell that the piece of a cell would fall into next, or −1. A teleport's exit must be free in any case.
    /// </summary>
    public int GetMoveDownIndex(int x, int y, bool checkTileEmpty)
    {
        if (GetTile(x, y) is null or SpecialBlock or { lockGravity: true }) return FallRules.Nowhere;
        var target = FallRules.NextCell(level, IndexOf(x, y));
        return (checkTileEmpty || IsTeleportFrom(x, y)) && GetTile(target).Alive() ? FallRules.Nowhere : target;
    }

    public bool IsTeleportFrom(int x, int y) => GetCandyLevelTile(x, y).IsEntrance();

    /// <summary>Settles the board at once, a cell at a time; the paths show it afterwards.</summary>
    private void RunGravityPass()
    {
        gravityAsked = false;
        accCheckRegeneratingTime = 0;
        var isFirst = !AnyFalling;
        ClearSuggestedMatch();
        PutMergedAway();
        ResumeStoppedFalls();

        // Even a single way through every cell is full after so many steps; only a ring of teleports goes on for ever.
        var mostSteps = 2 * tiles.Count;
        for (var step = 0; ApplyGravityInternal(step) | CreateTilesInternal(step); step++)
        {
            if (step < mostSteps) continue;
            Log.Warning($"The teleports of level {level.id} form a ring in which the pieces never settle.");
            break;
        }

        if (isFirst) ReplaceTileOnStayTime();
        needCheckFinish = true;
    }

    /// <summary>Moves every piece that can fall by one cell, the lowest first.</summary>
    private bool ApplyGravityInternal(int moveDownCount)
    {
        var moved = false;
        for (var y = level.height - 1; y >= 0; y--)
            for (var x = 0; x < level.width; x++)
            {
                var target = GetMoveDownIndex(x, y, checkTileEmpty: true);
                if (target == FallRules.Nowhere) continue;
                MoveDown(IndexOf(x, y), target, moveDownCount * TilePath.StepTime);
                moved = true;
            }
        return moved;
    }

    private void MoveDown(int index, int target, float delay)
    {
        var tile = tiles[index]!;
        var path = FallOf(tile) ?? BeginFall(tile, delay, isNewTile: false);
        path.Add(tilePositions[target], target == index + level.width ? MoveDirection.Down : MoveDirection.Teleport);
        tiles[index] = null;
        tiles[target] = tile;
        SetCell(tile, GetXYByIndex(target));
        tile.UpdateLayerOrder();
    }
}
