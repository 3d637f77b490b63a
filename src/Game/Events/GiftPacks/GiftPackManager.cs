namespace LumoGame;

[NotBuilt]
public sealed class GiftPackManager : TSingleton<GiftPackManager>
{
    private GiftPackManager() { }

    public void Init() { }

    public bool CheckStartAndShowGiftPack() => false;

    public DRShop? CheckGetNewPlayerProGift() => null;

    public void UpdateEntry() { }
}
