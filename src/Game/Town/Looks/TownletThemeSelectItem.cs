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
        (ThemeId, Lock.Active, Node.Name) = (skinId, locked, $"Look{skinId}");
        Img_Preview.Sprite = TownLetBuildingTheme.Of(skinId).PreViewSprite;
        (Text_Index.Node.Parent!.Active, Text_Index.Text) = (volumeId > 0, $"{volumeId}");
        if (Row is not { } row) return;
        Text_Index.Color = row.VolColor;
        (Text_Name.Text, Text_Name.Color) = (row.ThemeName.ToLocalizedString(), row.NameOutlineColor);
    }
}
