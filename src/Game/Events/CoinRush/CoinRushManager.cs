namespace LumoGame;

public enum CoinRushType { Gem, Coin }

[NotBuilt]
public sealed class CoinRushManager : MonoSingleton<CoinRushManager>
{
    public bool Enable => false;

    public bool HasStart => false;

    public bool ShowInMatchGame => false;

    public int CurrentLevel => 0;

    public bool AfterWinGemRush { get; set; }

    public int TodayGetCoinRewardCount => 0;

    public CoinRushType RushType => CoinRushType.Gem;

    public void AddLevel() { }

    public void ClearLevel() { }

    public void AfterEnterFailDialog() { }

    public void CheckEnable() { }

    public bool CheckShowStartDialog(int sceneId) => false;

    public bool CheckShowDialog(bool fromLevelSuccess, Action? showDone, bool isEnqueue = true)
    {
        showDone?.Invoke();
        return false;
    }

    public bool CheckFailShowDialog(Action? checkDone)
    {
        checkDone?.Invoke();
        return false;
    }

    public int Current_Max_Level => 0;
}
