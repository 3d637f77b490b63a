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

    /// <summary>A frame that cuts the screen has enough to do.</summary>
    private const int FramesAfterCut = 4;

    private double due, packDue, clearDue;
    private int clearFrame;
    private long heapThen;
    private volatile bool collected;
    private Task trimming = Task.CompletedTask;

    /// <summary>To be called between two frames.</summary>
    public void Tidy()
    {
        var (now, frame, pace) = (app.Clock.RealNow, app.Clock.Frame, app.Pace);
        if ((pace.TakeCovered() || pace.IsAway) && now > packDue && Gaps > MostGaps) Pack();
        if ((pace.TakeCut() || pace.Limit is not null) && now > clearDue)
        {
            clearDue = now + RestInterval;
            clearFrame = frame + FramesAfterCut;
        }
        if (frame == clearFrame) painter.ClearPasses();
        if (now < due) return;
        due = now + Interval;
        painter.Tidy();
        if (trimming.IsCompleted) trimming = Task.Run(Trim);
    }

    /// <summary>As the last collection has left them.</summary>
    private static long Gaps
    {
        get
        {
            var heap = GC.GetGCMemoryInfo();
            return heap.TotalCommittedBytes - heap.HeapSizeBytes + heap.FragmentedBytes;
        }
    }

    /// <summary>It takes several frames' time.</summary>
    private void Pack()
    {
        packDue = app.Clock.RealNow + RestInterval;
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
