using System.Diagnostics;

namespace Tools;

/// <summary>The window program from its start to its first picture. The call before the timed ones fills the cache.</summary>
internal sealed class FirstPicture : Benchmark
{
    private const string ProgramVariable = "READY_BY_FRIDAY_PROGRAM";

    /// <summary>The one that was built together with the tools, unless a published one is named.</summary>
    private readonly string program = Environment.GetEnvironmentVariable(ProgramVariable) ?? Path.Combine(AssetFiles.Locate(), "../src/Desktop/bin",
        new DirectoryInfo(AppContext.BaseDirectory).Parent!.Name, new DirectoryInfo(AppContext.BaseDirectory).Name,
        OperatingSystem.IsWindows() ? "ReadyByFriday.exe" : "ReadyByFriday");

    private DirectoryInfo data = null!;
    private double milliseconds;

    public override string About => "from the start of the process to the first picture in a window";

    public override int Rounds => 3;

    public override string? Hindrance =>
        !File.Exists(program) ? $"needs the window program: build it, or name it in {ProgramVariable}"
        : OperatingSystem.IsLinux() && (Environment.GetEnvironmentVariable("DISPLAY") ?? Environment.GetEnvironmentVariable("WAYLAND_DISPLAY")) is null
            ? "needs a screen, such as xvfb-run's"
        : null;

    private string Script => Path.Combine(data.FullName, "script.txt");

    public override void Prepare()
    {
        data = Directory.CreateTempSubdirectory();
        File.WriteAllText(Script, "wait .1");
    }

    public override void Run()
    {
        var start = Stopwatch.GetTimestamp();
        using var game =
            Process.Start(new ProcessStartInfo(program, ["--data", data.FullName, "--script", Script, "--log", "info"]) { RedirectStandardError = true })!;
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
