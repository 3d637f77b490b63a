using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Runs from the machine's start on, also while the machine sleeps.</summary>
internal static partial class BootClock
{
    private const int LinuxBootTime = 7, MacMonotonic = 6;

    /// <summary>Seconds. On Windows the usual counter runs on in a sleep.</summary>
    public static double Now =>
        OperatingSystem.IsLinux() ? Read(LinuxBootTime)
        : OperatingSystem.IsMacOS() ? Read(MacMonotonic)
        : (double)Stopwatch.GetTimestamp() / Stopwatch.Frequency;

    private static double Read(int clock)
    {
        _ = GetTime(clock, out var time);
        return time.Seconds + time.Nanoseconds / 1e9;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out TimeSpec time);

    private readonly record struct TimeSpec(nint Seconds, nint Nanoseconds);
}
