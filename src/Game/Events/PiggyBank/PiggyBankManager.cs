namespace LumoGame;

[NotBuilt]
public sealed class PiggyBankManager : MonoSingleton<PiggyBankManager>
{
    public bool afterFull, hasAutoPopup;

    public bool CanShowPiggyBankEntry() => false;

    public void LevelSuccessAddProgress() { }
}
