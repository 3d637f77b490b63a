namespace LumoGame;

/// <summary>A win brings hammers; they are never doubled.</summary>
public sealed class BabyCareLevels : ILevelEvent
{
    private const int LastCase = BabyCareManager.MAX_STAGE - 1;

    /// <summary>For the last case no more than it has covers, and none once all are packed.</summary>
    public static bool WantsHammers => Care.IsParticipateInBabyCare() && Care.GetCurrentStage() switch
    {
        < LastCase => true,
        LastCase => !Care.CanRemainHammerBreakAllGrid(),
        _ => false,
    };

    private static BabyCareManager Care => BabyCareManager.Instance;

    public GainShow? BookWin(WonLevel win)
    {
        var hammers = WantsHammers ? Care.GetLevelToHammerCount(win.Difficulty) : 0;
        if (hammers < 1) return null;
        Care.AddHammerCount(hammers);
        return BabyCareEntry.Show((entry, done) => entry.AddHammersOnSuccessLevel(hammers, done));
    }
}
