/*
 * Lays out floors on a fresh page in hand-picked stages, so state and progress come from the calls
 * here and not from the player's game. Both acts take a sheet from Page and put floors on it with
 * Add, which scales and places them. Only then is a floor opened, and where a transition is to be
 * seen it is opened one stage early and refreshed into the next.
 */
using static LumoGame.DodOvavFloorState;

namespace LumoGame;

internal static class FloorActs
{
    private const int InFront = 29000;

    /// <summary>
    /// One column each, from the left; the length also sets the scale in ShowAll.
    /// </summary>
    private static readonly (DodOvavFloorState State, int Progress)[] Stages =
        [(CoinLocked, 1), (Collecting, 1), (Collecting, 2), (Collecting, 5), (Completed, 8)];

    [Act("mall-stores", "shows every store for sale, dirty, clean, half furnished and open")]
    private static void ShowAll()
    {
        var (page, rows) = (Page(), GameEntry.DataTable.Rows<DRDodOvavFloor>());
        foreach (var (y, row) in rows.Index())
            foreach (var (x, (state, progress)) in Stages.Index())
                Add(page, new Vector2(x, y), Stages.Length).Open(row, state, progress);
    }

    [Act("mall-store",
        "shows a store by its id: with its keeper before the counter, sold, swept, getting a thing, and being opened")]
    private static void ShowOne(int id)
    {
        var (page, row) = (Page(), GameEntry.DataTable.Row<DRDodOvavFloor>(id)!);
        var floors = Enumerable.Range(0, 4).Select(y => Add(page, new Vector2(0, y), 1)).ToArray();
        floors[0].Open(row, Collecting, 6);
        // Mode before words: FloorKeeper.Say ignores words while its merge mode is off.
        floors[0].SetMergeShopkeeperMode(true);
        floors[0].ShowMergeShopkeeperDialogue(row.GetShopkeeperDialogue(1));
        floors[1].Open(row, Collecting, 1);
        // FloorCleaning sweeps at progress 2 only if it was showing dirt, hence the opening at 1.
        floors[1].RefreshProgress(2);
        floors[2].Open(row, Collecting, 5);
        floors[2].RefreshProgress(8);
        floors[3].Open(row, Completed, 8);
        floors[3].ShowFloorFinishAnimation();
    }

    private static Node Page()
    {
        var page = new Node("Stores");
        page.Add<Canvas>().Order = InFront;
        page.Add<Image>().Color = Color.Parse("#7FB0F0");
        var sheet = new Node("Sheet", page) { Pivot = new Vector2(.5f, 1) };
        sheet.SetAnchors(new Vector2(.5f, 1), new Vector2(.5f, 1));
        (sheet.Size, sheet.AnchoredPosition) =
            (new Vector2(Screen.ReferenceWidth, Screen.ReferenceHeight), Vector2.Zero);
        sheet.Add<CoverScale>();
        return sheet;
    }

    private static DodOvavFloor Add(Node page, Vector2 place, int columns)
    {
        var (floor, scale) = (DodOvavFloor.Make(page), page.Width / DodOvavFloor.Size.X / columns);
        floor.Node.SetAnchors(Vector2.UnitY, Vector2.UnitY);
        floor.Node.Scale = scale;
        // Measured from the upper left corner, with y turned downwards: place (1, 2) lands 1.5
        // floor widths right and 2.5 floor heights down.
        floor.Node.AnchoredPosition = (place + new Vector2(.5f)) * DodOvavFloor.Size * scale * new Vector2(1, -1);
        return floor;
    }
}
