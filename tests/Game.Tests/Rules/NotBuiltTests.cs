using Xunit.Abstractions;

namespace Game.Tests.Rules;

/// <summary>Lists what only gives neutral answers yet. A class that was built once never comes back to the list.</summary>
public sealed class NotBuiltTests(ITestOutputHelper output)
{
    [Fact]
    public void The_list_of_what_is_not_built_only_grows_shorter()
    {
        var file = Path.Combine(Path.GetDirectoryName(Code.Folder)!, "tests", "Game.Tests", "Rules", "not-built.txt");
        var marked = Code.Types.Where(type => type.IsDefined(typeof(NotBuiltAttribute), inherit: false)).Select(type => type.Name).Order().ToArray();
        output.WriteLine($"{marked.Length} classes: {string.Join(", ", marked)}");
        Assert.Empty(marked.Except(File.ReadLines(file)));
    }
}
