namespace LumoGame;

/// <summary>The time during which won levels bring more coins.</summary>
public sealed class DailyCoinGiftManager : MonoSingleton<DailyCoinGiftManager>
{
    /// <summary>The picture "interface/coin-bonus" says it too.</summary>
    public const int MorePercent = 25;

    /// <summary>Seconds that come with the daily coins, besides those of their row.</summary>
    public const int BoughtDuration = 3 * 3600;

    private const string StartTimeKey = "Daily_Coin_Start_Time_Key", DurationTimeKey = "Daily_Coin_Duration_Time_Key";

    /// <summary>Seconds since 1970.</summary>
    public long StartTime
    {
        get => Node.App.Store.GetLong(StartTimeKey);
        set => Node.App.Store.SetLong(StartTimeKey, value);
    }

    public long Duration
    {
        get => Node.App.Store.GetLong(DurationTimeKey);
        set => Node.App.Store.SetLong(DurationTimeKey, value);
    }

    /// <summary>Seconds left.</summary>
    public long CurrentCD => Math.Max(0, StartTime + Duration - Now);

    private static long Now => TimeUtils.GetTimeStamp(true);

    public static int Raised(int coins) => coins + coins * MorePercent / 100;

    public void AddDuration(long duration)
    {
        if (CurrentCD > 0) Duration += duration;
        else
        {
            StartTime = Now;
            Duration = duration;
        }
    }
}
