/*
 * Runs the account tests against a PlainServer and adds two of its own, on configuration answers
 * full of nulls and on sessions that the server has lost. Prepare gives the game the server's
 * address, and the sealed classes at the end choose how that server behaves.
 */
namespace Game.Tests.Online;

/// <summary>The player's account on a server that knows only what was agreed.</summary>
public abstract class PlainServerTests : AccountTests, IDisposable
{
    private protected abstract PlainServer Server { get; }

    /// <summary>
    /// Null stands both for no account and for one that has no progress yet.
    /// </summary>
    private protected override int? AccountLevel => (int?)Server.ProgressOf("facebook", "local-1")?["ThreeMatchLevel"];

    void IDisposable.Dispose()
    {
        // The game is closed before the server it talks to. Unknown is read last, so that it
        // covers the whole test.
        Dispose();
        Server.Dispose();
        Assert.None(Server.Unknown);
    }

    protected override void Prepare(GameHost game) => Server.Welcome(game);

    [Fact]
    public void Configuration_is_taken_over_with_all_that_it_leaves_out()
    {
        var offer = new ServerLocalizationModel { id = 7, text = "Buy one" };
        Server.Configuration["/a/gb/open/localization"] =
            """{"localization":[null,{"id":6,"text":null},{"id":7,"text":"Buy two","map":null}]}""";
        Server.Configuration["/a/gb/open/system/time"] = """{"timestamp":1900000000}""";
        ServerLocalizationHelper.RequestLocalization();
        VipServerTimeManager.Instance.RequestServerTS();
        Settle();
        // The offer was made before the request and still shows "Buy two", so its text is looked
        // up by id when read.
        Assert.Equal(("Buy two", 1900000000), (offer.LocalizationTxt, VipServerTimeManager.Instance.GetServerTimeStamp()));
    }

    [Fact]
    public void A_lost_session_is_renewed_unasked_and_refused_progress_goes_with_the_next_upload()
    {
        Play(SignIn);
        Leave(level: 8);
        Assert.Equal((true, 8, 8), State);

        // The renewal itself now fails, so level 9 stays on the device and the server keeps 8.
        Server.SignInIsDown = true;
        Leave(level: 9);
        Assert.Equal((true, 9, 8), State);

        Server.SignInIsDown = false;
        Server.ProofsAreSpent = true;
        Leave(level: 9);
        Play("wait 1");
        Assert.Equal(((true, 9, 8), false), (State, IsOpen(UIFormType.LoginFailDialog)));

        Server.ProofsAreSpent = false;
        Leave(level: 10);
        Assert.Equal((true, 10, 10), State);

        void Leave(int level)
        {
            // With the session forgotten, the upload on pausing is refused, and the game has to
            // sign in again by itself.
            Server.ForgetSession();
            Apply($"level {level}");
            game.App.Pause(true);
            Settle();
        }
    }
}

public sealed class TokenServerTests : PlainServerTests
{
    /// <summary>
    /// This initializer runs before the base constructors, so Server exists even if Prepare is
    /// called from one.
    /// </summary>
    private protected override PlainServer Server { get; } = new();
}

public sealed class TokenlessServerTests : PlainServerTests
{
    /// <summary>
    /// Without tokens the server also keeps the status at 200 when nobody is signed in, so only
    /// error_code tells the game.
    /// </summary>
    private protected override PlainServer Server { get; } = new() { GivesTokens = false, TellsNulls = true };
}
