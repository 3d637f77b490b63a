namespace LumoGame;

/// <summary>Counts how often something happened today, and starts again each day.</summary>
public sealed class DailyCounter(string key, bool exceptFirstDay = false, bool isServerTime = false)
{
    /// <summary>Above every daily limit: the first day counts as used up.</summary>
    private const int FIRST_DAY_BASE_COUNT = 99999;

    private readonly string timesKey = $"daily_{key}_times", dateKey = $"daily_{key}_date";

    public int Count()
    {
        var store = App.Current.Store;
        if (exceptFirstDay && !store.Has(dateKey)) Write(FIRST_DAY_BASE_COUNT);
        var written = store.GetLong(dateKey);
        return TimeUtils.IsDate(written) && new DateTime(written).IsSameDay(Today()) ? store.GetInt(timesKey) : 0;
    }

    public void Add() => Write(Count() + 1);

    private void Write(int times)
    {
        App.Current.Store.SetInt(timesKey, times);
        RealTimeManager.Instance.GetRealTime(ticks => App.Current.Store.SetLong(dateKey, ticks), !isServerTime);
    }

    private DateTime Today() => new(RealTimeManager.Instance.GetRealTime(null, !isServerTime));
}
