/*
 * Opens the gallery without starting the game and pages through it, and drags a banner to see
 * where it stops. Both tests build their own host and let its time run on by hand.
 */
namespace Game.Tests;

public sealed class GalleryTests
{
    [Fact]
    public void The_gallery_turns_through_all_its_pages_without_the_game()
    {
        using var host = new HeadlessHost();
        var errors = new List<string>();
        host.App.Log.Written += line =>
        {
            if (line.Level == LogLevel.Error) errors.Add($"{line.Text} {line.Exception}");
        };
        GameStart.Show("gallery");
        var book = host.Named("gallery(Clone)").Get<GalleryBook>()!;
        var seen = new List<string>();
        host.Run(.3f);
        Assert.True(GameEntry.Localization.Has("30033"));
        foreach (var _ in book.Pages)
        {
            host.Run(.3f);
            // Single also proves that the previous page has left before the next one is shown.
            seen.Add(Assert.Single(book.page.Children).Name);
            host.Tap("Next");
        }
        Assert.Equal(book.Pages.Select(page => page + "(Clone)"), seen);
        // Next was tapped once per page, so the last tap must have led round to the first page.
        Assert.Equal(seen[0], book.page[0].Name);
        Assert.None(errors);
    }

    [Fact]
    public void A_banner_that_was_thrown_rests_on_the_next_picture()
    {
        using var host = new HeadlessHost();
        GameStart.Show("gallery/paging");
        var banner = host.Named("Banner").Get<LoopScrollHelper>()!;
        host.Drag(banner.Node, new Vector2(-90, 0));
        host.Run(1);
        // The exact whole multiple of the width shows that the banner doesn't stop between two
        // pictures.
        Assert.Equal((1, -3 * banner.Node.Width), (banner.currentIndex, banner.scrollContent.AnchoredPosition.X));
    }
}
