namespace LumoGame;

[NotBuilt]
public sealed class MatchFloatingIconManager : Component
{
    /// <summary>Only there while a level has something to gather.</summary>
    public static MatchFloatingIconManager? Instance => null;

    public int CollectCount => 0;

    public void CheckShowCandy(Candy candy) { }

    public bool IsCollecting(TileCollectManager.TileCollectType type) => false;

    public void ShowFloatingIcon(Tile tile, TileCollectManager.TileCollectType type, List<Tile>? match, int defaultNum) { }

    public void StartColorBombing(Tile tile, int value) { }

    public void AddColorBombingCount(int count, float duration) { }

    public void FinishColorBombing() { }
}
