namespace LumoGame;

/// <summary>The log of loading several units at once.</summary>
[NotBuilt]
public static class MultiCallAdLog
{
    public static void Warning(string message) { }

    public static void FlushDeferredRecords() { }
}
