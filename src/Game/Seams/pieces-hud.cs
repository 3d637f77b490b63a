/*
 * Tile kinds that differ by their own type field, and effect pools that can be played at a point.
 */
namespace MatchGame.Common;

public class SpecialBlock : Tile { public SpecialBlockType type; }
public class MovableBlock : Tile { public MovableBlockType type; }
public class Collectable : Tile { public CollectableType type; }
public class DroppableBlock : Tile { public DroppableBlockType type; }
public class Cloud : Tile;

public sealed partial class MatchEffectPool
{
    public ObjectPool coinReachGoal => null!;
    public ObjectPool wrappedCandyExplosion => null!;
}

public static class PoolSeam
{
    /// <summary>
    /// Being an extension, it can be called on a null pool without throwing.
    /// </summary>
    public static void Play(this ObjectPool pool, Vector2 at) { }
}
