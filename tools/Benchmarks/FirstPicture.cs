/*
 * Starts the window program as a separate process and times the marks in its log. Run reads the
 * error stream line by line, notes when each mark appears, and waits for the exit. Time returns
 * the moment of the first picture instead of the length of the whole run. One data folder serves
 * all runs, from Prepare to CleanUp.
 */
using System.Diagnostics;

namespace Tools;

/// <summary>
/// The window program from its start to its first picture. The call before the timed ones fills the cache.
/// </summary>
internal sealed class FirstPicture : Benchmark
{
    private const string Picture = "First picture", Loads = "Loads took", Entrance = "may enter";

    /// <summary>The milliseconds from the start of the process to each line of its log.</summary>
    private readonly Dictionary<string, double> moments = [];

    private DirectoryInfo data = null!;
    private string loads = "";

    /// <summary>
    /// Needs a finished Run: the lookup throws while the log has not yet shown the entrance.
    /// </summary>
    public override string About => "from the start of the process to the first picture in a window; "
        + $"{loads} The player may enter after {moments[Entrance]:0} ms";

    public override int Rounds => 3;

    public override string? Hindrance => WindowProgram.Hindrance;

    private string Script => Path.Combine(data.FullName, "script.txt");

    public override void Prepare()
    {
        data = Directory.CreateTempSubdirectory();
        File.WriteAllText(Script, "enter");
    }

    public override void Run()
    {
        var start = Stopwatch.GetTimestamp();
        string[] arguments = ["--data", data.FullName, "--script", Script, "--log", "info"];
        using var game =
            Process.Start(new ProcessStartInfo(WindowProgram.File, arguments) { RedirectStandardError = true })!;
        // Reads until the program closes the stream, which also keeps it from blocking on a full
        // pipe. If a mark appears twice, the later moment replaces the earlier.
        while (game.StandardError.ReadLine() is { } line)
            foreach (var moment in (string[])[Picture, Loads, Entrance])
            {
                if (!line.Contains(moment, StringComparison.Ordinal)) continue;
                moments[moment] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                // Keeps the text from the mark to the end of the line, for About to quote.
                if (moment == Loads) loads = line[line.IndexOf(Loads, StringComparison.Ordinal)..];
            }
        game.WaitForExit();
    }

    public override double Time()
    {
        Run();
        return moments[Picture];
    }

    public override void CleanUp() => data.Delete(recursive: true);
}
