/*
 * Covers the scene's resolving work: falling, exploding, spreading floors and creating tiles.
 * Paths of moving tiles sit in one dictionary keyed by tile, and a few flags tell whether matches,
 * collectables or clouds still need handling. The methods leave all of that state alone, and the
 * queries answer as for a board at rest, with nothing falling and nothing that can explode.
 */
namespace MatchGame.Scenes;

/// <summary>
/// Compared by value, so two entries with an equal tile and the same x and y count as one in a set.
/// </summary>
public readonly record struct ExpandTile(Tile? tile, int x, int y);

public sealed partial class MatchGameScene
{
    /// <summary>
    /// A path counts as finished from the start, at index 0, so code that waits for it goes on at
    /// once.
    /// </summary>
    public sealed class TilePath
    {
        public bool isFinish => true;
        public bool isNewTile => false;
        public int GetNowIndex() => 0;
    }

    /// <summary>
    /// Callers can add and remove entries but not swap the dictionary, so everyone holding it sees
    /// the same paths.
    /// </summary>
    public Dictionary<Tile, TilePath> tilePathDic { get; } = [];
    /// <summary>
    /// The three flags with a private setter can be changed only from within the scene; the others
    /// are open to any caller.
    /// </summary>
    public bool needCheckFinish { get; private set; }
    public bool hasHandleMatches { get; private set; }
    public bool needCreateCollectable { get; private set; }
    public int waitToCreateCollectable { get; set; }
    public bool CanExpendCloud { get; set; }
    public bool CanChangeChangeableCandy { get; set; }
    public bool BalloonCanFall { get; set; }
    public bool AnyFalling => false;

    public void ResetResolution() { }
    public void UpdateTileMove() { }
    public string NewExplosionId() => "";
    public bool IsFalling(Tile tile) => false;
    public void FinishPath(Tile tile) { }
    public void ResumeFall(Tile tile) { }
    public void ResumeStoppedFalls() { }
    public void ApplyGravity() { }
    /// <summary>
    /// Gives -1 for every cell, which is no valid index, so check for it before using the result to
    /// reach a row.
    /// </summary>
    public int GetMoveDownIndex(int x, int y, bool checkTileEmpty) => -1;
    public bool IsCollector(int x, int y) => false;
    public bool IsTeleportFrom(int x, int y) => false;
    public void RemoveFromTiles(Tile? tile) { }
    public void ReturnObject(Tile? tile) { }
    public void ExplodeTiles(ExplosionData data) { }
    public void ExplodeSingleTile(SingleExplosionData? data) { }
    public void ExplodeTileNonRecursive(ExplosionData data) { }
    public bool CanExplodeTile(Tile? tile) => false;
    public bool ExplodeColorBomb(Tile? tile) => false;
    public void HandleWrappedCandyExplosion(Cell cell, bool floorEffect, bool explodeMultiTimes, string? id, int range) { }
    public void TargetAction(Tile? tile, bool onlyDestroySelf = false) { }
    public void TargetActionWithoutAnim(Tile? tile) { }
    public bool TargetCurtainActionWithoutAnim(Tile? tile) => false;
    public Curtain? GetTargetCurtain(Tile? tile) => null;
    public bool CouldExtendFloor(Tile? tile) => false;
    public bool CouldExtendFloor(Cell cell) => false;
    public void ExtendFloor(int index) { }
    public void ExtendFloorWhenSwappingTile(Tile tileA, Tile tileB) { }
    public bool IsCurrentLevelHasFloorGoal() => false;
    public void UpdateAllBoardLotion() { }
    public bool CanFallBalloon() => false;
    public void CalculatePromoteComboWeight() { }
    public Tile CreateTile(int x, int y, bool runtime = false, List<GeneratorType>? types = null, List<float>? weights = null, List<bool>? marks = null) => null!;
    public Tile CreateTileByGenetorType(int x, int y, bool runtime, GeneratorType type) => null!;
    public Tile CreateBaseColorTile(int x, int y, CandyColor color, bool isCachedTile = false, bool isPlayerMatch = false) => null!;
    public Tile ReplaceTile(Tile old, List<GeneratorType> types) => null!;
    public void OnCreateTile(Tile? tile, int x, int y) { }
    /// <summary>
    /// An empty sequence: a loop over it ends without a single wait, and the action is not called.
    /// </summary>
    public IEnumerable<Wait> WaitForAddStepAndBooster(Action? action) => [];
}
