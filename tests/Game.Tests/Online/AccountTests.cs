/*
 * Plays whole sessions of the game against an account server and checks what is left of the
 * player's progress and looks after signing in, signing out, a wipe, a restart or a deletion. Acts
 * are written as comma-separated scripts, and Play gives them to the game one by one, letting the
 * web requests finish after each. State sets the running game beside what the server has saved,
 * which a derived class reads in its own way, so the same tests serve for different servers.
 */
namespace Game.Tests.Online;

/// <summary>What an account must do, whoever has written the server.</summary>
public abstract class AccountTests() : HomeGame("level 7, coins 320")
{
    private protected const string
        Choose = "tap fbLoginButton, tap Account1, wait 1.5",
        SignIn = "tap SettingBtn, " + Choose,
        SignOut = "tap logOutButton, until fbLoginButton";

    private const int Bystander = 32, Upstairs = 202;

    private protected static UserProxy Player => ProxyManager.userProxy;

    /// <summary>The level that the server holds for the first account.</summary>
    private protected abstract int? AccountLevel { get; }

    /// <summary>
    /// Bound and Level come from the running game and Saved from the server, so (false, 1, 23) is a
    /// fresh game beside an account that still stands at level 23.
    /// </summary>
    private protected (bool Bound, int Level, int? Saved) State =>
        (Player.IsLoginUser, PuzzleMatchManager.CurrentLevel, AccountLevel);

    [Fact]
    public void Progress_and_every_look_come_back_at_the_launch_page_after_the_game_was_wiped()
    {
        Play(SignIn);
        Apply("level 23, coins 999");
        var friend = Player.GetCharacter(Bystander);
        friend.hatSkin = "boater";
        friend.scarfSkin = "wool";
        friend.eyelashSKin = "long";
        Player.GetCharacter(Upstairs).roomSkins["wall"] = "roses";
        Play("cheat wipe, wait .1, until playButton");
        Assert.Equal((false, 1, 23), State);

        Play(Choose + ", tap Saved/Keep, wait 1, gone fbLoginButton");
        game.GoHome();
        Assert.Equal(((true, 23, 23), 999), (State, Player.Model.CoinCount));
        // The character is fetched again so that the check reads what came back from the account,
        // not the object that was written to before the wipe.
        friend = Player.GetCharacter(Bystander);
        Assert.Equal(("boater", "wool", "long", "roses"),
            (friend.hatSkin, friend.scarfSkin, friend.eyelashSKin, Player.GetCharacter(Upstairs).roomSkins["wall"]));
        Assert.True(GameEntry.Setting.GetBool(Constant.Setting.EULA));
    }

    /// <summary>
    /// The account is left at level 42 with 1850 coins, then the signed-out game is set to level 7,
    /// 320 coins and 2 losses. Own overwrites the account, so 7 is saved. Saved replaces the local
    /// game, and its losses drop to 0. Escape leaves both as they were and the player signed out.
    /// </summary>
    [Theory]
    [InlineData("tap Own/Keep", true, 7, 320, 2, 7)]
    [InlineData("tap Saved/Keep", true, 42, 1850, 0, 42)]
    [InlineData("key Escape", false, 7, 320, 2, 42)]
    public void Of_two_games_the_chosen_one_goes_on(string answer, bool bound, int level, int coins, int losses,
        int saved)
    {
        Play($"{SignIn}, level 42, coins 1850, {SignOut}, level 7, coins 320, losses 2, {Choose}, {answer}, wait 3");
        Assert.Equal(((bound, level, saved), coins, losses),
            (State, Player.Model.CoinCount, PuzzleMatchManager.CurrentLevelFailTime));
        // Taking over another game must not leave a second main page open.
        Assert.Single(GameEntry.UI.GetForms<MainPageUI>());
    }

    [Fact]
    public void A_new_run_goes_on_with_the_account_until_it_is_left()
    {
        Play(SignIn);
        Restart("level 8");
        // Pausing is what sends the progress here. It is called directly, not through Play, so
        // Settle has to follow before the server's level is read.
        game.App.Pause(true);
        Settle();
        Assert.Equal((true, 8, 8), State);
        Play($"level 9, tap SettingBtn, {SignOut}");
        Assert.Equal((false, 9, 9), State);
    }

    [Fact]
    public void A_deleted_account_is_gone()
    {
        Play(SignIn + ", tap deleteButton, wait 1, tap Check, tap Delete, tap btnGotIt, wait .1, until playButton");
        Assert.Equal((false, 1, null), State);
    }

    [Theory]
    [InlineData(5, "talk 5a03, wait 1, talk 5a06, wait 1, talk 5b02, wait 1")]
    [InlineData(7, "talk 7a08, wait 1, talk 7b01, wait 5")]
    public void The_looks_of_all_chapters_stay_with_the_account_on_this_device_and_on_another(int chapter, string talks)
    {
        StartAs($"mixed-looks 3, chapter {chapter}, level 60, losses 2, kept cake");
        var chosen = Seen();
        Play($"{SignIn}, {SignOut}, {Choose}, tap Saved/Keep, wait 1, gone fbLoginButton");
        game.GoHome();
        Assert.Equal((true, 2), (StoryMemory.IsKept("cake"), PuzzleMatchManager.CurrentLevelFailTime));
        Assert.Equal(chosen, Seen());

        // After the wipe nothing local is left to compare with, so equal looks can only have come
        // from the account.
        Play($"cheat wipe, wait .1, until playButton, {Choose}, tap Saved/Keep, wait 1, gone fbLoginButton");
        game.GoHome();
        Assert.Equal(chosen, Seen());

        // At home and in the story, and home again.
        string Seen()
        {
            // Chapter 7 gives three pictures, one at home and one after each of its two waits.
            // Chapter 5 has three waits and gives four.
            List<string> seen = [Clothes()];
            game.Play("enter-story");
            foreach (var act in talks.Split(", "))
            {
                game.Play(act);
                if (act.StartsWith("wait")) seen.Add(Clothes());
            }
            // The scene is set back to dressing up before the restart, so that each call of Seen
            // ends at home, where the next one begins.
            Player.SetSceneStatus(UserModel.Status.DressUp);
            Host.Step();
            Restart();
            return string.Join('\n', seen);
        }
    }

    /// <summary>
    /// Writes a line for each person and slot, skipping people whose skeleton is not alive. The
    /// lines follow the order of the node tree, so two texts match only if the same people stand in
    /// the same order.
    /// </summary>
    private string Clothes() => string.Join('\n',
        from root in game.App.Roots
        from person in root.FindAll<MixAndMatchSkinBaseManager>()
        where person.skeletonAnimation.Alive()
        from slot in (string[])["hair-back", "top", "bottom", "dress", "coat", "shoes"]
        select $"{person.Node.Name} {slot}: {Worn(person.skeletonAnimation!, slot)}");

    /// <summary>
    /// The callback leaves the piece in a local variable. Should it be called more than once the
    /// last piece counts, and if it is not called the text stays empty.
    /// </summary>
    private static string Worn(Figure figure, string slot)
    {
        var worn = "";
        figure.PictureLike(slot, piece => worn = piece);
        return worn;
    }

    /// <summary>Waits after each act until the server has answered.</summary>
    private protected void Play(string acts)
    {
        // The separator is a comma with a space, so a comma alone would stay inside an act.
        foreach (var act in acts.Split(", "))
        {
            game.Play(act);
            Settle();
        }
    }

    /// <summary>The game's clock stands meanwhile, however busy the machine is.</summary>
    private protected void Settle() => Host.Await(static () => GameEntry.WebRequest.Waiting == 0, frame: 0);
}
