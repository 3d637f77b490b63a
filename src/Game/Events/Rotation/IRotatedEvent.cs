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
    bool CanEnd { get; }

    /// <summary>The player has finished it, so that it ends at the next midnight.</summary>
    bool IsEarly => false;

    /// <summary>Reads the record, unless it has been read. Comes before every look at the event.</summary>
    void Load(bool atAppStart);

    /// <summary>Brings a record from before the rotation up to date; true if it was one, and is to run now.</summary>
    bool Migrate() => false;

    void Start();

    void End();

    /// <summary>The clock has gone far back, and the turn counts from now.</summary>
    void Redate() { }

    /// <summary>At home, while it is enabled: queues its invitation, reminder or result.</summary>
    void ShowDialogs(GroupA rotation);
}
