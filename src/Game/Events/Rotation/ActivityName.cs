/*
 * Holds the names that identify events in the rotation, as RaceTurn.Name does in GroupA's
 * dictionary.
 */
namespace LumoGame;

public static class ActivityName
{
    public const string GroupA = "A";
    public const string PopularityRace = "PopularityRace", StreakStorm = "StreakStorm", BabyCare = "BabyCare";
}
