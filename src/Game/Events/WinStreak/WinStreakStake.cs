/*
 * Adds a page to the level stakes with the next step, the next gift and a text on what a loss
 * would do, unless the event rests or the ladder is not in play.
 */
namespace LumoGame;

/// <summary>The step that a win would reach, and the next gift.</summary>
public sealed class WinStreakStake : ILevelStake
{
    private const string TextFalls = "1000309", TextStays = "1000311";

    public void AddTo(LevelStakes stakes)
    {
        if (Sleeper.WinStreak.Rests() || StreakWinManager.Instance is not { ShowInMatchGame: true } streak) return;
        stakes.AddPage<RetainPage>(StakePage.Streak, "streak/StakePage", page =>
        {
            // A loss sets the count to this safe level, so when the two are equal it costs no
            // steps.
            var onSafeStep = streak.GetCurWinCount() == streak.GetCurrentSafeZoneLevel();
            page.tip.TextKey = onSafeStep ? TextStays : TextFalls;
            page.Node.Find<StreakWinRetryItem>()!.Show(streak.GetNextLevel(), streak.GetNextBoxLevel());
        });
    }
}
