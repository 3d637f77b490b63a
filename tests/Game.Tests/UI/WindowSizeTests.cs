/*
 * Opens the same screen once in each of two window sizes, takes both visits through the same
 * resizes and compares what they recorded. The visits must be made before Compare, and their
 * faults are gathered from both at the end. The temporary folder takes their picture and goes with
 * the test.
 */
using Tools;

namespace Game.Tests;

/// <summary>A window that is resized while something is open looks as if it had been opened in its new size.</summary>
public sealed class WindowSizeTests : IDisposable
{
    private static readonly (int Width, int Height)[] sizes = [(375, 812), (450, 800)];

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("sizes");

    [Theory]
    [InlineData("dialog before a level | level 12 | tap 3MatchBtn")]
    [InlineData("dialog as high as its rows | level 40, piggy 20 | tap PiggyBankEntry")]
    [InlineData("dialog with a scale of its own | level 6, lives 0 | tap 3MatchBtn, until RefillLiveDialog")]
    [InlineData("house that is shown over its sheet | town | open TownletDialog, wait 2, town-house 1, wait 1")]
    [InlineData("talk that looks at a detail | story, chapter 7 | talk 7a09, wait 6")]
    public void What_is_open_follows_the_window(string line)
    {
        // Both visits end at 375 by 812, whichever size they began with. They share one picture
        // path, which works because they are made in turn.
        ScreenVisit[] visits =
        [
            .. sizes.Select(size => new ScreenVisit(ListedScreen.Read("test", line + " | stays"), "English", size,
                Path.Combine(folder.FullName, "a.png")) { Resizes = [sizes[1], sizes[0]] }),
        ];
        foreach (var visit in visits) visit.Make();
        visits[0].Compare(visits[1]);
        // The count keeps the comparison from passing for want of recorded places.
        Assert.Equal(sizes.Length, visits[0].Places.Count);
        Assert.None(visits.SelectMany(static visit => visit.Faults));
    }

    public void Dispose() => folder.Delete(recursive: true);
}
