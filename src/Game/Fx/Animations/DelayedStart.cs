namespace LumoGame;

[StandsReady]
internal static class DelayedStart
{
    /// <summary>Calls after some real seconds unless the node is hidden first; without a delay, at once.</summary>
    public static void WhileShownAfter(this Component owner, float seconds, Action call)
    {
        if (seconds <= 0) call();
        else owner.Run(Later());

        IEnumerable<Wait> Later()
        {
            yield return Wait.RealSeconds(seconds);
            if (owner.Enabled) call();
        }
    }
}
