/*
 * Adds one to a saved count for each finished task, and calls ScoreGuideHelper once enough are
 * done and the first day has passed.
 */
namespace LumoGame;

/// <summary>Counts finished tasks towards the way to the store's page, which is never taken on the first day.</summary>
[StandsReady]
public static class RatingCounter
{
    private const string CountKey = "ReviewPromptTaskCount", FirstSeenKey = "SGH_PREFSKEY_ACTIVE_TS";
    private const int TasksNeeded = 13;

    public static void ShowRatings()
    {
        if (GradingGuideUI.IsSettled) return;
        var store = App.Current.Store;
        var count = store.GetInt(CountKey) + 1;
        // Saved before the day is checked, so tasks of the first day count too: after 13 of them
        // nothing opens, but the 14th, on the next day, leads to the store.
        store.SetInt(CountKey, count);
        if (store.GetLong(FirstSeenKey) == 0) store.SetLong(FirstSeenKey, TimeUtils.GetTimeStamp(true));
        var firstSeen = store.GetLong(FirstSeenKey);
        if (TimeUtils.IsToday(firstSeen))
            DebugLogUtils.Log($"ScoreGuideHelper same day active and check.Do Nothing. activeTs: {firstSeen}");
        else if (count >= TasksNeeded) ScoreGuideHelper.Show();
        else DebugLogUtils.Log($"ScoreGuideHelper Task count not satisfy {TasksNeeded} as {count}");
    }
}
