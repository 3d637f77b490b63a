using GameNet;

namespace LumoGame;

/// <summary>A calendar that the server would set up. It is off: the daily gifts take its place.</summary>
[StandsReady]
public sealed class SignInManager : Singleton<SignInManager>
{
    private const string ConfigPath = "/a/gb/open/sign-in/config";
    private const int Retries = 2;

    public bool IsEnable => false;

    public void CheckSignIn()
    {
        RealTimeManager.Instance.CleanCurrentTime();
        RealTimeManager.Instance.GetRealTime(static _ => { });
    }

    public void RequestSignInConfig(Action<bool> endAction) => NetManager
        .Post<SignInConfigData>(ConfigPath, new NetRequest(), Retries,
            responseCheckAction: static answer => answer.IsSucceed())
        .Then(answer => endAction(answer.IsSucceed()))
        .Catch(_ => endAction(false));
}

/// <summary>When the calendar may show itself: once a day, and only with an advertisement at hand.</summary>
[StandsReady]
public sealed class SignInHelper : TSingleton<SignInHelper>
{
    private const string ShownKey = "kSignInDialogShowTimeStamp";
    private const int LeastSecondsBetween = 120;

    private readonly DailyCounter shows = new("kSignInShowCounter");

    private SignInHelper() { }

    public bool CheckShouldShow() => AdManager.Instance.hasCachedAds(ADType.Reward) && !IsReachShowTimesLimit()
        && DurationFromLastShowSignInDialog() >= LeastSecondsBetween;

    public bool IsReachShowTimesLimit() => shows.Count() > 0;

    public void AddShowTimeCount() => shows.Add();

    public void RecordShowSignInAndDialyRewardTimeStamp() =>
        App.Current.Store.SetLong(ShownKey, TimeUtils.GetTimeStamp(true));

    public long DurationFromLastShowSignInDialog() =>
        TimeUtils.GetTimeStamp(true) - App.Current.Store.GetLong(ShownKey);
}
