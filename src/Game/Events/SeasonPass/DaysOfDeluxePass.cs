namespace LumoGame;

/// <summary>The deluxe pass's daily reward waits for whoever has that pass, or buys it later in the day.</summary>
public sealed class DaysOfDeluxePass : EachNetworkDay
{
    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    protected override bool IsAwaited => Pass.ShowEntrance;

    protected override DateTime? LastDay
    {
        get => Pass.stateData.today_login_time is > 0 and var time ? TimeUtils.GetDateTime(time) : null;
        set
        {
            Pass.stateData.today_login_time = value is { } time ? TimeUtils.ConvertDateTimeLong(time) : 0;
            Pass.SavePassStateData();
        }
    }

    protected override void BeginAnew() => Pass.CanShowDeluxeDailyReward = true;
}
