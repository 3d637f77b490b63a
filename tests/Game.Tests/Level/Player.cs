namespace Game.Tests.Level;

/// <summary>What a player owns; a restart must not change it.</summary>
public sealed record Standing(int Level, int Lives, int Coins, int Diamonds, int Losses);

/// <summary>A visitor who may close the game at any time, and bears no error in the log.</summary>
public sealed class Player(Action<HeadlessHost>? launched = null, string situation = "")
    : Visitor(launched, situation), IDisposable
{
    public Player(string situation) : this(null, situation) { }

    public Standing Standing =>
        new(PuzzleMatchManager.CurrentLevel, User.LiveCount, User.CoinCount, User.DiamondCount,
            PuzzleMatchManager.FailTime);

    private static UserModel User => ProxyManager.userProxy.Model;

    /// <summary>A level that a tap on its upper left corner wins.</summary>
    public static CandyLevel OneTapLevel()
    {
        var level = BoardText.Parse("r r b / g y b / g y y");
        level.goals = [new CollectCandyGoal { candyType = CandyColor.Red, amount = 2 }];
        return level;
    }

    /// <summary>Closes the window, or loses the game without a warning, and starts it again.</summary>
    public void Restart(bool crash = false, string situation = "")
    {
        if (!crash) Board.App.Quit();
        Dispose();
        Launch(situation);
    }

    public void Dispose()
    {
        var errors = Board.Errors;
        Board.Dispose();
        Assert.None(errors);
    }
}
