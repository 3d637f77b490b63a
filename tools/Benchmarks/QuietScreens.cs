/*
 * Measures what the engine does when little or nothing changes, in rebuilt graphics, drawings and
 * allocated bytes. ThousandElements makes a grid and alters a chosen number of its images per run;
 * the two home benchmarks let a real home scene run for 600 frames. Witness components raise an
 * event when a graphic is built, and the benchmarks count these events. The counters are reset at
 * the start of Run, so About describes the latest run.
 */
using SkiaSharp;

namespace Tools;

/// <summary>
/// A thousand elements in rows, of which some change in each frame. The target has one pixel, so that only the
/// engine's work counts.
/// </summary>
internal abstract class ThousandElements(int changing) : Benchmark
{
    private const int Rows = 50, Columns = 20;

    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(1, 1));
    private readonly List<Image> images = [];
    private HeadlessHost host = null!;
    private MemoryPainter painter = null!;
    private int built, drawn;
    private long bytes;

    public override string About =>
        $"a frame that changes {changing} of {images.Count} elements: {built} built anew, {drawn} drawings, "
            + $"{bytes} bytes";

    public override void Prepare()
    {
        host = new HeadlessHost();
        painter = new MemoryPainter(host.App);
        var screen = new Node("screen").Add<Canvas>().Node;
        screen.Add<VerticalGroup>();
        for (var row = 0; row < Rows; row++)
        {
            var line = new Node("row", screen) { Size = new Vector2(320, 16) }.Add<HorizontalGroup>().Node;
            for (var i = 0; i < Columns; i++)
            {
                var cell = new Node("cell", line) { Size = new Vector2(16) };
                images.Add(cell.Add<Image>());
                // The witness sits on the same node as the image and adds to one counter shared by
                // all cells.
                cell.Add<Witness>().Built += () => built++;
            }
        }
    }

    public override void Run()
    {
        built = 0;
        drawn = 0;
        bytes = -GC.GetAllocatedBytesForCurrentThread();
        // Steps of 97 spread the changes over different rows: 0, 97, 194 and so on to 873 for ten.
        // With 1000 images, changing may be 11 at most. Alpha flips between 1 and .5, so every run
        // makes a real change.
        for (var i = 0; i < changing; i++) images[i * 97].Alpha = images[i * 97].Alpha < 1 ? 1 : .5f;
        host.Step();
        // Draws until the app asks for no more, so the count is 0 if nothing needs drawing.
        for (; host.App.NeedsRedraw; drawn++) painter.Draw(surface);
        bytes += GC.GetAllocatedBytesForCurrentThread();
    }

    public override void CleanUp()
    {
        painter.Dispose();
        host.Dispose();
        surface.Dispose();
    }
}

internal sealed class NoChange() : ThousandElements(0);

internal sealed class TenChanges() : ThousandElements(10);

internal sealed class HomeAtRest : Benchmark
{
    private const int Frames = 600;

    private GameHost game = null!;
    private long bytes;

    public override string About =>
        $"ten seconds at home, where only the heroine moves, without drawing: {bytes / Frames} bytes a frame";

    public override void Prepare() => game = new GameHost(printed: LogLevel.Warning).GoHome();

    public override void Run()
    {
        bytes = -GC.GetAllocatedBytesForCurrentThread();
        // Turns the number of frames into the time that Run expects, so that dividing the bytes by
        // Frames gives a value per frame.
        game.Host.Run(Frames * HeadlessHost.FrameTime);
        bytes += GC.GetAllocatedBytesForCurrentThread();
    }

    public override void CleanUp() => game.Dispose();
}

/// <summary>
/// Unlike HomeAtRest, it draws as well, but on every 15th frame, 40 times a run.
/// </summary>
internal sealed class CrowdedHome : Benchmark
{
    private const int Frames = 600;

    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(1, 1));
    private GameHost game = null!;
    private MemoryPainter painter = null!;
    private int entries, timers, built;
    private long bytes;

    public override string About =>
        $"ten seconds at home with {entries} entries: {bytes / Frames} bytes a frame; "
            + $"{timers} timers built {built} times";

    public override void Prepare()
    {
        game = new GameHost("everything, level 130, day 20").GoHome().Play("win-levels 2, answer-all, wait 6");
        painter = new MemoryPainter(game.App);
        // The list fixes the entries found now; they are gone through once to attach witnesses and
        // again to count.
        var shown = game.App.Roots.SelectMany(root => root.FindAll<HomeEntry>()).ToList();
        foreach (var entry in shown) entry.Timer.Time!.Node.Add<Witness>().Built += () => built++;
        entries = shown.Count;
        // Counts the timers that show a text at this moment, though every entry has got a witness.
        timers = shown.Count(entry => entry.Timer.Time!.Text.Length > 0);
    }

    public override void Run()
    {
        built = 0;
        bytes = 0;
        for (var frame = 0; frame < Frames; frame++)
        {
            // Taken around the step alone, so that what the painter allocates is left out.
            bytes -= GC.GetAllocatedBytesForCurrentThread();
            game.Host.Step();
            bytes += GC.GetAllocatedBytesForCurrentThread();
            if (frame % 15 == 0) painter.Draw(surface);
        }
    }

    public override void CleanUp()
    {
        painter.Dispose();
        game.Dispose();
        surface.Dispose();
    }
}

/// <summary>Tells when the graphic beside it is built anew.</summary>
internal sealed class Witness : Component, IQuadEffect
{
    public event Action? Built;

    /// <summary>
    /// Leaves the quads untouched, so that watching a graphic doesn't alter its picture.
    /// </summary>
    public void Edit(QuadList quads) => Built?.Invoke();
}
