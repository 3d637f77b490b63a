namespace LumoGame;

/// <summary>An action, and how many frames after the one before it comes.</summary>
[StandsReady]
public record struct DelayActionWithFrame(int frameCount, Action action);

/// <summary>Calls that a form makes later. They end with the form's other routines when it opens or closes.</summary>
[StandsReady]
public static class UIFormExtension
{
    public static IEnumerator<Wait> DelayAction(this Component form, float delay, Action action)
    {
        yield return Wait.Seconds(delay);
        action();
    }

    /// <summary>So that a layout can settle first; 0 frames call at once.</summary>
    public static IEnumerator<Wait> DelayActionByFrame(int frameCount, Action action) =>
        DelayActionByFrame([new DelayActionWithFrame(frameCount, action)]);

    public static IEnumerator<Wait> DelayActionByFrame(IEnumerable<DelayActionWithFrame> list)
    {
        foreach (var (frameCount, action) in list)
        {
            if (frameCount > 0) yield return Wait.Frames(frameCount);
            action();
        }
    }

    public static void StartDelayActionByFrame(this Component form, int frameCount, Action action) =>
        form.Run(DelayActionByFrame(frameCount, action));

    public static void StartDelayActionByFrame(this Component form, IEnumerable<DelayActionWithFrame> list) =>
        form.Run(DelayActionByFrame(list));
}
