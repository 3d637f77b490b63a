/*
 * Switches between a coin cell, a diamond cell and neither, with the public methods and the
 * opening all going through one private Show.
 */
namespace LumoGame;

/// <summary>Shows one of the player's counters above everything.</summary>
public sealed class SimpleValueAreaUI : GuiForm
{
    public enum ShowCellType { Diamond = 1, Coin }

    public sealed record Data(ShowCellType showCellType);

    public Node CoinCurrentCell = null!, DiamondCurrentCell = null!;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        // Missing data, or data of another type, gives null and hides both cells.
        Show((userData as Data)?.showCellType);
    }

    public void ShowDiamondCurrentCell() => Show(ShowCellType.Diamond);

    public void ShowCoinCurrentCell() => Show(ShowCellType.Coin);

    public void HideAll() => Show(null);

    /// <summary>
    /// Null equals neither value, so at most one cell is active.
    /// </summary>
    private void Show(ShowCellType? cell)
    {
        CoinCurrentCell.Active = cell == ShowCellType.Coin;
        DiamondCurrentCell.Active = cell == ShowCellType.Diamond;
    }
}
