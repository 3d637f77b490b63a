/*
 * Turns album records and table rows into what the screen shows. Text keys are computed from ids,
 * pictures are fetched by paths under art/, and colours come from a town look or from the page's
 * own colour. The Show methods write straight into the labels and images they are given and keep
 * no state, so a caller must call them again after a change.
 */
namespace LumoGame;

/// <summary>The pictures, words and colours of what the album holds.</summary>
public static class AlbumLooks
{
    // A card's name and the line below it follow its page's title in the dictionary.
    private const int FirstText = 410000, TextsOfPage = 100, TextsOfCard = 10, FirstItemName = 510000;

    public static Sprite Art(string path) => App.Current.Sprites.Get("art/" + path);

    /// <summary>
    /// Card 123 has its name at 410000 + 1230 = 411230 and its line at 411231, in the hundred that
    /// page 12 begins with its title at 411200.
    /// </summary>
    public static string NameKey(this Card card) => $"{FirstText + card.cardId * TextsOfCard}";

    public static string LineKey(this Card card) => $"{FirstText + card.cardId * TextsOfCard + 1}";

    public static string NameKey(this Theme theme) => $"{FirstText + theme.themeId * TextsOfPage}";

    public static string NameKey(this DRCardPack pack) => $"{FirstItemName + pack.Id}";

    /// <summary>A volume is named after the town's look that it brings.</summary>
    public static DRTownTheme? TownLook(this Volume volume) =>
        GameEntry.DataTable.Row<DRTownTheme>(volume.townletSkinId);

    /// <summary>
    /// Falls back to the name saved with the volume when the table has no row for its look.
    /// </summary>
    public static string Title(this Volume volume) =>
        volume.TownLook()?.ThemeName.ToLocalizedString() ?? volume.volumeName;

    public static Sprite GetCardSprite(this Card card) => Art(card.cardPicture);

    /// <summary>
    /// Null when the table has no row for the page, since the cover is not part of the saved copy.
    /// </summary>
    public static Sprite? GetThemeSprite(this Theme theme) =>
        GameEntry.DataTable.Row<DRCardTheme>(theme.themeId) is { } row ? Art(row.Cover) : null;

    public static Sprite? GetVolumePreviewSprite(this Volume volume) =>
        GameEntry.DataTable.Row<DRCardVolume>(volume.volumeId) is { } row ? Art(row.Cover) : null;

    /// <summary>
    /// Without a look the label gets the saved name and keeps whatever colours it had.
    /// </summary>
    public static void ShowTitle(this Volume volume, Label label)
    {
        label.Text = volume.Title();
        volume.TownLook()?.ShowName(label);
    }

    /// <summary>
    /// The label needs both a Gradient and an Outline beside it; both are used without a null
    /// check.
    /// </summary>
    public static void ShowName(this DRTownTheme look, Label label)
    {
        label.Text = look.ThemeName.ToLocalizedString();
        var gradient = label.Get<Gradient>()!;
        gradient.TopColor = look.NameTopColor;
        gradient.BottomColor = look.NameBottomColor;
        label.Get<Outline>()!.OutlineColor = look.NameOutlineColor;
    }

    public static void ShowRibbon(this Theme theme, Image ribbon, Label title)
    {
        // Red and any unlisted colour share the last case.
        var (cloth, rim) = theme.themeColor switch
        {
            DecorationColor.Green => ("interface/ribbon-leaf", 0x1D6210),
            DecorationColor.Purple => ("interface/ribbon-violet", 0x3B1B8C),
            DecorationColor.Blue => ("interface/ribbon-aqua", 0x0A5674),
            _ => ("parts/ribbon", 0x7D0F47),
        };
        ribbon.Sprite = Art(cloth);
        title.TextKey = theme.NameKey();
        title.Get<Outline>()!.OutlineColor = rim.ToColor();
    }

    public static Color GetFontOutColor(DecorationColor color) => color switch
    {
        DecorationColor.Red => 0xC83A4A.ToColor(),
        DecorationColor.Green => 0x158A0C.ToColor(),
        DecorationColor.Blue => 0x3286B1.ToColor(),
        DecorationColor.Purple => 0xAA39D4.ToColor(),
        _ => Color.White,
    };

    public static void ShowRewards(this RewardItemCell[] cells, string rewards) =>
        cells.Show(ItemManager.String2RewardList(rewards), numberOnly: true);
}
