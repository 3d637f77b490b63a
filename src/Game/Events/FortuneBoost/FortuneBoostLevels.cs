/*
 * Books a won level for the fortune boost and returns the show of its tokens, or null when none
 * are wanted.
 */
namespace LumoGame;

/// <summary>A win brings tokens, more on a hard level.</summary>
public sealed class FortuneBoostLevels : ILevelEvent
{
    public static bool WantsTokens => !Boost.HasCollectedMaxTokens && Boost.CanShowFortuneBoostEntry();

    public Sprite? DoubledGain => WantsTokens ? App.Current.Sprites.Get("art/offers/fortune/token") : null;

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    public GainShow? BookWin(WonLevel win)
    {
        // Counted even without tokens, since HasThrowOneLevel reads it.
        Boost.level++;
        if (!WantsTokens) return null;
        var tokens = FortuneBoostManager.levelTokenDict[win.Difficulty];
        Boost.AddTokenNum(tokens * win.Factor);
        // Must follow AddTokenNum, whose new count decides the step.
        Boost.UpdateCurrentLevel();
        return FortuneBoostEntry.Show((entry, done) => entry.AddTokenOnSuccessLevel(tokens, win.Doubled, done));
    }
}
