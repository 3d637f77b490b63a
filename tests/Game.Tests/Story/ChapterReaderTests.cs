/*
 * Feeds short chapter texts and one of the game's own chapters to ChapterReader, and checks the
 * faults it reports and the talks, links and choices it builds. The reader gets a file name, which
 * it puts in front of faults, and a function that decides whether a condition holds. The last test
 * builds a StoryPart by hand instead, to check how InitTalkData spreads skip areas over the talks.
 */
namespace Game.Tests;

public sealed class ChapterReaderTests : HomeGame
{
    /// <summary>
    /// Each case puts one fault into a single talk. The misspelt 'txet', for example, must give a
    /// message that begins with "01.json, talk 1a07: $.txet is unknown". Only the beginning is
    /// compared, so the reader may add more detail after it.
    /// </summary>
    [Theory]
    [InlineData("'kind': 'tell', 'txet': 'A'", "$.txet is unknown")]
    [InlineData("'kind': 'tell', 'text': 'A', 'auto': 'soon'", "$.auto is unknown, or holds the wrong kind of value")]
    [InlineData("'kind': 'sing', 'text': 'A'", "\"sing\" is no kind of talk")]
    [InlineData("'kind': 'say', 'who': 'nobody', 'text': 'A'", "\"nobody\" is not in the cast")]
    [InlineData("'kind': 'say', 'who': 'maren', 'with': 'teo:sad', 'text': 'A'", "\"teo\" is not among the people")]
    [InlineData("'kind': 'say', 'who': 'oda', 'pose': 'cheer', 'text': 'A'", "\"oda\" has no pose \"cheer\"")]
    [InlineData("'kind': 'say', 'who': 'oda', 'look': 'gala', 'text': 'A'", "\"oda\" has no look \"gala\"")]
    [InlineData("'kind': 'show', 'picture': 'story/things/key'", "nothing ends it")]
    [InlineData("'kind': 'tell', 'text': 'A', 'sound': 'kazoo'", "there is no sound \"effects/kazoo\"")]
    [InlineData("'kind': 'tell', 'text': 'A', 'choices': [{'text': 'B', 'to': '1a55'}]", "there is no talk \"1a55\"")]
    public void A_fault_is_told_with_file_and_talk(string talk, string fault)
    {
        var reader = new ChapterReader("01.json", static _ => true);
        reader.Read(StoryGame.Chapter($"{{'id': '1a07', {talk}}}"));
        Assert.StartsWith($"01.json, talk 1a07: {fault}", reader.Faults[0]);
    }

    /// <summary>
    /// The function answers false, so 1a03 with its condition 'cake' is left out. The link from
    /// 1a01 must then skip to 1b77, the first talk of the next scene, and not fall back to 1a02. A
    /// text that has no translation still gets its starred word coloured.
    /// </summary>
    [Fact]
    public void A_link_to_a_talk_that_is_left_out_leads_to_the_one_after()
    {
        var part = new ChapterReader("01.json", static _ => false).Read(StoryGame.Chapter(
            "{'id': '1a01', 'kind': 'tell', 'text': 'A', 'next': '1a03'}, {'id': '1a02', 'kind': 'tell', 'text': 'B'},"
            + "{'id': '1a03', 'kind': 'tell', 'text': 'C', 'if': 'cake'}",
            "{'id': '1b77', 'kind': 'tell', 'text': 'Not in the *dictionary* yet'}"))!;
        var next = part.scenes[0].talks[0].nextTalk!;
        Assert.Same(part.scenes[1].talks[0], next);
        Assert.Equal("Not in the <color=#C01E68>dictionary</color> yet", next.dialog.LocalizationText);
    }

    [Fact]
    public void Replies_become_a_choice_and_its_answers_in_the_players_language()
    {
        StartAs("language German");
        var part = new ChapterReader("04.json", static _ => true)
            .Read(game.App.Files.ReadText("story/chapters/04.json"))!;
        var chat = (StoryMessage)part.scenes[1].talks.Single(static talk => talk.name == "4b11").foreground.prefabData!;
        // The reply and its answer are the last two messages of the chat.
        var (reply, answer) = (chat.talkList[^2], chat.talkList[^1]);
        Assert.Equal((true, 20, 0), (reply.isSelf, reply.talkContent[0].score, reply.talkContent[1].score));
        Assert.Equal(("Kemi", false), (answer.name, answer.isSelf));
        // Both sides share their ids in the same order, which is how an answer is matched to the
        // choice that was made.
        Assert.Equal(reply.talkContent.Select(static one => one.id), answer.talkContent.Select(static one => one.id));
        Assert.Equal("204211504".ToLocalizedString(), answer.talkContent[1].LocalizationContent);
        // The German text must differ from the stored one; otherwise the line above could pass
        // without a translation.
        Assert.NotEqual(answer.talkContent[1].content, answer.talkContent[1].LocalizationContent);
    }

    [Fact]
    public void A_skip_area_reaches_from_its_start_to_the_talk_before_its_end()
    {
        var scene = new StoryScene { name = "yard", talks = [new(), new(), new(), new(), new()] };
        StorySceneAndTalk At(int index) => new(scene, scene.talks[index]);
        // The area from 1 to 3 covers talks 1 and 2, and skipping leads to 3. The second area has
        // no start and marks nothing.
        var part = new StoryPart { scenes = [scene], skipAreaList = [new(At(1), At(3)), new(default, At(4))] };
        part.InitTalkData();
        Assert.Equal([false, true, true, false, false], scene.talks.Select(static talk => talk.HasSkipButton));
        Assert.Equal(At(3), scene.talks[2].SkipTargetSceneAndTalk);
        // A missing talk must raise an exception that names its scene.
        scene.talks.Add(null!);
        Assert.Contains("scene yard", Assert.Throws<FormatException>(part.InitTalkData).Message);
    }
}
