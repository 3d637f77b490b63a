using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The drawing library's own functions where its .NET side would make garbage in every frame.</summary>
internal static unsafe partial class SkiaNative
{
    private const string Library = "libSkiaSharp";

    [LibraryImport(Library, EntryPoint = "sk_vertices_make_copy")]
    public static partial nint MakeVertices(int kind, int count, Vector2* places, Vector2* sources, uint* colors,
        int indexCount, ushort* indices);

    [LibraryImport(Library, EntryPoint = "sk_vertices_unref")]
    public static partial void Release(nint vertices);

    [LibraryImport(Library, EntryPoint = "sk_canvas_draw_vertices")]
    public static partial void DrawVertices(nint canvas, nint vertices, int blendMode, nint paint);
}
