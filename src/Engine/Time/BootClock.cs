/*
 * Gives the machine's running time together with a number that tells one start of the machine from
 * another. The number is read once for the process, from a source that depends on the system,
 * while the seconds are read anew at each call. Machine joins the two, so that a caller can see
 * whether two running times belong to the same start.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Security;
using Microsoft.Win32;

namespace Engine;

/// <summary>Runs from the machine's start on, also while the machine sleeps.</summary>
internal static partial class BootClock
{
    /// <summary>
    /// Clock numbers for clock_gettime; each system has its own numbering, so they can't be swapped
    /// or shared.
    /// </summary>
    private const int LinuxBootTime = 7, MacMonotonic = 6;

    private const string WindowsStarts =
        @"HKEY_LOCAL_MACHINE\SYSTEM\CurrentControlSet\Control\Session Manager\Memory Management\PrefetchParameters";

    /// <summary>Where the system doesn't name its starts, each of the game counts as one.</summary>
    private static readonly long start = ReadStart() ?? Stopwatch.GetTimestamp();

    /// <summary>Seconds. On Windows the usual counter runs on in a sleep.</summary>
    public static double Now =>
        OperatingSystem.IsLinux() ? Read(LinuxBootTime)
        : OperatingSystem.IsMacOS() ? Read(MacMonotonic)
        : (double)Stopwatch.GetTimestamp() / Stopwatch.Frequency;

    public static MachineTime Machine => new(start, TimeSpan.FromSeconds(Now));

    private static double Read(int clock)
    {
        _ = GetTime(clock, out var time);
        return time.Seconds + time.Nanoseconds / 1e9;
    }

    private static long? ReadStart()
    {
        try
        {
            // A value that is missing or no integer gives null, and start falls back to the
            // timestamp.
            if (OperatingSystem.IsWindows()) return Registry.GetValue(WindowsStarts, "BootId", null) as int?;
            var name = OperatingSystem.IsLinux() ? File.ReadAllText("/proc/sys/kernel/random/boot_id") : ReadMacStart();
            // Keeps the first eight of the GUID's sixteen bytes; text that is no GUID gives null.
            return Guid.TryParse(name, out var id) ? BitConverter.ToInt64(id.ToByteArray()) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or SecurityException)
        {
            // This runs in a static initializer, where an escaping exception would make the whole
            // class unusable.
            return null;
        }
    }

    private static string ReadMacStart()
    {
        var letters = new byte[64];
        nint length = letters.Length;
        _ = GetFact("kern.bootsessionuuid", letters, ref length, 0, 0);
        return System.Text.Encoding.ASCII.GetString(letters).TrimEnd('\0');
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out TimeSpec time);

    [LibraryImport("libc", EntryPoint = "sysctlbyname", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int GetFact(string name, [Out] byte[] value, ref nint length, nint newValue, nint newLength);

    /// <summary>
    /// Mirrors C's timespec in field order and pointer-sized width, which the native call relies
    /// on.
    /// </summary>
    private readonly record struct TimeSpec(nint Seconds, nint Nanoseconds);
}
