/*
 * Writes a small layout into a temporary folder, shows it in a headless game and checks which
 * fault SightCheck tells. The constructor mounts the folder next to the located assets before the
 * host starts, because the template is later made from it by name. Each case has its own folder
 * and host, since xUnit builds the class anew for it.
 */
using Tools;

namespace Game.Tests;

public sealed class SightCheckTests : IDisposable
{
    private const string Text = """<text name="Text" size="100 20" fontSize="16" wrap="no" text="Read me"/>""";

    private readonly HeadlessHost host;
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("sight");

    public SightCheckTests()
    {
        var files = new AssetFiles(AssetFiles.Locate());
        files.Mount(folder.FullName);
        host = new HeadlessHost(new App { Files = files });
    }

    /// <summary>
    /// The order of siblings decides: the image is a fault after the text and none before it. An
    /// image that hides the whole text is none either.
    /// </summary>
    [Theory]
    [InlineData(Text + """<image pos="25 0" size="60 30" color="#000000"/>""", "\"Read me\" lies half under image")]
    [InlineData("""<image pos="25 0" size="60 30" color="#000000"/>""" + Text, null)]
    [InlineData(Text + """<image size="120 30" color="#000000"/>""", null)]
    [InlineData(Text + """<text pos="10 2" size="100 20" fontSize="16" text="Me too"/>""", "crossed by \"Me too\"")]
    [InlineData(Text + """<text pos="0 30" size="100 20" fontSize="16" text="Me too"/>""", null)]
    [InlineData("""<node at="left" pos="-50 0" size="100">""" + Text + "</node>", "ends at the window's edge")]
    [InlineData("""
        <press name="Under" size="80" color="#FFFFFF"/>
        <node size="80" pos="40 0"><press name="Over" at="fill" color="#FFFFFF"/></node>
        """, "Under lies half under Over")]
    public void It_tells_what_cannot_be_read_or_pressed(string content, string? fault)
    {
        Directory.CreateDirectory(Path.Combine(folder.FullName, "layouts"));
        File.WriteAllText(Path.Combine(folder.FullName, "layouts", "sight-test.layout"),
            $"""<node is="Canvas GraphicRaycaster" at="fill">{content}</node>""");
        host.App.Templates.Make("sight-test");
        host.Run(.1f);
        // The check comes after a run and a drawing; the picture itself is not looked at.
        using var _ = host.Draw();
        var faults = new SightCheck(host.App).Faults();
        // Single fails on a second fault too, so a case also proves that nothing else is told.
        if (fault is null) Assert.None(faults);
        else Assert.Contains(fault, Assert.Single(faults));
    }

    public void Dispose()
    {
        host.Dispose();
        folder.Delete(recursive: true);
    }
}
