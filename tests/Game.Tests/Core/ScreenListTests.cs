/*
 * Reads single lines of a screen list, plays each with a ScreenVisit and compares the faults it
 * collects with the expected one. A line holds a name, a situation, the acts that lead to the
 * screen and, if wanted, "once". Each case has its own temporary folder for the picture, which
 * Dispose deletes with all its content.
 */
using Tools;

namespace Game.Tests;

public sealed class ScreenListTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("screens");

    [Theory]
    [InlineData("a | lives 2 | restart later 1h, expect lives 5, tap SettingBtn", null)]
    [InlineData("a | levle 2 |", "no word")]
    [InlineData("a | region DE | tap SettingBtn", null)]
    [InlineData("a | | tap NoSuchButton", "\"tap NoSuchButton\": It did not happen")]
    [InlineData("a | | quit", "\"quit > lesson\": It did not happen")]
    [InlineData("a | | tap SettingBtn | once", "does not come again")]
    [InlineData("a | | veil 1000", "can't be left")]
    [InlineData("a | | tap SettingBtn | wait 1", "can't be left")]
    [InlineData("a | | toast 1020603, wait .5", "is not filled in")]
    public void A_visit_tells_what_is_wrong_with_a_screen(string line, string? fault)
    {
        var visit = new ScreenVisit(ListedScreen.Read("test", line), "English", (188, 406),
            Path.Combine(folder.FullName, "a.png"));
        visit.Make();
        // Exactly one fault may be told, so a mistake that drags a second message along fails as
        // well.
        if (fault is not null) Assert.Contains(fault, Assert.Single(visit.Faults));
        else
        {
            // The lines without a fault all end by tapping SettingBtn, so SettingUI must be among
            // the forms.
            Assert.None(visit.Faults);
            Assert.Contains("SettingUI", visit.Forms);
        }
    }

    [Theory]
    [InlineData("a | level 6 | start, lesson", 20, null)]
    [InlineData("a | | veil 1000", 0, "No way leads")]
    [InlineData("a | | tap SettingBtn, wait 1, teach 3MatchBtn 31423, open LoginRewardDialog", 0, "A guide points")]
    public void A_rough_visit_finds_home_or_tells_why_not(string line, int acts, string? fault)
    {
        var visit = new ScreenVisit(ListedScreen.Read("test", line), "English", (188, 406),
            Path.Combine(folder.FullName, "a.png"));
        // The fixed seed makes the visit repeatable. With 0 acts, the fault must come from the
        // state that the line itself leads to.
        visit.MakeRough(acts, seed: 1);
        if (fault is null) Assert.None(visit.Faults);
        else Assert.Contains(fault, Assert.Single(visit.Faults));
    }

    public void Dispose() => folder.Delete(recursive: true);
}
