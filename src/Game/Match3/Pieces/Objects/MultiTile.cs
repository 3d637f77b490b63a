namespace MatchGame.Common;

/// <summary>
/// An obstacle over several cells. It stands in none of them: it draws the picture, keeps the layers and answers the
/// hits on its parts.
/// </summary>
public abstract class MultiTile : Component, IMultiTile
{
    /// <summary>What a cell of a level says that it is part of.</summary>
    public SpecialBlockType type;

    public int Layers = 1;

    /// <inheritdoc cref="Block.brings"/>
    public string? brings;

    /// <inheritdoc cref="Block.spreads"/>
    public string[] spreads = [];

    public Image sprite = null!;
    public AnimatorObj mainTrans = null!;

    /// <summary>For each hit that it survives; the last entry serves all later ones.</summary>
    public string[] hitSounds = [], hitEffects = [];

    public string breakSound = "", breakEffect = "";

    /// <summary>In cells: how large an icon sets out for its goal.</summary>
    public float iconSize = 1;

    protected readonly List<Tile> parts = [];

    private Animator animator = null!;

    public IReadOnlyList<Tile> Tiles => parts;

    public MultiTileObject BigObjData { get; private set; } = null!;

    /// <summary>A hit other than a fly piece's has reached it since the last fall settled.</summary>
    public bool IsBreaking { get; private set; }

    /// <summary>One entry for each hit since the last fall settled.</summary>
    public List<string?> explosionIdList { get; } = [];

    public int currentLayer
    {
        get;
        private set
        {
            field = value;
            foreach (var part in parts.OfType<Block>()) part.SetCurrentLayer(value);
        }
    }

    public virtual Vector2? CenterPointPos => Node.WorldPosition;

    protected static MatchGameScene scene => MatchGameScene.Instance;

    protected int HitsTaken => Layers - currentLayer;

    /// <summary>How many a goal for its kind counts for each.</summary>
    protected virtual int Worth => 1;

    /// <summary>What flies to its goal instead of that goal's icon.</summary>
    protected virtual Sprite? FlyingPicture => null;

    protected override void OnCreated() => animator = mainTrans.Get<Animator>()!;

    /// <summary>Takes over the pieces of its cells, which come in board order, and shows itself whole.</summary>
    public void InitData(MultiTileObject data, IEnumerable<MultiTilePart> cells)
    {
        BigObjData = data;
        parts.Clear();
        foreach (var part in cells)
        {
            parts.Add(part);
            part.Owner = this;
            part.brings = brings;
            part.spreads = spreads;
        }
        OnGravityEnd();
        Node.WorldPosition =
            parts.Aggregate(Vector2.Zero, static (sum, part) => sum + part.Node.WorldPosition) / parts.Count;
        PostProcess();
        currentLayer = Layers;
        UpdateUI();
        SetOrder(parts[0].GetSortOrder());
    }

    /// <summary>Reads its record, and may find its <see cref="Layers"/> there.</summary>
    protected virtual void PostProcess() { }

    /// <summary>Shows the layers that are left.</summary>
    protected abstract void UpdateUI();

    public bool Contains(Tile tile) => parts.Contains(tile);

    public bool CheckExplosionIdExist(string? id) => scene.HasHit(explosionIdList, id);

    /// <summary>Most objects take one hit until the board has fallen, but any number of fly pieces.</summary>
    public virtual bool Admits(BlockHit hit) => !IsBreaking;

    public void BreakOneLayer(BlockHit hit)
    {
        if (currentLayer < 1) return;
        IsBreaking |= hit.explosionType != ExplosionType.Fly;
        explosionIdList.Add(hit.id);
        currentLayer--;
        LoseLayer(hit);
        if (currentLayer > 0) React();
        else Break();
    }

    /// <summary>What every hit does, the last one included.</summary>
    protected virtual void LoseLayer(BlockHit hit) { }

    /// <summary>Its cells are free; now it counts, and leaves.</summary>
    protected virtual void OnBroken()
    {
        scene.gameState.AddSpecialBlock(type);
        Vanish();
    }

    public void Shake() => Play(TileAnimaName.FallID);

    public virtual void OnGravityEnd()
    {
        explosionIdList.Clear();
        IsBreaking = false;
    }

    public virtual void OnTerminusGravityEnd(OperationType operationType) { }

    /// <summary>Where the debris of a hit comes from.</summary>
    protected virtual Vector2 HitPosition => Node.WorldPosition;

    protected void Play(string motion) => animator.Play(motion);

    protected void SetOrder(int order)
    {
        foreach (var picture in Node.FindAll<Image>(withHidden: true)) picture.Order = order;
    }

    /// <summary>Bursts, and sends the icon of its kind to the goal that counts it.</summary>
    protected void Vanish()
    {
        scene.fxPool[breakEffect].Play(Node.WorldPosition);
        scene.FlyToGoal(type, new GoalCargo(Node.WorldPosition, iconSize, FlyingPicture, Worth));
        mainTrans.StartAnim("Break", () => PooledObject.Return(Node));
    }

    private void React()
    {
        UpdateUI();
        Play("Hit");
        if (ForThisHit(hitSounds) is { } sound) SoundManager.instance.PlaySound(sound);
        scene.fxPool.Find(ForThisHit(hitEffects)).TryPlay(HitPosition);
    }

    private string? ForThisHit(string[] entries) => entries.ElementAtOrDefault(Math.Min(HitsTaken, entries.Length) - 1);

    private void Break()
    {
        parts.ForEach(scene.RemoveTile);
        scene.multiTiles.Remove(this);
        SoundManager.instance.PlaySound(breakSound);
        OnBroken();
        // The hit is told for its own cell alone.
        parts.ForEach(part => scene.TellCellHit(part.pos));
    }
}

/// <summary>
/// The unseen piece that holds one cell of an object, and hands its hits on. Without an object it ignores them.
/// </summary>
public sealed class MultiTilePart : SpecialBlock
{
    public MultiTile? Owner { get; set; }

    public override void Init()
    {
        base.Init();
        Owner = null;
    }

    public override void TryShowClickAnima()
    {
        if (Owner.Alive()) Owner.Shake();
    }

    protected override bool AnswersHits => Owner.Alive();

    protected override bool ExtraDestroyLimit(BlockHit hit) => Owner.Alive() && Owner.Admits(hit);

    protected override void DestroyBlockInternal(BlockHit hit) => Owner!.BreakOneLayer(hit);
}
