/*
 * Checks how texts are cut to their label, how they roll under the pointer, and how a download's
 * address becomes a file path. Text makes a label of a given size; the rolling test calls the
 * pointer handlers itself and lets time pass through the host.
 */
namespace Game.Tests;

public sealed class TextWidgetTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    private static Label Text(float width, float height, string text = "")
    {
        var label = new Node("label") { Size = new Vector2(width, height) }.Add<Label>();
        label.Text = text;
        return label;
    }

    [Fact]
    public void A_text_that_does_not_fit_is_cut_short()
    {
        var label = Text(80, 24);
        label.SetTextWithEllipsis("short");
        Assert.Equal("short", label.Text);
        label.SetTextWithEllipsis("a text that goes on and on over many lines");
        Assert.EndsWith("…", label.Text);
        Assert.Equal(label.Layout.Count, label.Layout.Fitting);
        // Each emoji is two chars long. A cut between them would leave half a pair, which Replace
        // doesn't remove, and the rest would not be empty.
        label.SetTextWithEllipsis(string.Concat(Enumerable.Repeat("😂", 20)));
        Assert.Equal("", label.Text.Replace("😂", "").Replace("…", ""));
        label.Node.Height = 1;
        label.SetTextWithEllipsis("nothing fits");
        Assert.Equal("…", label.Text);
    }

    [Fact]
    public void A_long_text_turns_while_the_pointer_is_over_it()
    {
        var label = Text(20, 20, "ABCD");
        var roller = label.Node.Add<RollerTextUI>();
        host.Run(.6f);
        Assert.Equal("ABCD", label.Text);
        roller.OnPointerEnter(new PointerEvent());
        // One letter has moved at .27 s and a second at .52 s.
        host.Run(.27f);
        Assert.Equal("BCDA", label.Text);
        host.Run(.25f);
        Assert.Equal("CDAB", label.Text);
        roller.OnPointerExit(new PointerEvent());
        Assert.Equal("ABCD", label.Text);
        // Changed while nothing rolls, so leaving must restore this text and not the first one.
        label.Text = "new";
        roller.OnPointerEnter(new PointerEvent());
        roller.OnPointerExit(new PointerEvent());
        Assert.Equal("new", label.Text);
        roller.OnlyAnimaInUnVisable = true;
        // At this width the text fits, and with the flag on it stays still.
        label.Node.Width = 500;
        roller.OnPointerEnter(new PointerEvent());
        host.Run(.6f);
        Assert.Equal("new", label.Text);
    }

    /// <summary>
    /// Escaped slashes count as slashes and the query is dropped, so only the last name is left
    /// under the folder.
    /// </summary>
    [Theory]
    [InlineData("https://x.test/a/pic.png", "F/pic.png")]
    [InlineData("https://x.test/a/..%2F..%2Fetc%2Fpasswd?x=1", "F/passwd")]
    public void A_download_can_only_name_a_file(string address, string path) =>
        Assert.Equal(path, new WebRequestDownloadItem(address, "F").SaveFilePath);
}
