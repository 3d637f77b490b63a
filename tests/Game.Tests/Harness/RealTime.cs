using System.Diagnostics;

namespace Engine;

/// <summary>Waits for what comes from other threads, such as the network's, on a busy machine too.</summary>
internal static class RealTime
{
    /// <summary>Only a failure lasts so long.</summary>
    private const int LongestSeconds = 180;

    private const double Moment = .2;

    /// <summary>Lives through frames until the condition holds; frames of 0 seconds stop the game's clock.</summary>
    public static void Await(this HeadlessHost host, Func<bool> done, float frame = HeadlessHost.FrameTime)
    {
        for (var watch = Stopwatch.StartNew(); !done(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed.TotalSeconds < LongestSeconds, "Nothing came.");
            host.Step(frame);
        }
    }

    /// <summary>Gives what must not come a moment to do so.</summary>
    public static bool Meets(this HeadlessHost host, Func<bool> thing)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < Moment && !thing(); Thread.Sleep(1))
            host.Step();
        return thing();
    }
}
