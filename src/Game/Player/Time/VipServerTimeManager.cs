namespace LumoGame;

/// <summary>The server's clock: the device's, moved by how far the two were apart at the last answer.</summary>
public sealed class VipServerTimeManager : TSingleton<VipServerTimeManager>
{
    private long ServerTimeStamp, ServerDeltaLocal;

    private VipServerTimeManager() { }

    public bool SyncServerDataSuccess() => ServerTimeStamp > 0;

    /// <summary>Seconds since 1970; -1 until the server has answered.</summary>
    public long GetServerTimeStamp() => SyncServerDataSuccess() ? TimeUtils.GetTimeStamp(true) + ServerDeltaLocal : -1;

    public void RequestServerTS(Action? success = null, Action? fail = null) =>
        CurrentTimeData.Request(CurrentTimeData.ServerClockPath, stamp =>
        {
            ServerTimeStamp = stamp;
            ServerDeltaLocal = stamp - TimeUtils.GetTimeStamp(true);
            success?.Invoke();
        }, fail);
}
