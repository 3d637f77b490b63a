namespace Tools;

/// <summary>The game in its window, for what can only be measured there.</summary>
internal static class WindowProgram
{
    private const string Variable = "READY_BY_FRIDAY_PROGRAM";

    /// <summary>The one that was built together with the tools, unless a published one is named.</summary>
    public static string File => Environment.GetEnvironmentVariable(Variable) ?? Path.Combine(
        AssetFiles.Locate(), "../src/Desktop/bin", Own.Parent!.Name, Own.Name,
        OperatingSystem.IsWindows() ? "ReadyByFriday.exe" : "ReadyByFriday");

    /// <summary>Why it can't run here, if so.</summary>
    public static string? Hindrance =>
        !Path.Exists(File) ? $"needs the window program: build it, or name it in {Variable}"
        : OperatingSystem.IsLinux() && !IsSet("DISPLAY") && !IsSet("WAYLAND_DISPLAY")
        ? "needs a screen, such as xvfb-run's"
        : null;

    private static DirectoryInfo Own => new(AppContext.BaseDirectory);

    private static bool IsSet(string variable) => Environment.GetEnvironmentVariable(variable) is not null;
}
