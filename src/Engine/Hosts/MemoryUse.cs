namespace Engine;

/// <summary>What the process holds, in megabytes: all that lies in memory, and the parts that can be told.</summary>
public readonly record struct MemoryUse(long Resident, long Heap, long Alive, long Textures, long Waiting)
{
    public static MemoryUse Of(App app)
    {
        var (textures, waiting) = (app.Painter as GpuPainter)?.Held ?? default;
        var heap = GC.GetGCMemoryInfo().TotalCommittedBytes;
        return new(Environment.WorkingSet >> 20, heap >> 20, GC.GetTotalMemory(false) >> 20, textures >> 20,
            waiting >> 20);
    }

    public override string ToString() =>
        $"{Resident} MB (heap {Heap}, of it in use {Alive}; textures {Textures}; pictures painted ahead {Waiting})";
}
