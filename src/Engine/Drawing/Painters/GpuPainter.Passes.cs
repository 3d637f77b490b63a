using System.Runtime.InteropServices;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

// Without a graphics card, the driver keeps what each of its passes was made of until another takes its place. It has
// some twenty places and fills the first free one, so those further back would keep their largest pass for good.
public sealed partial class GpuPainter
{
    private const uint RendererName = 0x1F01;
    private const int Places = 24, LargeSide = 512, SmallSide = 8, Fills = 128;

    private readonly bool drawsWithoutCard = Renderer().Contains("llvmpipe");
    private int clearedAt;

    /// <summary>Gives every place a tiny pass, if anything was drawn since. It takes some milliseconds.</summary>
    internal void ClearPasses()
    {
        if (!drawsWithoutCard || clearedAt == Pass) return;
        clearedAt = Pass;
        using var haze = new SKPaint { Color = SKColors.White.WithAlpha(1) };
        // While the large pass takes its time, the small ones can't share a place.
        SKSurface[] passes = [MakeSurface(LargeSide), .. Enumerable.Repeat(SmallSide, Places).Select(MakeSurface)];
        for (var i = 0; i < Fills; i++) passes[0].Canvas.DrawCircle(new SKPoint(), 2 * LargeSide + i, haze);
        foreach (var small in passes.Skip(1)) small.Canvas.DrawPaint(haze);
        context.Flush();
        foreach (var pass in passes) pass.Dispose();
    }

    private SKSurface MakeSurface(int side) =>
        MakeSurface(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul));

    private static unsafe string Renderer()
    {
        var tell = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        return Marshal.PtrToStringUTF8(tell(RendererName)) ?? "";
    }
}
