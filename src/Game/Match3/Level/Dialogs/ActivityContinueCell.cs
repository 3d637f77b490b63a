namespace LumoGame;

/// <summary>A picture and an amount of something that is to be had.</summary>
public readonly record struct Stake(Sprite? Icon, string Amount = "");

/// <summary>Shows one <see cref="Stake"/>.</summary>
public sealed class ActivityContinueCell : Component
{
    public Image icon = null!;
    public Label amountText = null!;

    public void Show(Stake stake) => (icon.Sprite, amountText.Text) = stake;

    /// <summary>Cells that are left over are hidden.</summary>
    public static void Fill(ActivityContinueCell[] cells, IReadOnlyList<Stake> stakes)
    {
        foreach (var (index, cell) in cells.Index())
        {
            cell.Node.Active = index < stakes.Count;
            if (cell.Node.Active) cell.Show(stakes[index]);
        }
    }
}
