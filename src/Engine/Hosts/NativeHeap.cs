using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The usual C library of Linux keeps freed pages unless it is asked; elsewhere there is nothing to do.
/// </summary>
internal static unsafe class NativeHeap
{
    private const int TrimThreshold = -1, TopPad = -2, MapThreshold = -3, MostArenas = -8;

    /// <summary>
    /// Left alone, the limits grow with the largest picture, and every thread that paints or draws keeps that much.
    /// </summary>
    public static void KeepSmall()
    {
        var set = (delegate* unmanaged<int, int, int>)Find("mallopt");
        if (set is null) return;
        // A driver without a graphics card takes and frees this much in every frame.
        set(TrimThreshold, 4 << 20);
        set(TopPad, 512 << 10);
        set(MapThreshold, 128 << 10);
        set(MostArenas, 2);
    }

    public static void Trim()
    {
        var trim = (delegate* unmanaged<nuint, int>)Find("malloc_trim");
        if (trim is not null) trim(0);
    }

    private static nint Find(string name) =>
        OperatingSystem.IsLinux()
            && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), name, out var found)
            ? found
            : 0;
}
