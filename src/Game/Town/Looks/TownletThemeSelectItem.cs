/*
 * Fills one card of the carousel from a skin id and its volume; the panel that owns the cards
 * calls Init whenever it shows, and reads ThemeId and Row back when a card is chosen.
 */
namespace LumoGame;

/// <summary>The card of one look of the town.</summary>
public sealed class TownletThemeSelectItem : Component
{
    public Node root = null!, Lock = null!, InUse = null!;
    public Image Img_Preview = null!;
    public Label Text_Name = null!, Text_Index = null!;

    public int ThemeId { get; private set; }

    public DRTownTheme? Row => GameEntry.DataTable.Row<DRTownTheme>(ThemeId);

    public void Init(int skinId, int volumeId, bool locked)
    {
        // Comes first, because Row is looked up by this id.
        ThemeId = skinId;
        Lock.Active = locked;
        Node.Name = $"Look{skinId}";
        Img_Preview.Sprite = TownLetBuildingTheme.Of(skinId).PreViewSprite;
        Text_Index.Node.Parent!.Active = volumeId > 0;
        Text_Index.Text = $"{volumeId}";
        // Without a row the name and both text colours stay as they were.
        if (Row is not { } row) return;
        Text_Index.Color = row.VolColor;
        Text_Name.Text = row.ThemeName.ToLocalizedString();
        Text_Name.Color = row.NameOutlineColor;
    }
}
