namespace LumoGame;

/// <summary>The next gift comes with a new day, once the last was claimed.</summary>
public sealed class DaysOfGifts : EachNetworkDay
{
    private static DailyLoginManager Login => DailyLoginManager.Instance;

    protected override bool IsAwaited => Login is { IsOpen: true, TodayCanPop: false } && !Sleeper.DailyLogin.Rests();

    protected override DateTime? LastDay { get => Login.LastLogin; set => Login.LastLogin = value; }

    protected override void BeginAnew() => Login.BeginDay();
}
