namespace LumoGame;

/// <summary>Counts by the day what may lead a player to the discount store.</summary>
public sealed class PurchaseGuideHelper : TSingleton<PurchaseGuideHelper>
{
    private const int FirstLevel = 14, HomeSource = 2;

    private readonly DailyCounter
        openCounter = new("PurchaseGuideCheckOpen", exceptFirstDay: true),
        showTimesCounter = new("PurchaseGuideShowTimes"),
        backFrom3MatchCounter = new("PurchaseGuideBackFrom3Match");

    private PurchaseGuideHelper() { }

    public bool backFrom3Match { get; private set; }

    public void AddShowTimeCount() => showTimesCounter.Add();

    public void AddBackFrom3MatchCount()
    {
        backFrom3MatchCounter.Add();
        backFrom3Match = true;
    }

    /// <summary>
    /// The callback hears the source, and whether this is the day's first visit that is worth an offer.
    /// </summary>
    public void CheckShouldShowOnMainUIOpen(Action<int, bool> callback)
    {
        var show = openCounter.Count() == 0 && PuzzleMatchManager.CurrentLevel >= FirstLevel;
        callback(show ? HomeSource : 0, show);
        backFrom3Match = false;
        openCounter.Add();
    }

    public bool IsReachShowTimesLimit() =>
        showTimesCounter.Count() >= FBRemoteConfigManager.Instance.PurchaseGuideLimit;
}
