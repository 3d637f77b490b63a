/*
 * Builds a small board from text and stands in for the clock, the random source, the purse and the
 * output that the bubble logic asks for. A test sets Now and Draw, merges through Merge, and reads
 * Changes, Discovered, CoinCount, Reserve or the board's text. Nothing moves by itself: time
 * stands still until Now is set.
 */
using Merge;

namespace Game.Tests.Merge;

/// <summary>
/// A board in letters and all that it needs of the game, moved by hand. In its table a3 always comes with a bubble and
/// four more things; a4 is the top.
/// </summary>
internal sealed class ScriptedBoard : IMergeGameplayOutput, IMergeTimeSource, IMergeRandomSource, IMergeCurrencyGateway
{
    public const int BubbleLasts = 180;
    /// <summary>
    /// The extras of 503 are 701:1, 801:2 and 701:1, which add up to the four things that come with
    /// a3.
    /// </summary>
    public const string Things = """
        |501|1|1|0|0||||3:1|3:1
        |502|1|2|0.25|40||||3:2|3:2
        |503|1|3|1|50|701:1,801:2,701:1|||3:4|3:4
        |504|1|4|0|0||3:9,3001:1|3:10|-1.0|-1.0
        |601|2|1|0|0||3:1|3:1||
        |701|3|1|0|0||||2:1|2:1
        |702|3|2|0|0||2:5|2:5|2:3|2:3
        |801|4|1|0|0||3:1|3:1||
        """;

    /// <summary>
    /// Property initializers run before this body, so Now is already 1000 and a bubble in the text
    /// ends at 1180 by default. The catalog is validated first, so a mistake in the table shows
    /// here and not as a strange merge.
    /// </summary>
    public ScriptedBoard(string cells, int rows = MergeBoardModel.VisibleRowCount, int columns = 3, int start = 0)
    {
        Assert.True(Catalog.Validate());
        Board = MergeBoardModel.Create(101,
            MergeBoardText.Read(cells, rows, columns, Now + BubbleLasts, things: Table(Things)), 0, start, -1, null)!;
        // Listens after the board is created, so Changes holds what later moves report and nothing
        // from the set-up.
        Board.Changed += Changes.Add;
        Bubbles = new MergeBubbleUseCase(Board, Catalog, this, this, this, this, BubbleLasts);
    }

    public MergeBoardModel Board { get; }

    public MergeItemCatalog Catalog { get; } = new(Table(Things));

    public MergeBubbleUseCase Bubbles { get; }

    public List<MergeBoardChangeSet> Changes { get; } = [];

    public List<int> Discovered { get; } = [];

    public long Now { get; set; } = 1000;

    /// <summary>
    /// Lies above the 0.25 in the row of 502 and below the 1 in that of 503.
    /// </summary>
    public double Draw { get; set; } = .9;

    public bool IsAvailable { get; set; } = true;

    public int CoinCount { get; set; }

    public string Reserve => string.Join(' ', Board.RuntimeData.ReserveItems.Select(MergeBoardText.Of));

    public static DataTable<DRBrioMergeItems> Table(string rows)
    {
        var table = new DataTable<DRBrioMergeItems>();
        table.Parse(rows, "things");
        return table;
    }

    /// <summary>
    /// Hands the board the same callbacks for the next item, the bubble and the extras at each
    /// merge, so a test names just the two cells.
    /// </summary>
    public MergeCombineResultType Merge(int sourceRow, int sourceColumn, int targetRow,
        int targetColumn) => Board.TryMergeItems(
        sourceRow, sourceColumn, targetRow, targetColumn, Catalog.CreateNextMergeItem, Bubbles.CreateBubbleForMerge,
        Catalog.CreateMergeExtraItems);

    /// <summary>Without the free rows at the top.</summary>
    public override string ToString() =>
        string.Join(" / ", MergeBoardText.Of(Board).Split(" / ")
            .SkipWhile(static row => row.Trim('.', ' ').Length == 0));

    /// <summary>
    /// The interfaces are implemented explicitly, so tests work with the plain properties and the
    /// board's code with the interfaces.
    /// </summary>
    long IMergeTimeSource.GetUtcNowUnixSeconds() => Now;

    double IMergeRandomSource.NextDouble() => Draw;

    void IMergeCurrencyGateway.AddCoin(int amount) => CoinCount += amount;

    /// <summary>
    /// Keeps order and repeats, so a thing reported twice appears twice.
    /// </summary>
    void IMergeGameplayOutput.DiscoverCollectionItem(int shopId, int itemId) => Discovered.Add(itemId);

    /// <summary>
    /// This and the other empty members satisfy the interface; what they are told leaves no trace
    /// here.
    /// </summary>
    void IMergeGameplayOutput.PublishItemMerged(int shopId, MergeItemRuntimeData mergedItem, MergeCellCoordinate source,
        MergeCellCoordinate target)
    { }

    void IMergeGameplayOutput.PublishBubbleClicked(int shopId, MergeCellCoordinate coordinate,
        Vector2 anchorWorldPosition)
    { }

    void IMergeGameplayOutput.PublishItemRecycleClicked(int shopId, MergeCellCoordinate coordinate,
        MergeItemRuntimeData item, Vector2 anchorWorldPosition)
    { }

    void IMergeGameplayOutput.RequestViewportAdvance(MergeViewportAdvanceRequest request) { }
}
