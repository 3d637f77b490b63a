namespace LumoGame;

/// <summary>A win brings gloves at the rate that it was played for, and raises the rate; a loss resets it.</summary>
public sealed class StreakStormLevels : ILevelEvent
{
    public EventTurn Turn => EventTurn.Storm;

    public Sprite? DoubledGain => Storm.IsScoring ? App.Current.Sprites.Get("art/events/storm/glove") : null;

    private static StreakStormManager Storm => StreakStormManager.Instance;

    public GainShow? BookWin(WonLevel win)
    {
        if (!Storm.IsScoring) return null;
        var gloves = Storm.debugGloveScore > 0
            ? Storm.debugGloveScore
            : StreakStormManager.BaseScore * Storm.GetCurrentRate();
        Storm.debugGloveScore = 0;
        if (Storm.isFirstWin) Storm.UpdateRateIndex();
        Storm.isFirstWin = true;
        Storm.UpdateScore(gloves * win.Factor);
        return StreakStormEntry.Show((entry, done) => entry.AddGlovesOnSuccessLevel(gloves, win.Doubled, done));
    }

    public void BookLoss()
    {
        if (!Storm.IsMatching) return;
        Storm.isFirstWin = false;
        Storm.ResetRateIndex();
    }
}
