using System.Diagnostics;

namespace Xunit;

/// <summary>Holds what an action takes of memory against a limit, on a busy machine too.</summary>
internal static class Garbage
{
    /// <summary>Only a failure lasts so long.</summary>
    private const int LongestSeconds = 60;

    extension(Assert)
    {
        /// <summary>Repeats the action until it keeps to the limit: first calls and late compiling take more.</summary>
        public static void Allocates(long most, Action action)
        {
            var least = long.MaxValue;
            for (var watch = Stopwatch.StartNew(); least > most; least = Math.Min(least, BytesOf(action)))
                Assert.True(watch.Elapsed.TotalSeconds < LongestSeconds, $"{least} bytes, where {most} are allowed");
        }
    }

    public static long BytesOf(Action action)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
