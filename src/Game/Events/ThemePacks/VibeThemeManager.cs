namespace LumoGame;

[NotBuilt]
public sealed class VibeThemeManager : Singleton<VibeThemeManager>
{
    public bool IsEnable => false;

    public bool CanBuyGift => false;

    public int NowVibeShopId => 0;

    public bool hasAutoPopup;

    public void Init() { }

    public int GetNowGiftType() => 0;

    public List<RewardItem> GetFreeAdReward() => [];

    public bool CanOpenDialog() => false;

    public bool NeedOpenDialog() => false;

    public bool NeedOpenDialogOnLogin() => false;

    public void TryOpenDialog() { }
}
