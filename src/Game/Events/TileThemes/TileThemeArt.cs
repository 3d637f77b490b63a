namespace LumoGame;

/// <summary>The pictures of the themes and backgrounds, by their ids.</summary>
internal static class TileThemeArt
{
    private const int SweetsId = 5;

    private static readonly string[] Colours = ["red", "yellow", "green", "blue", "purple", "orange"];

    public static Sprite Tile(int themeId, int number) => Of(themeId, $"candy-{Colours[number % Colours.Length]}");

    public static Sprite TileBack(int themeId) => Of(themeId, "cell");

    public static Sprite? Background(int id) => AssetUtility.LoadSpriteSync($"Sprites/TileBgIcon/bg{id}");

    private static Sprite Of(int themeId, string picture) => AlbumLooks.Art(themeId switch
    {
        TileThemeManager.luckyspinId => $"events/themes/flowers/{picture}",
        TileThemeManager.VipId => $"events/themes/jewels/{picture}",
        SweetsId => $"events/themes/sweets/{picture}",
        _ => $"parts/{picture}",
    });
}

/// <summary>A patch of board in a theme's pieces.</summary>
public sealed class TileSample : Component
{
    public Image[] Back = [], Icon = [];

    public void Show(int themeId)
    {
        foreach (var back in Back) back.Sprite = TileThemeArt.TileBack(themeId);
        // Every row begins two colours further on, so that no column is of one colour.
        foreach (var (index, icon) in Icon.Index()) icon.Sprite = TileThemeArt.Tile(themeId, index + index / 6 * 2);
    }
}
