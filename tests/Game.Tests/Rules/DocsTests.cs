using System.Text.RegularExpressions;

namespace Game.Tests.Rules;

/// <summary>Whoever looks for what the docs speak of must find it.</summary>
public sealed partial class DocsTests
{
    /// <summary>The event that docs/features.md makes up.</summary>
    private const string Example = "Bloom";

    [Fact]
    public void Docs_name_only_what_there_is()
    {
        var code = string.Concat(
            from folder in (string[])["src", "tools", "tests"]
            from file in Code.FilesIn(folder)
            select file + File.ReadAllText(file));
        var pages = Directory.GetFiles(Path.Combine(Code.Root, "docs")).Where(static file => file.EndsWith(".md"))
            .Append(Path.Combine(Code.Root, "ARCHITECTURE.md"));
        string[] lost =
        [
            .. from page in pages
               from match in Names().Matches(File.ReadAllText(page))
               let name = match.Groups[1].Value
               where !name.StartsWith(Example) && !code.Contains(name)
               select $"{Path.GetFileName(page)}: {name}",
        ];
        Assert.None(lost);
    }

    /// <summary>A class or member that stands alone between its marks, perhaps with values.</summary>
    [GeneratedRegex(@"`([A-Z][a-z]\w+)(?:\([^`]*\))?`")]
    private static partial Regex Names();
}
