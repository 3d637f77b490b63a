/*
 * Searches the source text of the game for names by which the hub, the level or the shop would
 * depend on a feature. Find takes files as paths relative to src/Game with their text, so the
 * tests can pass it the real sources or small samples. It first gathers the names that features
 * declare, less those that also mean something elsewhere, and then looks for them word by word in
 * the hosts' lines. It also reports a feature that adds a part to a host's partial class. The
 * patterns lean on the layout of the code, such as its indentation.
 */
using System.Text.RegularExpressions;

namespace Game.Tests.Rules;

/// <summary>
/// The hub, the level and the shop know no feature: each plugs in from its own folder, and can come or go without a
/// change to them.
/// </summary>
public sealed partial class FeatureTests
{
    private const string WhatToDo = """
        The hub, the level and the shop may not name what a feature's folder declares. Let the feature implement one of
        the interfaces that ARCHITECTURE.md lists under "How things plug in"; where none fits, give the nearest one
        another member.
        """;

    /// <summary>What is imported everywhere, they know too.</summary>
    private static readonly string[] Hosts = ["Home/", "Match3/", "Shop/", "GlobalUsings.cs"];

    /// <summary>
    /// Beginnings of paths. Of Decoration only the album counts as a feature; types declared
    /// elsewhere in that folder may be named.
    /// </summary>
    private static readonly string[] Features =
        ["Events/", "MiniGames/", "Town/", "Mall/", "Merge/", "Decoration/Album/"];

    /// <summary>What the features share.</summary>
    private const string Kit = "Events/Kit/";

    [Fact]
    public void Hub_level_and_shop_name_no_feature()
    {
        var root = $"{Code.Folder}/Game/";
        var game = Code.Files.Where(file => file.StartsWith(root)).ToDictionary(
            file => file[root.Length..], File.ReadAllText);
        // Without this the test would pass emptily if the folders moved and the prefixes matched
        // nothing.
        Assert.True(game.Keys.Count(IsFeature) > 500);
        var found = string.Join("\n", Find(game));
        Assert.True(found.Length == 0, $"{found}\n\n{WhatToDo}");
    }

    [Theory]
    [InlineData("if (Bloom.Instance.Enable) Open();", true)]
    [InlineData("var petals = scene.CountPetals();", true)]
    [InlineData("if (scene.HasPetals) Open();", true)]
    [InlineData("Screens.RefreshBloomEntry();", true)]
    [InlineData("// Bloom counts them.", false)]
    [InlineData("var picture = \"events/Bloom\";", false)]
    [InlineData("var next = Step.Petal;", false)]
    [InlineData("var entry = new HomeEntry();", false)]
    public void The_check_reads_code(string line, bool refused)
    {
        // The sample keeps the indentation of real code, four spaces for the extension block and
        // eight for its member, because ExtendingBlocks and Members ask for it.
        var found = Find(new Dictionary<string, string>
        {
            ["Events/Bloom/Bloom.cs"] = """
                public sealed class Bloom;
                public sealed class BloomEntry;
                public sealed class Petal
                {
                    public static int CountPetals(this Scene scene) => 0;

                    extension(Scene scene)
                    {
                        public bool HasPetals => scene.CountPetals() > 0;
                    }
                }
                """,
            ["Events/Kit/HomeEntry.cs"] = "public class HomeEntry;",
            ["Home/Step.cs"] = "public enum Step { First, Petal }",
            ["Home/Hub.cs"] = $"class Scene;\n{line}",
        }).ToList();
        // The sample's first line declares Scene, which makes it a host's type, so the tested line
        // is number 2.
        Assert.Equal(refused, found.Count == 1 && found[0].StartsWith("src/Game/Home/Hub.cs(2): "));
        // For a line that is allowed, the assertion above would also hold with two findings or one
        // elsewhere; this one demands none.
        Assert.Equal(refused, found.Count > 0);
    }

    [Fact]
    public void A_feature_adds_no_part_to_a_class_of_theirs()
    {
        var found = Find(new Dictionary<string, string>
        {
            ["Events/Bloom/Scene.Petals.cs"] = "public sealed partial class Scene;",
            ["Match3/Scene.cs"] = "public sealed partial class Scene;",
        });
        // Just one finding: Match3/Scene.cs declares Scene too, so the name is not taken for the
        // feature's own and the host's file is not reported.
        Assert.StartsWith("src/Game/Events/Bloom/Scene.Petals.cs: Scene", Assert.Single(found));
    }

    private static IEnumerable<string> Find(Dictionary<string, string> game)
    {
        var hosts = game.Where(source => Hosts.Any(source.Key.StartsWith)).ToList();
        // Serves twice: to spot parts added to these types, and to tell which extension members
        // matter.
        var ofHosts = hosts.SelectMany(source => TypesIn(source.Value)).ToHashSet();
        // Such a name says nothing, as that of a step in the hub's order of popups.
        var otherwise = game.Where(source => !IsFeature(source.Key)).SelectMany(source => TypesIn(source.Value))
            .Concat(hosts.SelectMany(source => EnumValues().Matches(source.Value))
                .SelectMany(values => WordsIn(values.Value))).ToHashSet();
        // From a name to the feature's file that declares it, for the message.
        Dictionary<string, string> names = [];
        foreach (var (file, code) in game.Where(source => IsFeature(source.Key)))
        {
            // Such a part must be caught here, since the name is also in otherwise and is never
            // looked for in the hosts.
            foreach (var part in Parts().Matches(code).Where(part => ofHosts.Contains(part.Groups[1].Value)))
                yield return $"src/Game/{file}: {part.Groups[1].Value} belongs to the hub, the level or the shop";
            // TryAdd keeps the first file, as a partial class or an overloaded extension gives the
            // same name several times.
            foreach (var name in TypesIn(code).Concat(AddedTo(ofHosts, code)).Except(otherwise))
                names.TryAdd(name, file);
        }
        foreach (var (file, code) in hosts)
            foreach (var (index, line) in code.Split('\n').Index())
                foreach (var word in NamesIn(Silent().Replace(line, "")))
                    if (names.TryGetValue(word, out var place))
                        yield return $"src/Game/{file}({index + 1}): {word} is declared in src/Game/{place}";
    }

    /// <summary>
    /// The kit lies under Events/, so it must be taken out again; HomeEntry from Events/Kit may
    /// therefore be named.
    /// </summary>
    private static bool IsFeature(string file) => Features.Any(file.StartsWith) && !file.StartsWith(Kit);

    private static IEnumerable<string> WordsIn(string code) => Word().Matches(code).Select(match => match.Value);

    /// <summary>The words, and what a word such as RefreshBloomEntry is about.</summary>
    private static IEnumerable<string> NamesIn(string code) =>
        WordsIn(code).Concat(Subjects().Matches(code).Select(match => match.Groups[1].Value));

    /// <summary>Those that stand in no other.</summary>
    private static IEnumerable<string> TypesIn(string code) =>
        Declared().Matches(code).Select(match => match.Groups[1].Value);

    /// <summary>The members by which the code extends some types.</summary>
    private static IEnumerable<string> AddedTo(HashSet<string> types, string code) => ExtendingMethods().Matches(code)
        .Concat(ExtendingBlocks().Matches(code).Where(block => types.Contains(block.Groups["type"].Value))
            .SelectMany(block => Members().Matches(block.Value)))
        .Where(match => match.Groups["type"] is not { Success: true } type || types.Contains(type.Value))
        .Select(match => match.Groups["name"].Value);

    /// <summary>Comments and texts.</summary>
    [GeneratedRegex(@"//.*|""(?:\\.|[^""\\])*""")]
    private static partial Regex Silent();

    [GeneratedRegex(@"\b[A-Za-z_]\w*")]
    private static partial Regex Word();

    /// <summary>
    /// Matches an empty place after a small letter and captures the rest of the word if it has two
    /// or more capitalised parts. RefreshBloomEntry gives BloomEntry, but not Entry; CountPetals
    /// gives nothing more.
    /// </summary>
    [GeneratedRegex(@"(?<=[a-z])(?=((?:[A-Z][a-z0-9]+){2,})\b)")]
    private static partial Regex Subjects();

    /// <summary>
    /// Allows no indentation before the declaration, which is what leaves nested types out.
    /// </summary>
    [GeneratedRegex(@"^(?:[a-z]+ )*(?:class|record|struct|interface|enum) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declared();

    [GeneratedRegex(@"^[a-z ]*\bpartial (?:class|record|struct) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Parts();

    /// <summary>
    /// Starts behind the brace, so the enum's own name is not among its values.
    /// </summary>
    [GeneratedRegex(@"(?<=\benum \w+\s*\{)[^}]*")]
    private static partial Regex EnumValues();

    [GeneratedRegex(@"(?<name>\w+)\(this (?<type>\w+)")]
    private static partial Regex ExtendingMethods();

    /// <summary>
    /// Ends at the first closing brace indented by four spaces; the deeper ones of its members do
    /// not end it.
    /// </summary>
    [GeneratedRegex(@"^    extension\((?<type>\w+).*?^    \}", RegexOptions.Multiline | RegexOptions.Singleline)]
    private static partial Regex ExtendingBlocks();

    /// <summary>
    /// The name is the word before a bracket, an arrow or the end of the line, so methods and
    /// properties both count: "public bool HasPetals =&gt;" gives HasPetals.
    /// </summary>
    [GeneratedRegex(@"^        public .*?(?<name>\w+)(?:\(| =>|$)", RegexOptions.Multiline)]
    private static partial Regex Members();
}
