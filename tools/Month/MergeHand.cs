using Merge;

namespace Tools;

/// <summary>Merges on the mall's board for as long as there are pairs or gift boxes.</summary>
internal sealed class MergeHand(PlayedGame game, Finger finger, Random chance) : IHand
{
    private const float Moment = .4f;
    private const int MostDeeds = 40;

    private readonly MergeItemCatalog things = new();
    private int deeds;

    public void Begin() => deeds = 0;

    public float? Act()
    {
        if (deeds >= MostDeeds || !UIManager.TryGetUIForm(UIFormType.MergeMainDialog, out MergeMainDialog? page)
            || PopupAnswers.Open is not [.., MergeMainDialog]
            || MergeManager.Instance.CurrentBoard is not { } board) return null;
        deeds++;
        if (finger.Answering("Finish/Open", "Open") is { } open)
        {
            finger.Tap(open);
            return Moment;
        }
        if (Pair(board) is var (from, to))
        {
            game.Follow($"merge-drag {Place(from)} {Place(to)}");
            return Moment;
        }
        if (MergeManager.Instance.GiftBoxCount + board.ReserveItemCount == 0
            || finger.Answering("Gift/Face") is not { } gift)
            return null;
        finger.Tap(gift);
        return Moment;
    }

    private static string Place(MergeCellRuntimeData cell) =>
        $"{cell.RowIndex - MergeManager.Instance.CurrentBoard!.VisibleStartRow} {cell.ColumnIndex}";

    private (MergeCellRuntimeData From, MergeCellRuntimeData To)? Pair(MergeBoardModel board)
    {
        things.Validate();
        var pairs = (from source in board.VisibleCells
                     from target in board.VisibleCells
                     where board.ValidateMergePair(source.RowIndex, source.ColumnIndex, target.RowIndex,
                         target.ColumnIndex) == MergeCombineResultType.Success
                         && !things.IsMaxLevel(target.Item!)
                     select (source, target)).ToList();
        return pairs.Count > 0 ? pairs[chance.Next(pairs.Count)] : null;
    }
}
