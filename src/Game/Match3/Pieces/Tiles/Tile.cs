namespace MatchGame.Common;

/// <summary>
/// A piece that stands in a cell of the board. Pieces come from pools, and are set up anew each time they are shown.
/// </summary>
public abstract partial class Tile : Component
{
    public enum PlayerClickType { None, Match, Click }

    public const float tweenDuration = .6f;

    /// <summary>What is seen of it; a teleport shifts this and leaves the piece's own node alone.</summary>
    public Node? mainTrans;

    public Node? fxTrans, bombfxTrans;
    public Image? mainSprite;
    public Animator? animator;

    /// <summary>Where the main picture rests.</summary>
    public Vector2 newoffset;

    /// <summary>Whether it can be hit at all.</summary>
    public bool destructable = true;

    private Tween? alphaTweener;

    public int x { get; set; }
    public int y { get; set; }

    public Cell pos
    {
        get => new(x, y);
        set => (x, y) = value;
    }

    public MatchGameScene scene => MatchGameScene.Instance;

    /// <summary>A combo has taken it over: explosions, or gravity, leave it alone.</summary>
    public bool lockExplosion { get; set; }
    public bool lockGravity { get; set; }

    /// <summary>It is flying into a special piece, or is the colour bomb of a running combo.</summary>
    public bool isMerge { get; set; }

    public bool generateByReward { get; set; }

    /// <summary>A fly piece that leaves its neighbours alone when it takes off.</summary>
    public bool isReplace { get; set; }

    /// <summary>When off, a candy skips its burst once.</summary>
    public bool showfx { get; set; } = true;

    public bool IsSpawningShoes { get; set; }

    /// <summary>The collect event has counted it, or will count it with others.</summary>
    public bool hasCollect { get; set; }

    public int GetIndex(int width) => x + width * y;

    public int GetSortOrder() => TileSetting.GetTileSortOrder(y);

    public int GetSortOrder(int defaultLayer) => TileSetting.GetTileSortOrder(defaultLayer, y);

    /// <summary>
    /// Whether a hit in its cell would do anything now, to its cover or to itself. What other explosions have just done
    /// there doesn't matter.
    /// </summary>
    public bool IsWorthHitting => !scene.IsTileCoverCurtain(x, y)
        && (AnswersHits || this.IsCovered() && scene.GetCandyLevelTile(x, y) is { coverBreaking: false });

    /// <summary>Whether the piece itself has an answer to a hit at present.</summary>
    protected virtual bool AnswersHits => destructable;

    /// <summary>Counts its destruction.</summary>
    public virtual void UpdateGameState(MatchGameState state) { }

    /// <summary>Counts what does so only when its picture has reached the goal panel.</summary>
    public virtual void CountArrival(MatchGameState state) { }

    /// <summary>Whether it counts for its goal only then.</summary>
    public virtual bool CountsOnArrival => false;

    protected override void OnCreated() => InitMainSprite();

    protected override void OnEnabled()
    {
        Init();
        (Node.Scale, Node.LocalAngle) = (1, 0);
    }

    protected override void OnDisabled() => alphaTweener?.Kill();

    protected virtual void InitMainSprite()
    {
        if (!mainSprite.Alive()) mainSprite = (mainTrans.Alive() ? mainTrans : Node).Find<Image>(withHidden: true);
        if (!animator.Alive()) animator = Node.Find<Animator>(withHidden: true);
    }

    public virtual void Init()
    {
        EndSlide();
        if (mainSprite.Alive())
        {
            mainSprite.Alpha = 1;
            (mainSprite.Node.Scale, mainSprite.Node.LocalAngle, mainSprite.Node.LocalPosition) = (1, 0, newoffset);
            UpdateLayerOrder();
        }
        lockExplosion = lockGravity = isMerge = isStopMove = needStop = hasCollect = generateByReward = false;
    }

    public virtual void UpdateLayerOrder()
    {
        if (mainSprite.Alive()) mainSprite.Order = GetSortOrder();
    }

    /// <summary>Each time a fall of the board has settled.</summary>
    public virtual void OnGravityEnd() { }

    /// <summary>Once, when the board rests at the end of the player's action.</summary>
    public virtual void OnTerminusGravityEnd(OperationType operationType) { }

    /// <summary>Just before it goes back to its pool.</summary>
    public virtual void OnDeSpawn() { }

    /// <summary>Of several pieces under a tap, the highest is meant.</summary>
    public virtual int HitPriority() => 100;

    public virtual void TryShowClickAnima() => Trigger(TileAnimaName.FallID);

    /// <summary>Plays one of the motions of <see cref="TileAnimaName"/>, if the piece is shown and has it.</summary>
    public void Trigger(string motion)
    {
        if (animator.Alive() && animator.ActiveAndEnabled) animator.SetTrigger(motion);
    }

    /// <summary>A tap has cleared a group, or fired a special piece, anywhere on the board.</summary>
    public virtual void AfterClick(PlayerClickType clickType) { }

    public void FadeIn(Action? callback = null)
    {
        if (!mainSprite.Alive()) return;
        alphaTweener?.Kill();
        mainSprite.Alpha = 0;
        alphaTweener = mainSprite.FadeTo(1, tweenDuration).OnComplete(() => callback?.Invoke());
    }
}

/// <summary>
/// The drawing order of pieces: a row covers the one below it, with room between them for the parts of a piece.
/// </summary>
public static class TileSetting
{
    public const int TileMaxLayer = 12, TileLayerSortOrderSpeace = 5;

    public static int GetTileSortOrder(int y) => GetTileSortOrder(TileMaxLayer, y);

    public static int GetTileSortOrder(int defaultLayer, int y) => (defaultLayer - y) * TileLayerSortOrderSpeace;
}

/// <summary>Lies unseen in every cell, so that a tap finds the cell when no piece is there.</summary>
public sealed class Blank : Tile
{
    protected override void InitMainSprite() { }

    public override int HitPriority() => 50;
}
