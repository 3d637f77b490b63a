namespace LumoGame;

/// <summary>The looks of pieces and boards.</summary>
[NotBuilt]
public sealed class TileThemeManager : Singleton<TileThemeManager>
{
    public bool FullTile => true;

    public int SelectId => 1;
}
