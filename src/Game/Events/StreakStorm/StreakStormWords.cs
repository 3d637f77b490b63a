/*
 * Console words and commands that put the storm into a wanted state. They go through the same
 * manager calls and win booking as play does, so scores, ranks and gifts change by the usual
 * rules.
 */
namespace LumoGame;

internal static class StreakStormWords
{
    private static StreakStormManager Storm => StreakStormManager.Instance;

    /// <summary>
    /// The order matters: the turn must be given before joining, and starting a storm resets both
    /// flags, so they are set afterwards. TakeNews comes last, to pay the gifts of these wins and
    /// mark them as seen.
    /// </summary>
    [SituationWord("storm", "has joined a storm, read its rules and seen so many wins in it; needs level 37 and day 3")]
    private static void Joined(int wins = 0)
    {
        ActivityLoopManager.Instance.Rotation.GiveTurnTo(ActivityName.StreakStorm);
        Storm.BeginMatch();
        Storm.CanStreakStormAutoFirstPop = false;
        Storm.CanShowStreakStormTips = true;
        Win(wins);
        Storm.TakeNews();
    }

    [SituationWord("storm-wins", "so many more wins in the storm, which she has not looked at yet")]
    private static void Win(int wins)
    {
        // Each win raises the rate for the next: from a fresh storm, three wins at factor 1 bring
        // 1 + 5 + 10 = 16 gloves.
        for (var i = 0; i < wins; i++) new StreakStormLevels().BookWin(new WonLevel(0, 0, 0, Doubled: false));
        EventManager.Instance.NotifyEvent(Constant.Event.UpdateStreakStormEntry);
    }

    [SituationWord("storm-robots", "the storm's rivals get so many chances to score")]
    [Command("storm-robots", "Move robots", DebugDialog.StreakStorm)]
    private static void MoveRobots(int steps = 1)
    {
        for (var i = 0; i < steps; i++) Storm.RobotsOnlineRefresh();
    }

    /// <summary>
    /// Replaces the rate for one win, as BookWin sets it back to 0; a count of 0 or less leaves the
    /// usual gloves.
    /// </summary>
    [Command("storm-gloves", "Gloves of the next win", DebugDialog.StreakStorm)]
    private static void SetGloves(int count) => Storm.debugGloveScore = count;

    [Command("storm-unclaimed", "End with unclaimed gifts", DebugDialog.StreakStorm, Closes = true)]
    private static void ShowUnclaimed(string[] rewards) =>
        StreakStormManager.ShowEndReward(StreakStormManager.Grant([.. rewards.Select(ItemManager.String2Reward)]));
}
