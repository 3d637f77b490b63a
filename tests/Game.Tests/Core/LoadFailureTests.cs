/*
 * Spoils files in a copy of the assets, or the state of the save, and checks what the player is
 * told and how the game recovers. Spoil returns an action that repairs the file, so a test decides
 * when the cause is gone. The usual path is to spoil, start, answer the dialog, mend, and try
 * again until home is reached.
 */
namespace Game.Tests;

public sealed class LoadFailureTests : IDisposable
{
    private const string Scribble = "<?!|\u0001 scribble";

    private readonly AssetCopy assets = new();

    public void Dispose() => assets.Dispose();

    private GameHost Start(Store? store = null) =>
        new(store ?? StartSteps.ReturningPlayer(), assets.Files, LogLevel.Off);

    [Theory]
    [InlineData("assets/DataTables/GlobalConfig.csv", null)]
    [InlineData("assets/DataTables/GlobalConfig.csv", "")]
    [InlineData("assets/Localization/uiText_English.csv", null)]
    [InlineData("assets/Localization/uiText_English.csv", Scribble)]
    [InlineData("assets/Localization/launch.csv", null)]
    [InlineData("assets/story/cast.json", null)]
    [InlineData("assets/story/cast.json", Scribble)]
    [InlineData("assets/layouts/forms/UILaunchPage.layout", Scribble)]
    [InlineData("assets/layouts/forms/MainPageUI.layout", null)]
    [InlineData("assets/layouts/forms/BlackTransitionCanvas.layout", null)]
    [InlineData("assets/layouts/scenes/DressUpScene.layout", Scribble)]
    public void A_missing_or_damaged_file_is_told_until_it_is_there(string file, string? text)
    {
        var mend = assets.Spoil(file, text);
        using var game = Start();
        // Confirmed while the file is still broken, so the game must ask a second time. There is
        // no way to cancel, because the game can't go on without the file.
        game.Host.Tap(game.Await<UICommonDialog>().m_ConfirmGo.Node);
        var notice = game.Await<UICommonDialog>();
        Assert.Equal(("A part of the game could not be loaded.", false),
            (notice.m_ContextText.Text, notice.m_CancelGo.Node.Active));
        Assert.Empty(GameEntry.UI.GetForms<MainPageUI>());
        // The file must be whole before the next confirmation, or the dialog would only come back.
        mend();
        game.Host.Tap(notice.m_ConfirmGo.Node);
        game.AwaitHome();
        Assert.Empty(GameEntry.UI.GetForms<UICommonDialog>());
    }

    [Fact]
    public void Damaged_generated_files_are_told_at_once_and_made_anew()
    {
        assets.Spoil("generated/DataTables/Item.bytes", Scribble);
        assets.Spoil("generated/DataTables/AssetTable.xml", Scribble);
        using var game = Start();
        // Nothing is mended by the test here: one confirmation must be enough for the game to make
        // the files again, which the item rows then prove.
        game.Host.Tap(game.Await<UICommonDialog>().m_ConfirmGo.Node);
        game.AwaitHome();
        Assert.NotEmpty(GameEntry.DataTable.Rows<DRItem>());
    }

    [Fact]
    public void A_damaged_file_that_nobody_needs_stops_nothing()
    {
        assets.Spoil("assets/build.json", Scribble);
        using var game = Start();
        game.AwaitHome();
    }

    [Fact]
    public void Without_its_own_dialog_the_game_asks_through_the_host()
    {
        var (mend, asked) = (assets.Spoil("assets/layouts/styles.layout"), 0);
        using var game = Start();
        // With the styles spoiled the game can't build its own dialog and calls this instead. The
        // file is mended before true is returned, so the one retry succeeds and asked stays at 1.
        game.App.OfferRetry = _ =>
        {
            asked++;
            mend();
            return true;
        };
        game.AwaitHome();
        Assert.Equal(1, asked);
    }

    [Fact]
    public void A_dialog_that_can_not_be_made_may_be_given_up_or_tried_again()
    {
        using var game = Start();
        game.AwaitHome();
        // Spoiled only after home is reached, so the failure comes during play, where cancelling
        // is possible and leaves just the main page.
        var mend = assets.Spoil("assets/layouts/forms/SettingUI.layout");
        GameEntry.UI.OpenUIForm(UIFormType.SettingUI);
        game.Host.Tap(game.Await<UICommonDialog>().m_CancelGo.Node);
        Assert.True(UIManager.OnlyHasMainDialog());
        GameEntry.UI.OpenUIForm(UIFormType.SettingUI);
        // The file is repaired after the failed opening, and confirming then opens the form
        // without a new request.
        mend();
        game.Host.Tap(game.Await<UICommonDialog>().m_ConfirmGo.Node);
        game.Await<SettingDialog>();
    }

    [Fact]
    public void A_story_scene_that_can_not_be_loaded_leads_home_and_the_cover_goes()
    {
        assets.Spoil("assets/layouts/scenes/StoryScene.layout");
        using var game = Start(StartSteps.ReturningPlayer(UserModel.Status.Story));
        // No dialog is answered on the way: the failed story scene must lead home by itself and
        // take the black cover away.
        game.AwaitHome();
        Assert.DoesNotContain(game.App.Roots, root => root.Name == SceneTransition.Black);
    }

    /// <summary>
    /// Reports the given recovery as if it had happened while loading, so no damaged save is
    /// needed.
    /// </summary>
    private sealed class RecoveredStore : Store
    {
        public RecoveredStore(Recovery how) => Recovery = how;
    }

    [Theory]
    [InlineData(Recovery.FromBackup, "backup")]
    [InlineData(Recovery.StartedAnew, "a new one begins")]
    public void The_player_hears_what_became_of_a_damaged_save(Recovery how, string words)
    {
        using var game = Start(new RecoveredStore(how));
        var notice = game.Await<UICommonDialog>();
        Assert.Contains(words, notice.m_ContextText.Text);
        game.Host.Tap(notice.m_ConfirmGo.Node);
        game.GoHome();
    }

    private sealed class FullDisk : Store
    {
        /// <summary>
        /// Switches the reported trouble on and off while the game runs, without a disk that is
        /// really full.
        /// </summary>
        public bool Full { set => Trouble = value ? SaveTrouble.DiskFull : SaveTrouble.None; }
    }

    [Fact]
    public void The_player_hears_once_that_nothing_can_be_saved_and_when_that_is_over()
    {
        var disk = new FullDisk();
        using var game = Start(disk);
        game.GoHome();
        disk.Full = true;
        var notice = game.Await<UICommonDialog>();
        Assert.Contains("disk", notice.m_ContextText.Text);
        game.Host.Run(1);
        game.Host.Tap(notice.m_ConfirmGo.Node);
        // The trouble lasts on after the confirmation, and the notice must not come back.
        game.Host.Run(2);
        Assert.False(notice.Node.ActiveInTree);
        disk.Full = false;
        game.Host.Run(.5f);
        // The good news may stand in any label on the screen, so all roots are searched and no
        // dialog is awaited.
        Assert.Contains(game.App.Roots.SelectMany(root => root.FindAll<Label>()),
            label => label.Text.Contains("saved again"));
    }
}
