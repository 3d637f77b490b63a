namespace LumoGame;

/// <summary>Loads that fail are tried again after 2, 4, 8 … seconds, until so many have failed in a row.</summary>
public sealed class LoadBackOff(int maxAttempts)
{
    private int failures;

    /// <summary>Of several failures in one frame only the last leads to a new load.</summary>
    public float? Delay { get; private set; }

    public void Failed()
    {
        if (++failures < maxAttempts) Delay = 1 << failures;
    }

    public void Succeeded() => failures = 0;

    public float? TakeDelay()
    {
        var delay = Delay;
        Delay = null;
        return delay;
    }
}
