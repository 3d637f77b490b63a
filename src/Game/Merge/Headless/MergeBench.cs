/*
 * Shows a merge board with little more than a gift button and a close button, and gives scripts
 * acts to open, tap, drag and check a board. OnInit wires the buttons once, and OnOpen then starts
 * the shop session that supplies Commands, which the gift button reads only when it is clicked.
 * The acts go through MergeManager's current board rather than through this form, so they need an
 * entered board but not this form around it. Rows in the acts count from the lowest row in sight,
 * and PixelOf turns them into board rows and then pixels.
 */
using Merge;

namespace LumoGame;

/// <summary>
/// A floor's board that can be played without the page around it, and the acts that play a board there or anywhere
/// else.
/// </summary>
public sealed class MergeBench : GuiForm
{
    public Node Viewport = null!;
    public Button Gift = null!, CloseButton = null!;

    private MergeItemOverlayView overlay = null!;

    public IMergeShopCommands? Commands { get; private set; }

    private static MergeManager Manager => MergeManager.Instance;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        overlay = MergeItemOverlayView.Make(Node);
        overlay.SetReserveTarget(Gift.Node);
        CloseButton.Clicked.Add(() => Close(ignoreFade: true));
        Gift.Clicked.Add(() =>
        {
            var place = Gift.Node.ToWorld(Gift.Node.Rect.Center);
            // Waiting reserve things go first; a gift box is opened only once the reserve is
            // empty.
            if (Commands!.ReserveItemCount > 0) Commands.TryReleaseNextReserveItem(place, out _, out _);
            else Commands.TryGenerateGiftBoxItem(place, out _, out _);
        });
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        Manager.Init();
        // The cast relies on the opener passing the floor's table row as user data, as the
        // merge-open act does.
        Manager.OpenShopSession((DRDodOvavFloor)userData!, Viewport, overlay, out var commands);
        Commands = commands;
        Manager.SetInputEnabled(true);
        Every(1, Manager.CheckBubbleExpiration);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        Manager.HideShopSession();
        base.OnClose(isShutdown, userData);
    }

    [Act("merge-open", "opens a floor's merge board without the page around it")]
    private static void Open(int floor = DodOvavManager.DefaultCollectingFloorId) =>
        GameEntry.UI.OpenUIForm(AssetUtility.GetUIPrefab(nameof(MergeBench)), UIGroups.Default,
            userData: GameEntry.DataTable.Row<DRDodOvavFloor>(floor));

    [Act("merge-tap", "taps a cell of the merge board by its row in sight, from below, and its column")]
    private static void Tap(Script script, int row, int column) => script.Tap(PixelOf(row, column));

    [Act("merge-drag", "drags a thing of the merge board from a row in sight and column to others")]
    private static IEnumerable<string> Drag(Script script, int row, int column, int toRow, int toColumn) =>
        CommonActs.Drag(script, PixelOf(row, column), PixelOf(toRow, toColumn) - PixelOf(row, column));

    /// <summary>
    /// Unlike merge-drag, the end point is not looked up as a cell, so the throw may end off the
    /// board; the offset is scaled from canvas units to pixels first.
    /// </summary>
    [Act("merge-throw",
        "drags a thing of the merge board from a row in sight and column by x y in canvas units, wherever that leads")]
    private static IEnumerable<string> Throw(Script script, int row, int column, float x, float y) =>
        CommonActs.Drag(script, PixelOf(row, column), new Vector2(x, y) * Canvas.PixelsPerUnit(script.App.Screen));

    [Act("merge-expect",
        "fails unless a row in sight of the merge board, from below, holds just these things: 0 a2 . a3")]
    private static void Expect(int row, string things)
    {
        // The text has the top row first, so counting from the end makes row 0 the lowest. Free
        // cells at the right end are trimmed: a row "a2 . a3 . ." must be expected as "a2 . a3",
        // and an entirely free row as an empty text.
        var seen = MergeBoardText.Of(Manager.CurrentBoard!).Split(" / ")[^(row + 1)].TrimEnd('.', ' ');
        if (seen != things) throw new InvalidOperationException($"It holds {seen}.");
    }

    private static Vector2 PixelOf(int rowInSight, int column)
    {
        // With VisibleStartRow at 3, row 0 in sight is row 3 of the board.
        var row = rowInSight + (Manager.CurrentBoard?.VisibleStartRow ?? 0);
        // The lookup takes a pair of cells, so the same cell is given twice and only the first
        // position is used. A cell it can't place fails the act instead of tapping somewhere else.
        if (!Manager.TryGetGuidePairScreenPositions(row, column, row, column, out var place, out _, out _, out _))
            throw new InvalidOperationException("The merge board shows no such cell.");
        var canvas = GameEntry.UI.MainCanvas.Node;
        return canvas.ToScreen(canvas.ToLocal(place));
    }
}
