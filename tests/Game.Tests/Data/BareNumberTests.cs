/*
 * Checks the search for numbers that are written into a text or a layout instead of being filled
 * in by code.
 */
using Tools;

namespace Game.Tests.Data;

public sealed class BareNumberTests
{
    /// <summary>
    /// Placeholders and the values inside tags don't count. Number words are looked for in English
    /// only, so "zwei" passes. In the second Japanese text both ones pass and the 3 is told; digits
    /// of other scripts count too.
    /// </summary>
    [Theory]
    [InlineData("English", "Win {0} levels in a row!", null)]
    [InlineData("English", "One win, one rung.", null)]
    [InlineData("English", "{0}<size=9>st</size>", null)]
    [InlineData("English", "Double gift", "Double")]
    [InlineData("English", "<color=#FFFBF2>Get 3</color>", "3")]
    [InlineData("German", "Nach zwei Tagen", null)]
    [InlineData("Japanese", "1勝で1段。", null)]
    [InlineData("Japanese", "1日1回、3コイン", "3")]
    [InlineData("Thai", "ครบ ๕ ดวง", "๕")]
    public void A_text_may_not_tell_a_number_itself(string language, string text, string? number) =>
        Assert.Equal(number, BareNumbers.NumberIn(text, language == "English"));

    [Theory]
    [InlineData("""<text size="20 30" text="+200"/>""", "200")]
    [InlineData("""<text name="Coins" text="200"/>""", "")]
    [InlineData("""<text text="+{0}" facts="Bank.Gift"/><text text="x2"/>""", "")]
    public void Nor_may_a_label_that_no_code_fills(string layout, string numbers) =>
        Assert.Equal(numbers, string.Join(' ', BareNumbers.NumbersIn(layout)));
}
