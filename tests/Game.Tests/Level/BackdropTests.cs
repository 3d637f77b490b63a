/*
 * Reads the name of the backdrop picture for chapters 1 to 10 and then for chapter 99. The ten
 * must differ from one another and must turn up again later.
 */
namespace Game.Tests.Level;

public sealed class BackdropTests(Boards boards) : IClassFixture<Boards>
{
    private const int LastChapter = 10, AfterTheStory = 99, Levels = 60;

    private readonly BoardHost board = boards.Host;

    [Fact]
    public void Each_chapter_has_a_backdrop_of_its_own_and_after_the_story_they_all_return()
    {
        board.Start("rrb/gyb");
        var backdrop = board.Scene.Node.Find<BackgroundChange>()!;
        string PictureIn(int chapter)
        {
            ProxyManager.userProxy.Model.ChapterID = chapter;
            backdrop.RefreshBackground();
            return backdrop.background.Sprite!.Name;
        }

        var ofStory = Enumerable.Range(1, LastChapter).Select(PictureIn).ToList();
        // The chapter stays 99 for 60 refreshes, so the picture has to change between refreshes
        // for the set to hold the whole ten.
        var later = Enumerable.Repeat(AfterTheStory, Levels).Select(PictureIn).ToHashSet();

        Assert.Equal(LastChapter, ofStory.Distinct().Count());
        Assert.Subset(later, ofStory.ToHashSet());
        Assert.None(board.Errors);
    }
}
