namespace LumoGame;

/// <summary>Shows advertisements.</summary>
[NotBuilt]
public sealed class AdManager : MonoSingleton<AdManager>
{
    public const int NoAdvertisement = -1;

    public bool hasCachedAds => false;

    public bool CanShowBanner() => false;

    public bool ShouldShowBanner() => false;

    public void Init() { }

    public void ShowBanner() { }

    public void HideBanner() { }

    public void CheckLoadInterAndBannerAd() { }

    public void ClearRewardCallback(string adkey) { }

    public void ShowRewardedAD(string pm, Action? rewardCallBack, Action<int>? failCallBack = null) => failCallBack?.Invoke(NoAdvertisement);

    /// <summary>Buttons that lead to an advertisement are shown only while this holds.</summary>
    public bool OffersRewardedAds => false;
}

[NotBuilt]
public static class AdHelper
{
    public static void RecoardIfHasPersistence() { }

    public static void RecoardIfHasPersistenceClose() { }
}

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

[NotBuilt]
public sealed class AdStrategyController : MonoSingleton<AdStrategyController>
{
    public void Check() { }
}

/// <summary>When a full-screen advertisement may be shown.</summary>
[NotBuilt]
public static class InterAdUtils
{
    private static readonly PerGame<int> validLevels = new(), validFails = new();

    public static int ValidLevelCount { get => validLevels.Value; set => validLevels.Value = value; }

    public static int ConsecutiveValidLevelFailCount { get => validFails.Value; set => validFails.Value = value; }

    public static bool ShouldShowInterAdGuide => false;

    public static void CheckInterAdConfig(int level, int chapter, bool delayLoad) { }

    public static void CheckShowInterAd(int level, int chapter, string adScene) { }

    public static void CheckShowADSOfferDialog() { }
}

/// <summary>Says sorry after a crash in an advertisement.</summary>
[NotBuilt]
public sealed class OopsManage : MonoSingleton<OopsManage>
{
    public bool CanOpenOops => false;
}

[NotBuilt]
public sealed class TaskAdCoinHelper : TSingleton<TaskAdCoinHelper>
{
    private TaskAdCoinHelper() { }

    public bool CanInsertAdTaskCell() => false;
}

/// <summary>Asks whether the player may be recognised across applications.</summary>
[NotBuilt]
public sealed class ATTManager : MonoSingleton<ATTManager>
{
    public void AddCanydGameToHomeCount() { }
}

/// <summary>The balloon that brings a tool for an advertisement when the moves run short.</summary>
[NotBuilt]
public static class GiftArea
{
    public static void PlayAnimation() { }
}
