/*
 * Checks that a task's line may quote somebody but must not begin with a speaker's name and a
 * colon, by spoiling one text in a copy of the assets.
 */
using Tools;

namespace Game.Tests.Data;

public sealed class TaskLineCheckTests
{
    /// <summary>
    /// The colon may be full-width or follow a space; the German line passes because a verb stands
    /// between name and colon.
    /// </summary>
    [Theory]
    [InlineData("English", "Maren: Is that a lamb?", true)]
    [InlineData("French", "Maren : C’est un agneau ?", true)]
    [InlineData("ChineseSimplified", "玛伦：这是小羊？", true)]
    [InlineData("German", "Oda sagt: „Vorsicht, Nagel.“", false)]
    public void A_line_after_a_task_may_tell_what_somebody_says_but_not_name_its_speaker(
        string language, string line, bool isRefused)
    {
        const string lamb = "401013";
        using var assets = new AssetCopy();
        var file = $"Localization/uiText_{language}.csv";
        var texts = assets.Files.ReadText(file).Split('\n');
        var place = Array.FindIndex(texts, static text => text.StartsWith(lamb));
        texts[place] = $"{lamb}|{line}";
        assets.Spoil($"assets/{file}", string.Join('\n', texts));
        string[] errors = isRefused ? [$"{file}({place + 1}): {lamb} begins with a speaker's name"] : [];
        Assert.Equal(errors, TaskLines.Errors(assets.Files));
    }
}
