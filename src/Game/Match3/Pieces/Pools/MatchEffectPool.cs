/*
 * Gives access to the effect pools in three ways: by a property named like its row, by a colour or
 * direction, or by the hit effect that a piece's template names. All of them end in the indexer of
 * PoolTable, which creates a pool under this node at its first use and throws when the table has
 * no such row.
 */
namespace MatchGame.Common;

/// <summary>
/// The pools of all effects on the board. An effect plays once where it is put, and goes back by itself.
/// </summary>
public sealed partial class MatchEffectPool() : PoolTable(Table)
{
    public const string Table = "match3/effects";

    /// <summary>
    /// Built once, in the order of the enum's values, and then indexed by the colour's number. That
    /// holds only while the values of CandyColor run from 0 without gaps.
    /// </summary>
    private static readonly string[] candyExplosions = ByColor(static color => color.Tone() + "CandyExplosion");
    private static readonly string[] splashes = ByColor(static color => color.Tone() + "Splash");

    /// <summary>
    /// Pool() takes the name of the calling property as the row, so renaming one of these
    /// properties without its row makes it throw KeyNotFoundException.
    /// </summary>
    public ObjectPool horizontalStripedCandyExplosion => Pool();
    public ObjectPool verticalStripedCandyExplosion => Pool();
    public ObjectPool wrappedCandyExplosion => Pool();
    public ObjectPool chainedWrappedExplosion => Pool();
    public ObjectPool twowrappedCandyExplosionNew => Pool();
    public ObjectPool twowrappedCandyExplosionEffect => Pool();
    public ObjectPool colorBombExplosion => Pool();
    public ObjectPool colorBombFinalExplosion => Pool();
    public ObjectPool colorBombLightingExplosion => Pool();
    public ObjectPool colorBombLightingAperture => Pool();
    public ObjectPool twocolorBombLightingExplosionNew => Pool();
    public ObjectPool twocolorBombAnimExplosionNew2 => Pool();
    public ObjectPool twocolorBombAnimExplosionNew3 => Pool();
    public ObjectPool flyCandyExplosion => Pool();
    public ObjectPool flyExplosionPool => Pool();
    public ObjectPool flyReachPool => Pool();
    public ObjectPool flyMovementPool => Pool();
    public ObjectPool flyBombPool => Pool();
    public ObjectPool animPool => Pool();
    public ObjectPool animUpdownPool => Pool();
    public ObjectPool mergePool => Pool();
    public ObjectPool mergeBombPool => Pool();
    public ObjectPool SpecialCandySpawnPool => Pool();
    public ObjectPool NormalCandySpawnBoosterBgFxPool => Pool();
    public ObjectPool NormalCandySpawnBoosterExplosionFxPool => Pool();
    public ObjectPool FailBoosterParticlePool => Pool();
    public ObjectPool magicWandExplosion => Pool();
    public ObjectPool bottomBarHorizontalBombExplosion => Pool();
    public ObjectPool combWave => Pool();
    public ObjectPool bottomBarVerticalBombExplosion => Pool();
    public ObjectPool lipstickGloss => Pool();
    public ObjectPool BottomBombBoosterExplosion => Pool();
    public ObjectPool paletteMix => Pool();
    public ObjectPool changeableParticles => Pool();
    public ObjectPool lawnFxPool => Pool();
    public ObjectPool lawn2FxPool => Pool();
    public ObjectPool cottonExplosion => Pool();
    public ObjectPool CurtainExplosionPool => Pool();
    public ObjectPool collectableExplosion => Pool();
    public ObjectPool coinExplosion => Pool();
    public ObjectPool coinReachGoal => Pool();

    public ObjectPool GetCandyExplosionPool(CandyColor color) => this[candyExplosions[(int)color]];

    public ObjectPool GetSplashPool(CandyColor color) => this[splashes[(int)color]];

    /// <summary>
    /// Any direction other than Horizontal gets the vertical effect.
    /// </summary>
    public ObjectPool GetStripedCandyExplosionPool(StripeDirection direction) =>
        direction == StripeDirection.Horizontal ? horizontalStripedCandyExplosion : verticalStripedCandyExplosion;

    public ObjectPool GetElementExplosion(ElementType type) => ExplosionOf(type);

    public ObjectPool GetCoverExplosion(CoverType type) => ExplosionOf(type);

    /// <summary>
    /// Goes from the type to its row, and from the row's template to the name of an effect. A type
    /// without a row throws in Of; a row without a hitEffect throws in the indexer, since Find
    /// answers null with null.
    /// </summary>
    private ObjectPool ExplosionOf<T>(T type) where T : struct, Enum => this[PieceRow<T>.Of(type).Template.hitEffect!];

    /// <summary>
    /// Asking for the pool creates it if it was not used before, so there is a node to switch off.
    /// </summary>
    public void HideOnSuccess() => collectableExplosion.Node.Active = false;
}
