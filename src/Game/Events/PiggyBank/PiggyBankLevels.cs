namespace LumoGame;

/// <summary>A win fills the bank.</summary>
public sealed class PiggyBankLevels : ILevelEvent
{
    public EventTurn Turn => EventTurn.PiggyBank;

    private static PiggyBankManager Bank => PiggyBankManager.Instance;

    public GainShow? BookWin(WonLevel win)
    {
        if (!Bank.CanShowPiggyBankEntry()) return null;
        Bank.LevelSuccessAddProgress();
        return PiggyBankEntry.Show((entry, done) => entry.ShowPiggyBankAnim(done));
    }

    public void OpenDialogs()
    {
        if (!Bank.afterFull) return;
        (Bank.afterFull, Bank.hasAutoPopup) = (false, true);
        GameEntry.UI.OpenUIForm(UIFormType.PiggyBankDialog);
    }
}
