namespace LumoGame;

/// <summary>The bank may be full of coins.</summary>
public sealed class CoinsFromPiggyBank : ICoinSource
{
    public string Button => "objPiggyBtn";

    public bool IsOpen => PiggyBankManager.Instance.CanShowPiggyBankEntry();

    public void Open() => GameEntry.UI.OpenUIForm(UIFormType.PiggyBankDialog);
}
