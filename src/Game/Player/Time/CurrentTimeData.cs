using GameNet;

namespace LumoGame;

/// <summary>The game server's time, in seconds since 1970.</summary>
public sealed record CurrentTimeData(long timestamp)
{
    public const string RealTimePath = "/a/fit/game/system/current_time", ServerClockPath = "/a/gb/open/system/time";

    /// <summary>Asks once; every kind of failure ends in the same call.</summary>
    internal static void Request(string path, Action<long> answered, Action? failed) =>
        NetManager.Post<CurrentTimeData>(path, new NetRequest())
        .Then(response =>
        {
            if (response.IsSucceedAndDataNotNull()) answered(response.data!.timestamp);
            else failed?.Invoke();
        })
        .Catch(_ => failed?.Invoke());
}
