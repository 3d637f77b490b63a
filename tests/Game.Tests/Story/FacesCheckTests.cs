/*
 * Builds a chapter of one talk from the snippet in a row, has ChapterReader read it, moves the
 * second character by the row's distance and compares what FacesCheck.Check reports with the
 * expected faults.
 */
using Tools;

namespace Game.Tests;

/// <summary>The check of who covers whom in a scene for two.</summary>
public sealed class FacesCheckTests
{
    private const string Hair = "Maren covers Oda's face with hair/";

    [Theory]
    [InlineData("'who': 'maren', 'with': 'oda'", 0)]
    [InlineData("'who': 'maren', 'with': 'oda'", 28, Hair + "curls.", Hair + "ponytail.")]
    [InlineData("'who': 'oda', 'with': 'maren'", 28)]
    [InlineData("'who': 'teo', 'with': 'maren', 'pose': 'wave'", 0,
        "Teo covers Maren's face.", "Teo has a hand on Maren.")]
    [InlineData("'who': 'cosima', 'with': 'maren', 'side': 'right'", 0)]
    [InlineData("'who': 'maren', 'with': 'crumb'", 0)]
    public void It_sees_hair_and_hands_that_lie_over_a_partner(string talk, float closer, params string[] faults)
    {
        using var game = new GameHost().Enter();
        var people = "'maren': 'own', 'oda': 'usual', 'teo': 'usual', 'cosima': 'office', 'crumb': 'usual'";
        var scene = $"'id': '3a', 'place': 'street-day', 'people': {{{people}}}, "
            + $"'talks': [{{'id': '3a01', 'kind': 'say', 'text': 'Here.', {talk}}}]";
        var chapter = $"{{'chapter': 3, 'scenes': [{{{scene}}}]}}".Replace('\'', '"');
        var part = new ChapterReader("a chapter", static _ => true).Read(chapter)!;
        // With 0 the partner stays where the reader put her; with 28 she moves that far to the
        // left.
        part.scenes[0].talks[0].foreground.secondCharaUndertakePos -= new Vector2(closer, 0);

        // The faults are sorted, so a row has to list its own in order, as "curls" before
        // "ponytail".
        Assert.Equal(faults, FacesCheck.Check(part).Select(static fault => fault.Replace("talk 3a01: ", "")).Order());
    }
}
