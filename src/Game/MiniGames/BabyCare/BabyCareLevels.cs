namespace LumoGame;

/// <summary>A win brings hammers; they are never doubled.</summary>
public sealed class BabyCareLevels : ILevelEvent
{
    private const int LastStage = 4;

    public static bool WantsHammers =>
        Care.IsParticipateInBabyCare() && (Care.GetCurrentStage() <= LastStage || !Care.CanRemainHammerBreakAllGrid());

    private static BabyCareManager Care => BabyCareManager.Instance;

    public GainShow? BookWin(WonLevel win)
    {
        var hammers = WantsHammers ? Care.GetLevelToHammerCount(win.Position) : 0;
        if (hammers < 1) return null;
        Care.AddHammerCount(hammers);
        return BabyCareEntry.Show((entry, done) => entry.AddHammersOnSuccessLevel(hammers, done));
    }
}
