using System.Diagnostics;

namespace Tools;

/// <summary>The window program from its start to its first picture. The call before the timed ones fills the cache.</summary>
internal sealed class FirstPicture : Benchmark
{
    private DirectoryInfo data = null!;
    private double milliseconds;

    public override string About => "from the start of the process to the first picture in a window";

    public override int Rounds => 3;

    public override string? Hindrance => WindowProgram.Hindrance;

    private string Script => Path.Combine(data.FullName, "script.txt");

    public override void Prepare()
    {
        data = Directory.CreateTempSubdirectory();
        File.WriteAllText(Script, "wait .1");
    }

    public override void Run()
    {
        var start = Stopwatch.GetTimestamp();
        string[] arguments = ["--data", data.FullName, "--script", Script, "--log", "info"];
        using var game = Process.Start(new ProcessStartInfo(WindowProgram.File, arguments) { RedirectStandardError = true })!;
        milliseconds = double.NaN;
        while (game.StandardError.ReadLine() is { } line)
            if (line.Contains("First picture", StringComparison.Ordinal)) milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        game.WaitForExit();
    }

    public override double Time()
    {
        Run();
        return milliseconds;
    }

    public override void CleanUp() => data.Delete(recursive: true);
}
