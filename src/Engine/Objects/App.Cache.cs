namespace Engine;

public sealed partial class App
{
    /// <summary>Where results are kept that are slow to make; the host may name another place.</summary>
    public string CacheFile { get => field ??= Path.Combine(Files.Generated, "painted.cache"); init; }

    /// <summary>Painted pictures and rendered sounds of earlier runs.</summary>
    public PackedCache Cache => field ??= Own(new PackedCache(CacheFile));

    /// <summary>Disposes it together with the game.</summary>
    internal T Own<T>(T thing) where T : IDisposable
    {
        Lasting[thing] = thing;
        return thing;
    }
}
