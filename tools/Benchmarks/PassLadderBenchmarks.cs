/*
 * Two benchmarks of the season pass, opening it and riding along it, on a shared base that owns
 * the game, the painter and the surface. Both go through Frame, which steps and draws and adds up
 * the time of each. The derived classes decide when the form opens: OpenPass does it in every run,
 * ScrollPass once in Prepare.
 */
using System.Diagnostics;
using SkiaSharp;

namespace Tools;

/// <summary>The season pass's ladder half-way up, drawn into memory.</summary>
internal abstract class PassBenchmark : Benchmark
{
    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(375, 812));
    private GameHost game = null!;
    private MemoryPainter painter = null!;
    /// <summary>
    /// Sums over all frames since the object was made; no run resets them, so the share is an
    /// average that includes frames drawn in Prepare.
    /// </summary>
    private TimeSpan painting, frames;

    /// <summary>How much of the frames so far went into painting them.</summary>
    protected string Painting => $"{painting / frames:0%} of it painting";

    public override void Prepare()
    {
        game = new GameHost("level 40, pass 100, pass-bought").GoHome();
        // Matches the size of the surface.
        game.App.Screen.Fit(375, 812);
        painter = new MemoryPainter(game.App);
    }

    public override void CleanUp()
    {
        painter.Dispose();
        surface.Dispose();
        game.Dispose();
    }

    protected static void Open() => GameEntry.UI.OpenUIForm(UIFormType.AmorelSeasonUI);

    protected void Frame()
    {
        var start = Stopwatch.GetTimestamp();
        game.Host.Step();
        var stepped = Stopwatch.GetTimestamp();
        painter.Draw(surface);
        painting += Stopwatch.GetElapsedTime(stepped);
        frames += Stopwatch.GetElapsedTime(start);
    }
}

internal sealed class OpenPass : PassBenchmark
{
    public override string About => $"opens the season pass, draws its first frame ({Painting}), and closes it";

    public override void Run()
    {
        Open();
        Frame();
        GameEntry.UI.CloseUIForm(UIFormType.AmorelSeasonUI);
    }
}

internal sealed class ScrollPass : PassBenchmark
{
    private const int Frames = 120;

    private TimeSpan slowest;

    public override string About =>
        $"one drawn frame of a ride along all 31 grades ({Painting}); "
            + $"the slowest took {slowest.TotalMilliseconds:0.0} ms";

    public override int Rounds => 3;

    public override void Prepare()
    {
        base.Prepare();
        // The form may not be there at once, so frames go by until it is alive; Run relies on its
        // instance.
        Open();
        while (!AmorelSeasonUI.Instance.Alive()) Frame();
    }

    public override double Time() => base.Time() / Frames;

    public override void Run()
    {
        // Begins anew in each run, so the slowest frame told is one of the latest ride, unlike the
        // painting share.
        slowest = TimeSpan.Zero;
        for (var frame = 0; frame < Frames; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            // From 0 to 119 / 119 = 1, so the ride reaches both ends.
            AmorelSeasonUI.Instance!.Ladder.Scroll.VerticalPosition = frame / (Frames - 1f);
            Frame();
            slowest = TimeSpan.FromTicks(Math.Max(slowest.Ticks, Stopwatch.GetElapsedTime(start).Ticks));
        }
    }
}
