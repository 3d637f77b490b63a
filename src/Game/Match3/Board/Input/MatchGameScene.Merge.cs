namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>In world units: how far along a row or column, and how far across it, a partner may be drawn.</summary>
    private const float PartnerAlong = 1.5f, PartnerAcross = 1;

    private static bool IsSeenBeside(Tile a, Tile b) => Vector2.Abs(a.Node.WorldPosition - b.Node.WorldPosition)
        is { X: < PartnerAlong, Y: < PartnerAcross } or { X: < PartnerAcross, Y: < PartnerAlong };

    /// <summary>
    /// Special pieces that touch gather on the tapped one and go off as the combo of their two strongest.
    /// </summary>
    private void MergeSpecials(Match group, Tile anchor)
    {
        var pair = GetBoosterMatchesCenter(group);
        var combo = comboDetector.GetCombo(pair[0], pair[1], out _)!;
        var bombs = pair.Count(static tile => tile is CandyColorBomb);
        foreach (var tile in group.tiles)
        {
            Protect(tile, false);
            RecordBoosterUse(tile);
            tile.isMerge = true;
            if (IsFalling(tile)) EnterWhereSeen(tile);
        }
        foreach (var tile in tiles)
            if (tile.Alive() && tile.x == anchor.x && IsFalling(tile)) tile.isStopMove = tile.needStop = true;
        group.tiles.ForEach(FinishPath);
        SoundManager.instance.PlaySound("daojuzuhe");
        combo.SetFlag(this);
        SetFlag(Flag.SwapTile, true);
        if (bombs == 2) AddFlagCount(Flag.TwoColorBombExplodeSingleLife);
        ExtendFloorWhenSwappingTile(pair[0], pair[1]);
        TileMergeAnimation(anchor, group, Resolve, isColorBomb: bombs > 0);

        void Resolve()
        {
            combo.otherMatchTilePos.Clear();
            foreach (var tile in group.tiles)
                // A single colour bomb fills the cells of the others anew, and strikes them.
                if (bombs == 1)
                {
                    combo.otherMatchTilePos.Add(tile.pos);
                    if (tile is not CandyColorBomb) RemoveTile(tile);
                }
                // An explosion passes an empty cell by, and would spare what lies under it.
                else if (!pair.Contains(tile)) HideMerged(tile);
            gameUi.PlayDog(DogState.gaoxing);
            combo.Resolve(this, anchor);
        }
    }

    /// <summary>Shows a merged piece no more. Its cell stays taken until the explosion has come there.</summary>
    public static void HideMerged(Tile tile) => tile.Node.Active = tile.showfx = false;

    /// <summary>
    /// Merged pieces that no explosion has reached are spent as well, unless a cover has kept one in its cell.
    /// </summary>
    private void PutMergedAway()
    {
        foreach (var tile in tiles.FindAll(static tile => tile is { isMerge: true }))
            if (IsCoveredTile(tile!.x, tile.y))
            {
                tile.Init();
                tile.Node.Active = true;
            }
            else RemoveTile(tile);
    }

    /// <summary>
    /// A falling piece belongs to the cell where it will land. This moves it to the one where it is seen, and that
    /// cell's piece to its own.
    /// </summary>
    private void EnterWhereSeen(Tile falling)
    {
        var (landing, seen) = (falling.pos, falling.pos with { y = falling.y - tilePathDic[falling].GetNowIndex() });
        var other = GetTile(seen.x, seen.y);
        // Above a teleport or a generator the way does not go on, and what rests there stays.
        if (!IsOnBoard(seen.x, seen.y) || other.Alive() && (other.isMerge || !IsFalling(other))) return;
        tiles[IndexOf(seen.x, seen.y)] = falling;
        tiles[IndexOf(landing.x, landing.y)] = other;
        falling.pos = seen;
        if (other.Alive()) other.pos = landing;
    }
}
