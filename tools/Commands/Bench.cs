/*
 * Times benchmarks, or hands over to a separate measurement when the first word is "memory",
 * "combos" or "openings". Otherwise the fixed loop is timed first, because each later time is also
 * shown divided by it, and the first argument filters benchmarks by part of their class name.
 */
namespace Tools;

internal sealed class Bench : Command
{
    public override string Arguments => "[name] | openings [part of subject/name] | combos | memory [N]";

    public override string About =>
        "times what must stay fast, also as a multiple of a fixed loop; \"openings\": each form's first one; "
        + "\"combos\": the first use of each special piece; "
        + "\"memory\": a long game in a window, and then every Nth listed screen";

    public override int Run(string[] arguments)
    {
        // "memory 5" passes 5, while "memory" alone passes 0.
        if (arguments is ["memory", .. var every])
            return MemoryTour.Run(every is [var number] ? Options.Number(number) : 0);
        if (arguments is ["combos"]) return FirstCombos.Run();
        if (arguments is ["openings", .. var part]) return FirstOpenings.Run(part is [var subject] ? subject : "");
        var loop = Best(new SortMillion());
        Console.WriteLine($"{"fixed loop",-24} {loop,9:0.000} ms     1");
        foreach (var benchmark in Kinds.Of<Benchmark>())
        {
            var name = benchmark.GetType().Name;
            if (benchmark is SortMillion
                || (arguments.Length > 0 && !name.Contains(arguments[0], StringComparison.OrdinalIgnoreCase)))
                continue;
            // A benchmark with a hindrance prints that text in place of a time and is not run.
            if (benchmark.Hindrance is { } hindrance)
            {
                Console.WriteLine($"{name,-24} {hindrance}");
                continue;
            }
            var time = Best(benchmark);
            Console.WriteLine($"{name,-24} {time,9:0.000} ms {time / loop,9:0.0000}   "
                + $"{benchmark.About}{Compare(time, benchmark.Against)}");
        }
        return 0;
    }

    /// <summary>
    /// The other benchmark is timed afresh for this, so a comparison costs its rounds as well.
    /// </summary>
    private static string Compare(double time, Benchmark? other) =>
        other is null ? "" : $": {time / Best(other):0.00} times {other.About}";

    /// <summary>
    /// The first run is not timed, so one-time costs stay out. The minimum drops rounds that
    /// something else slowed down.
    /// </summary>
    private static double Best(Benchmark benchmark)
    {
        benchmark.Prepare();
        benchmark.Run();
        var best = double.MaxValue;
        for (var i = 0; i < benchmark.Rounds; i++) best = Math.Min(best, benchmark.Time());
        benchmark.CleanUp();
        return best;
    }
}
