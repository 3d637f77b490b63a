using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tools;

/// <summary>What the calling thread itself has used, so that a busy machine does not count.</summary>
internal static partial class ProcessorTime
{
    private const int ThreadClock = 3;

    /// <summary>Elsewhere than on Linux the time that has passed.</summary>
    public static TimeSpan OfThread() =>
        OperatingSystem.IsLinux() && ReadClock(ThreadClock, out var time) == 0
            ? TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromMicroseconds(time.Nanoseconds / 1e3)
            : Stopwatch.GetElapsedTime(0);

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Time time);

    private struct Time
    {
        public nint Seconds, Nanoseconds;
    }
}
