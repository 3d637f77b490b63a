/*
 * Fills a sheet with a house's name and description once the story has reached its UnlockEp, and
 * otherwise with question marks and the time it opens.
 */
namespace LumoGame;

/// <summary>The name of a house and a line about it, or when it opens.</summary>
public sealed class TownletBuildingThemePanel : Component
{
    private const string Unknown = "? ? ?", TextOpensInFirstHalf = "30883", TextOpensInSecondHalf = "30884";

    public Node Sheet = null!;
    public Label BuildingName = null!, Description = null!;
    public Button[] Closers = [];

    public void Open(TownLetBuilding building)
    {
        Node.Active = true;
        // A house without a row still opens the sheet, with whatever texts it had.
        if (building.Row is not { } row) return;
        var isOpen = TownletManager.Chapter >= row.UnlockEp;
        BuildingName.Text = isOpen ? row.Name.ToLocalizedString() : Unknown;
        // Two values of UnlockEp share one number: 6 gives 6 / 2 + 1 = 4 in the first half, 7
        // gives (7 + 1) / 2 = 4 in the second.
        Description.Text = isOpen ? row.SkinDescription[0].ToLocalizedString()
            : row.UnlockEp.IsOdd() ? TextOpensInSecondHalf.ToLocalizedString((row.UnlockEp + 1) / 2)
            : TextOpensInFirstHalf.ToLocalizedString(row.UnlockEp / 2 + 1);
    }

    protected override void OnCreated()
    {
        foreach (var closer in Closers) closer.Clicked.Add(TownletPanel.ClickCloseThemePanel);
    }
}
