/*
 * Puts the weekly ranking into a wanted state for testing: the marked methods change the manager's
 * data, and the prize command plays the case on the panel.
 */
namespace LumoGame;

internal static class WeeklyWords
{
    private static WeeklyCompetitionManager Week => WeeklyCompetitionManager.Instance;

    [Settled]
    private static void SkipFirstOpening() => Week.IsFirstOpen = false;

    [SituationWord("weekly-new", "the ranking opens by itself after the next win that leads to level 43 or beyond")]
    private static void Unseen() => Week.IsFirstOpen = true;

    [SituationWord("weekly", "a week runs, and she has so many points more in it; needs level 43")]
    [Command("weekly", "Add score", DebugDialog.WeeklyGroup)]
    private static void AddWeeklyCompletionCount(int points = 0)
    {
        Week.TryStartCompetition();
        // Starting may leave the week inactive, so this is checked before points are added.
        if (!Week.IsActive)
            throw new FormatException($"The ranking needs level {WeeklyCompetitionManager.StartLevel + 1}");
        Week.AddScore(points);
    }

    /// <summary>
    /// AddScore takes a difference: to get 10 from 25 it adds -15.
    /// </summary>
    [Command("weekly-score", "Set score", DebugDialog.WeeklyGroup)]
    private static void SetScore(int score) => Week.AddScore(score - Week.Score);

    [SituationWord("weekly-robots", "the week's rivals get so many chances to score")]
    [Command("weekly-robots", "Move robots", DebugDialog.WeeklyGroup)]
    private static void MoveRobots(int steps = 1)
    {
        for (var i = 0; i < steps; i++) Week.RobotMove();
    }

    /// <summary>
    /// Places count from 1 here and from 0 in the panel; without a panel nothing happens.
    /// </summary>
    [Command("weekly-prize", "Show a place's prize", DebugDialog.WeeklyGroup, Closes = true)]
    private static void ShowPrize(int place = 1) =>
        WeeklyCompetitionPanel.Inst?.TestJumpRewardEffectAnima(place - 1);
}
