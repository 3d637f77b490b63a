/*
 * Books a won level into the bank and hands back the animation for it. If that win filled the
 * bank, the manager sets afterFull, and OpenDialogs later uses up that flag.
 */
namespace LumoGame;

/// <summary>A win fills the bank.</summary>
public sealed class PiggyBankLevels : ILevelEvent
{
    /// <summary>A full bank takes no more.</summary>
    public static bool WantsSavings => Bank.CanShowPiggyBankEntry() && !Bank.Data.full;

    public EventTurn Turn => EventTurn.PiggyBank;

    private static PiggyBankManager Bank => PiggyBankManager.Instance;

    public GainShow? BookWin(WonLevel win)
    {
        if (!WantsSavings) return null;
        // Must be read before the booking: Fed makes a new record, so this one keeps the old
        // amounts for the animation.
        var before = Bank.Data;
        Bank.LevelSuccessAddProgress();
        return PiggyBankEntry.Show((entry, done) => entry.ShowPiggyBankAnim(before, done));
    }

    public void OpenDialogs()
    {
        if (!Bank.afterFull) return;
        Bank.afterFull = false;
        GameEntry.UI.OpenUIForm(UIFormType.PiggyBankDialog);
    }
}
