/*
 * Does one deed per call on the merge board, while its dialog exists and the budget that Begin
 * resets lasts. Act goes by the topmost popup: it answers a bubble's question, plays the board
 * itself, and leaves anything else to other hands by returning null. Play tries its deeds in a
 * fixed order, and the first that is possible ends the call.
 */
using Merge;

namespace Tools;

/// <summary>Plays the mall's merge board for as long as there is anything to do on it.</summary>
internal sealed class MergeHand(PlayedGame game, Finger finger, Purse purse, Random chance) : IHand
{
    private const float Moment = .4f;
    private const int MostDeeds = 160;

    private readonly MergeItemCatalog things = new();
    private int deeds, priceOfBubble;

    private static MergeManager Manager => MergeManager.Instance;

    public void Begin() => deeds = 0;

    public float? Act()
    {
        if (deeds >= MostDeeds || !UIManager.TryGetUIForm(UIFormType.MergeMainDialog, out MergeMainDialog? _)
            || Manager.CurrentBoard is not { } board) return null;
        // Counted before the popup is looked at, so calls that end in null use up the budget too.
        deeds++;
        return PopupAnswers.Open switch
        {
            [.., MergeBubbleDialog question] => Answer(question),
            [.., MergeMainDialog] => Play(board),
            _ => null,
        };
    }

    /// <summary>
    /// Keeps the bubble if the purse can pay the price that Play noted, otherwise takes the first
    /// remove button in reach. With none in reach Tap gets null and passes the turn on.
    /// </summary>
    private float? Answer(MergeBubbleDialog question) => Tap(question.Panel switch
    {
        { BuyButton.Node: var keep } when Finger.Reaches(keep) && purse.PaysCoins(priceOfBubble) => keep,
        var panel => panel.RemoveButtons.Select(button => button.Node).FirstOrDefault(Finger.Reaches),
    });

    private float? Play(MergeBoardModel board)
    {
        things.Validate();
        if (finger.Answering("Finish/Open", "Open") is { } open) return Tap(open);
        // The pattern fails on a null from Pair, so this line is left only with a real pair.
        if (Pair(board) is var (from, to)) return Follow($"merge-drag {Place(from)} {Place(to)}");
        MergeCellRuntimeData[] free = [.. board.VisibleCells.Where(cell => !cell.HasObstacle)];
        if (free.FirstOrDefault(cell => cell.Item is { IsBubble: true }) is { } bubble)
        {
            // Noted now because Answer, in a later call, sees only the dialog and compares this
            // price with the purse.
            priceOfBubble = bubble.Item!.BubbleState!.NeedCoin;
            return Follow($"merge-tap {Place(bubble)}");
        }
        // The first tap chooses it, the second hands it in.
        if (free.FirstOrDefault(cell => cell.Item is { } item && things.IsMaxLevel(item)) is { } top)
            return Follow($"merge-tap {Place(top)}, wait .2, merge-tap {Place(top)}");
        // Every free cell is full. Among levels 3, 1 and 2 the item of level 1 is tapped.
        if (free.All(cell => cell.Item is not null))
            return Follow($"merge-tap {Place(free.MinBy(cell => cell.Item!.Level)!)}");
        // Without a box she asks only now and then where to get one.
        return Manager.GiftBoxCount + board.ReserveItemCount > 0 || chance.Next(4) == 0
            ? Tap(finger.Answering("Gift/Face"))
            : null;
    }

    private float? Tap(Node? button)
    {
        if (button is null) return null;
        finger.Tap(button);
        return Moment;
    }

    private float? Follow(string acts)
    {
        game.Follow(acts);
        return Moment;
    }

    /// <summary>
    /// Rows count from the first visible one: with VisibleStartRow 4, row 6 becomes 2. Columns stay
    /// as they are.
    /// </summary>
    private static string Place(MergeCellRuntimeData cell) =>
        $"{cell.RowIndex - Manager.CurrentBoard!.VisibleStartRow} {cell.ColumnIndex}";

    private (MergeCellRuntimeData From, MergeCellRuntimeData To)? Pair(MergeBoardModel board)
    {
        var pairs = (from source in board.VisibleCells
                     from target in board.VisibleCells
                     where board.CanMerge(source.Coordinate, target.Coordinate) && !things.IsMaxLevel(target.Item!)
                     select (source, target)).ToList();
        return pairs.Count > 0 ? pairs[chance.Next(pairs.Count)] : null;
    }
}
