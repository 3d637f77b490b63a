namespace LumoGame;

/// <summary>A win fills the bank.</summary>
public sealed class PiggyBankLevels : ILevelEvent
{
    public EventTurn Turn => EventTurn.PiggyBank;

    private static PiggyBankManager Bank => PiggyBankManager.Instance;

    public GainShow? BookWin(WonLevel win)
    {
        if (!Bank.CanShowPiggyBankEntry() || Bank.Data.full) return null;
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
