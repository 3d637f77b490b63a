namespace LumoGame;

/// <summary>
/// How an event takes its turns in <see cref="GroupA"/>. Its class is found by itself and made once a game.
/// </summary>
public interface IRotatedEvent
{
    /// <summary>One of <see cref="ActivityName"/>.</summary>
    string Name { get; }

    /// <summary>Its own record says that it was started.</summary>
    bool IsEnable { get; }

    /// <summary>The player has nothing left to finish or claim; until then it keeps the turn past its time.</summary>
    bool CanEndActivity { get; }

    /// <summary>Reads the record, as the game starts.</summary>
    void Load();

    void Start();

    /// <summary>Its time is over while it can't end yet. The player may be anywhere, also in a level.</summary>
    void Close() { }

    void End();

    /// <summary>At home while it runs, after a level or the game's start: queues its news and invitations.</summary>
    void ShowDialogs();

    /// <summary>At home after its time: queues what the player has still to finish or claim.</summary>
    void ShowResult();
}
