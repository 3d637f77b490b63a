namespace LumoGame;

/// <summary>A won level as the events hear of it. The player's level has risen already.</summary>
/// <param name="Difficulty">The level's difficulty, one of <see cref="LevelPosition"/>.</param>
/// <param name="Collected">The pieces that the level has counted for the collect event.</param>
/// <param name="GuestStamps">"guest:stamps, …" of the mall's guests who looked in; none if nobody did.</param>
public sealed record WonLevel(int Level, int Difficulty, int Collected, bool Doubled, string? GuestStamps = null)
{
    public int Factor => Doubled ? 2 : 1;
}

/// <summary>Shows at home what was booked with a win, and calls back when the next thing may come.</summary>
public delegate void GainShow(Action done);

/// <summary>The order in which the events book a win, and in which their dialogs queue up at home.</summary>
public enum EventTurn { Pass, PiggyBank, CoinRush, Streak, Storm, Collect, Race, LightBall, Weekly, Photo, Last }

/// <summary>
/// How a feature takes part in levels. Every class that implements this is found by itself and made once a game.
/// </summary>
public interface ILevelEvent
{
    EventTurn Turn => EventTurn.Last;

    /// <summary>Its show has the screen to itself, before those that play side by side.</summary>
    bool ShowsAlone => false;

    /// <summary>What the next win brings twice while rewards are doubled; none if it brings nothing.</summary>
    Sprite? DoubledGain => null;

    /// <summary>A level's play begins, also after "try again".</summary>
    void BeginLevel() { }

    /// <summary>Says what it changes about a try that begins now. It is asked whenever that is of interest.</summary>
    void AddTo(LevelPerks perks) { }

    /// <summary>
    /// Records, grants and saves all that the win brings, inside this call. The show that it returns may never play:
    /// the game can be closed first.
    /// </summary>
    GainShow? BookWin(WonLevel win);

    void BookLoss() { }

    /// <summary>The same at the next start, for a level in which the game was closed.</summary>
    void BookAbandoned() => BookLoss();

    /// <summary>A milestone has opened the feature with that number in the table.</summary>
    void Introduce(int opened) { }

    /// <summary>A saved game takes the place of this one, and has come to that level.</summary>
    void GoOnAt(int level) { }

    /// <summary>The hub has come back. What it shows now holds up all else, until it calls back.</summary>
    void ComeHome(bool won, Action done) => done();

    /// <summary>At home after a win, when every show has ended. Nobody waits for these dialogs.</summary>
    void OpenDialogs() { }
}
