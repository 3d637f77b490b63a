using System.Diagnostics;

namespace Engine;

/// <summary>Counts how smoothly a window ran, for the log.</summary>
internal sealed class FrameTally(App app)
{
    /// <summary>A frame that works longer than two of the usual ones is seen as a stop.</summary>
    private const double LateMilliseconds = 33;

    private int frames, drawn, late, withHoles;
    private double total, slowest;

    public void Count(double milliseconds, bool wasDrawn, bool hadHoles)
    {
        if (frames++ == 0)
        {
            using var process = Process.GetCurrentProcess();
            app.Log.Write(LogLevel.Info,
                $"First picture after {(DateTime.Now - process.StartTime).TotalMilliseconds:0} ms.");
            return;
        }
        total += milliseconds;
        slowest = Math.Max(slowest, milliseconds);
        if (milliseconds > LateMilliseconds) late++;
        if (wasDrawn) drawn++;
        if (wasDrawn && hadHoles) withHoles++;
    }

    public void Tell() => app.Log.Write(LogLevel.Info,
        $"{frames} frames of {total / Math.Max(1, frames):0.0} ms: {drawn} drawn, {withHoles} with a picture missing, "
        + $"{late} late, the slowest {slowest:0} ms; {app.Pictures.Painted} drawings painted.");
}
