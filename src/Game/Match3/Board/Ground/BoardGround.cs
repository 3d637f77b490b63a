/*
 * Builds the unmoving pictures of a level from its cell records. Show clears the node and rebuilds
 * everything: first one frame around all cells that aren't empty, then for each of these a backing
 * and whatever teleports, walls or collector its record asks for. Everything ends in the last Add,
 * which makes one child node with an image. The order numbers decide what lies over what, and
 * MarkerOrder also serves Markers as the sign by which it finds its images.
 */
namespace MatchGame.Common;

/// <summary>What stands still for a whole level: frame, cells, collectors, teleports and walls.</summary>
public sealed class BoardGround : Component
{
    /// <summary>How far the frame reaches beyond the cells, in world units.</summary>
    public const float FrameWidth = MatchGameScene.tileW * BoardFrame.Band / BoardFrame.CellSize;

    private const int FrameOrder = -200, CellOrder = -190, MarkerOrder = 90;

    /// <summary>A cell in the units of the pictures, and so of this node; y runs up.</summary>
    private const float CellSize = 100, Edge = CellSize / 2;

    private const float SecondCellAlpha = .75f, CollectorDrop = 64, ArrowScale = .7f;

    private readonly TeleColorManager teleColors = new();
    private MatchGameScene scene = null!;

    /// <summary>The teleports and walls, which lie over the pieces.</summary>
    public IEnumerable<Node> Markers =>
        Node.FindAll<Image>().Where(static image => image.Order == MarkerOrder).Select(static image => image.Node);

    public void Show(MatchGameScene shown)
    {
        scene = shown;
        Node.DestroyChildren();
        // Has to come before anything is placed, because PlaceOf and AddFrame convert world
        // positions through this node. Afterwards 100 local units are as wide as one tile.
        Node.Scale = MatchGameScene.tileW / CellSize;
        // Colours are dealt out by order of asking, so each level starts again with the first.
        teleColors.ClearCache();
        List<Cell> cells =
            [.. Enumerable.Range(0, scene.tilePositions.Count).Select(scene.GetXYByIndex)
                .Where(cell => !scene.IsEmpty(cell.x, cell.y))];
        AddFrame(cells);
        foreach (var cell in cells)
        {
            // A chequered pattern: (0, 0) is fully opaque, (1, 0) and (0, 1) have .75.
            Add("parts/cell", cell, Vector2.Zero, CellOrder).Alpha = (cell.x + cell.y) % 2 == 0 ? 1 : SecondCellAlpha;
            if (scene.GetCandyLevelTile(cell.x, cell.y) is not { } record) continue;
            AddTeleports(record, cell);
            AddWalls(record, cell);
            if (record.isCollector) AddCollector(cell);
        }
    }

    private void AddFrame(List<Cell> cells)
    {
        // The middle of the whole grid, not of the filled cells, as the picture too is laid out
        // for full width and height.
        var middle = (scene.tilePositions[0] + scene.tilePositions[^1]) / 2;
        // Brings the 42 units of a painted cell to the 100 of this node.
        Add(BoardFrame.Around(scene.level.width, scene.level.height, cells), Node.ToLocal(middle), FrameOrder)
            .SetNativeSize(CellSize / BoardFrame.CellSize);
    }

    private void AddTeleports(CandyLevelTile record, Cell cell)
    {
        // Both ends ask for their colour by the receiving cell: an exit gives its own index, an
        // entrance that of its exit. One cell can be both, and then shows two pictures, the exit's
        // 54 units above the middle and the entrance's 54 below.
        if (record.IsExit()) AddEnd(record.Index, sends: false);
        if (record.IsEntrance()) AddEnd(record.ExitIndex(), sends: true);

        void AddEnd(int receiver, bool sends) =>
            Add(teleColors.GetTileTeleportSprite(receiver, sends),
                PlaceOf(cell) + new Vector2(0, sends ? -Edge - 4 : Edge + 4), MarkerOrder);
    }

    private void AddWalls(CandyLevelTile record, Cell cell)
    {
        if (record.topBorder) Add("pieces/Wall-h", cell, new Vector2(0, Edge));
        if (record.bottomBorder) Add("pieces/Wall-h", cell, new Vector2(0, -Edge));
        if (record.leftBorder) Add("pieces/Wall-v", cell, new Vector2(-Edge, 0));
        if (record.rightBorder) Add("pieces/Wall-v", cell, new Vector2(Edge, 0));
    }

    /// <summary>Neighbours share one tray, which the leftmost puts up.</summary>
    private void AddCollector(Cell cell)
    {
        bool Collects(int x) => scene.GetCandyLevelTile(x, cell.y) is { isCollector: true };
        if (!Collects(cell.x - 1))
        {
            // Counts the collectors from here to the right. With columns 2, 3 and 4 the run is 3,
            // so the tray shifts by 2 * 50 = 100 to the middle of column 3 and becomes 300 wide.
            var run = Enumerable.Range(cell.x, scene.level.width).TakeWhile(Collects).Count();
            Add("pieces/Collector", cell, new Vector2((run - 1) * Edge, -CollectorDrop)).Node.Width = run * CellSize;
        }
        // Unlike the tray, the arrow is put up for each collecting cell.
        Add("pieces/Collector-arrow", cell, new Vector2(0, -CollectorDrop)).SetNativeSize(ArrowScale);
    }

    private Vector2 PlaceOf(Cell cell) => Node.ToLocal(scene.GetPosition(cell.x, cell.y));

    private Image Add(string picture, Cell cell, Vector2 offset, int order = MarkerOrder) =>
        Add(Node.App.Sprites.Get("art/" + picture), PlaceOf(cell) + offset, order);

    private Image Add(Sprite sprite, Vector2 place, int order)
    {
        var image = new Node(sprite.Name, Node) { LocalPosition = place }.Add<Image>();
        image.Sprite = sprite;
        image.Order = order;
        image.TakesTaps = false;
        // Only the starting size; the frame, the tray and the arrow set their own on the returned
        // image.
        image.SetNativeSize();
        return image;
    }
}
