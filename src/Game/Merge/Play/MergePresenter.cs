/*
 * Wires the board, its view, the overlay and the input together for one open floor. Initialize
 * must succeed before most commands, which otherwise throw; BindItemOverlay and ConnectInput then
 * make it visible and playable. Input goes to the pointer, which changes the board, and the
 * board's Changed event comes back to OnBoardChanged, which redraws and plays effects. All topics
 * share one MergeStage, MergePicture and MergeFlights, so a flight started by one can block the
 * others. Dispose undoes the wiring.
 */
namespace Merge;

/// <summary>
/// Joins a board with its views and the pointer while its floor is open. Each topic has a class of its own;
/// this one passes the board's changes on to them, and is what the screen gives its commands to.
/// </summary>
public sealed class MergePresenter : IMergeShopCommands, IDisposable
{
    private const int BubbleBreakSound = 3104;

    /// <summary>Boxes sound different from store to store.</summary>
    private static readonly int[] BoxSounds = [3109, 3110, 3111, 3112, 3113, 3139];

    private readonly IMergeItemCatalog catalog;
    private readonly IMergeBubbleUseCase bubbles;
    private readonly MergeItemSpriteCache sprites;
    private readonly MergeStage stage;
    private readonly MergePicture picture;
    /// <summary>
    /// The one counter behind every lock reported below; a topic with its own would not hold up the
    /// rest.
    /// </summary>
    private readonly MergeFlights flights = new();
    private readonly MergeReserve reserve;
    private readonly MergeRowAdvance rows;
    private readonly MergeShow show;
    private readonly MergeDeliveries deliveries;
    private readonly MergePointer pointer;
    private readonly MergeIdleHint idleHint;
    private readonly MergeTopLevelHint topLevelHint;
    private bool isInitialized, isDisposed;

    public MergePresenter(MergeBoardModel board, IMergeBoardView boardView, IMergeItemCatalog itemCatalog,
        IMergeGiftBoxUseCase giftBoxUseCase, IMergeBubbleUseCase bubbleUseCase,
        IMergeMaxLevelRewardUseCase maxLevelRewardUseCase, IMergeItemRecycleUseCase itemRecycleUseCase,
        IMergeMaxLevelGuideTracker maxLevelGuideTracker, IMergeGameplayOutput gameplayOutput,
        MergeItemSpriteCache itemSpriteCache)
    {
        catalog = itemCatalog;
        bubbles = bubbleUseCase;
        sprites = itemSpriteCache;
        stage = new(board, boardView);
        picture = new(board, catalog);
        // Built in order of need: rows takes the reserve and the hint, and deliveries takes
        // rows.Request. GoOn uses rows and the hint too, but only when show calls it.
        reserve = new(stage, picture, flights);
        topLevelHint = new(stage, flights, catalog, maxLevelGuideTracker);
        rows = new(stage, picture, flights, reserve, topLevelHint, catalog, bubbles, gameplayOutput);
        show = new(stage, flights, GoOn);
        deliveries = new(stage, picture, flights, giftBoxUseCase, rows.Request);
        idleHint = new(stage, catalog);
        var drops = new MergeDrops(stage, picture, flights, show, topLevelHint, catalog, bubbles, gameplayOutput);
        var taps = new MergeTaps(stage, catalog, bubbles, maxLevelRewardUseCase, itemRecycleUseCase, gameplayOutput);
        pointer = new(stage, picture, flights, deliveries, show, drops, taps, topLevelHint);
    }

    public event Action<IReadOnlyList<MergeItemViewData>>? ReserveItemsChanged
    {
        add => reserve.Changed += value;
        remove => reserve.Changed -= value;
    }

    public event Action<bool>? ViewportAdvanceAnimationStateChanged
    {
        add => flights.RowsMoveChanged += value;
        remove => flights.RowsMoveChanged -= value;
    }

    public event Action<bool>? PanelInteractionBlockStateChanged
    {
        add => flights.BlockedChanged += value;
        remove => flights.BlockedChanged -= value;
    }

    public int ReserveItemCount => stage.Board.ReserveItemCount;

    /// <summary>
    /// This and the two locks below give the same answer: rows are moving or a Play flight runs.
    /// Gifts and releases in the air don't lock.
    /// </summary>
    public bool IsInteractionLocked => flights.Blocked;

    public bool IsPanelInteractionBlocked => flights.Blocked;

    public bool IsGiftBoxGenerationLocked => flights.Blocked;

    public bool IsGiftBoxItemAnimating => flights.Any(MergeFlight.GiftBox);

    public bool IsViewportAdvanceAnimating => flights.RowsMove;

    /// <summary>The pointer is down on a thing.</summary>
    public bool IsHeld => pointer.IsDown;

    public IReadOnlyList<MergeItemViewData> GetReserveItemsViewData() => reserve.Items;

    public MergeGiftBoxGenerateResultType TryGenerateGiftBoxItem(Vector2 giftBoxWorldPosition, out int generatedItemId,
        out MergeCellCoordinate targetCoordinate)
    {
        CheckReady("提交礼盒生成意图");
        // Whatever is held is let go first, because a new thing on the board ends the press
        // anyway.
        pointer.End(clearSelection: true);
        return deliveries.TryOpenGiftBox(giftBoxWorldPosition, out generatedItemId, out targetCoordinate);
    }

    public MergeReserveReleaseResultType TryReleaseNextReserveItem(Vector2 reserveWorldPosition, out int releasedItemId,
        out MergeCellCoordinate targetCoordinate)
    {
        CheckReady("释放暂存物品");
        pointer.End(clearSelection: true);
        return deliveries.TryRelease(reserveWorldPosition, out releasedItemId, out targetCoordinate);
    }

    /// <summary>Moves a thing without a pointer; the views just show it at its new place.</summary>
    public MergeMoveResultType TryMoveItem(int sourceRow, int sourceColumn, int targetRow, int targetColumn)
    {
        CheckReady("提交移动意图");
        // No drawing here: the board's Changed event brings the new state to the view.
        return stage.Board.TryMoveItem(sourceRow, sourceColumn, targetRow, targetColumn);
    }

    public MergeSwapResultType TrySwapItems(int sourceRow, int sourceColumn, int targetRow, int targetColumn)
    {
        CheckReady("提交交换意图");
        return stage.Board.TrySwapItems(sourceRow, sourceColumn, targetRow, targetColumn);
    }

    /// <summary>Shows the board for the first time.</summary>
    public bool Initialize()
    {
        ObjectDisposedException.ThrowIf(isDisposed, this);
        // A second call returns false, just as an invalid catalog does.
        if (isInitialized || !catalog.Validate()) return false;
        // Done before the first picture is taken and before Changed is subscribed, so the view
        // starts with the outcome and shows no effects for it.
        bubbles.ResolveExpiredImmediately();
        // On failure nothing is subscribed and isInitialized stays false, so the call can be
        // repeated.
        if (!stage.View.Initialize(picture.CreateBoardViewData(), sprites.ShopAssetPrefix, sprites)) return false;
        reserve.Refresh();
        stage.Board.Changed += OnBoardChanged;
        return isInitialized = true;
    }

    /// <summary>A screen shows the board; things may fly over all of it if it has a view for that.</summary>
    public bool BindItemOverlay(IMergeItemOverlayView? overlay)
    {
        ObjectDisposedException.ThrowIf(isDisposed, this);
        // Binding the same overlay again leaves running animations alone.
        if (overlay != stage.Overlay) UnbindItemOverlay();
        // Has to follow the unbinding, which sets it to false.
        stage.IsVisible = true;
        // With no overlay, or one that fails to initialize, the result is false, yet the board
        // counts as visible and things fly over the board only.
        var isUsable = overlay?.Initialize(sprites.ShopAssetPrefix, sprites) == true;
        stage.Overlay = isUsable ? overlay : null;
        return isUsable;
    }

    /// <summary>The screen goes away; whatever runs there ends now.</summary>
    public void UnbindItemOverlay()
    {
        // EndShow still needs the overlay to cancel its flights, so it is let go afterwards.
        EndShow();
        stage.Overlay = null;
    }

    /// <summary>Whatever runs ends now, before things are replaced under the player's eyes.</summary>
    public void PrepareForDebugBoardChange()
    {
        ObjectDisposedException.ThrowIf(isDisposed, this);
        // EndShow marks the board as out of sight; the screen hasn't gone, so the former value is
        // put back.
        var wasVisible = stage.IsVisible;
        EndShow();
        stage.IsVisible = wasVisible;
    }

    public bool ConnectInput(MergeBoardInput input)
    {
        CheckReady("连接棋盘输入");
        // A second input is refused while the first is alive, or both would drive the same
        // pointer.
        if (!input.IsInitialized || stage.Input.Alive()) return false;
        stage.Input = input;
        // Each handler added here has its counterpart in DisconnectInput; the two lists must stay
        // in step.
        input.PointerDown += pointer.Down;
        input.PointerMove += pointer.Move;
        input.PointerUp += pointer.Up;
        input.PointerCanceled += pointer.Cancel;
        input.IdleGuideTimerReset += idleHint.Clear;
        input.IdleGuideTimeout += ShowIdleHint;
        input.RestartIdleGuideTimer();
        return true;
    }

    /// <summary>Draws everything anew, after a time out of sight.</summary>
    public void RefreshView()
    {
        CheckReady("刷新棋盘表现");
        idleHint.Reset();
        show.Abandon();
        pointer.End(clearSelection: true);
        // Resolved before the picture is taken, so bubbles that ran out while hidden aren't drawn.
        bubbles.ResolveExpiredImmediately();
        stage.View.Render(picture.CreateBoardViewData());
        reserve.Refresh();
    }

    /// <summary>Until it is lifted, the board takes only this drag.</summary>
    public void SetGuideInputRestriction(MergeCellCoordinate source, MergeCellCoordinate target, Action? sourcePressed)
    {
        // A drag begun before the lesson must not end under its rules.
        pointer.End(clearSelection: true);
        idleHint.Reset();
        pointer.Lesson = new(source, target) { SourcePressed = sourcePressed };
    }

    public void ClearGuideInputRestriction()
    {
        // Lifted before the timer restarts, as ShowIdleHint shows nothing while a lesson is set.
        pointer.Lesson = null;
        idleHint.Reset();
    }

    public void TryRequestViewportAdvance() => rows.Request();

    public bool TryAdvanceViewportAnimated(int rowCount, Action? completed)
    {
        // Unlike the other commands this one returns false before Initialize instead of throwing.
        if (!isInitialized) return false;
        pointer.End(clearSelection: true);
        // Things still flying to the leaving rows are brought down first. Two rows of seven
        // columns are the first 14 visible cells, which relies on VisibleCells coming row by row
        // with the leaving rows in front.
        foreach (var leaving in stage.Board.VisibleCells.Take(rowCount * stage.Board.ColumnCount))
            deliveries.Hurry(leaving.Coordinate);
        return rows.TryStart(rowCount, completed);
    }

    public void Dispose()
    {
        if (isDisposed) return;
        // Set first, so a call that comes back here while things are being ended returns at once.
        isDisposed = true;
        UnbindItemOverlay();
        DisconnectInput();
        // Changed stays subscribed until the show has ended, and is dropped before the view is
        // cleared so no change draws on an empty view.
        stage.Board.Changed -= OnBoardChanged;
        stage.View.Clear();
        isInitialized = false;
    }

    /// <summary>Out of sight, so that nothing follows from what ends.</summary>
    private void EndShow()
    {
        // First of all steps, because the endings below run callbacks that may look at it.
        stage.IsVisible = false;
        rows.CompleteImmediately();
        topLevelHint.Clear();
        show.Abandon();
        pointer.End(clearSelection: true);
        // Flights over the screen end before the board's own, since an overlay flight can hand its
        // last stretch to the board.
        stage.Overlay?.CancelAll();
        stage.View.CompleteMergePresentationImmediately();
    }

    private void DisconnectInput()
    {
        if (!stage.Input.Alive()) return;
        // Kept in a local, as stage.Input is emptied before the handlers are removed.
        var input = stage.Input;
        stage.Input = null;
        input.PointerDown -= pointer.Down;
        input.PointerMove -= pointer.Move;
        input.PointerUp -= pointer.Up;
        input.PointerCanceled -= pointer.Cancel;
        input.IdleGuideTimerReset -= idleHint.Clear;
        input.IdleGuideTimeout -= ShowIdleHint;
        idleHint.Clear();
    }

    private void CheckReady(string forWhat)
    {
        // A disposed presenter is reported as such, not as one that was never initialized.
        ObjectDisposedException.ThrowIf(isDisposed, this);
        if (!isInitialized) throw new InvalidOperationException(PlayMessages.NotInitialized(forWhat));
    }

    /// <summary>Everything of a merge has come to rest.</summary>
    private void GoOn()
    {
        rows.Request();
        topLevelHint.TryShow();
    }

    private void ShowIdleHint()
    {
        // Restarts the silence instead of skipping the hint, so it gets another chance later.
        if (pointer.IsDown || flights.Blocked || pointer.Lesson is not null) idleHint.Reset();
        else idleHint.Show();
    }

    private void OnBoardChanged(MergeBoardChangeSet change)
    {
        idleHint.Reset();
        // The held thing may have moved or vanished with this change; the selection stays.
        pointer.End(clearSelection: false);
        topLevelHint.Check(change);
        // When the row advance takes the change, drawing, effects and reserve are not handled
        // here.
        if (rows.Takes(change)) return;
        // Must come before the drawing below: taking a new picture overwrites the places where
        // things last lay.
        var arrivals = reserve.FindArrivals(change);
        // After the visible rows have shifted everything is drawn; otherwise the changed cells
        // suffice.
        if (change.ViewportChanged) stage.View.Render(picture.CreateBoardViewData());
        else stage.View.RenderCells(picture.ChangedCells(change));
        PlayEffects(change);
        if (!change.ReserveChanged) return;
        // The reserve's list is renewed before the arrivals are collected into it.
        reserve.Refresh();
        reserve.Collect(arrivals);
    }

    private void PlayEffects(MergeBoardChangeSet change)
    {
        // One sound however many bubbles break, but an effect for each; boxes below do the same.
        if (change.RemovedBubbleCellCount > 0) GameEntry.Sound.PlaySound(BubbleBreakSound);
        for (var i = 0; i < change.RemovedBubbleCellCount; i++)
        {
            var (row, column) = change.GetRemovedBubbleCell(i);
            stage.View.TryPlayBubbleBreakEffect(row, column);
        }
        // The sound goes by distance from the default floor and repeats after six: distance 0
        // plays 3109, 5 plays 3139 and 6 plays 3109 again.
        if (change.DamagedObstacleCellCount > 0)
            GameEntry.Sound.PlaySound(BoxSounds[(stage.Board.ShopId
                - DodOvavManager.DefaultCollectingFloorId) % BoxSounds.Length]);
        for (var i = 0; i < change.DamagedObstacleCellCount; i++)
        {
            var (row, column) = change.GetDamagedObstacleCell(i);
            stage.View.TryPlayObstacleBreakEffect(row, column);
        }
    }
}
