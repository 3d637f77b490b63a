/*
 * Measures time and allocation of a drawn frame during a drag. Prepare presses on the board and
 * rides one round, and the pointer is not released, so each later Run continues the same drag.
 * Time and About both divide by the number of frames, as one Run covers a full circle of them.
 */
using System.Numerics;
using SkiaSharp;

namespace Tools;

/// <summary>A thing of the merge board follows the pointer all over the screen, drawn into memory.</summary>
internal sealed class DragThing : Benchmark
{
    private const int Frames = 240;

    private readonly SKSurface surface =
        SKSurface.Create(new SKImageInfo(750, 1624, SKColorType.Rgba8888, SKAlphaType.Premul));
    private HeadlessHost host = null!;
    private MemoryPainter painter = null!;
    private long bytes;

    public override string About =>
        $"one drawn frame of a drag over the merge board: {(double)bytes / Frames:0.#} bytes";

    public override int Rounds => 3;

    public override void Prepare()
    {
        host = new HeadlessHost();
        painter = new MemoryPainter(host.App);
        var sample = host.App.Templates.Make("gallery/merge-board", new Node("screen").Add<Canvas>().Node)
            .Find<MergeSample>()!;
        host.Run(1);
        host.App.Input.Press(sample.Viewport.ToScreen(Vector2.Zero));
        Run();
    }

    public override double Time() => base.Time() / Frames;

    public override void Run()
    {
        // Starting from the negated counter and adding it again at the end leaves the difference:
        // what this thread allocated in this run.
        bytes = -GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < Frames; frame++)
        {
            // SinCos gives the sine first, so frame 0 is at (.5, .9) of the screen and frame 60 at
            // (.9, .5). The circle closes, and the next run starts without a jump.
            var (x, y) = MathF.SinCos(frame * MathF.Tau / Frames);
            host.App.Input.Move(host.App.Screen.Pixels * new Vector2(.5f + .4f * x, .5f + .4f * y));
            host.Step();
            painter.Draw(surface);
        }
        bytes += GC.GetAllocatedBytesForCurrentThread();
    }

    public override void CleanUp()
    {
        painter.Dispose();
        host.Dispose();
        surface.Dispose();
    }
}
