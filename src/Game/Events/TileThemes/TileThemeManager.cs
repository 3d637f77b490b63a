namespace LumoGame;

public enum TileThemeEnum { Wedding, Luxury, Background }

/// <summary>The looks of pieces and boards.</summary>
[NotBuilt]
public sealed class TileThemeManager : Singleton<TileThemeManager>
{
    public bool FullTile => true;

    public int SelectId => 1;

    /// <summary>Offers show their preview button only while the preview's form exists.</summary>
    public bool HasPreview => false;

    public void SelectItemBg(int id) { }
}
