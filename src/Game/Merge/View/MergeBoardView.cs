namespace Merge;

/// <summary>
/// The rows in sight, drawn to fill the node around it. What rests lies in the rows and is cut off by the frame;
/// what is on its way lies in the air above them.
/// </summary>
public sealed partial class MergeBoardView : Component, IMergeBoardView
{
    public const int RowsInSight = 6, Columns = 7;

    private const string Template = "merge/Board";

    public Node Stage = null!, Rows = null!, Floors = null!, Ground = null!, Things = null!, Boxes = null!,
        Effects = null!, Air = null!, Pick = null!;
    public MergeExternalSpawnAnimationSettings Spawning = new();

    private readonly MergeItems items;
    private readonly ResultPop pop;
    private readonly RowAdvance advance;
    private MergeCells? cells;
    private MergeEffectPool? effects;
    private string shop = "";
    private MergeItemSpriteCache? pictures;
    private MergeBoardViewData? shown;
    private MergeCellViewData[,] contents = new MergeCellViewData[0, 0];

    public MergeBoardView()
    {
        items = new MergeItems(this);
        Flights = new ItemFlights(this);
        pop = new ResultPop(this);
        advance = new RowAdvance(this);
    }

    public MergeExternalSpawnAnimationSettings ExternalSpawnAnimationSettings => Spawning;

    public int VisibleStartRow { get; private set; }

    public int VisibleRowCount => RowsInSight;

    /// <summary>What goes on for ever rests while the board is out of sight.</summary>
    internal bool IsPresented { get; private set; } = true;

    internal ItemFlights Flights { get; }

    private MergeCells Cells => cells ??= new MergeCells(Floors, Boxes);

    /// <summary>Stands in a viewport of any size, with its input beside it.</summary>
    public static MergeBoardView Make(Node viewport) =>
        viewport.App.Templates.Make(Template, viewport).Get<MergeBoardView>()!;

    public bool Initialize(MergeBoardViewData viewData, string shopAssetPrefix, MergeItemSpriteCache itemSpriteCache)
    {
        // A floor without goods of its own has no board.
        if (shown is not null || viewData.ColumnCount != Columns || !HasRows(viewData)
            || itemSpriteCache.Load(MergeItemType.A, 1) is null) return false;
        shop = shopAssetPrefix;
        pictures = itemSpriteCache;
        effects = new MergeEffectPool(Ground, Effects, MallArt.Scrap(shopAssetPrefix));
        itemSpriteCache.PaintAhead(MergeItemView.PlainShare * Node.Width / Columns);
        Take(viewData);
        return true;
    }

    /// <summary>
    /// Shows a whole board anew, perhaps with other rows in sight. Whatever is on its way has arrived.
    /// </summary>
    public void Render(MergeBoardViewData viewData)
    {
        if (!Node.Alive()) return;
        if (shown is null) throw new InvalidOperationException(ViewMessages.NotInitialized);
        if (!IsOfThisBoard(viewData)) throw new ArgumentException(ViewMessages.OtherBoard, nameof(viewData));
        if (!HasRows(viewData))
            throw new ArgumentOutOfRangeException(nameof(viewData),
                ViewMessages.StartRowOutside(viewData.VisibleStartRow));
        ClearIdleMergeGuide();
        ClearSelection();
        CompleteMergePresentationImmediately();
        EndItemDrag();
        Take(viewData);
    }

    /// <summary>Shows what has changed. Things that moved keep their views, and what is in the air flies on.</summary>
    public void RenderCells(MergeCellViewData[] changedCells)
    {
        if (!Node.Alive()) return;
        if (shown is null) throw new InvalidOperationException(ViewMessages.NotInitialized);
        ClearIdleMergeGuide();
        EndItemDrag();
        foreach (var cell in changedCells)
            if (cell.RowIndex >= shown.RowCount || cell.ColumnIndex >= Columns)
                throw new ArgumentException(ViewMessages.ChangeOutside(cell), nameof(changedCells));
        foreach (var cell in changedCells)
        {
            if (IsCellSelected(cell.RowIndex, cell.ColumnIndex)) ClearSelection();
            items.Empty(cell.RowIndex, cell.ColumnIndex);
            contents[cell.RowIndex, cell.ColumnIndex] = cell;
        }
        foreach (var cell in changedCells)
            if (IsInSight(cell.RowIndex)) Show(cell);
        items.Sweep();
    }

    public void SetPresentationActive(bool active)
    {
        if (!active) Rest();
        IsPresented = active;
        foreach (var item in items.Shown) item.IsPresented = active;
    }

    public bool TryPlayViewportAdvance(IReadOnlyList<MergeBoardViewData> rowSteps, float rowDuration,
        float shakeAmplitude, Action<int>? rowStarted,
        Action? completed) => shown is not null
            && advance.TryPlay(rowSteps, rowDuration, shakeAmplitude, rowStarted, completed);

    public void CompleteViewportAdvanceImmediately() => advance.End();

    /// <summary>Ready for another board.</summary>
    public void Clear()
    {
        if (shown is null || !Node.Alive()) return;
        advance.End(showLast: false, tell: false);
        ClearIdleMergeGuide();
        ClearSelection();
        EndItemDrag();
        pop.End();
        Flights.FinishAll(putDown: false);
        items.Clear();
        effects?.Shutdown();
        Rows.Active = false;
        shown = null;
        effects = null;
        pictures = null;
        contents = new MergeCellViewData[0, 0];
        VisibleStartRow = 0;
    }

    internal bool CanShow(MergeBoardViewData data) => IsOfThisBoard(data) && HasRows(data);

    internal void ShowLeavingRow(bool isShown) => Cells.ShowLeavingRow(isShown);

    internal void PlayEffect(MergeEffectType type, Vector2 place)
    {
        if (IsPresented) effects?.Play(type, place);
    }

    internal Sprite? PictureOf(MergeItemViewData item) => pictures?.Load(item.ItemType, item.Level);

    protected override void OnEnabled() => Fit();

    protected override void OnRectChanged() => Fit();

    protected override void OnDisabled() => Rest();

    // Whoever waits for a thing on its way must hear of its end.
    protected override void OnDestroyed()
    {
        pop.End();
        Flights.FinishAll(putDown: false);
    }

    private static bool HasRows(MergeBoardViewData data) => data.VisibleStartRow + RowsInSight <= data.RowCount;

    private bool IsOfThisBoard(MergeBoardViewData data) =>
        shown is not null
            && (data.ShopId, data.ColumnCount, data.RowCount) == (shown.ShopId, shown.ColumnCount, shown.RowCount);

    /// <summary>What nobody sees must not begin again when the board comes back.</summary>
    private void Rest()
    {
        ClearIdleMergeGuide();
        effects?.Stop();
    }

    private void Fit() => Stage.Scale = MathF.Min(Node.Width / Stage.Width, Node.Height / Stage.Height);

    private void Take(MergeBoardViewData data)
    {
        shown = data;
        VisibleStartRow = data.VisibleStartRow;
        contents = new MergeCellViewData[data.RowCount, Columns];
        Rows.Active = true;
        Cells.Lay(shop, VisibleStartRow);
        foreach (var item in items.Shown) item.Cell = null;
        for (var row = 0; row < data.RowCount; row++)
            for (var column = 0; column < Columns; column++)
            {
                var cell = contents[row, column] = data.GetCell(row, column);
                if (IsInSight(row)) Show(cell);
            }
        items.Sweep();
    }

    private void Show(MergeCellViewData cell)
    {
        Cells.Show(cell.RowIndex - VisibleStartRow, cell.ColumnIndex, cell.ObstacleType);
        items.Fill(cell);
    }
}
