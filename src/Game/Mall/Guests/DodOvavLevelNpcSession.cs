namespace LumoGame;

/// <summary>Two customers of the mall who visit a level.</summary>
[NotBuilt]
public sealed class DodOvavLevelNpcSession
{
    public IReadOnlyList<int> npcIds => [];

    public bool Closed => false;

    /// <summary>Stamps are still flying to the customers' cards.</summary>
    public bool HasPendingCollections => false;

    public void BeginOperation() { }

    public void Freeze() { }

    public void Close() { }

    /// <summary>How many waiting stamps may go onto a board at rest now.</summary>
    public int TakeStableBudget() => 0;

    public void PlaceStamps(int maximum, bool playSpawnAnimation, int spawnChancePercent) { }
}
