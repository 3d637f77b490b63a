namespace LumoGame;

/// <summary>Drops taps that follow too soon on the last one of the same kind.</summary>
public sealed class InteractionManager : Singleton<InteractionManager>
{
    private readonly Dictionary<string, double> m_clickTimeDic = [];

    private static double Now => App.Current.Clock.RealNow;

    /// <summary>Whether a tap counts, and remembers it. With debounce a dropped tap starts the wait again.</summary>
    public bool TryClickInTime(string key, float interval, bool isDebounce = false)
    {
        var counts = CheckClickInTime(key, interval);
        if (counts || isDebounce) m_clickTimeDic[key] = Now;
        return counts;
    }

    public bool CheckClickInTime(string key, float interval) =>
        !m_clickTimeDic.TryGetValue(key, out var last) || Now - last >= interval;

    /// <summary>Lets the next tap pass.</summary>
    public bool SetClickAble(string key) => m_clickTimeDic.Remove(key);
}
