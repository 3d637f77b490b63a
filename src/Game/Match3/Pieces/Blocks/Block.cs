namespace MatchGame.Common;

/// <summary>An explosion reaching a block.</summary>
/// <param name="id">The same for all hits of one explosion.</param>
/// <param name="ruinNeighbourTile">The exploding piece beside the block, unless the hit is in its own cell.</param>
public readonly record struct BlockHit(string? id, ExplosionType explosionType, bool isNeighbourEffect,
    Tile? ruinNeighbourTile)
{
    /// <summary>A colour bomb has cleared the cell next to it.</summary>
    public bool IsLightningBeside => isNeighbourEffect && explosionType == ExplosionType.Color;
}

/// <summary>An obstacle that is broken by hits. Here stands which hits reach it; its class says what they do.</summary>
public abstract partial class Block : Tile
{
    /// <summary>Which explosions beside it count: all, only matches and colour bombs, or none.</summary>
    public enum NeighbourEffectType { Match1, Match2, None }

    public NeighbourEffectType neighbourEffectType = NeighbourEffectType.Match2;

    /// <summary>The hits that it takes itself; its next stage takes its own.</summary>
    public int Layers = 1;

    /// <summary>It takes only one hit of each explosion.</summary>
    public bool countsExplosions;

    /// <summary>No explosion ever destroys it, and nothing spreads there.</summary>
    public bool unbreakable;

    /// <summary>What comes out of it, by the name that its goal has.</summary>
    public string? brings;

    /// <summary>What it puts on the board when it breaks, which its goals then ask for as well.</summary>
    public string[] spreads = [];

    /// <summary>The pictures of a block that changes its look and stays one piece.</summary>
    public Sprite[] changeSprites = [];

    /// <summary>Its pictures from hit to hit, if it takes several without another stage.</summary>
    public Sprite[] layerSprites = [];

    /// <summary>The explosions that have hit it since the last fall settled.</summary>
    public List<string?> explosionIdList { get; } = [];

    public int currentLayer { get; set; }

    public void SetCurrentLayer(int layer) => currentLayer = layer;

    public override void Init()
    {
        base.Init();
        currentLayer = Layers;
        explosionIdList.Clear();
        SetCurrentLayerFacade();
    }

    public override void OnGravityEnd() => explosionIdList.Clear();

    protected virtual void SetCurrentLayerFacade()
    {
        if (layerSprites.Length > 0) mainSprite!.Sprite = layerSprites[Layers - currentLayer];
    }

    /// <summary>A hit that counts however often its explosion has touched the block already.</summary>
    public void DestroyBlock(ExplosionType explosionType, bool isNeighbourEffect, Tile? ruinNeighbourTile)
    {
        var hit = new BlockHit(null, explosionType, isNeighbourEffect, ruinNeighbourTile);
        if (Reaches(hit)) DestroyBlockInternal(hit);
    }

    /// <summary>A hit that counts once for each explosion.</summary>
    public void DestroyBlock(string? id, ExplosionType explosionType, bool isNeighbourEffect, Tile? ruinNeighbourTile)
    {
        var hit = new BlockHit(id, explosionType, isNeighbourEffect, ruinNeighbourTile);
        if (scene.HasHit(explosionIdList, id) || !Reaches(hit)) return;
        explosionIdList.Add(id);
        DestroyBlockInternal(hit);
    }

    private bool Reaches(BlockHit hit)
    {
        if (!destructable) return false;
        if (ShakesAt(hit)) TryShowClickAnima();
        return (!hit.isNeighbourEffect || FeelsNeighbour(hit.explosionType)) && ExtraDestroyLimit(hit);
    }

    private bool FeelsNeighbour(ExplosionType explosionType) => !this.IsCovered() && neighbourEffectType switch
    {
        NeighbourEffectType.Match1 => true,
        NeighbourEffectType.Match2 => explosionType is ExplosionType.Match or ExplosionType.Color,
        _ => false,
    };

    /// <summary>Whether it shakes at a hit, even at one that then does nothing.</summary>
    protected virtual bool ShakesAt(BlockHit hit) => false;

    /// <summary>The last word on a hit that has passed the common rule.</summary>
    protected virtual bool ExtraDestroyLimit(BlockHit hit) => true;
}
