using System.Diagnostics;

namespace Game.Tests;

/// <summary>What comes from other threads, such as the network's, takes real time, however busy the machine is.</summary>
internal static class RealTime
{
    /// <summary>Only a failure lasts so long.</summary>
    private const int LongestSeconds = 180;

    /// <summary>Lives through frames of that length until the condition holds; the game's clock may stand still.</summary>
    public static void Await(this HeadlessHost host, Func<bool> done, float frame = HeadlessHost.FrameTime)
    {
        for (var watch = Stopwatch.StartNew(); !done(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed.TotalSeconds < LongestSeconds, "Nothing came.");
            host.Step(frame);
        }
    }
}
