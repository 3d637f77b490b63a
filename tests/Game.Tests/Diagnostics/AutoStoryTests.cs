/*
 * Lets the automatic story run play by itself and checks that it reaches the last chapter, rests
 * while the console is open and stops on a repeated command.
 */
namespace Game.Tests.Diagnostics;

public sealed class AutoStoryTests() : HomeGame("test-mode, level 27, coins 5000, diamonds 20000")
{
    private static AutoTestStory Auto => AutoTestStory.Instance;

    private static UserModel Player => ProxyManager.userProxy.Model;

    [Fact]
    public void It_plays_every_chapter_and_ends()
    {
        game.Play("cheat autostory");
        while (Auto.isTesting)
        {
            // The limit of 600 starts afresh with each chapter, so a hang is reported where it
            // happens.
            var chapter = Player.ChapterID;
            Assert.True(Host.RunUntil(() => Player.ChapterID != chapter || !Auto.isTesting, 600),
                $"Stuck in chapter {chapter} at {Auto.mLastStep}: {UIManager.GetAllDialogsState()}");
        }
        Assert.True(Auto.bStoryFinished && StoryLineManager.Instance.IsLastChapter());
        Assert.True(Player.DiamondCount >= 20000);
    }

    [Fact]
    public void It_rests_under_the_console_and_stops_when_asked()
    {
        // The second autostory command switches the run off, so the last wait finishes no task
        // either.
        game.Play("cheat autostory, open DebugDialog, wait 10, key Escape, cheat autostory, wait 10");
        Assert.Empty(Player.FinishTaskIDs);
        game.Play("cheat autostory, wait 15");
        Assert.NotEmpty(Player.FinishTaskIDs);
    }
}
