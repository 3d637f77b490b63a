/*
 * Checks that a change of language reaches screens that were already shown, and that the purse
 * keeps plain digits. TextsOfTour plays a fixed tour of acts and gathers the visible texts, so
 * tours in different languages can be compared as sets.
 */
namespace Game.Tests;

public sealed class LanguageChangeTests() : HomeGame(Veteran)
{
    private const string Veteran = "level 14, lives 3";

    /// <summary>
    /// The stops build on each other: each begins on the screen where the one before it ended, so
    /// their order matters.
    /// </summary>
    private static readonly string[] Tour =
    [
        "tap SettingBtn", "key Escape", "tap LiveCurrentCell", "key Escape", "tap 3MatchBtn", "tap PlayButton, lesson",
        "tap settingBtn", "tap leaveBtn", "key Escape", "lose", "wait 2, tap CloseButton", "key Escape",
        "start, win", "tap BtnHome, wait 4",
    ];

    [Fact]
    public void No_text_of_the_old_language_stays_on_a_screen_that_was_seen_before()
    {
        var english = TextsOfTour();
        StartAs($"{Veteran}, language Russian");
        var russian = TextsOfTour();
        // Guards the last assert, which would pass for nothing if both tours showed the same
        // texts.
        Assert.True(russian.Except(english).Count() > 20);

        Apply(Veteran);
        game.Play("tap SettingBtn, tap openlanuagePanel, wait 1, tap Content/0, wait 3");
        // Texts that both languages share are taken out first, or they would count as left over.
        Assert.None(TextsOfTour().Intersect(russian.Except(english)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void The_purse_has_plain_digits_in_every_language(int choice)
    {
        StartAs($"{Veteran}, coins 1234567, language Italian");
        game.Play($"tap SettingBtn, tap openlanuagePanel, wait 1, tap Content/{choice}, wait 3");
        Assert.True(UIManager.TryGetMainPageUI(out var hub));
        Assert.Equal("1234567", hub.CoinCurrentCell.Txt.Text);
    }

    private HashSet<string> TextsOfTour()
    {
        var texts = new HashSet<string>();
        foreach (var acts in Tour)
        {
            game.Play($"{acts}, wait 1.5");
            var shown = game.App.Roots.SelectMany(static root => root.FindAll<Label>())
                .Where(static label => label.Node.ActiveInTree);
            // Texts without a letter, such as plain numbers, say nothing about the language and
            // are skipped.
            texts.UnionWith(shown.Select(static label => label.Text).Where(static text => text.Any(char.IsLetter)));
        }
        return texts;
    }
}
