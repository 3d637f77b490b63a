using System.Text.RegularExpressions;

namespace Game.Tests.Rules;

/// <summary>One thought a line: who reads an assignment must not count its places.</summary>
public sealed partial class OneThoughtTests
{
    private const int MostAtOnce = 3;

    [Fact]
    public void No_assignment_sets_many_values_at_once()
    {
        var wrong = string.Join("\n", Code.Files
            .SelectMany(file => Check(File.ReadAllText(file))
                .Select(found => $"{Path.GetRelativePath(Code.Folder, file)}{found}")));
        Assert.True(wrong.Length == 0, wrong);
    }

    [Theory]
    [InlineData("(a, b, c) = (1, 2, 3);", false)]
    [InlineData("(a, b, c, d) = (1, 2, 3, 4);", true)]
    [InlineData("(a[0, 1], b.C(1, 2), c) = next;", false)]
    [InlineData("(a[0, 1], b, c, d)\n    = next;", true)]
    [InlineData("var (a, b, c, d) = (1, 2, 3, 4);", true)]
    [InlineData("var (a, b, c, d) = place;", false)]
    [InlineData("var ((a, b), (c, d)) = (from, to);", true)]
    public void The_check_counts_places(string code, bool wrong) => Assert.Equal(wrong, Check(code).Any());

    private static IEnumerable<string> Check(string code) =>
        from match in Assignment().Matches(code)
        let places = Inner().Replace(match.Groups["places"].Value, "").Split(',')
        let takesApart = match.Groups["new"].Success && !match.Groups["many"].Success
        where places.Length > MostAtOnce && !takesApart
        select $"({code.AsSpan(0, match.Index).Count('\n') + 1}): {match.Value.Trim()}";

    [GeneratedRegex(@"(?<new>\bvar )?(?<![\w>])\((?<places>(?:[^();]|\([^()]*\))*)\)\s+=\s+(?<many>\()?")]
    private static partial Regex Assignment();

    /// <summary>Arguments, which are no places; those of a tuple in the tuple are.</summary>
    [GeneratedRegex(@"(?<=\w)\([^()]*\)|\[[^\[\]]*\]|<[^<>]*>")]
    private static partial Regex Inner();
}
