/*
 * Times the rivals' moves through the manager, which gives no moment while wins don't score.
 */
namespace LumoGame;

/// <summary>The storm's rivals play on.</summary>
public sealed class StormRobots : ITimed
{
    private static StreakStormManager Storm => StreakStormManager.Instance;

    public long? Ends => Storm.NextMove;

    public void Turn() => Storm.MoveRobots();
}
