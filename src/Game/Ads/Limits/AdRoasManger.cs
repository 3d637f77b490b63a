namespace LumoGame;

/// <summary>How often and to whom rewarded advertisements are offered.</summary>
[NotBuilt]
public sealed class AdRoasManger : TSingleton<AdRoasManger>
{
    private AdRoasManger() { }

    public bool IsAdUser => false;

    public bool IsAdRoasUser => false;

    public bool IsCustomAdUser => false;

    public bool IsInT0Countrys => false;

    public bool IsInT1Countrys => false;

    public bool IsInT2Countrys => false;

    public bool IsInT3Countrys => false;

    public (bool reached, bool reachedToday) GetAdReachTotalLimitState(string tag) => (false, false);

    public bool CanShowAd(string tag, int stage = 0) => false;

    public void AddAdCount(string tag, int stage, bool onlyStage, bool onlyProgress) { }

    public void AddSuccessDialogCount(bool rewarded) { }

    public bool SuccessDialogShowCoinAndDiamond() => false;
}
