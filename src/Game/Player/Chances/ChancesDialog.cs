namespace LumoGame;

/// <summary>What can be drawn, and how likely it is. A card has stars in place of a name.</summary>
public sealed record ChanceLine(Sprite Picture, string Name, string Chance, int Stars = 0);

/// <param name="Note">Asked again when a price in it changes.</param>
/// <param name="Title">The key of what is opened or turned, where that can be mistaken.</param>
public sealed record ChancesPage(List<ChanceLine> Lines, Func<string>? Note = null, string Title = "1030501");

/// <summary>Tells the chances of any draw.</summary>
public sealed class ChancesDialog : PanelDialog<ChancesPanel>
{
    public static void Open(ChancesPage page) => GameEntry.UI.OpenUIForm(UIFormType.ChancesDialog, page);
}

public sealed class ChancesPanel : DialogPanel
{
    public Node Rows = null!;
    public ChanceRow Row = null!;
    public Label Title = null!, Note = null!;

    private readonly SlotList<ChanceRow> rows = new();

    public override void OnOpen(object? userData)
    {
        var page = (ChancesPage)userData!;
        rows.SetCount(page.Lines.Count);
        foreach (var (row, line) in rows.Zip(page.Lines)) row.Show(line);
        Title.TextKey = page.Title;
        Note.ShowPrices(() => page.Note?.Invoke() ?? "");
        Note.Node.Active = Note.Text.Length > 0;
    }

    protected override void OnCreated() => rows.Init(Row, Rows, hidePrefab: false);
}

public sealed class ChanceRow : Component
{
    public Image Picture = null!;
    public Label PrizeName = null!, Chance = null!;
    public Node[] Stars = [];

    public void Show(ChanceLine line)
    {
        (Picture.Sprite, PrizeName.Text, Chance.Text) = (line.Picture, line.Name, line.Chance);
        foreach (var (index, star) in Stars.Index()) star.Active = index < line.Stars;
    }
}
