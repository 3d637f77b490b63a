namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private readonly Match glowingGroup = new();

    public ComboDetector comboDetector { get; } = new();

    /// <summary>Lights up a special piece and those it would merge with; one that stands alone goes dark.</summary>
    public void DoSpecialMatch(Tile? tile)
    {
        if (!tile.Alive() || !IsSpecialCandy(tile)) return;
        glowingGroup.tiles.Clear();
        GetBoosterMatches(tile, glowingGroup);
        if (glowingGroup.tiles.Count < 2) ShowGlow(tile, false);
        else glowingGroup.tiles.ForEach(static member => ShowGlow(member, true));
    }

    /// <summary>One explosion over cells, with an id of its own unless it is a wave of a larger one.</summary>
    public void ExplodeCells(List<Cell> cells, ExplosionType type, bool floorEffect, string? id = null) =>
        ExplodeTiles(new ExplosionData { id = id ?? NewExplosionId(), tilesPos = cells, explosionType = type, floorAffect = floorEffect });

    /// <summary>Takes a piece off the board without an explosion.</summary>
    public void RemoveTile(Tile tile)
    {
        RemoveFromTiles(tile);
        ReturnObject(tile);
    }

    /// <summary>Undoes what the tap on a combo held back, and lets the board fall.</summary>
    public void FinishCombo()
    {
        SetFlag(Flag.SwapTile, false);
        ResumeStoppedFalls();
        ApplyGravity();
    }

    /// <summary>Lets obstacles take a new hit, as they would after a fall.</summary>
    public void ReadyForNextHit()
    {
        NotifyGravityEnd(terminus: false);
        OnTileDataGravityEnd();
    }

    public void ResetCombos()
    {
        flyingDstIndexDict.Clear();
        inhibitionDict.Clear();
        allReplaceingList.Clear();
        TotalSpawnMusicalNoteCnt = 0;
    }
}
