namespace LumoGame;

/// <summary>The race's robots climb by the clock, whether somebody plays or not.</summary>
public sealed class RaceRobots : ITimed
{
    private static PopularityRaceManager Race => PopularityRaceManager.Instance;

    public long? Ends => Race.NextClimb;

    public void Turn() => Race.MoveRobotsInTime();
}
