/*
 * Drives TextEdit through short scripts of key presses and compares the text, together with caret
 * or marking, as one string. Each case goes through Set, its own action and Show. A separate test
 * holds a very long paste to a time limit.
 */
namespace Engine.Tests;

public sealed class TextEditTests
{
    /// <summary>Shows the caret as a bar, what is marked in brackets.</summary>
    private static string Show(TextEdit edit)
    {
        var (start, end) = edit.Marked;
        // The closing bracket goes in first, since inserting at start would shift end by one. With
        // "Anna" marked from 2 to 4 this gives "An[na]".
        return start == end ? edit.Text.Insert(start, "|") : edit.Text.Insert(end, "]").Insert(start, "[");
    }

    public static TheoryData<string, Action<TextEdit>, string> Cases => new()
    {
        { "Anna", e => e.Insert("!"), "Anna!|" },
        { "Anna", e => e.Erase(false), "Ann|" },
        { "Anna", e => e.Erase(true), "Anna|" },
        { "Anna", e => { e.Step(false); e.Erase(true); }, "Ann|" },
        { "Anna", e => { e.Step(false, true); e.Step(false, true); }, "An[na]" },
        { "Anna", e => { e.Step(false, true); e.Step(false, true); e.Insert("x"); }, "Anx|" },
        { "Anna", e => { e.MarkAll(); e.Step(false); }, "|Anna" },
        { "Anna", e => { e.MarkAll(); e.Erase(false); }, "|" },
        { "Anna", e => { e.MoveTo(0); e.Step(false); e.Erase(false); }, "|Anna" },
        { "", e => { e.Erase(false); e.Erase(true); e.Step(true); }, "|" },
        { "a👍🏽", e => e.Erase(false), "a|" },
        { "a👍🏽b", e => { e.MoveTo(1); e.Step(true); }, "a👍🏽|b" },
        { "", e => e.Insert("two\nlines\t"), "twolines|" },
        { "Anna", e => { e.Limit = 6; e.Insert("bella"); }, "Annabe|" },
        { "Anna", e => { e.Limit = 5; e.Insert("👍"); }, "Anna|" },
    };

    [Theory, MemberData(nameof(Cases))]
    public void Keys_change_the_text_as_expected(string text, Action<TextEdit> keys, string expected)
    {
        var edit = new TextEdit();
        // Set must leave the caret at the end, as the cases without MoveTo count on it: "Anna" and
        // "!" give "Anna!|".
        edit.Set(text);
        keys(edit);
        Assert.Equal(expected, Show(edit));
    }

    [Fact]
    public async Task A_long_text_is_pasted_at_once()
    {
        var edit = new TextEdit { Limit = 6 };
        // Insert blocks its thread, so it runs on another one; WaitAsync can then fail the test
        // after ten seconds instead of hanging.
        await Task.Run(() => edit.Insert(new string('x', 200_000))).WaitAsync(TimeSpan.FromSeconds(10));
        Assert.Equal("xxxxxx", edit.Text);
    }
}
