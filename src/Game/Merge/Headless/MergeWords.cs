/*
 * Sets up boards, reserves and gift boxes for situations and the debug console. Board changes go
 * through Change, which either alters the open floor's board in place or enters the floor, changes
 * it and leaves again. Texts become cells through Read, which fits MergeBoardText to the board's
 * visible rows. SetBoard is the base for both PlayBoard and the console's fill command.
 */
namespace Merge;

/// <summary>
/// What a situation says of the merge board, and what the console can do to it. Things are written as in <see
/// cref="MergeBoardText"/>.
/// </summary>
internal static class MergeWords
{
    /// <summary>
    /// Six full rows of seven, 42 things with no free cell; a board with fewer visible rows or
    /// columns makes Read throw.
    /// </summary>
    private const string TestBoard = """
        [a1] [a1] [a1] (a2) [a1] [a1] [a1] /
        [a1] [a1] (a1) [a1] [a1] [a1] [a1] /
        (a1) (a1) d1 (a1) [a1] [a1] [a1] /
        d3 b6 a5 d2 (a1) (a1) (a1) /
        d4 a3 a6 b4 b2 a4* a8 /
        c3 a7 b1 c4 c1 c2 b3
        """;

    private static MergeManager Manager => MergeManager.Instance;

    [SituationWord("merge-boxes", "exactly so many gift boxes")]
    [Command("merge-boxes", "Set gift boxes", DebugDialog.DodOvavGroup)]
    private static void SetGiftBoxCountByDebug(int count)
    {
        Manager.Init();
        Manager.TrySetGiftBoxCount(count);
    }

    [SituationWord("merge-board",
        "the floor's board is new, or has these things in sight: 101 [a1] (a1) . / a3 a3 a4*")]
    private static void SetBoard(int floor, string things = "")
    {
        Manager.Init();
        // The save holds one board, so this drops it whichever floor it belongs to, and entering
        // the floor in Change starts anew. A floor that is already entered keeps its board.
        if (Manager.CurrentShopId != floor) Manager.Data!.currentBoardData = null;
        Change(floor, board =>
        {
            if (things.Length > 0) board.ReplaceVisibleCellsForDebug(Read(board, things));
        });
    }

    [SituationWord("merge-played",
        "the floor's board as it is after so many gift boxes, with its progress if it is the present floor; "
            + "after mall")]
    private static void PlayBoard(int floor, int boxes)
    {
        SetBoard(floor);
        // The player's box count is kept aside because the play spends from the same wallet; it is
        // put back at the end.
        var (kept, mall) = (Manager.GiftBoxCount, DodOvavManager.Instance);
        SetGiftBoxCountByDebug(boxes);
        Change(floor, _ =>
        {
            // Seeding with the box count makes the same situation pick its pairs from the same
            // random sequence.
            var player = new MergePlayer(GameEntry.DataTable.Row<DRDodOvavFloor>(floor)!, seed: boxes).Play();
            while (mall.CurrentFloorId == floor && mall.CurrentProgress < player.Progress) mall.AddProgress();
        });
        SetGiftBoxCountByDebug(kept);
    }

    [SituationWord("merge-reserve",
        "these things wait beside the last floor's board, and the last of them comes next: a3 b2")]
    private static void SetReserve(string things) => Change(LastFloor, board =>
    {
        // The board reader is borrowed for its notation; the cells only give the order, from the
        // lowest row up and left to right. For "a3 b2" the list ends with b2, and the end of the
        // list is what is released first.
        var waiting = Read(board, things).Cast<MergeCellRuntimeData>().Where(static cell => !cell.IsEmpty);
        board.RuntimeData.ReserveItems.Clear();
        board.RuntimeData.ReserveItems.AddRange(waiting.Select(static cell => cell.Item!));
    });

    [Command("merge-fill", "Fill the merge board", DebugDialog.DodOvavGroup)]
    private static void FillBoardByDebug(int bubbles = 1) =>
        SetBoard(LastFloor, bubbles > 0 ? TestBoard : TestBoard.Replace("*", ""));

    /// <summary>
    /// The entered floor wins; otherwise it is the floor of the saved board.
    /// </summary>
    private static int LastFloor => Manager.CurrentShopId is > 0 and var open ? open
        : Manager.Data?.currentBoardData?.shopId ?? throw new FormatException("No floor has a board yet");

    /// <summary>
    /// Bubbles in one text share one expiry, a full bubble duration from now. Passing
    /// VisibleStartRow gives the cells their board rows, not rows in sight.
    /// </summary>
    private static MergeCellRuntimeData?[,] Read(MergeBoardModel board, string things) =>
        MergeBoardText.Read(things, MergeBoardModel.VisibleRowCount,
        board.ColumnCount, new MergeSystemTimeSource().GetUtcNowUnixSeconds() + MergeManager.BubbleDurationSeconds,
        board.VisibleStartRow);

    /// <summary>A board that is open changes before the player's eyes; another is entered for the moment.</summary>
    private static void Change(int floor, Action<MergeBoardModel> change)
    {
        Manager.Init();
        var isOpen = Manager.CurrentShopId == floor;
        if (isOpen) Manager.PrepareForDebugBoardChange();
        else
        {
            // Another floor's session is closed first and is not reopened afterwards.
            Manager.CloseShopSession();
            Manager.EnterShop(floor);
        }
        change(Manager.CurrentBoard ?? throw new FormatException($"Floor {floor} has no board"));
        if (isOpen) Manager.SaveCurrentBoard();
        else Manager.ExitShop();
    }
}
