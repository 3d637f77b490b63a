/*
 * Plays whole stories in the headless game and checks how talks begin, end and follow one another
 * under taps, auto play, skips and damaged files. Tests that need special talks build a small
 * first chapter from Line, Page or EveryEnding; the others start a chapter of the game. Heard,
 * which the base class fills as talks begin, is the main evidence: a talk that ended twice would
 * show there as one skipped or repeated.
 */
namespace Game.Tests;

public sealed class StoryPlayTests : StoryGame
{
    /// <summary>
    /// One test finds the page by its first words and compares the typed count with its length, so
    /// a change here must keep the beginning.
    /// </summary>
    private const string Page = "A page that takes its time to be typed.";

    /// <summary>
    /// It stands last in a chapter, where its id shows that the talk before it has ended.
    /// </summary>
    private const string Line = "{'id': '1a09', 'kind': 'tell', 'text': 'And so on.'}";

    /// <summary>
    /// It mixes the ways in which a talk can end: by tap, by time, at the end of a scene, after a
    /// film, by a button and by a jump. 1b03 jumps over 1c01, and 1c02 ends the story before 1c03,
    /// so neither of those may be heard.
    /// </summary>
    private static readonly string EveryEnding = Chapter(
        """
        {'id': '1a01', 'kind': 'say', 'who': 'maren', 'with': 'oda:sad', 'text': 'A'},
        {'id': '1a02', 'kind': 'say', 'who': 'maren', 'text': 'The same speaker', 'auto': 1},
        {'id': '1a03', 'kind': 'say', 'who': 'oda', 'close': true, 'bars': true, 'text': 'Close', 'auto': 2.4},
        {'id': '1a04', 'kind': 'card', 'text': 'A card'},
        {'id': '1a05', 'kind': 'say', 'who': 'maren', 'ring': 'in', 'for': 2, 'text': 'It rings'},
        {'id': '1a06', 'kind': 'call', 'who': 'honora', 'text': 'Hello'},
        {'id': '1a07', 'kind': 'tell', 'picture': 'story/things/key', 'over': 'pins', 'text': 'Last of its scene', 'auto': 2.2}
        """,
        """
        {'id': '1b01', 'kind': 'film', 'film': 'leaving'},
        {'id': '1b02', 'kind': 'show', 'picture': 'story/things/key', 'button': 'Take', 'auto': 1},
        {'id': '1b03', 'kind': 'tell', 'text': 'Jumps', 'next': '1c02'}
        """,
        """
        {'id': '1c01', 'kind': 'tell', 'text': 'Never'},
        {'id': '1c02', 'kind': 'tell', 'text': 'The end', 'next': 'end'},
        {'id': '1c03', 'kind': 'tell', 'text': 'Never'}
        """);

    public static TheoryData<int> Chapters => [.. Enumerable.Range(1, 10)];

    [Theory]
    [MemberData(nameof(Chapters))]
    public void A_chapter_is_read_by_taps_to_its_last_talk_and_leads_home(int chapter)
    {
        Start($"chapter {chapter}, coins 0");
        Await(() => Heard.Count > 0);
        var talks = StoryManager.Instance!.storyPart!.scenes.SelectMany(static scene => scene.talks)
            .Select(static talk => talk.name).ToList();
        Assert.True(Script.Play(Host, "read"));
        Await(() => AtHome);
        Assert.Equal((talks[0], talks[^1]), (Heard[0], Heard[^1]));
        // Each id is heard as often as the chapter holds it, so no talk that was heard is repeated
        // or cut short in number.
        Assert.All(Heard.CountBy(static id => id),
            heard => Assert.Equal(talks.Count(id => id == heard.Key), heard.Value));
        // What is not heard are the other branches of a choice.
        Assert.InRange(talks.Count - Heard.Count, 0, 4);
        // Reading to the end leads home but leaves the player's chapter number as it was.
        Assert.Equal((UserModel.Status.DressUp, chapter),
            (ProxyManager.userProxy.Model.status, ProxyManager.userProxy.Model.ChapterID));
    }

    [Fact]
    public void The_street_is_not_seen_before_the_film_that_the_story_begins_with()
    {
        const float SlowFrame = .17f;
        // The loop ends at the first frame in which the mask is no longer opaque, and the film has
        // to be there in that same frame. Long frames make a film that comes one frame late plain
        // to see.
        Start();
        var part = StoryManager.Instance!.storyPartUI;
        while (part.transitionMask.Color.A == 1) Host.Step(SlowFrame);
        Assert.NotNull(part.Node.Find<StoryFilmUI>());
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 2)]
    [InlineData(true, 2)]
    [InlineData(true, 17)]
    [InlineData(true, 61)]
    public void Each_talk_ends_once_whoever_asks_for_it(bool auto, int framesBetweenTaps)
    {
        Start(firstChapter: EveryEnding);
        Await(() => Heard.Count > 0);
        // This button switches auto play on.
        if (auto) Host.Tap("Btn");
        var frame = 0;
        // The goal also does the tapping: at 17, every 17th look pushes a tap, and at 0 auto play
        // is left to do all the work.
        Await(() =>
        {
            if (AtHome) return true;
            // Talk reaches through the story manager, so that one has to be alive before the place
            // is worked out. A button gets the tap if there is one, as 1b02 has; otherwise it goes
            // to the talk itself.
            if (framesBetweenTaps > 0 && ++frame % framesBetweenTaps == 0 && StoryManager.Instance.Alive())
                Host.PushTap(HeadlessHost.MiddleOf(Talk.Node.Find<Button>() is { } button ? button.Node : Talk.Node));
            return false;
        }, 90);
        Assert.Equal("1a01 1a02 1a03 1a04 1a05 1a06 1a07 1b01 1b02 1b03 1c02", string.Join(' ', Heard));
    }

    [Theory]
    [InlineData("tell", "1a92")]
    [InlineData("card", "1a91")]
    public void Auto_play_goes_on_from_a_line_that_was_tapped_full_but_waits_on_a_card(string kind, string then)
    {
        StartWithPages(kind);
        Host.Tap("Btn");
        Host.Run(.6f);
        // This tap comes while the first page is being typed and fills it.
        TapStory();
        Host.Run(2);
        // The line has made way for the second page by now, while the card is still the first.
        Assert.Equal(then, Heard[^1]);
        // Two taps do for both kinds: if the first has to fill a page, the second ends it.
        TapStory();
        TapStory();
        Await(() => Heard[^1] != then, 1);
    }

    [Theory]
    [InlineData("tell")]
    [InlineData("card")]
    public void Auto_play_that_is_switched_off_in_a_talks_last_second_still_ends_it_and_no_other(string kind)
    {
        StartWithPages(kind);
        Host.Tap("Btn");
        // The count of visible characters goes beyond the length of the text only after the page
        // is fully typed, which marks the wait before auto play ends the talk.
        Await(() => Talk.Node.FindAll<Typewriter>().Select(static line => line.textComponent)
            .Any(static line => line.Text.StartsWith("A page") && line.VisibleCharacters > Page.Length));
        Host.Run(.5f);
        Assert.Equal("1a91", Heard[^1]);
        Host.Tap("Btn");
        // Nine seconds would be enough for another talk to end, so 1a92 shows that auto play is
        // really off.
        Host.Run(9);
        Assert.Equal("1a92", Heard[^1]);
    }

    [Fact]
    public void A_film_has_no_words_and_ends_by_itself_however_it_is_tapped()
    {
        // The film is given a text on purpose, to show that no dialog comes up for it.
        Start(firstChapter: Chapter("{'id': '1a01', 'kind': 'film', 'film': 'soot', 'text': 'Black'}," + Line));
        Await(() => Heard.Count > 0);
        var length = Film.Find("soot")!.Length;
        // The taps stop short of the film's end: with a length of 3 seconds there are five, the
        // last at 2.5.
        for (var left = length - .5f; left > 0; left -= .5f)
        {
            Host.Run(.5f);
            TapStory();
            Assert.Equal(("1a01", false), (Heard[^1], Talk.dialogUI.Node.ActiveInTree));
        }
        Await(() => Heard[^1] == "1a09", 2);
    }

    [Fact]
    public void The_first_tap_completes_the_line_and_the_second_ends_the_talk()
    {
        Start();
        Assert.True(Script.Play(Host, "talk 1a02"));
        var label = Talk.dialogUI.content.textComponent;
        Await(() => label.Text.StartsWith("Last stop") && label.VisibleCharacters > 2);
        // Few letters at this moment prove that the line is typed one by one and was not shown
        // whole.
        Assert.InRange(label.VisibleCharacters, 3, 5);
        TapStory();
        // Three seconds without a change show that the first tap filled the line and did not also
        // end the talk.
        Host.Run(3);
        Assert.Equal(("1a02", true), (Heard[^1], Talk.dialogUI.SkipIconBtn.ActiveInTree));
        TapStory();
        Await(() => Heard[^1] == "1a03", 1);
    }

    [Theory]
    [InlineData(6, false)]
    [InlineData(7, true)]
    public void From_the_seventh_chapter_on_a_skip_ends_the_story_once(int chapter, bool offered)
    {
        Start($"chapter {chapter}");
        Await(() => Heard.Count > 0 && Talk.WaitsForTap);
        Assert.Equal(offered, game.App.Shown("BtnSkip").Alive());
        if (!offered) return;
        Host.Tap("Btn");
        // Auto play is on and the curtain takes long to close, so a talk that still went on behind
        // it would turn up in Heard. The time is set after Start, as the host sets its own.
        StartUpTimes.Now.CurtainCloses = 3;
        StorySkipButton.OnClickButton();
        StorySkipButton.OnClickButton();
        // The second skip must not bring a second curtain.
        Assert.Single(game.App.Roots, static root => root.Get<CurtainCover>().Alive());
        Await(() => AtHome);
        Assert.Single(Heard);
    }

    [Fact]
    public void The_telephone_is_answered_by_a_tap_and_stays_for_its_talks()
    {
        Start("chapter 5");
        Assert.True(Script.Play(Host, "talk 5b07, wait .5, tap PhoneBgImg, wait 1"));
        Assert.Equal("5b08", Heard[^1]);
        Assert.True(Script.Play(Host, "read 5b12, wait 1"));
        // The call is one overlay that lasts over several talks; it is still there after 5b12 and
        // has to be gone after 5b13.
        Assert.NotNull(Talk.Overlays.Find<StoryPhoneCallUI>());
        Assert.True(Script.Play(Host, "read 5b13, wait 1"));
        Assert.Equal(0, Talk.Overlays.ChildCount);
    }

    [Fact]
    public void The_telephone_gives_up_after_a_few_rings_and_can_still_be_answered()
    {
        Start("chapter 5");
        var rings = 0;
        // The counting starts before 5b07 is played, or the first ring would be missed.
        Host.App.Sounds.Started += cue => rings += cue.Name == "effects/telephone" ? 1 : 0;
        Assert.True(Script.Play(Host, "talk 5b07, wait 40"));
        Assert.Equal(4, rings);
        Assert.True(Script.Play(Host, "tap PhoneBgImg, wait 1"));
        Assert.Equal("5b08", Heard[^1]);
    }

    [Fact]
    public void Whoever_is_in_both_talks_stays_on_the_stage_and_changes_her_face()
    {
        Start("chapter 4");
        Assert.True(Script.Play(Host, "talk 4b03, wait 3"));
        // The last actor is taken, and the check of the name below guards against a change in
        // their order.
        var maren = Talk.characterUI.Node.FindAll<StoryActor>()[^1];
        Assert.Equal(("Maren", "happy"), (maren.Name, maren.Figure.Face));
        TapStory();
        // The wait also ends as soon as she begins to fade, so that a short dip in her alpha is
        // caught by the next check and not slept through.
        Await(() => Heard[^1] == "4b04" && Talk.WaitsForTap || maren.Figure.Alpha < 1);
        Assert.Equal((true, 1f), (maren.OnStage, maren.Figure.Alpha));
        Assert.True(Script.Play(Host, "read 4b05, wait 1"));
        Assert.Equal("neutral", maren.Figure.Face);
    }

    [Fact]
    public void A_room_lies_in_the_light_of_each_scene_and_its_lamp_keeps_most_of_its_own()
    {
        Start("chapter 9");
        Assert.True(Script.Play(Host, "talk 9b02"));
        // The room is looked up once and must serve both scenes, while Lights reads the colours
        // anew at each call.
        var room = StoryManager.Instance!.storyPartUI.undertake.Rooms.Find<RoomDecor>()!;
        Assert.Equal([Color.White, Color.White], Lights());
        Assert.True(Script.Play(Host, "talk 9c01"));
        Assert.Equal(Color.Parse("#6E68B8"), Lights()[0]);
        // The window takes on the full tint, whose red is 110 of 255 or about .43; the lamp is
        // dimmed too, but stays at .8 or above.
        Assert.InRange(Lights()[1].R, .8f, .99f);

        Color[] Lights() =>
        [
            room.Part(DressUpManager.RoomType.Window)!.Picture.Color,
            room.Part(DressUpManager.RoomType.Light)!.Picture.Color,
        ];
    }

    [Fact]
    public void Only_a_replay_has_a_way_back_and_it_is_taken_once()
    {
        Start("chapter 7");
        Await(() => Heard.Count > 0);
        Assert.Null(game.App.Shown("BtnBack"));
        Assert.True(Script.Play(Host, "tap BtnSkip, gone StoryManager, wait 1"));
        // The replay is entered by hand here, and the chapter's id is set before the scene is
        // switched.
        StoryDirSysHelper.CurReplayChapterId = 1;
        ((ProcedureBase)GameEntry.Procedure.CurrentProcedure!)
            .SwitchScene(Constant.Config.StoryScene, false, false, false, Constant.Config.DressUpScene, 1);
        Await(() => Heard[^1] == "1a01");
        StoryBackButton.ClickBackBtn();
        // Back has been taken already, so the skip that follows in the same frame must not lead
        // away a second time.
        StorySkipButton.OnClickButton();
        Assert.Equal(-1, StoryDirSysHelper.CurReplayChapterId);
        Await(() => AtHome);
        // Two more seconds give a second change of scene the time to show itself. The player is
        // still in chapter 7, though chapter 1 was replayed.
        Host.Run(2);
        Assert.Equal((true, 7), (AtHome, ProxyManager.userProxy.Model.ChapterID));
    }

    [Fact]
    public void Plain_figures_are_replaced_rather_than_piled_up_and_mirroring_is_undone()
    {
        Start();
        Await(() => Heard.Count > 0);
        App.Current.Templates.Register("Plain", static node => node.Add<Figure>().Data = node.App.Figures.Find("dog"));
        var dog = new StoryCharacter { characterPrefab = "Plain" };
        var key = App.Current.Sprites.Get("art/story/things/key");
        // The order matters, as all four are shown one after the other in the same place: figure
        // over figure, then a mirrored picture in place of the figure, then the same picture
        // unmirrored.
        StoryForeground[] shows =
        [
            new() { character = dog, useCharacterPrefab = true, closeUpScale = 1 },
            new() { character = dog, useCharacterPrefab = true, closeUpScale = -2 },
            new() { character = dog, closeUp = key, closeUpWidth = -100 },
            new() { character = dog, closeUp = key, closeUpWidth = 100 },
        ];
        var seen = Array.ConvertAll(shows, shown =>
        {
            Talk.closeUps.Show(shown, null);
            // The count is 1 after the second figure, not 2, and the flip set by the width of -100
            // is cleared by that of 100.
            return (Talk.closeUps.Node.FindAll<Figure>().Count, Talk.closeUps.Node.Find<Image>() is { FlipX: true });
        });
        Assert.Equal([(1, false), (1, false), (0, true), (0, false)], seen);
    }

    [Fact]
    public void A_new_kind_of_beat_needs_only_its_layout()
    {
        // The layout is written before Start, which mounts the folder; its file name is the kind
        // that the talk below asks for.
        Replace("layouts/story/beats/poster.layout",
            "<node><image name='Poster' sprite='story/things/notice' takesTaps='no'/></node>");
        Start(firstChapter: Chapter("{'id': '1a01', 'kind': 'poster', 'auto': 1}," + Line));
        Await(() => game.App.Shown("Poster").Alive());
        // The list must hold exactly two talks, so the poster was heard once and ended by itself
        // after its second.
        Await(() => Heard is [_, "1a09"], 2);
        Assert.Null(game.App.Shown("Poster"));
    }

    [Theory]
    [InlineData("{ not a chapter", "")]
    [InlineData("{\"chapter\": 1, \"scenes\": []}", "")]
    [InlineData("{'id': '1a01', 'kind': 'film', 'film': 'lost'},", "1a09")]
    [InlineData("{'id': '1a01', 'kind': 'say', 'who': 'honora', 'text': 'No figure'},", "1a01 1a09")]
    [InlineData("{'id': '1a01', 'kind': 'tell', 'text': 'Nowhere', 'next': '1a77'},", "1a01 1a09")]
    public void What_is_damaged_is_told_in_one_line_and_the_player_gets_home(string damaged, string heard)
    {
        // Dispose compares this with the errors that were logged, so a second line about the same
        // damage fails the test too.
        ExpectedErrors = 1;
        // A row that ends with a comma is a talk, to be followed by Line in a sound chapter; any
        // other row is the whole file.
        Start(firstChapter: damaged.EndsWith(',') ? Chapter(damaged + Line) : damaged);
        // Where nothing is to be heard there is no story to read, and the player has to get home
        // without a tap.
        if (heard != "") Assert.True(Script.Play(Host, "read"));
        Await(() => AtHome);
        Assert.Equal(heard, string.Join(' ', Heard));
        Assert.Contains("01.json", Errors[0]);
    }

    private void StartWithPages(string kind)
    {
        // The pages end with commas so that Line can follow them, and doubled braces stand for
        // single ones in an interpolated string.
        var pages = new[] { "1a91", "1a92" }.Select(id => $"{{'id': '{id}', 'kind': '{kind}', 'text': '{Page}'}},");
        Start(firstChapter: Chapter(string.Concat(pages) + Line));
        Await(() => Heard.Count > 0);
    }
}
