namespace LumoGame;

public sealed class PiggyBankData
{
    public int targetCoin, targetDiamond;
}

[NotBuilt]
public sealed class PiggyBankManager : MonoSingleton<PiggyBankManager>
{
    public bool afterFull, hasAutoPopup;

    public PiggyBankData data { get; } = new();

    public bool CanShowPiggyBankEntry() => false;

    public void LevelSuccessAddProgress() { }

    public bool HasPurchasePiggyBank() => false;

    public bool HasPurchasePiggyBankAll() => false;

    public void SaveData() { }
}
