/*
 * Measures the sounds whose names hold the given part and compares each with the figure stored for
 * the tests. Loading and measuring run in parallel; comparing and printing follow in one thread.
 * Without --write the stored file stays as it is and a sound that is off makes the exit code 1;
 * with it, the new figures are saved and the run succeeds.
 */
using System.Diagnostics;
using System.Text.Json;

namespace Tools;

internal sealed class Sounds : Command
{
    private const string Figures = "tests/Engine.Tests/Sound/figures.json";

    public override string Arguments => "[part of a name] [--write]";

    public override string About =>
        "measures sounds against the figures that the tests hold; --write keeps the new ones";

    public override int Run(string[] arguments)
    {
        using var app = new App();
        var (files, shelf) = (app.Files, app.Sounds.Shelf);
        var figures = Path.Combine(files.Root, "..", Figures);
        var known = JsonSerializer.Deserialize<SortedDictionary<string, SoundMeasure>>(File.ReadAllText(figures))!;
        var wanted = arguments.FirstOrDefault(argument => argument != "--write") ?? "";
        // The file sound/effects/Coin.txt becomes effects/Coin. Files directly in the sound folder
        // have no slash left and are skipped.
        var names = files.List("sound", "*.txt").Select(file => file["sound/".Length..^".txt".Length])
            .Where(name => name.Contains('/') && name.Contains(wanted)).ToList();
        var start = Stopwatch.GetTimestamp();
        var measured = names.AsParallel().AsOrdered()
            .Select(name => (Name: name, Is: SoundMeasure.Of(shelf.Load(name).Result))).ToList();
        var off = 0;
        Console.WriteLine($"{"sound",-34} {"peak",7} {"average",8} {"seconds",8} {"centroid",9}   wanted");
        foreach (var (name, measure) in measured)
        {
            // A sound without a stored figure counts as off too, which is how --write adds new
            // ones.
            var right = known.TryGetValue(name, out var figure) && measure.Agrees(figure);
            if (!right) off++;
            var instead = right ? "" : figure.ToString();
            Console.WriteLine($"{name,-34} {measure.Peak,7:0.0} {measure.Average,8:0.0} {measure.Seconds,8:0.000} "
                + $"{measure.Centroid,9:0}   {instead}");
            // Figures that still agree keep their stored values, so small drifts don't change the
            // file.
            if (arguments.Contains("--write") && !right) known[name] = measure.Rounded();
        }
        Console.WriteLine($"{names.Count} sounds, {off} off, {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s");
        if (!arguments.Contains("--write")) return off == 0 ? 0 : 1;
        // Writes one line per sound, in the dictionary's sorted order, including the sounds that
        // this run did not measure.
        File.WriteAllText(figures,
            "{\n" + string.Join(",\n",
                known.Select(pair => $"  \"{pair.Key}\": {JsonSerializer.Serialize(pair.Value)}")) + "\n}\n");
        return 0;
    }
}
