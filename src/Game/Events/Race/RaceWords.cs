/*
 * Offers debug words and commands that put the race into a chosen state and save it. Join builds
 * on Day, which gives the race the turn, then enrols and sets the wins. Whatever goes through
 * Running throws a FormatException unless a race is on.
 */
namespace LumoGame;

internal static class RaceWords
{
    private static PopularityRaceManager Race => PopularityRaceManager.Instance;

    private static PopularityRaceData Running => Race.IsRacing ? Race.Data! : throw new FormatException("No race runs");

    [SituationWord("race-day", "the race's turn, at that stage, and the invitation was seen; needs level 37 and day 3")]
    private static void Day(int stage = 1)
    {
        // Goes first: it ends the event that has the turn, even a race, and starts afresh. It
        // throws while the rotation is not open.
        ActivityLoopManager.Instance.Rotation.GiveTurnTo(ActivityName.PopularityRace);
        Race.Data!.Stage = Math.Clamp(stage, 1, PopularityRaceData.Stages);
        Race.IsFirstStart = Race.ThisLoginFirst = false;
        Race.Save();
    }

    [SituationWord("race", "the player has joined the race of that stage, and won so many levels in it")]
    private static void Join(int wins = 0, int stage = 1)
    {
        Day(stage);
        Race.Enrol();
        SetProgress(wins);
    }

    [SituationWord("rivals", "the levels that the four robots of the race have won: 3 0 5 1")]
    private static void Rivals(int[] wins)
    {
        // Zip stops at the shorter list, so "3 0" changes the first two robots and leaves the
        // others as they were.
        foreach (var (robot, won) in Running.Robots.Zip(wins))
            robot.PassLevels = Math.Min(won, Race.GetStageNeedLevel());
        Race.RecordWinLevels();
        Race.Save();
    }

    /// <summary>
    /// Without a number, int.MaxValue is clamped to the levels that the stage needs, which puts the
    /// player at the goal.
    /// </summary>
    [Command("race-progress", "Set progress", DebugDialog.PopularityGroup)]
    private static void SetProgress(int wins = int.MaxValue)
    {
        Running.PassLevels = Math.Clamp(wins, 0, Race.GetStageNeedLevel());
        Race.Save();
    }

    [Command("race-robots", "Move the robots", DebugDialog.PopularityGroup)]
    private static string MoveRobots()
    {
        // Read before the robots move, so that without a race the command fails before it changes
        // anything.
        var robots = Running.Robots;
        Race.CheckRobotsPassLevelAfterSuccess();
        Race.Save();
        return string.Join(' ', robots.Select(static robot => robot.PassLevels));
    }
}
