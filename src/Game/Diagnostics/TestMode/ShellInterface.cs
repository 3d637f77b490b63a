namespace LumoGame;

/// <summary>Reads the <c>--key=value</c> arguments that a build is given.</summary>
[StandsReady]
public static class ShellInterface
{
    private const string Dashes = "--";

    /// <summary>Those after the method's name. A key alone is "true"; one that comes twice throws.</summary>
    public static Dictionary<string, string> GetArgs(string methodName, IEnumerable<string>? arguments = null) =>
        (arguments ?? Environment.GetCommandLineArgs())
        .SkipWhile(argument => argument != methodName).Skip(1)
        .Where(static argument => argument.StartsWith(Dashes, StringComparison.Ordinal))
        .Select(static argument => argument[Dashes.Length..].Split('=', 2))
        .ToDictionary(static pair => pair[0], static pair => pair is [_, var value] ? value : "true");

    /// <summary>Tells the keys alone: a value may be a secret.</summary>
    public static void Build()
    {
        foreach (var key in GetArgs($"{nameof(ShellInterface)}.{nameof(Build)}").Keys) Log.Error("   key = " + key);
    }
}
