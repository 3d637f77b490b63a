/*
 * Drives the photo puzzle from situation words and console commands through the manager's own
 * calls, so that the record changes as it does in play. Play starts a turn, settles its gift and
 * opening, and then uncovers photos by handing over the pieces that each cell costs.
 */
namespace LumoGame;

/// <summary>The photo puzzle in situations, scripts and the console.</summary>
internal static class PhotoPuzzleCommands
{
    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    [SituationWord("photos-due", "the photo puzzle begins by itself, from level 151 and day 4 on")]
    private static void LetBegin() => Sleeper.PhotoPuzzle.Wake();

    [SituationWord("photos", "a turn of the photo puzzle (level 151, day 4): photos finished, cells of the next")]
    private static void Play(int photos = 0, int cells = 0)
    {
        // CanStart refuses while the sleeper rests, so it is woken before the start is checked.
        LetBegin();
        Puzzle.CheckActivityStart();
        if (!Puzzle.IsEnable) throw new FormatException("The photo puzzle needs level 151 and day 4");
        Puzzle.GiveStartGift();
        Puzzle.FinishStart();
        Puzzle.hasPop = true;
        while (Puzzle.FinishCount < photos && Puzzle.CurrentPhoto is not null) Uncover(int.MaxValue);
        // Finishing the last photo only records the grand prize; taken here, it is not paid again
        // by the home step.
        Puzzle.TakeGrandPrize();
        while (DecorationManager.Instance.OpenNextPack() is not null) { }
        if (cells > 0) Uncover(cells);
    }

    [SituationWord("photo-pieces", "exactly so many")]
    [Command("photo-pieces", "Set pieces", DebugDialog.PhotoPuzzleGroup)]
    private static void SetPieces(int count)
    {
        // Adds the difference: with 12 held, a count of 5 adds -7. Negative input counts as 0.
        Puzzle.AddPhotoPiecesCount(Math.Max(0, count) - Puzzle.Pieces);
        PhotoPuzzleMainPanel.RefreshPieceCounts();
        DebugLogUtils.Log($"碎片数量：{Puzzle.Pieces}");
    }

    [Command("photo-clear", "Clear data", DebugDialog.PhotoPuzzleGroup, Deletes = true)]
    private static void Clear()
    {
        GameEntry.UI.CloseUIForm(UIFormType.PhotoPuzzleMainDialog);
        Puzzle.Clear();
        PhotoPuzzleEntry.UpdateCell();
        if (TileThemeDialog.Instance is { } collection) collection.UpdatePhoto();
    }

    private static void Uncover(int cells)
    {
        if (Puzzle.CurrentPhoto is not { } photo) return;
        photo.HasClickBefore = true;
        var locked = photo.LockedCells.ToArray();
        locked.Shuffle();
        foreach (var cell in locked.Take(cells))
        {
            // Gives the exact price that Unlock takes off again, so the piece count ends where it
            // was.
            Puzzle.AddPhotoPiecesCount(photo.UnlockCost[cell]);
            Puzzle.Unlock(cell);
        }
    }
}
