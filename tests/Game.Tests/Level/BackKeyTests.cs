/*
 * Presses Escape at home, in a level, while a level loads and during a lesson, and checks which
 * pages or dialogs are left open. Escape() keeps the timing of a press, so the tests only compare
 * what is seen before and after it. The last two tests leave through the quit dialog instead and
 * check that nothing meant for the level turns up at home. xUnit builds a new instance for each
 * test case, so a case has a Player of its own, which Dispose ends.
 */
namespace Game.Tests.Level;

public sealed class BackKeyTests : IDisposable
{
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Runs the host before the press so that running openings can end, and after it so that the
    /// closing is over when the caller looks. Key down and key up are parted by a short run, so
    /// they do not fall into the same step.
    /// </summary>
    private void Escape()
    {
        player.Host.Run(.7f);
        player.Host.App.Input.KeyDown(Key.Escape);
        player.Host.Run(.05f);
        player.Host.App.Input.KeyUp(Key.Escape);
        player.Host.Run(.7f);
    }

    [Fact]
    public void At_home_it_closes_one_page_or_dialog_at_a_time_from_the_top()
    {
        player.Press(UIFormType.MainPageUI, "SettingBtn", taps: 1);
        player.Press(UIFormType.SettingUI, "openlanuagePanel");
        Escape();
        Assert.True(player.Find(UIFormType.SettingUI, "settingPanel").ActiveInTree);

        player.Press(UIFormType.SettingUI, "avatarButton", taps: 1);
        Escape();
        // The first press takes only the avatar dialog on top and leaves the settings open; the
        // second takes the settings too.
        Assert.Equal((false, true), (Player.Sees(UIFormType.AvatarSelectDiaglog), Player.Sees(UIFormType.SettingUI)));
        Escape();
        Assert.True(UIManager.OnlyHasMainDialog());
    }

    [Fact]
    public void In_a_level_it_shuts_the_settings_asks_to_leave_and_takes_the_question_back()
    {
        player.Board.Start(Player.OneTapLevel());
        player.Scene.topBarUI.OnSettingBtnClick();
        // Says whether the quit question is seen after each press: the first only shuts the
        // settings page, the second asks, the third takes the question back.
        foreach (var asks in new[] { false, true, false })
        {
            Escape();
            Assert.Equal((false, asks),
                (player.Scene.topBarUI.settingPage.Active, Player.Sees(UIFormType.QuitGameDialog)));
        }

        player.Board.Tap(0, 0);
        player.Await(UIFormType.LevelSuccessRewardDialog);
        player.Host.Run(2);
        Escape();
        // The level is already won here, so the same key leads home without asking and the five
        // lives stay whole.
        Assert.Equal((false, 5), (TileEntryManager.InTileGame, player.Standing.Lives));
    }

    [Fact]
    public void It_does_nothing_until_the_level_is_laid()
    {
        player.PressLevelButton();
        player.Press(UIFormType.LevelGoalDialog, "PlayButton", taps: 1);
        // The condition itself presses the key on each poll, from entering the game until the
        // procedure is Playing. Key up comes first so that the following key down is a new press
        // and not a held key.
        player.Await(() =>
        {
            player.Host.App.Input.KeyUp(Key.Escape);
            if (TileEntryManager.InTileGame) player.Host.App.Input.KeyDown(Key.Escape);
            return TileEntryManager.InTileGame && player.Scene.CheckProcedure(GameProcedure.Playing);
        }, "the level");
        Assert.False(Player.Sees(UIFormType.QuitGameDialog));
    }

    [Fact]
    public void A_lesson_takes_no_notice_of_it()
    {
        player.StartLevel();
        Escape();
        Assert.Equal((true, false), (player.Scene.guideManager.inGuide, Player.Sees(UIFormType.QuitGameDialog)));
    }

    [Theory]
    [InlineData(8)]
    [InlineData(12)]
    public void Who_leaves_before_the_lesson_or_the_word_on_hard_levels_does_not_meet_it_at_home(int level)
    {
        PuzzleMatchManager.instance.GoToLevel(level);
        TileEntryManager.Instance!.EnterGame();
        // Waits for the Playing procedure only, so the player leaves before what the level still
        // has to show has come up.
        player.Await(() => player.Scene.CheckProcedure(GameProcedure.Playing), "the level");
        player.Scene.OpenQuitGameDialog();
        player.Host.Run(1);
        player.Press(UIFormType.QuitGameDialog, "ConfirmButton");
        player.AwaitHome();
        Assert.True(UIManager.OnlyHasMainDialog());
    }

    [Fact]
    public void Who_leaves_while_the_board_still_moves_is_offered_no_help_at_home()
    {
        player.Apply("level 3, losses 1, adverts");
        player.StartLevel();
        var guide = player.Scene.guideManager;
        player.Await(() => guide is { currentStepData: not null, candyGuideTips.IsShown: true }, "the lesson");
        var (x, y) = player.Scene.GetXYByIndex(guide.currentStepData!.swapTileIndexA);
        player.Board.Tap(x, y);
        player.Await(() => !guide.inGuide, "its end");
        // Proves that the pieces are still moving when the player leaves; on a resting board the
        // test would show nothing.
        Assert.False(player.Board.IsAtRest);
        player.Scene.OpenQuitGameDialog();
        player.Host.Run(3);
        player.Press(UIFormType.QuitGameDialog, "ConfirmButton");
        player.AwaitHome();
        Assert.False(Player.Sees(UIFormType.LevelBoosterHelpDialog));
    }
}
