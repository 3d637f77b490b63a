namespace LumoGame;

/// <summary>Settles a level that was left by closing the game.</summary>
[NotBuilt]
public sealed class GameLeveChecker : TSingleton<GameLeveChecker>
{
    private GameLeveChecker() { }

    public void CheckAtInitProxysLast() { }
}

[NotBuilt]
public static class ThreeMatchUtils
{
    public static List<CloudCreaterDirectionType> GetCloudCreaterCanSpawnDirection(CandyLevelTile? record) => [];

    public static void JumpTosThreeMatch(string source, Action? closeAction = null) { }
}

/// <summary>Shows and hides the match-3 game inside the home scene.</summary>
[NotBuilt]
public sealed class TileEntryManager : Component
{
    public static TileEntryManager? Instance => null;

    public static bool InTileGame => false;
}

[NotBuilt]
public sealed class TileGameRewardsHelper : MonoSingleton<TileGameRewardsHelper>
{
    public static bool isProcessing => false;
}
