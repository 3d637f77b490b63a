namespace MatchGame.Common;

/// <summary>What two special pieces do together. It is made for one use.</summary>
public abstract class Combo
{
    public Tile tileA { get; init; } = null!;
    public Tile? tileB { get; init; }

    /// <summary>The cells of all merged pieces, when one colour bomb is among them.</summary>
    public List<Cell> otherMatchTilePos { get; } = [];

    protected MatchGameScene scene { get; private set; } = null!;

    /// <summary>See <see cref="MatchGameScene.endsWithCombo"/>.</summary>
    protected virtual bool PutsOffOffer => true;

    /// <summary>One of the pair stands on floor, so its explosions spread floor.</summary>
    protected bool floorEffect { get; private set; }

    /// <summary>Tells the board that it is coming, while its pieces still merge.</summary>
    public virtual void SetFlag(MatchGameScene scene) { }

    /// <summary>
    /// Sets it off. Its pieces may be back in their pools by now, so it reads all it needs of them at once.
    /// </summary>
    public void Resolve(MatchGameScene scene, Tile selectTile)
    {
        this.scene = scene;
        scene.endsWithCombo |= PutsOffOffer && scene.currentLimit == 0;
        floorEffect = scene.HasFloor(tileA) || scene.HasFloor(tileB);
        GoOff(selectTile);
    }

    protected abstract void GoOff(Tile selectTile);

    /// <summary>The first piece of the pair that is of this kind.</summary>
    protected T Piece<T>() where T : Tile => tileA is T first ? first : (T)tileB!;

    protected void Explode(List<Cell> cells, ExplosionType type, string? id = null) =>
        scene.ExplodeCells(cells, type, floorEffect, id);
}
