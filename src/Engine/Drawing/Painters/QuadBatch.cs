using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Quads that are drawn in one go because they lie on the same sheet.</summary>
internal sealed unsafe class QuadBatch : IDisposable
{
    private const int Most = 4096;

    private readonly Vector2* places = Take<Vector2>(Most * 4), sources = Take<Vector2>(Most * 4);
    private readonly uint* colors = Take<uint>(Most * 4);
    private readonly ushort* indices = Take<ushort>(Most * 6);
    private readonly SKPaint paint = new();
    private Sheet? sheet;
    private Sampling sampling;
    private int count;

    /// <summary>What is drawn lasts for one frame, and should not wait for the smaller copies of a sheet.</summary>
    public bool InHaste { get; set; }

    public QuadBatch()
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        for (var i = 0; i < Most * 6; i++) indices[i] = (ushort)(i / 6 * 4 + corners[i % 6]);
    }

    public void Add(in DrawnQuad quad, float fade, SKCanvas canvas)
    {
        if (quad.Picture.Sheet != sheet || quad.Sampling != sampling || count == Most) Draw(canvas);
        sheet = quad.Picture.Sheet;
        sampling = quad.Sampling;
        for (int corner = 0, at = count * 4; corner < 4; corner++, at++)
        {
            places[at] = quad.Place[corner];
            sources[at] = quad.Source[corner] + quad.Picture.OnSheet;
            colors[at] = fade >= 1 ? quad.Color[corner] : Faded(quad.Color[corner], fade);
        }
        count++;
    }

    public void Draw(SKCanvas canvas)
    {
        if (count == 0) return;
        paint.Shader = sheet!.Shader(sampling, InHaste);
        var vertices = SkiaNative.MakeVertices((int)SKVertexMode.Triangles, count * 4, places, sources, colors,
            count * 6, indices);
        SkiaNative.DrawVertices(canvas.Handle, vertices, (int)SKBlendMode.Modulate, paint.Handle);
        SkiaNative.Release(vertices);
        // Whoever still holds a surface's picture would make it copy itself when something is drawn there.
        paint.Shader = null;
        count = 0;
    }

    private static uint Faded(uint color, float fade) =>
        color & 0xFFFFFF | (uint)MathF.Round((color >> 24) * fade) << 24;

    private static T* Take<T>(int length) where T : unmanaged =>
        (T*)NativeMemory.Alloc((nuint)length, (nuint)sizeof(T));

    public void Dispose()
    {
        NativeMemory.Free(places);
        NativeMemory.Free(sources);
        NativeMemory.Free(colors);
        NativeMemory.Free(indices);
        paint.Dispose();
    }
}
