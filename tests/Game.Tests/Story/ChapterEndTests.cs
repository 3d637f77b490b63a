/*
 * Checks that a chapter's end pays its gift once, that a killed game resumes at the right step,
 * and that replays leave the player's progress alone. Scripts drive the game through the last
 * task, the show, the gift and the next story, and the assertions compare Model and the cards of
 * the directory. Unless a test calls StartAs, it begins in chapter 4 with its tasks done and no
 * diamonds. Restart and Enter hand back the game to go on with, so tests assign the result to game
 * before they play further.
 */
namespace Game.Tests;

/// <summary>
/// From a chapter's last task through its show and gift to the next story, and back through the directory.
/// </summary>
public sealed class ChapterEndTests() : HomeGame("chapter 4, tasks 10, diamonds 0")
{
    /// <summary>
    /// Looked up at each use, so that it follows a restart; a model kept in a local variable would
    /// not.
    /// </summary>
    private static UserModel Model => ProxyManager.userProxy.Model;

    private static StoryDirSystemUI Directory => GameEntry.UI.GetForms<StoryDirSystemUI>().Single();

    /// <summary>
    /// Usable only while the chapter's finish scene is loaded.
    /// </summary>
    private static ChapterFinishSkinManager FinishShow =>
        GameEntry.Scene.GetScene(AssetUtility.GetSceneAsset(nameof(SceneType.ChapterFinishScene)))!
            .Find<ChapterFinishSkinManager>()!;

    /// <summary>
    /// One letter for each card: - is locked, r can be replayed, P can be played, and ? is unlocked
    /// but shows neither button. In chapter 2 the eleven cards read "rP---------".
    /// </summary>
    private static string Cards => string.Concat(Directory.Cards.Select(card =>
        card.IsLockedState()
            ? '-'
            : card.replayButton.Node.ActiveInTree ? 'r' : card.playButton.Node.ActiveInTree ? 'P' : '?'));

    /// <summary>
    /// The kill comes before the claim in the first two cases and after it in the others. The
    /// record must hold chapter 4 with 0 diamonds or chapter 5 with 300, never a mixture.
    /// </summary>
    [Theory]
    [InlineData("until ChapterFinishRewardDialog", false)]
    [InlineData("tap TapArea, wait 2", false)]
    [InlineData("tap TapArea, tap TapArea", true)]
    [InlineData("claim-gift, wait 2", true)]
    public void The_gift_and_the_next_chapter_come_together_and_once_wherever_the_game_is_killed(string acts,
        bool claimed)
    {
        game = game.Play($"tap TaskBtn, {acts}").Restart().Enter();
        Assert.Equal(claimed ? (5, 300) : (4, 0), (Model.ChapterID, Model.DiamondCount));
        if (!claimed)
        {
            Assert.True(UIManager.TryGetMainPageUI(out var hub) && hub.TaskBtn.Badge.Active);
            game.Play("tap TaskBtn, claim-gift");
        }

        // By now the gift was claimed either before or after the restart. In both cases the total
        // is 300, not 600.
        game.Play("read 5a02");
        Assert.Equal((5, 300), (Model.ChapterID, Model.DiamondCount));
        Assert.True(EnergyCDManager.Instance.IsInNoConsumeStatus());
    }

    [Fact]
    public void A_game_that_is_closed_over_the_last_lines_or_the_show_begins_with_it_until_it_was_seen()
    {
        StartAs("chapter 4, tasks 9, coins 5000");
        game.Play("start-task, look 1, keep-look, until TaskFeedBack");
        // The first close comes over the last lines, the second and third during the show. Each
        // restart must lead into the finish scene again.
        for (var close = 0; close < 3; close++)
        {
            // Another version may go on with the record, and one had a status of its own for this.
            Assert.Equal(0, LoginUserInfo.Of(Model).status);
            if (close == 2)
            {
                // For the third close, the record gets status 2 and the separate
                // ChapterFinishAhead entry is removed, so the status alone must lead to the show.
                // ForceSave has to run before Restart, or the change would not be in the record.
                Model.status = (UserModel.Status)2;
                ProxyManager.userProxy.ForceSave();
                game.App.Store.Delete("ChapterFinishAhead");
            }
            game = game.Restart().Enter();
            Assert.True(GameEntry.Procedure.IsCurrent<ProcedureChapterFinishScene>());
            game.Play("until ParticleObj");
        }
        // Once the gift dialog has come up, the show counts as seen: the restart leads home, and
        // the gift waits behind the task button.
        game.Play("until ChapterFinishRewardDialog");
        game = game.Restart().Enter();
        Assert.True(GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>());
        game.Play("tap TaskBtn, claim-gift, read 5a02");
    }

    /// <summary>
    /// Taps one spot without pause until the dialog is gone. The taps that land while it opens or
    /// closes must not pay a second time.
    /// </summary>
    [Fact]
    public void Hasty_taps_open_the_gift_and_take_it_once()
    {
        game.Play("tap TaskBtn, until ChapterFinishRewardDialog");
        while (IsOpen(UIFormType.ChapterFinishRewardDialog)) Host.Tap(new Vector2(100, 300));

        Assert.Equal((5, 300), (Model.ChapterID, Model.DiamondCount));
    }

    [Theory]
    [InlineData("tasks 4", false)]
    [InlineData("chapter 3, tasks 6", true)]
    [InlineData("chapter 5, tasks 8", false)]
    public void After_the_last_task_come_show_and_gift_and_a_new_bar_and_only_new_clothes_are_spun_into(
        string place, bool spins)
    {
        StartAs($"{place}, coins 5000");
        var chapter = Model.ChapterID;
        game.Play("task, until ParticleObj");
        var heroine = FinishShow.character!.skeletonAnimation!;
        var spun = false;
        // The condition also samples her turn each time it is checked. Looking only after she
        // laughs could miss a spin that is already over.
        Assert.True(Host.RunUntil(() =>
        {
            spun |= heroine.Node.Yaw != 0;
            return heroine.Face == "laughing";
        }, 2));
        Assert.Equal(spins, spun);

        game.Play("claim-gift, read, until TaskBtn");
        Assert.Equal((chapter + 1, 300, 0f), (Model.ChapterID, Model.DiamondCount, TaskDataHelper.GetProgress()));
    }

    /// <summary>
    /// In the first case the game is closed before the next story, so the gift is still to be
    /// claimed and brings 300. In the second the next story has already begun, so the player only
    /// reads on and gets nothing.
    /// </summary>
    [Theory]
    [InlineData("start-task, look 1, keep-look, until TaskFeedBack", "tap TaskBtn, claim-gift, read", 300)]
    [InlineData("task, until StoryManager", "read", 0)]
    public void A_game_goes_on_that_was_saved_before_its_chapter_had_a_show(string saved, string acts, int diamonds)
    {
        StartAs("tasks 4, coins 5000");
        // Makes the chapter end without a show while the game is being saved.
        DressUpManager.Instance.CurrentConfigModel.hasChapterFinishScene = false;
        game = game.Play(saved).Restart().Enter().Play($"{acts}, until TaskBtn");
        Assert.Equal((2, diamonds, 0f), (Model.ChapterID, Model.DiamondCount, TaskDataHelper.GetProgress()));
        Assert.Equal(4, DressUpManager.Instance.CurrentTaskList.Count);
    }

    [Fact]
    public void The_show_spins_her_from_the_default_outfit_into_the_chosen_one()
    {
        StartAs("chapter 10, tasks 7, coins 5000");
        game.Play("task, until wutai");
        var (heroine, dress) = (FinishShow.character!, Model.CurrentCharacter.dressSkin);
        var lastCoat = ProxyManager.userProxy.GetCharacterModelInChapter(9, 1)!.coatSkin;
        // Before the spin she may wear neither the chosen dress nor the coat of chapter 9. The
        // test for an empty path matters because an unset skin would also count as not worn.
        Assert.All([dress, lastCoat], worn => Assert.False(worn == "" || heroine.HasSkinPath(worn)));

        game.Play("until ParticleObj, wait .6");
        Assert.True(heroine.HasSkinPath(dress));
        game.Play("until ChapterFinishRewardDialog");
    }

    [Fact]
    public void A_replay_leads_through_the_show_and_the_next_story_back_to_the_directory_and_changes_nothing()
    {
        StartAs("chapter 2, tasks 2");
        // Taken before the replay and compared after it, so that a change to the chapter, tasks,
        // coins or status is noticed.
        var before = (Model.ChapterID, Model.FinishTaskIDs.Count, Model.CoinCount, Model.status);
        game.Play("tap StoryBtn, until StoryCharacterDirSystemUI");
        Assert.Equal("rP---------", Cards);

        // The first read goes through the replayed story, the second through the story after the
        // show. The script then waits for the directory's panel.
        game.Play("tap replayButton, read, until ParticleObj, read, until panel, wait 1");
        Assert.Equal(before, (Model.ChapterID, Model.FinishTaskIDs.Count, Model.CoinCount, Model.status));
        Assert.Equal(-1, StoryDirSysHelper.CurReplayChapterId);
        Assert.DoesNotContain(game.App.AllShown("3MatchBtn"), Script.Answers);
        // Leaving a replay halfway with BtnBack must also lead to the directory, from where the
        // current chapter can still be played.
        game.Play("tap replayButton, tap BtnBack, until panel, tap playButton, gone StoryCharacterDirSystemUI, "
            + "tap TaskBtn");
    }

    /// <summary>
    /// Replays the same talk twice, once for a player in that chapter and once for a player two
    /// chapters on. Both must see the same room parts in the same order, whatever was changed
    /// later.
    /// </summary>
    [Theory]
    [InlineData(1, "1b01")]
    [InlineData(3, "3b01")]
    [InlineData(5, "5b01")]
    public void A_replay_shows_a_room_as_it_was_when_its_state_was_talked_about(int chapter, string talk)
    {
        string[] RoomSeenFrom(int present)
        {
            StartAs($"chapter {present}");
            StoryReplay.Begin(chapter);
            game.Play($"until StoryManager, talk {talk}, wait 1");
            var rooms = StoryManager.Instance!.storyPartUI.undertake.Rooms;
            return [.. rooms.FindAll<RoomPart>().Select(static part => part.Path)];
        }

        Assert.Equal(RoomSeenFrom(chapter), RoomSeenFrom(chapter + 2));
    }

    /// <summary>
    /// The three cases stand for a missing saved look, a missing next chapter, and a replay broken
    /// off by a jump to another chapter. Each must come home with the replay id back at -1.
    /// </summary>
    [Theory]
    [InlineData(3, "read, until ParticleObj, read")]
    [InlineData(99, "until ParticleObj")]
    [InlineData(3, "read 3a02, cheat chapter 3")]
    public void A_replay_without_a_saved_look_or_a_next_chapter_or_an_end_comes_home(int chapter, string acts)
    {
        StartAs($"chapter {chapter}");
        StoryReplay.Begin(chapter);
        game.Play($"{acts}, until TaskBtn");
        Assert.Equal((chapter, -1), (Model.ChapterID, StoryDirSysHelper.CurReplayChapterId));
    }

    [Fact]
    public void The_next_story_shows_the_room_and_the_clothes_that_were_chosen()
    {
        StartAs("chapter 3, coins 9000, diamonds 9000");
        while (!DressUpManager.Instance.IsChapterDone) game.Play("task 2, wait 2");
        // Copies are taken before the gift moves the game on, so that the next story is compared
        // with the choices of this chapter.
        var (look, room) = (Model.CurrentCharacter.Clone(), ProxyManager.userProxy.GetCharacter(202).Clone());
        if (!DressUpManager.Instance.HasChapterEnded) game.Play("claim-gift");
        game.Play("read 4b02");

        var shown = StoryManager.Instance!.storyPartUI.undertake;
        var maren = shown.GetByCharacterId(1)!.Node.Find<MixAndMatchSkinBaseManager>(withHidden: true)!;
        Assert.All([look.hairSkinPath, look.clothSkinPath], worn => Assert.True(worn != "" && maren.HasSkinPath(worn)));
        // Assert.All passes on an empty list, so the room has to have at least one chosen part.
        Assert.NotEmpty(room.roomSkins);
        Assert.All(room.roomSkins,
            part => Assert.Contains(shown.Rooms.FindAll<RoomPart>(), seen => seen.Path == part.Value));
    }

    /// <summary>
    /// The order matters: the story is read ahead first, and "courage" is kept only afterwards.
    /// Talk 6a08 must be there all the same, so moving on cannot simply use what was read before
    /// the choice.
    /// </summary>
    [Fact]
    public void A_story_that_was_read_ahead_knows_what_the_player_has_chosen_since()
    {
        StartAs("chapter 5");
        DressUpManager.Instance.PreloadNextStory();
        Host.Run(1);
        StoryMemory.Keep("courage", []);
        DressUpManager.Instance.MoveOnToNextChapter();
        game.Play("enter-story");
        Assert.Contains(StoryManager.Instance!.storyPart!.scenes[0].talks, static talk => talk.name == "6a08");
    }

    [Theory]
    [InlineData(3, "tasks 6", false, "read 4a02", "41%")]
    [InlineData(4, "tasks 9", true, "read 5a02", "0%")]
    public void A_new_story_task_hands_over_to_the_next_card_and_is_paid_on_play(int chapter, string done,
        bool hasScene, string story, string begins)
    {
        StartAs($"chapter {chapter}, {done}, coins 1000");
        DressUpManager.Instance.CurrentConfigModel.hasChapterFinishScene = hasScene;
        // Read before the task is done, while it is still the single one in the list.
        var price = DressUpManager.Instance.GetRealUnlockCost(DressUpManager.Instance.CurrentTaskList.Single().task);
        game.Play("new-story");
        var finished = new string('r', chapter);
        // In chapter 3 the cards first read "rr?--------": the finished card shows neither button
        // while the mask blocks clicks. Then they read "rrrP-------".
        Assert.Equal(($"{finished[1..]}?".PadRight(11, '-'), true), (Cards, Directory.clickBlockMask.Active));

        game.Play("gone clickBlockMask");
        Assert.Equal(($"{finished}P".PadRight(11, '-'), chapter, 1000), (Cards, Model.ChapterID, Model.CoinCount));
        // The list counts from zero, so the index of the finished chapter gives the card of the
        // next one.
        Assert.Equal(begins, Directory.Cards[chapter].taskProgress.ProgressText.Text);
        game.Play($"tap playButton, {story}");
        // The price is taken only when the story is played. Until then the coins stay at 1000 and
        // the chapter is unchanged.
        Assert.Equal((chapter + 1, 1000 - price), (Model.ChapterID, Model.CoinCount));
    }
}
