using System.CodeDom.Compiler;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Game.Tests.Rules;

/// <summary>The program's own code, as classes and as text.</summary>
internal static class Code
{
    private static readonly Assembly[] Assemblies =
        [typeof(App).Assembly, typeof(FrameworkComponent).Assembly, Assembly.Load("Game")];

    public static IReadOnlyList<Type> Types { get; } =
        [.. Assemblies.SelectMany(assembly => assembly.GetTypes())
            .Where(type => !type.IsDefined(typeof(GeneratedCodeAttribute)))];

    public static string Root { get; } = Slashed(Path.GetFullPath(Path.Combine(Here(), "../../../..")));

    public static string Folder { get; } = $"{Root}/src";

    public static IEnumerable<string> Files => FilesIn("src");

    /// <summary>
    /// With slashes on every system, so that the tests can tell folders; without those of a build, which may be under
    /// way.
    /// </summary>
    public static IEnumerable<string> FilesIn(string folder) =>
        Directory.EnumerateFiles($"{Root}/{folder}", "*.cs", SearchOption.AllDirectories).Select(Slashed)
            .Where(file => !file.Contains("/obj/") && !file.Contains("/bin/")).Order();

    public static bool Has(Type type) => Assemblies.Contains(type.Assembly);

    private static string Slashed(string path) => path.Replace('\\', '/');

    private static string Here([CallerFilePath] string file = "") => file;
}
