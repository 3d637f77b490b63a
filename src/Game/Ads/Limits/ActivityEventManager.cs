namespace LumoGame;

/// <summary>The rivals of a race take longer while the player is watching an advertisement.</summary>
public static class ActivityEventManager
{
    public static void OnRewardedAdDisplayedEvent() => HoldRivals(seconds: 60);

    public static void OnInterstitialDisplayedEvent() => HoldRivals(seconds: 25);

    private static void HoldRivals(int seconds)
    {
        if (PopularityRaceManager.Instance is { IsRacing: true } race) race.AddRobotNeedTime(seconds);
    }
}
