using System.Diagnostics;
using SkiaSharp;

namespace Engine;

/// <summary>Hands memory back to the system while a window runs; nothing else would.</summary>
internal sealed class MemoryKeeper(App app, GpuPainter painter)
{
    private const double Interval = 1, RestInterval = 10;

    /// <summary>After so much growth of the heap it is worth looking for what has died in it.</summary>
    private const long HeapGrowth = 8 << 20;

    /// <summary>A heap with more gaps is packed.</summary>
    private const long MostGaps = 16 << 20;

    private double due, restDue;
    private long heapThen;
    private volatile bool collected;
    private Task trimming = Task.CompletedTask;

    /// <summary>To be called between two frames.</summary>
    public void Tidy()
    {
        var covered = app.Pace.TakeCovered();
        if (app.Clock.RealNow < due && !covered) return;
        if ((covered || app.Pace.Limit is not null) && app.Clock.RealNow > restDue) TidyAtRest();
        due = app.Clock.RealNow + Interval;
        painter.Tidy();
        if (trimming.IsCompleted) trimming = Task.Run(Trim);
    }

    private static long Gaps =>
        GC.GetGCMemoryInfo().TotalCommittedBytes - GC.GetTotalMemory(forceFullCollection: false);

    /// <summary>What takes so long that a frame would come late.</summary>
    private void TidyAtRest()
    {
        restDue = app.Clock.RealNow + RestInterval;
        painter.ClearPasses();
        if (Gaps > MostGaps) Pack();
    }

    private void Pack()
    {
        var start = Stopwatch.GetTimestamp();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        collected = true;
        app.Log.Write(LogLevel.Info,
            $"The heap was packed in {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms.");
    }

    private void Trim()
    {
        var heap = GC.GetTotalMemory(forceFullCollection: false);
        if (collected) heapThen = heap;
        collected = heap > heapThen + HeapGrowth;
        if (collected) GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        // They hold the blurs and letters of pictures that are painted already.
        SKGraphics.PurgeAllCaches();
        NativeHeap.Trim();
    }
}
