/*
 * Plays a board through its model and use cases, without a view, to find out what state and
 * progress a number of gift boxes leads to. Play repeats one act at a time until the floor is
 * complete or no act succeeds. All use cases share the one Board taken from MergeManager at
 * construction, so a floor must be entered before and stay entered while it plays. Progress is
 * counted here alone; the caller carries it over to the mall.
 */
namespace Merge;

/// <summary>
/// Plays the entered floor's board as somebody who merges whatever comes first, and sells a thing only when nothing
/// else is left.
/// </summary>
public sealed class MergePlayer
{
    private readonly DRDodOvavFloor floor;
    /// <summary>
    /// The seed fixes which of the possible pairs is merged; the bubble use case has a random
    /// source of its own.
    /// </summary>
    private readonly Random chance;
    private readonly MergeItemCatalog things = new();
    private readonly MergeGameplayOutput output;
    private readonly MergeBubbleUseCase bubbles;
    private readonly MergeGiftBoxUseCase boxes;
    private readonly MergeMaxLevelRewardUseCase tops;
    private readonly MergeItemRecycleUseCase sales;

    public MergePlayer(DRDodOvavFloor floor, int seed)
    {
        this.floor = floor;
        chance = new Random(seed);
        // Fills the catalog's lookups, without which IsMaxLevel and CreateNextMergeItem throw.
        things.Validate();
        output = new MergeGameplayOutput(this, static _ => { });
        bubbles = new MergeBubbleUseCase(Board, things, output, new MergeCurrencyGateway(), new MergeSystemTimeSource(),
            new MergeSystemRandomSource(),
            MergeManager.BubbleDurationSeconds);
        boxes = new MergeGiftBoxUseCase(Board, MergeManager.Instance.GiftBoxWallet, things, output,
            MergeManager.GiftBoxConfigPath);
        tops = new MergeMaxLevelRewardUseCase(Board, things, new QuietRewards());
        sales = new MergeItemRecycleUseCase(Board, things, new MergeEndgameSettlementUseCase(things));
    }

    /// <summary>
    /// The initializer runs before the constructor's body, which hands this board to the use cases.
    /// </summary>
    public MergeBoardModel Board { get; } = MergeManager.Instance.CurrentBoard
        ?? throw new InvalidOperationException("No floor is entered.");

    /// <summary>How far these merges would have brought the floor.</summary>
    public int Progress { get; private set; } = DodOvavManager.DefaultProgress;

    public bool IsFloorComplete => Progress >= floor.CompleteProgress;

    /// <summary>Goes on until the floor is complete, or only more gift boxes would help.</summary>
    public MergePlayer Play()
    {
        // The order is the strategy: the first act that succeeds ends the turn, and the next turn
        // starts again at Advance. So a box is opened only when nothing can be merged, handed in
        // or released, and a thing is sold only when no box can be opened either.
        while (!IsFloorComplete && (Advance() || Merge() || HandIn() || Release() || OpenBox() || Sell()))
            bubbles.TickExpiration();
        return this;
    }

    /// <summary>
    /// Stage 0 takes entry 1 of PushRows, and so on; past the last entry the default value is
    /// passed instead of an exception being thrown.
    /// </summary>
    private bool Advance() =>
        Board.TryAdvanceViewport(floor.PushRows.ElementAtOrDefault(Board.CurrentViewportAdvanceStage + 1),
        bubbles.CreateBubbleDiamondReplacement, out _) == MergeViewportAdvanceResultType.Success;

    private bool Merge()
    {
        // Pairs are ordered, so two things may be listed in both directions. Things at the top of
        // their chain are left out because they have no next level to become.
        var pairs = (from source in Board.VisibleCells
                     from target in Board.VisibleCells
                     where Board.CanMerge(source.Coordinate, target.Coordinate) && !things.IsMaxLevel(target.Item!)
                     select (source.Coordinate, target.Coordinate)).ToList();
        if (pairs.Count == 0) return false;
        var (from, to) = pairs[chance.Next(pairs.Count)];
        Board.TryMergeItems(from.RowIndex, from.ColumnIndex, to.RowIndex, to.ColumnIndex, things.CreateNextMergeItem,
            bubbles.CreateBubbleForMerge, things.CreateMergeExtraItems);
        var merged = Board.GetCell(to.RowIndex, to.ColumnIndex)!.Item!;
        output.PublishItemMerged(floor.Id, merged, from, to);
        // Only the next level of chain A counts: at progress 3 the first a4 makes it 4, a second
        // a4 changes nothing, and an a5 then makes it 5.
        if (merged.ItemType == MergeItemType.A && merged.Level == Progress + 1) Progress++;
        return true;
    }

    private bool HandIn()
    {
        // Returning after the first success also ends the walk over the cells, which the hand-in
        // may have changed.
        foreach (var cell in Board.VisibleCells)
            if (cell is { HasObstacle: false, Item: { IsBubble: false } item } && things.IsMaxLevel(item)
                && tops.TryConsume(cell.RowIndex, cell.ColumnIndex, item, out var present))
            {
                present();
                return true;
            }
        return false;
    }

    /// <summary>
    /// Takes the last waiting thing. With an empty reserve the index is -1, which has to be
    /// answered with something other than Success for the turn to move on.
    /// </summary>
    private bool Release() =>
        Board.TryReleaseReserveItem(Board.ReserveItemCount - 1, out _) == MergeReserveReleaseResultType.Success;

    private bool OpenBox() => boxes.TryGenerate(out _, out _) == MergeGiftBoxGenerateResultType.Success;

    /// <summary>
    /// Tries the lowest level first and stops at the first sale. Empty cells have a null level and
    /// sort to the front, so TryRecycle is also called with a null item and must refuse it.
    /// </summary>
    private bool Sell() => Board.VisibleCells.OrderBy(static cell => cell.Item?.Level)
        .Any(cell => sales.TryRecycle(cell.RowIndex, cell.ColumnIndex, cell.Item, out _));

    /// <summary>
    /// Books the rewards with ItemManager directly, so that no reward window opens during play.
    /// </summary>
    private sealed class QuietRewards : IMergeRewardGateway
    {
        public void ShowRewards(List<RewardItem>? rewards) =>
            ItemManager.Instance.GetRewards(rewards, MergeRewardGateway.RewardSource);
    }
}
