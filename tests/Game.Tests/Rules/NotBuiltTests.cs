namespace Game.Tests.Rules;

/// <summary>The list is the work that is left. A class that was built is struck from it, and never comes back.</summary>
public sealed class NotBuiltTests
{
    [Fact]
    public void The_list_names_exactly_the_classes_that_are_not_built()
    {
        var file = Path.Combine(Path.GetDirectoryName(Code.Folder)!, "tests", "Game.Tests", "Rules", "not-built.txt");
        var marked = Code.Types.Where(type => type.IsDefined(typeof(NotBuiltAttribute), inherit: false)).Select(type => type.Name);
        Assert.Equal(File.ReadLines(file).Order(), marked.Order());
    }
}
