namespace LumoGame;

[NotBuilt]
public sealed class CollectEntry : EventEntry<CollectEntry>
{
    /// <summary>Pops the picture of what is being collected, for a few seconds.</summary>
    public void ShowActivityIcon() { }
}
