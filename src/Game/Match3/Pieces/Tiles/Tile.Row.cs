namespace MatchGame.Common;

// What a row of the table says of any piece.
public abstract partial class Tile
{
    /// <summary>
    /// How a stage that is hit reaches the goal panel: as every piece does, at once and without a flight, or not at
    /// all.
    /// </summary>
    public enum Credit { Sent, AtOnce, None }

    public Credit credit;

    /// <summary>The row of the piece that a hit leaves in its cell; the last stage has none.</summary>
    public string? nextStage;

    /// <summary>Its goal counts every layer, and not only the last one.</summary>
    public bool countsLayers;

    /// <summary>Its picture flies to its goal; otherwise the goal only bounces.</summary>
    public bool flies = true;

    public string? hitSound;

    /// <summary>A row of the effects.</summary>
    public string? hitEffect;

    public virtual void ShowExplosionFx(MatchEffectPool pool) => ShowExplosionFx(pool, Node.WorldPosition);

    public virtual void ShowExplosionFx(MatchEffectPool pool, Vector2 at)
    {
        if (hitEffect is not null) pool[hitEffect].Play(at);
    }
}
