namespace LumoGame;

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

    public static void ShowTaskFinishAd(int level, float delay) { }

    public static void CheckShowADSOfferDialog() { }

    public static void ShowInterAdGuide(string adScene) { }
}
