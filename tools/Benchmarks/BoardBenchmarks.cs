/*
 * Times whole plays on a board without a window: a bot's game, a busy cascade, and the drawing of
 * that cascade. Prepare makes a new BoardHost, Run starts a level on it, and CleanUp disposes of
 * it, so they must be called in that order. The cascades count frames and bytes in Run, and About
 * reports those of the last call, dividing by the frames; read it after a Run.
 */
using System.Diagnostics;
using SkiaSharp;

namespace Tools;

/// <summary>Something timed on a board without a window.</summary>
internal abstract class BoardBenchmark : Benchmark
{
    /// <summary>
    /// Null until Prepare has run.
    /// </summary>
    protected BoardHost Board { get; private set; } = null!;

    public override void Prepare() => Board = new BoardHost();

    public override void CleanUp() => Board.Dispose();

    /// <summary>Starts nine by nine cells under a row of generators, with something in the middle.</summary>
    protected BoardHost Start(string middle)
    {
        // The middle must be two characters long: 4 + 2 + 3 makes the nine cells of row 4. Its
        // first character lands in column 4, where the cascades tap.
        var level = BoardText.Parse(string.Join('/', Enumerable.Range(0, 9)
            .Select(y => y == 4 ? $"????{middle}???" : "?????????")));
        level.tiles[..level.width].ForEach(cell => cell!.isGenerator = true);
        return Board.Start(level);
    }
}

internal sealed class PlayLevel : BoardBenchmark
{
    public override string About => "enters a level of 81 cells and lets the bot play its 25 moves";

    /// <summary>
    /// A fixed seed gives the bot the same choices each round, so times can be compared.
    /// </summary>
    public override void Run() => new Bot(Start("??"), seed: 1).PlayToEnd();
}

internal sealed class BusiestCascade : BoardBenchmark
{
    private int frames;
    private long bytes;
    private TimeSpan slowest;

    public override string About =>
        $"plays a colour bomb with a striped piece: {frames} frames, "
        + $"the slowest {slowest.TotalMilliseconds:0.00} ms without drawing, {bytes / frames} bytes a frame";

    public override void Run()
    {
        Start("*-").Tap(4, 4);
        // Reset because Run is called for several rounds; starting and tapping stay outside the
        // figures.
        frames = 0;
        slowest = TimeSpan.Zero;
        // Begins at minus the thread's count so far; adding the later count leaves the difference.
        bytes = -GC.GetAllocatedBytesForCurrentThread();
        for (; !Board.IsAtRest; frames++)
        {
            var start = Stopwatch.GetTimestamp();
            Board.Host.Step();
            slowest = TimeSpan.FromTicks(Math.Max(slowest.Ticks, Stopwatch.GetElapsedTime(start).Ticks));
        }
        bytes += GC.GetAllocatedBytesForCurrentThread();
    }
}

internal sealed class DrawnCascade : BoardBenchmark
{
    private readonly SKSurface surface =
        SKSurface.Create(new SKImageInfo(225, 487, SKColorType.Rgba8888, SKAlphaType.Premul));
    private MemoryPainter painter = null!;
    private int frames;
    private long bytes;

    public override string About =>
        $"draws the same cascade, small, into memory: {bytes / frames} bytes a frame for drawing";

    public override int Rounds => 2;

    public override void Prepare()
    {
        // The painter needs the app of the board that the base makes.
        base.Prepare();
        Board.Host.App.Screen.Fit(225, 487);
        painter = new MemoryPainter(Board.Host.App);
    }

    public override void Run()
    {
        Start("*-").Tap(4, 4);
        frames = 0;
        bytes = 0;
        for (; !Board.IsAtRest; frames++)
        {
            Board.Host.Step();
            // Only Draw lies between the two readings, so what the step allocates is left out.
            bytes -= GC.GetAllocatedBytesForCurrentThread();
            painter.Draw(surface);
            bytes += GC.GetAllocatedBytesForCurrentThread();
        }
    }

    public override void CleanUp()
    {
        painter.Dispose();
        // Made once with the object and not in Prepare, so it can't be drawn on after this.
        surface.Dispose();
        base.CleanUp();
    }
}
