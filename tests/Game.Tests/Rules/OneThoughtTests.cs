using System.Text.RegularExpressions;

namespace Game.Tests.Rules;

/// <summary>One thought a line: a search for "name =" finds every write, and nobody must count places.</summary>
public sealed partial class OneThoughtTests
{
    private const int MostDeclared = 3;

    private const string Places = @"(?<new>\bvar )?(?<![\w>])\((?<places>(?:[^();]|\([^()]*\))*)\)",
        Values = @"\((?<values>(?:[^();]|(?<open>\()|(?<-open>\)))*)(?(open)(?!))\)(?=\s*[;,)])";

    /// <summary>How names end that belong together by nature, if they have one owner.</summary>
    private static readonly string[][] Families =
    [
        ["x", "y", "z"], ["row", "column"], ["width", "height"], ["from", "to"], ["source", "target"],
        ["left", "right"], ["min", "max"], ["position", "size", "scale", "angle", "pivot"],
    ];

    [Fact]
    public void No_assignment_hides_what_it_writes()
    {
        var wrong = string.Join("\n", Code.Files
            .SelectMany(file => Check(File.ReadAllText(file))
                .Select(found => $"{Path.GetRelativePath(Code.Folder, file)}{found}")));
        Assert.True(wrong.Length == 0, wrong);
    }

    [Theory]
    [InlineData("(a, b) = (1, 2);", true)]
    [InlineData("(a[0, 1], b)\n    = (c.D(1, 2), 3);", true)]
    [InlineData("(a, b) = next;", false)]
    [InlineData("(a, b) = (b, a);", false)]
    [InlineData("(list[i], list[j], n) = (list[j], list[i], n + 1);", false)]
    [InlineData("(x, y) = (1, 2);", false)]
    [InlineData("(node.Position, node.Scale) = (place, 1);", false)]
    [InlineData("(node.Position, other.Scale) = (place, 1);", true)]
    [InlineData("(node.Position, node.Active) = (place, true);", true)]
    [InlineData("var (a, b, c) = (1, 2, 3);", false)]
    [InlineData("var (a, b, c, d) = (1, 2, 3, 4);", true)]
    [InlineData("var (a, b, c, d) = place;", false)]
    [InlineData("var ((a, b), (c, d)) = (from, to);", true)]
    public void The_check_knows_what_belongs_together(string code, bool wrong) =>
        Assert.Equal(wrong, Check(code).Any());

    private static IEnumerable<string> Check(string code) =>
        from match in Assignment().Matches(code)
        let places = PlacesIn(match.Groups["places"].Value)
        where match.Groups["new"].Success
            ? places.Length > MostDeclared
            : !BelongTogether(places) && !places.Any(place => IsRead(place, match.Groups["values"].Value))
        select $"({code.AsSpan(0, match.Index).Count('\n') + 1}): {match.Value.Trim()}";

    private static bool BelongTogether(string[] places) =>
        places.DistinctBy(static place => place[..(place.LastIndexOf('.') + 1)]).Count() == 1
        && Families.Any(family => places.All(place => family.Any(word => IsA(place.Split('.')[^1], word))));

    /// <summary>A single letter is the whole name.</summary>
    private static bool IsA(string name, string word) => word.Length == 1
        ? name.Equals(word, StringComparison.OrdinalIgnoreCase)
        : name.EndsWith(word, StringComparison.OrdinalIgnoreCase);

    /// <summary>As in a swap, whose values come from the places that it writes.</summary>
    private static bool IsRead(string place, string values) =>
        Regex.IsMatch(values, $@"(?<![\w.]){Regex.Escape(place)}(?!\w)");

    private static string[] PlacesIn(string tuple) =>
        Argument().Replace(tuple, "").Split(',', StringSplitOptions.TrimEntries);

    [GeneratedRegex(Places + @"\s+=\s+" + Values)]
    private static partial Regex Assignment();

    /// <summary>What follows a comma inside a call or index is no place; parts of a tuple in the tuple are.</summary>
    [GeneratedRegex(@"(?<=\w)\([^()]*\)|,[^\[\]]*(?=\])|<[^<>]*>")]
    private static partial Regex Argument();
}
