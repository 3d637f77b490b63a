/*
 * Puts the alternation into a chosen state for situations, scripts and the console. Piggy and
 * Fortune first hand over the turn through Begin, then fill in the progress of the new offer, and
 * RefreshEntries tells the entries to redraw. The order matters, because a handover ends the
 * running offer and starts a fresh record.
 */
using static LumoGame.FBAndPBManager;

namespace LumoGame;

/// <summary>Piggy bank and fortune boost in situations, scripts and the console.</summary>
internal static class AlternationWords
{
    private static FBAndPBManager Turns => FBAndPBManager.Instance;

    private static PiggyBankManager Bank => PiggyBankManager.Instance;

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    [SituationWord("alternation", "piggy bank and fortune boost take their turns, and show from level 15 on")]
    private static void Run()
    {
        // BeginDay hands out no turn while the alternation rests, so waking comes first.
        Sleeper.Alternation.Wake();
        Turns.BeginDay();
    }

    [SituationWord("piggy", "it is the piggy bank's turn, and so many wins have fed it")]
    [Command("piggy", "Give the turn to the piggy bank", DebugDialog.FortuneBoost)]
    private static void Piggy(int wins = 0)
    {
        Begin(ActivityType.PiggyBank);
        for (var win = 0; win < wins; win++) Bank.LevelSuccessAddProgress();
        // Cleared only after the wins have been added, so that it holds whatever they did to the
        // flag.
        Bank.afterFull = false;
        RefreshEntries();
    }

    [SituationWord("fortune", "it is the fortune boost's turn, and the player has seen so many tokens")]
    [Command("fortune", "Give the turn to the fortune boost", DebugDialog.FortuneBoost)]
    private static void Fortune(int tokens = 0)
    {
        Begin(ActivityType.FortuneBoost);
        SetTokens(tokens);
        Boost.HasShowFortuneBoostTips = true;
        Boost.CanShowMainAnima = false;
        Boost.showFirstActivity = true;
        // Read after SetTokens, because the level is brought up to date there.
        Boost.LastShowMainAnimaIndex = Boost.ReachedCount - FortuneBoostManager.RowsAbove;
    }

    [SituationWord("fortune-tokens", "the fortune boost has exactly so many tokens")]
    [Command("fortune-tokens", "Set tokens", DebugDialog.FortuneBoost)]
    private static void SetTokens(int tokens)
    {
        // Negative input counts as none: -5 gives 0.
        Boost.Data.collectedTokenNum = Math.Max(0, tokens);
        Boost.UpdateCurrentLevel();
        RefreshEntries();
    }

    [SituationWord("fortune-bought", "the fortune boost is unlocked")]
    [Command("fortune-bought", "Set bought", DebugDialog.FortuneBoost)]
    private static void SetBought() => Boost.PurchaseFortuneBoostSuccess();

    [SituationWord("offer-ends", "the turn of piggy bank or fortune boost has so long to go: 2m")]
    [Command("offer-ends", "Set the time left", DebugDialog.FortuneBoost)]
    private static void EndIn(TimeSpan left) =>
        Turns.SetActivityEndTime(TimeUtils.GetTimeStamp(true) + (long)left.TotalSeconds);

    [Command("piggy-feed", "Feed the piggy bank", DebugDialog.AppGroup)]
    private static void AddMoneyBoxCoin()
    {
        Bank.LevelSuccessAddProgress();
        RefreshEntries();
    }

    private static void Begin(ActivityType offer)
    {
        Sleeper.Alternation.Wake();
        Turns.GiveTurnTo(offer);
        // GiveTurnTo lowers this flag, so it is raised afterwards to keep the start page away.
        Turns.HasShowFirstActivityStart = true;
    }

    private static void RefreshEntries()
    {
        EventManager.Instance.NotifyEvent(Constant.Event.MoneyBoxStatusChanged);
        EventManager.Instance.NotifyEvent(Constant.Event.UpdateFortuneBoostEntry);
    }
}
