/*
 * Fills the open collection with a shelf of theme and board cells. Init comes first, since it
 * loads the lists the cells are filled from, and the dialog must be open to hold the shelf.
 */
namespace LumoGame;

internal static class TileThemeActs
{
    [Act("looks", "loads the closed catalogue, and lays its cells into the open collection: Pieces1 …, Board1 …")]
    private static void ListLooks()
    {
        var (looks, templates) = (TileThemeManager.Instance, App.Current.Templates);
        looks.Init();
        var shelf = templates.Make("themes/Shelf", TileThemeDialog.Instance!.DecorationContent);
        // Zip ends with the shorter side, so surplus cells or looks are left alone.
        foreach (var (cell, theme) in shelf.FindAll<TileThemeItem>().Zip(looks.TileThemeDatas))
        {
            cell.Node.Name = $"Pieces{theme.id}";
            cell.UpdateData(theme);
        }
        foreach (var (cell, board) in shelf.FindAll<TileThemeBgItem>().Zip(looks.TileThemeBgDatas))
        {
            cell.Node.Name = $"Board{board.id}";
            cell.UpdateData(board);
        }
    }
}
