/*
 * Runs a small merge board on its own array of cells. OnStarted reads the rows into cells, builds
 * the board, the overlay and the input, and listens to the pointer. A press leads through Press,
 * Follow and Release: a short one is a click that selects, a longer one becomes a drag that Drop
 * ends. Changes to the cells after the start go through Put, which keeps the array and the picture
 * on the board in step.
 */
using Merge;

namespace LumoGame;

/// <summary>
/// A merge board with every kind of cell, without a game behind it. Its things can be dragged, swapped and merged.
/// </summary>
public sealed class MergeSample : Component
{
    private const float Lifted = 1.1f, FlightTime = .18f, PopTime = .22f;

    public Node Viewport = null!, Gift = null!;
    public string store = "Dresses";

    /// <summary>
    /// The top row first: "a3" is the third thing of the first chain, (a3) in an open box, [a3] in a closed one, a3*
    /// in a bubble, a3+ the last of its chain.
    /// </summary>
    public string[] rows = [];

    /// <summary>
    /// Row 0 is the lowest, the reverse of the order in which rows is written.
    /// </summary>
    private MergeCellViewData[,] cells = new MergeCellViewData[0, 0];
    /// <summary>
    /// Where the pointer went down. Take, Release and Drop go by this cell, as the pointer may be
    /// over another by then.
    /// </summary>
    private MergeBoardPointerData press;
    private bool isPressed, isDragging;
    /// <summary>
    /// Every thing made takes the next number, also the result of a merge, so two equal things
    /// still differ.
    /// </summary>
    private int lastId;

    [RuntimeOnly] public MergeBoardView Board = null!;
    [RuntimeOnly] public MergeBoardInput Input = null!;
    [RuntimeOnly] public MergeItemOverlayView Overlay = null!;

    /// <summary>The whole board with another lowest row in sight.</summary>
    public MergeBoardViewData Look(int startRow) => new(1, startRow, cells);

    /// <summary>
    /// Null for an empty cell; the row and column must lie on the board.
    /// </summary>
    public MergeItemViewData? ThingIn(int row, int column) => cells[row, column].Item;

    /// <summary>Puts things into cells, written as in <see cref="rows"/>.</summary>
    public void Change(params (int Row, int Column, string Text)[] changes) =>
        Put([.. changes.Select(change => Read(change.Text, change.Row, change.Column))]);

    protected override void OnStarted()
    {
        Board = MergeBoardView.Make(Viewport);
        Overlay = MergeItemOverlayView.Make(Node);
        Input = Board.Get<MergeBoardInput>()!;
        cells = new MergeCellViewData[rows.Length, MergeBoardView.Columns];
        // Turns the rows over: of seven lines, the first lands in row 6 and the last in row 0.
        // Cells are parted by exactly one space, as a second would leave an empty text that Read
        // can't take.
        foreach (var (fromTop, line) in rows.Index())
            foreach (var (column, cell) in line.Split(' ').Index())
                cells[rows.Length - 1 - fromTop, column] = Read(cell, rows.Length - 1 - fromTop, column);
        var pictures = new MergeItemSpriteCache(store);
        Board.Initialize(Look(0), store, pictures);
        Overlay.Initialize(store, pictures);
        Overlay.SetReserveTarget(Gift);
        Input.Initialize(Board, Viewport);
        Input.PointerDown += Press;
        Input.PointerMove += Follow;
        Input.PointerUp += data => Release(data, data.BoardLocalPosition);
        // A cancelled press has no place to drop on. NaN says so, and when no cell is found for it
        // Drop sends the thing home.
        Input.PointerCanceled += data => Release(data, new Vector2(float.NaN));
    }

    private void Press(MergeBoardPointerData data)
    {
        // A merge still playing is ended first, so the new press meets a board at rest.
        Board.CompleteMergePresentationImmediately();
        press = data;
        // Things in boxes and empty cells can be neither dragged nor clicked.
        isPressed = cells[data.RowIndex, data.ColumnIndex] is { ObstacleType: MergeObstacleType.Normal, IsEmpty: false };
    }

    private void Follow(MergeBoardPointerData data)
    {
        // The distance counts from the press, so a trembling finger still clicks. If Take fails,
        // the next move tries again.
        if (isPressed && !isDragging
            && Vector2.Distance(press.WorldPosition, data.WorldPosition) >= Input.DragThreshold)
            Take(data);
        if (!isDragging) return;
        Board.UpdateItemDrag(data.BoardLocalPosition);
        Overlay.UpdateDrag(data.WorldPosition);
    }

    private void Take(MergeBoardPointerData data)
    {
        var (row, column) = (press.RowIndex, press.ColumnIndex);
        Input.TryGetItemPresentation(row, column, out var place, out var size);
        // Each step needs the one before it: the board's own picture is hidden only once the
        // overlay carries the thing. The thing is there, because isPressed asks for a cell that
        // isn't empty.
        isDragging = Board.TryBeginItemDrag(row, column, data.BoardLocalPosition, Lifted)
            && Overlay.TryBeginDrag(ThingIn(row, column)!, data.WorldPosition, size, Lifted, place)
            && Board.TrySetItemOverlayHidden(row, column, true);
        Board.ClearSelection();
    }

    /// <summary>
    /// The two places differ when a press is cancelled: the flight still starts at the pointer, but
    /// there is no drop.
    /// </summary>
    private void Release(MergeBoardPointerData data, Vector2 drop)
    {
        if (isDragging) Drop(data.BoardLocalPosition, drop);
        else if (isPressed && Board.TryPlayItemClickAnimation(press.RowIndex, press.ColumnIndex))
            Board.TryShowSelection(press.RowIndex, press.ColumnIndex);
        isPressed = isDragging = false;
    }

    /// <summary>
    /// Equal things become the next, others change places, and from everywhere else a thing flies back.
    /// </summary>
    private void Drop(Vector2 from, Vector2 drop)
    {
        Overlay.EndDrag();
        Board.EndItemDrag();
        var source = cells[press.RowIndex, press.ColumnIndex];
        // With no cell under the drop the target is the source itself, which rules out a merge and
        // a swap and leaves the flight back.
        var target = Board.TryGetDropCellCoordinate(drop, out var row, out var column) ? cells[row, column] : source;
        // Two a3 become one a4 in the target, and the source is left empty. The target's box isn't
        // asked about, and Cell makes a free cell, so a merge also opens the box.
        if (source != target && !source.Item!.IsMaxLevel
            && (source.Item.ItemType, source.Item.Level) == (target.Item?.ItemType, target.Item?.Level))
        {
            Put(Cell(source, null), Cell(target, Thing(source.Item.ItemType, source.Item.Level + 1, "")));
            Board.TryPlayMergeResultAnimation(row, column, PopTime, () => Board.TryShowSelection(row, column));
            return;
        }
        // An unlike thing in a box sends the dragged one home. In a free cell the two swap, and
        // with an empty target the swap is a plain move.
        if (target.ObstacleType != MergeObstacleType.Normal) target = source;
        else if (source != target) Put(Cell(source, target.Item), Cell(target, source.Item));
        Board.TryPlayItemMotion(target.RowIndex, target.ColumnIndex, from, FlightTime, Lifted, 1,
            () => Board.TryShowSelection(target.RowIndex, target.ColumnIndex));
    }

    /// <summary>
    /// The array is written before the board draws, and the board is given the changed cells alone.
    /// </summary>
    private void Put(params MergeCellViewData[] changed)
    {
        foreach (var cell in changed) cells[cell.RowIndex, cell.ColumnIndex] = cell;
        Board.RenderCells(changed);
    }

    private static MergeCellViewData Cell(MergeCellViewData at, MergeItemViewData? item) =>
        new(at.RowIndex, at.ColumnIndex, MergeObstacleType.Normal, item);

    /// <summary>
    /// "(b2)" gives a half obstacle around chain 2, level 2, since 'a' counts as 1. "." is an empty
    /// cell. The level is a single digit, and what follows it is the marks.
    /// </summary>
    private MergeCellViewData Read(string text, int row, int column)
    {
        var obstacle = text[0] switch
        {
            '(' => MergeObstacleType.Half,
            '[' => MergeObstacleType.Full,
            _ => MergeObstacleType.Normal
        };
        var thing = text.Trim('(', ')', '[', ']');
        return new MergeCellViewData(row, column, obstacle,
            thing == "." ? null : Thing((MergeItemType)(thing[0] - 'a' + 1), thing[1] - '0', thing[2..]));
    }

    /// <summary>
    /// The star is looked for first, so a thing marked with both a star and a plus is made as a
    /// bubble.
    /// </summary>
    private MergeItemViewData Thing(MergeItemType chain, int level, string marks) => marks.Contains('*')
        ? new MergeItemViewData(++lastId, level, chain, level, false, true, long.MaxValue, 1)
        : new MergeItemViewData(++lastId, level, chain, level, marks.Contains('+'), false, 0, 0);
}
