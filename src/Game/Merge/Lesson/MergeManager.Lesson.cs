/*
 * Keeps the saved progress of the merge lesson and guards each move from one step to the next.
 * TryStartNewPlayerGuide checks the board and grants the boxes, TryCompleteGiftBoxGuideStep takes
 * over once the first box is opened, and TryAdvanceNewPlayerGuide handles the later steps. They
 * all write through SetNewPlayerGuideStep, which also saves. The remaining methods tell which
 * cells to merge and where they are drawn, and pass input limits to the presenter of the open
 * session.
 */
namespace Merge;

/// <summary>How far the first merges have been taught. The numbers are saved.</summary>
public enum MergeNewPlayerGuideStep
{
    /// <summary>
    /// Saved as plain integers and cast back when read, so an existing number must keep its
    /// meaning. A full lesson runs 0, 10, 20, 30, 40, 100.
    /// </summary>
    None = 0, GiftBoxClick = 10, MergePair = 20, Association = 30, SecondMergePair = 40, Completed = 100
}

/// <summary>
/// The lesson leans on the first store's board: a gift box lands beside its like, and another pair lies to the right.
/// </summary>
public sealed partial class MergeManager
{
    private const int LessonBoxes = 3, LessonItem = 501, LessonRow = 2, NoPlace = -1;

    /// <summary>
    /// Row 2 as the lesson needs it: column 1 free for the unpacked thing, column 2 its target,
    /// then columns 3 and 4 for the second merge. ValidateNewPlayerGuideBoardContract checks this
    /// before the lesson starts.
    /// </summary>
    private static readonly MergeCellCoordinate UnpackedAt = new(LessonRow, 1), FirstTarget = new(LessonRow, 2),
        SecondSource = new(LessonRow, 3), SecondTarget = new(LessonRow, 4);

    /// <summary>
    /// Without loaded data this reads None, the same as a lesson that has not begun.
    /// </summary>
    public MergeNewPlayerGuideStep NewPlayerGuideStep => (MergeNewPlayerGuideStep)(Data?.mergeNewPlayerGuideStep ?? 0);

    public bool IsMergeNewPlayerGuideCompleted => NewPlayerGuideStep == MergeNewPlayerGuideStep.Completed;

    /// <summary>Brings the boxes that the lesson needs. Only an untouched board will do.</summary>
    public bool TryStartNewPlayerGuide()
    {
        // The wallet stands last because it changes something: boxes are added only after the step
        // and the board have passed.
        if (NewPlayerGuideStep != MergeNewPlayerGuideStep.None || !ValidateNewPlayerGuideBoardContract()
            || !giftBoxWallet.TryAddCount(LessonBoxes)) return false;
        SetNewPlayerGuideStep(MergeNewPlayerGuideStep.GiftBoxClick);
        SaveCurrentBoard();
        return true;
    }

    /// <param name="generatedCoordinate">Where the gift box has put its thing.</param>
    public bool TryCompleteGiftBoxGuideStep(MergeCellCoordinate generatedCoordinate)
    {
        // The thing must have landed at (2, 1) and be able to merge with (2, 2); otherwise the
        // step stays at GiftBoxClick. That step also implies loaded data, hence the Data! below.
        if (NewPlayerGuideStep != MergeNewPlayerGuideStep.GiftBoxClick || generatedCoordinate != UnpackedAt
            || !CanMergeGuidePair(UnpackedAt, FirstTarget)) return false;
        (Data!.mergeGuideSourceRowIndex, Data.mergeGuideSourceColumnIndex) = generatedCoordinate;
        SetNewPlayerGuideStep(MergeNewPlayerGuideStep.MergePair);
        return true;
    }

    public bool TryAdvanceNewPlayerGuide(MergeNewPlayerGuideStep expected, MergeNewPlayerGuideStep next)
    {
        if (NewPlayerGuideStep != expected || !IsValidGuideTransition(expected, next)) return false;
        SetNewPlayerGuideStep(next);
        return true;
    }

    /// <summary>Ends the lesson for good.</summary>
    public void AbortNewPlayerGuide() => SetNewPlayerGuideStep(MergeNewPlayerGuideStep.Completed);

    /// <summary>The two cells of the merge that is taught now.</summary>
    public bool TryGetGuideMergePair(out MergeCellCoordinate source, out MergeCellCoordinate target)
    {
        (source, target) = (default, default);
        // The second pair is fixed, while the first source is read from the saved data. A saved
        // (2, 1) gives the pair (2, 1) and (2, 2); a saved -1 fails the pattern, both cells stay
        // default, and the comparison at the end returns false.
        if (NewPlayerGuideStep == MergeNewPlayerGuideStep.SecondMergePair)
            (source, target) = (SecondSource, SecondTarget);
        else if (NewPlayerGuideStep == MergeNewPlayerGuideStep.MergePair
            && Data is { mergeGuideSourceRowIndex: >= 0 and var row, mergeGuideSourceColumnIndex: >= 0 and var column })
            (source, target) = (new(row, column), FirstTarget);
        return source != target;
    }

    public bool CanMergeGuidePair(MergeCellCoordinate source, MergeCellCoordinate target) =>
        CurrentBoard?.CanMerge(source, target) == true;

    /// <summary>The board takes only the drag that is being taught.</summary>
    public bool TrySetGuideInputRestriction(MergeCellCoordinate source, MergeCellCoordinate target,
        Action? onSourcePressed)
    {
        // The result tells only whether a session is open; without one nothing is restricted.
        session?.Presenter.SetGuideInputRestriction(source, target, onSourcePressed);
        return session is not null;
    }

    public void ClearGuideInputRestriction() => session?.Presenter.ClearGuideInputRestriction();

    public bool TryGetGuidePairScreenPositions(int sourceRowIndex, int sourceColumnIndex, int targetRowIndex,
        int targetColumnIndex, out Vector2 source, out Vector2 sourceCellSize, out Vector2 target,
        out Vector2 targetCellSize)
    {
        // Use the values only on true: if the target cell fails, the source may already be filled
        // in.
        source = sourceCellSize = target = targetCellSize = default;
        return session is not null
            && session.Input.TryGetCellPresentation(sourceRowIndex, sourceColumnIndex, out source, out sourceCellSize)
            && session.Input.TryGetCellPresentation(targetRowIndex, targetColumnIndex, out target, out targetCellSize);
    }

    /// <summary>
    /// The first two moves, from None and from GiftBoxClick, are missing here because they have
    /// their own methods with board checks.
    /// </summary>
    private static bool IsValidGuideTransition(MergeNewPlayerGuideStep expected, MergeNewPlayerGuideStep next) =>
        (expected, next) is
        (MergeNewPlayerGuideStep.MergePair, MergeNewPlayerGuideStep.Association)
        or (MergeNewPlayerGuideStep.Association, MergeNewPlayerGuideStep.SecondMergePair)
        or (MergeNewPlayerGuideStep.SecondMergePair, MergeNewPlayerGuideStep.Completed);

    /// <summary>
    /// An unchanged step is not saved again. The source cell matters only during MergePair, so it
    /// is wiped with -1 when that merge is over or the lesson ends.
    /// </summary>
    private void SetNewPlayerGuideStep(MergeNewPlayerGuideStep step)
    {
        if (Data is null || NewPlayerGuideStep == step) return;
        Data.mergeNewPlayerGuideStep = (int)step;
        if (step is MergeNewPlayerGuideStep.Association or MergeNewPlayerGuideStep.Completed)
            Data.mergeGuideSourceRowIndex = Data.mergeGuideSourceColumnIndex = NoPlace;
        SaveData();
    }

    private bool ValidateNewPlayerGuideBoardContract() =>
        CurrentBoard is { ShopId: DodOvavManager.DefaultCollectingFloorId, OpenedGiftBoxCount: 0 } board
        && board.TryGetGiftBoxTargetCell(out var free) && free == UnpackedAt
        && IsInitialGuideCell(FirstTarget, MergeObstacleType.Half)
        && IsInitialGuideCell(SecondSource, MergeObstacleType.Normal)
        && IsInitialGuideCell(SecondTarget, MergeObstacleType.Half);

    /// <summary>
    /// Relies on the caller having matched a board already. A missing cell, an empty one or another
    /// item fails the pattern and gives false.
    /// </summary>
    private bool IsInitialGuideCell(MergeCellCoordinate place, MergeObstacleType obstacle) =>
        CurrentBoard!.GetCell(place.RowIndex, place.ColumnIndex) is { Item.ItemId: LessonItem } cell
        && cell.ObstacleType == obstacle;
}
