using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Hands memory back to the system while a window runs; nothing else would.</summary>
internal sealed class MemoryKeeper(App app, GpuPainter painter)
{
    private const double Interval = 1;

    /// <summary>After so much growth of the heap it is worth looking for what has died in it.</summary>
    private const long HeapGrowth = 24 << 20;

    private double due;
    private long leastHeap;
    private Task trimming = Task.CompletedTask;

    /// <summary>To be called between two frames.</summary>
    public void Tidy()
    {
        if (app.Clock.RealNow < due) return;
        due = app.Clock.RealNow + Interval;
        painter.Tidy();
        if (trimming.IsCompleted) trimming = Task.Run(Trim);
    }

    private void Trim()
    {
        var heap = GC.GetTotalMemory(forceFullCollection: false);
        leastHeap = Math.Min(leastHeap, heap);
        if (heap > leastHeap + HeapGrowth)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            leastHeap = heap;
        }
        // It holds the blurs of drawings that are painted already.
        SKGraphics.PurgeResourceCache();
        TrimNativeHeap();
    }

    /// <summary>The usual C library of Linux keeps freed pages unless it is asked; the others give them back.</summary>
    private static unsafe void TrimNativeHeap()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var trim))
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }
}
