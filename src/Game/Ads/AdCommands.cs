using static LumoGame.DebugDialog;

namespace LumoGame;

/// <summary>What the console can do to the counts of advertisements, and to the kind of player.</summary>
internal static class AdCommands
{
    private static AdManager Ads => AdManager.Instance;

    /// <summary>As if the player had come by a campaign for those who like advertisements, or had not.</summary>
    public static void ForceAdUser(bool force)
    {
        var player = ProxyManager.userProxy;
        (player.Model.AttributionInfo ??= new AttributionInfo()).Campaign = force ? "Test_AD_Campaign" : "Normal";
        player.Save();
        player.ClearAdUserCache();
    }

    [Command("rewarded", "Rewarded seen", AdGroup)]
    private static void SetADCount(int count) => Ads.RewardAdShownTotalCount = Counted(count);

    [Command("interstitials", "Interstitials seen", AdGroup)]
    private static void SetInterADCount(int count) => Ads.InterAdShownTotalCount = Counted(count);

    [Command("intertoday", "… of them today", AdGroup)]
    private static string SetDailyInterADCount(int count)
    {
        ProxyManager.InterAdProxy.SetDailyInterAdImpressions(Counted(count));
        return $"Interstitials today: {count}";
    }

    [Command("addebug", "Provider's state", AdGroup, Closes = true)]
    private static void OpenDebugger() => Ads.OpenMediationDebugger();

    private static int Counted(int count) => count >= 0 ? count : throw new FormatException("A count is 0 or more");
}
