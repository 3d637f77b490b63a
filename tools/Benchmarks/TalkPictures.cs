using System.Diagnostics;

namespace Tools;

/// <summary>
/// Reads a chapter as fast as taps can, in real time, with pictures painted beside the game as in a window.
/// </summary>
internal sealed class TalkPictures : Benchmark
{
    /// <summary>It has rooms, a street, a chat and a choice of pictures.</summary>
    private const int Chapter = 4;

    private const float LongestFrame = .1f;

    private readonly Dictionary<string, double> waits = [];

    public override string About => $"the longest that a talk of chapter {Chapter} waits for its pictures: "
        + string.Join(", ", waits.OrderByDescending(static talk => talk.Value).Take(4)
            .Select(static talk => $"{talk.Key} {talk.Value:0}"));

    public override int Rounds => 1;

    public override void Run()
    {
        using var game = new GameHost($"story, chapter {Chapter}");
        using var painter = new MemoryPainter(game.App, live: true);
        game.Enter();
        painter.Draw().Dispose();
        var (script, clock) = (new Script(game.Host, ["read"]), Stopwatch.StartNew());
        for (script.Step(); !script.IsOver; script.Step())
        {
            var frame = MathF.Min((float)clock.Elapsed.TotalSeconds, LongestFrame);
            clock.Restart();
            game.Host.Step(frame);
            painter.Draw().Dispose();
            if (StoryManager.Instance?.CurrentTalk is { name: var talk })
                waits[talk] = Math.Max(waits.GetValueOrDefault(talk), painter.Waited.TotalMilliseconds);
        }
    }

    // One reading is long enough.
    public override double Time() => waits.Values.Max();
}
