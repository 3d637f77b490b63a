namespace LumoGame;

[NotBuilt]
public static class DodOvavSound
{
    public const int RewardPresentation = 3009, CleanFloor = 3116, ProductFly = 3118, ProductEnterWarehouse = 3119, FloorRibbonCutting = 3120,
        StreetTraffic = 3121, FloorDropImpact = 3131, ProsperityUpgrade = 3132, OrderCarEnter = 3133, OrderCarExit = 3134, OrderGateOpen = 3135,
        OrderGateClose = 3136, CoinUnlockGateOpen = 3135;

    public static void Play(int soundId) => GameEntry.Sound.PlaySound(soundId);

    public static void PrepareForMatchEntry() { }

    public static void SetMallTabActive(bool active, bool isMallUnlocked) { }

    public static void PlayMergeEntry(DRDodOvavFloor floor) { }
}
