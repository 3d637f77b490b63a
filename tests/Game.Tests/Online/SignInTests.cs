/*
 * Plays signing in, choosing between two games, signing out and deleting an account in a headless
 * game with a local server and local identities. The tests drive the game by Play scripts and then
 * compare State: whether the player is signed in, the level on the device and the level in the
 * account. A game that is not told otherwise stands at level 7 with no account, hence the frequent
 * (false, 7, null). SignInToldTwiceTests inherits these tests, so what they expect must also hold
 * when the identity service answers twice.
 */
using GameNet;

namespace Game.Tests.Online;

public class SignInTests : AccountTests
{
    /// <summary>
    /// Asks the server itself and not the game, so State shows what was really saved. It looks only
    /// at the first local identity, the one behind Account1, and is null while that one has no
    /// account.
    /// </summary>
    private protected override int? AccountLevel =>
        LocalServer.Instance.Accounts.LevelOf(FacebookLoginManager.TypeText, LocalIdentity.IdentityOf(0).UserId);

    [Fact]
    public void The_hub_shows_how_far_the_chosen_game_has_come()
    {
        StartAs("account 42, tasks 2");
        game.Play($"{SignIn}, tap Saved/Keep, wait 3");
        Assert.True(UIManager.TryGetMainPageUI(out var hub));
        Assert.Equal(0, hub.TaskBtn.Progress.Shown);
    }

    /// <summary>
    /// The first sign-in only serves to find where the button of the dialog lies. The game is then
    /// started anew, and the same place is tapped 20 times, .6 seconds apart, which makes 12
    /// seconds. The slow server answers after about four, so taps fall both before the dialog comes
    /// up and after, and none of them may close it.
    /// </summary>
    [Theory]
    [InlineData("Own/Keep")]
    [InlineData("Saved/Keep")]
    public void Taps_that_are_under_way_when_two_games_come_up_choose_none(string answer)
    {
        StartAs("account 42");
        game.Play(SignIn);
        var place = HeadlessHost.MiddleOf(Host.Named(answer));
        StartAs("account 42");
        game.Play("tap SettingBtn, tap fbLoginButton, until Account1, wait 1, service Server Slow, tap Account1");
        for (var tap = 0; tap < 20; tap++)
        {
            Host.Tap(place);
            Host.Run(.6f);
        }
        Assert.True(IsOpen(UIFormType.LoginReplaceUserDataDialog));
    }

    [Theory]
    [InlineData("chapter 2", 1, SceneType.StoryScene)]
    [InlineData("chapter 4, tasks 10", 2, SceneType.ChapterFinishScene)]
    public void An_account_that_stood_in_a_story_or_a_show_leads_into_it_with_no_dialog_on_top(string place,
        int status, SceneType scene)
    {
        StartAs(place);
        Player.Model.status = (UserModel.Status)status;
        Apply("account 42");
        // The device's own status is changed after the account has been made, so the scene that
        // follows can only come from the saved game.
        Player.Model.status = UserModel.Status.DressUp;
        game.Play($"{SignIn}, tap Saved/Keep, wait 3");
        Assert.Equal((scene, 0),
            (MainController.CurSceneType, GameEntry.UI.GetForms<BaseDialog>().Length));
    }

    [Fact]
    public void Cancelling_the_choice_opens_nothing_and_binds_nobody()
    {
        game.Play("tap SettingBtn, tap fbLoginButton, until Account1, wait 1, key Escape, wait 1");
        Assert.Equal(((false, 7, null), false), (State, IsOpen(UIFormType.LoginFailDialog)));
    }

    /// <summary>
    /// While the service is waited for, the veil is up and Escape does not reach the settings
    /// beneath it, which stay open. The veil has to go in both cases, whether the account list or
    /// the failure notice ends the wait.
    /// </summary>
    [Theory]
    [InlineData("Slow", "until Account1")]
    [InlineData("Silent", "until LoginFailDialog")]
    public void A_slow_service_covers_the_game_until_it_answers_or_is_given_up(string state, string end)
    {
        game.Play($"service SignIn {state}, tap SettingBtn, tap fbLoginButton, wait 1, key Escape, wait 1");
        Assert.Equal((true, true), (UIManager.IsLoading, IsOpen(UIFormType.SettingUI)));
        game.Play(end);
        Assert.False(UIManager.IsLoading);
    }

    /// <summary>
    /// Whatever the trouble, the player stays signed out at level 7, no account is made and the
    /// veil is gone when the notice shows.
    /// </summary>
    [Theory]
    [InlineData("service Server Failing")]
    [InlineData("service Server Empty")]
    [InlineData("service Server Silent")]
    [InlineData("offline")]
    public void A_server_that_lets_the_player_down_leaves_a_notice_and_no_veil(string trouble)
    {
        game.Play($"{trouble}, {SignIn}, until LoginFailDialog");
        Assert.Equal(((false, 7, null), false), (State, UIManager.IsLoading));
    }

    /// <summary>
    /// Each case spoils one value in the server's file. The comma after some of the numbers keeps
    /// the 1 from matching the start of a longer number such as 10. If the good text were not
    /// found, nothing would be spoilt and the notice would not come, so the pairs must follow the
    /// format of the file.
    /// </summary>
    [Theory]
    [InlineData("\"coin\":1850", "\"coin\":-1")]
    [InlineData("\"ChapterID\":1,", "\"ChapterID\":4711,")]
    [InlineData("\"FinishTaskIDs\":[]", "\"FinishTaskIDs\":[-5]")]
    [InlineData("\"CurrentCharacterID\":1,", "\"CurrentCharacterID\":4711,")]
    [InlineData("\"ThreeMatchLevel\":42", "\"ThreeMatchLevel\":0")]
    [InlineData("\"status\":0", "\"status\":3")]
    public void Progress_that_the_game_cannot_go_on_from_is_refused_whole(string good, string bad)
    {
        Apply("account 42 1850");
        var file = Path.Combine(game.App.DataFolder, "local-server.json");
        File.WriteAllText(file, File.ReadAllText(file).Replace(good, bad));
        game.Play($"{SignIn}, until LoginFailDialog");
        // The device keeps its own level 7 and 320 coins; nothing of the account's level 42 and
        // 1850 coins may have been taken over.
        Assert.Equal((false, 7, 320), (Player.IsLoginUser, PuzzleMatchManager.CurrentLevel, Player.Model.CoinCount));
    }

    /// <summary>
    /// The hat may lie in an object or in a JSON text inside ResourcePath. A text that is cut off
    /// or is a plain path yields no hat, but the dress is still read, and ResourcePath ends up
    /// empty in all four cases.
    /// </summary>
    [Theory]
    [InlineData("""{"dressSkin":"silk","whole":{"hatSkin":"boater"}}""", "boater")]
    [InlineData("""{"dressSkin":"silk","ResourcePath":"{\"hatSkin\":\"boater\"}"}""", "boater")]
    [InlineData("""{"dressSkin":"silk","ResourcePath":"{\"hatSkin\":\"boa"}""", "")]
    [InlineData("""{"dressSkin":"silk","ResourcePath":"Figures/teo"}""", "")]
    public void A_look_is_read_from_old_accounts_and_survives_a_spoilt_text(string json, string hat)
    {
        var look = SavedRecord.Read<CharactersDicItem>(json)!.ToCharacter();
        Assert.Equal(("silk", hat, ""), (look.dressSkin, look.hatSkin, look.ResourcePath));
    }

    [Fact]
    public void An_old_account_without_a_game_takes_the_one_on_the_device()
    {
        // Signing in at the server directly makes an account that holds no game. The player is
        // then not asked to choose: level 7 of the device becomes that of the account.
        LocalServer.Instance.Accounts.SignIn(
            new() { login_type = FacebookLoginManager.TypeText, account_token = LocalIdentity.IdentityOf(0).Token });
        game.Play(SignIn + ", wait 2");
        Assert.Equal((true, 7, 7), State);
    }

    /// <summary>
    /// Signing out needs the save to succeed. With the failing server the player stays signed in,
    /// with level 9 on the device and 7 in the account; with the slow one the account has reached 9
    /// by the time the player is out.
    /// </summary>
    [Fact]
    public void A_new_run_signs_in_unasked_and_signing_out_saves_first()
    {
        game.Play(SignIn);
        Restart();
        Host.Run(.5f);
        Assert.Equal((true, 7, 7), State);
        game.Play("level 9, service Server Failing, tap SettingBtn, tap logOutButton, wait 3");
        Assert.Equal((true, 9, 7), State);
        game.Play("service Server Slow, tap logOutButton, wait 1");
        Assert.True(UIManager.IsLoading);
        game.Play("until fbLoginButton");
        Assert.Equal(((false, 9, 9), false), (State, UIManager.IsLoading));
    }

    [Fact]
    public void A_session_that_the_server_has_forgotten_is_renewed()
    {
        game.Play(SignIn + ", level 8");
        // Ends the session behind the game's back. The pause then makes the game save, the refusal
        // makes it sign in again, and level 8 still has to reach the account.
        LocalServer.Instance.Accounts.SignOut(Player.Model.loginUserID);
        game.App.Pause(true);
        Host.Run(.5f);
        Assert.Equal((true, 8, 8), State);
    }

    [Fact]
    public void A_refusal_that_comes_after_the_player_has_left_is_nobodys()
    {
        // The slow server holds back the refusal of the save until the player has signed out. Six
        // seconds are longer than its delay of about four, so the refusal has come in by the time
        // the dialog is looked for.
        game.Play(SignIn + ", service Server Slow");
        LocalServer.Instance.Accounts.SignOut(Player.Model.loginUserID);
        game.App.Pause(true);
        game.Play($"service Server Working, {SignOut}, wait 6");
        Assert.Equal(((false, 7, 7), false), (State, IsOpen(UIFormType.LoginFailDialog)));
    }

    /// <summary>
    /// Two sign-ins are begun with different accounts, and each is answered 45 seconds late, so
    /// waiting 60 covers both. Only one may be accepted. State looks at the account of Account1,
    /// and its null shows that the earlier attempt left nothing on the server.
    /// </summary>
    [Fact]
    public void Who_signs_in_again_before_a_slow_service_has_answered_is_signed_in_once()
    {
        var (services, accepted) = (OutsideServices.Instance, 0);
        services.Identity = Stranger.As(Manner.AnswersLate, services.Identity);
        foreach (var account in new[] { "Account1", "Account2" })
        {
            UserLoginEngine.Instance.Login(LoginEngineType.LoginEngineTypeFaceBook, UserLoginEngine.FromSettings,
                () => accepted++);
            game.Play($"tap {account}, wait 1");
        }
        game.Play("wait 60");
        Assert.Equal((1, (true, 7, null)), (accepted, State));
    }

    /// <summary>
    /// The answer comes after 45 seconds, when the level is already running. The choice between the
    /// two games must not open over it.
    /// </summary>
    [Fact]
    public void A_service_that_answers_in_a_level_does_not_disturb_it()
    {
        var services = OutsideServices.Instance;
        services.Identity = Stranger.As(Manner.AnswersLate, services.Identity);
        game.Play($"account 42 1850, {SignIn}, key Escape, wait 1, start, wait 60");
        Assert.Equal((true, false), (TileEntryManager.InTileGame, IsOpen(UIFormType.LoginReplaceUserDataDialog)));
    }

    /// <summary>
    /// The first tap on Delete comes without the tick and the second meets a failing server; after
    /// both the account is still there. Only the third deletes, and then the device is back at
    /// level 1 too, which the restart confirms from what was stored.
    /// </summary>
    [Fact]
    public void Deleting_needs_the_tick_and_the_server_and_then_leaves_nothing()
    {
        game.Play(SignIn + ", tap deleteButton, wait 1");
        Host.Tap("Delete");
        game.Play("wait 1, service Server Failing, tap Check, tap Delete, wait 3");
        Assert.Equal(((true, 7, 7), true), (State, IsOpen(UIFormType.CloseAccountTipDialog)));
        game.Play("service Server Working, tap Delete, until btnGotIt");
        Assert.Equal((false, 1, null), State);
        game.App.Quit();
        game = game.Restart().Enter();
        Assert.Equal((SceneType.StoryScene, 1), (MainController.CurSceneType, PuzzleMatchManager.CurrentLevel));
    }

    /// <summary>
    /// The guest's identity lasts through a restart of the same install, while StartAs begins a new
    /// one and so has to lead to another user.
    /// </summary>
    [Fact]
    public void Guests_of_two_installs_have_two_accounts()
    {
        var first = SignInAsGuest();
        Restart();
        Assert.Equal(first, SignInAsGuest());
        StartAs("");
        Assert.NotEqual(first, SignInAsGuest());

        string SignInAsGuest()
        {
            var accepted = false;
            UserLoginEngine.Instance.Login(LoginEngineType.LoginEngineTypeGuest, UserLoginEngine.FromSettings,
                () => accepted = true);
            Assert.True(Host.RunUntil(() => accepted, 1));
            return Player.Model.loginUserID;
        }
    }

    [Fact]
    public void The_platforms_own_sign_in_needs_a_provider_and_forgets_a_revoked_user()
    {
        static void SignIn() =>
            UserLoginEngine.Instance.Login(LoginEngineType.LoginEngineAppleID, UserLoginEngine.FromSettings);

        // Without a provider the request ends quietly, with no dialog, not even a notice of
        // failure.
        SignIn();
        Host.Run(1);
        Assert.Empty(GameEntry.UI.GetForms<BaseDialog>());

        var provider = new LocalIdentity(AppleLoginManager.TypeText);
        OutsideServices.Instance.PlatformIdentity = provider;
        SignIn();
        game.Play("tap Account2, wait 2");
        Assert.Equal(("apple", "local-2"), (Player.Model.loginType, PrefsUtils.GetString("AppleUserId")));
        Assert.Equal(7, LocalServer.Instance.Accounts.LevelOf("apple", "local-2"));

        // Revoking comes from the provider's side, and the game has to drop the stored id by
        // itself.
        provider.Revoke();
        Assert.False(game.App.Store.Has("AppleUserId"));
    }

    /// <summary>
    /// The reward is 300, so 5 diamonds become 305. Three quick taps, two on Claim and one on the
    /// close button, must not pay it again, which would give 605.
    /// </summary>
    [Fact]
    public void The_reward_is_paid_once_however_its_buttons_are_hit()
    {
        game.Play("diamonds 5, open LoginRewardDialog, wait 1");
        foreach (var button in (string[])["Claim", "Claim", "CloseButton"]) Host.Tap(button);
        Assert.Equal(305, Player.Model.DiamondCount);
        game.Play("gone LoginRewardDialog");
    }
}
