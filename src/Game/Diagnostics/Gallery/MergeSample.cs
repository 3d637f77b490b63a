using Merge;

namespace LumoGame;

/// <summary>A merge board with every kind of cell. Its things can be dragged, swapped and merged; left alone, it plays its animations.</summary>
public sealed class MergeSample : Component
{
    private const float DraggedScale = 1.1f, FlightTime = .18f, AbsorptionTime = .1f, PopTime = .22f, RowTime = .8f, Shake = .035f;

    /// <summary>The highest level of each chain.</summary>
    private const int Top = 6;

    private static readonly MergeItemType[] Chains = [MergeItemType.A, MergeItemType.B, MergeItemType.C, MergeItemType.D];

    public Node Viewport = null!, Gift = null!;
    public string store = "Dresses";

    /// <summary>From the top: "A1" a thing, "+A1" in an open box, "#A1" in a closed one, "oA1" in a bubble, "_" nothing.</summary>
    public string[] rows = [];

    private readonly MergeItemSpriteCache pictures;
    private MergeCellViewData[,] cells = new MergeCellViewData[0, 0];
    private MergeBoardInput input = null!;
    private MergeItemOverlayView overlay = null!;
    private MergeCellCoordinate? held;
    private bool isDragging;
    private int lastId, startRow, turn;
    private Vector2 press;

    public MergeBoardView Board { get; private set; } = null!;
}
