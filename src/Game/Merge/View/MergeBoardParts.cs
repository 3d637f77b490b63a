namespace Merge;

/// <summary>How new things fly onto the board; a layout may set other values.</summary>
[NotBuilt]
public sealed class MergeExternalSpawnAnimationSettings;

/// <summary>The pictures of one floor's things.</summary>
[NotBuilt]
public sealed class MergeItemSpriteCache(string shopAssetPrefix)
{
    public string ShopAssetPrefix => shopAssetPrefix;

    public Sprite? Load(MergeItemType itemType, int level) => null;

    public void Clear() { }
}

/// <summary>Where the pointer is, on the screen and on the board.</summary>
public readonly record struct MergeBoardPointerData
{
    public MergeBoardPointerData(int pointerId, Vector2 worldPosition, Vector2 boardLocalPosition, bool hasCell, int rowIndex, int columnIndex)
    {
        (PointerId, WorldPosition, BoardLocalPosition, HasCell) = (pointerId, worldPosition, boardLocalPosition, hasCell);
        (RowIndex, ColumnIndex) = hasCell ? (rowIndex, columnIndex) : (-1, -1);
    }

    public int PointerId { get; }

    public Vector2 WorldPosition { get; }

    public Vector2 BoardLocalPosition { get; }

    public bool HasCell { get; }

    public int ColumnIndex { get; }

    public int RowIndex { get; }
}

/// <summary>The six rows in sight, drawn inside the screen's viewport.</summary>
[NotBuilt]
public sealed class MergeBoardView : Component
{
    /// <summary>Looping effects run only while the board is in sight.</summary>
    public void SetPresentationActive(bool active) { }
}

/// <summary>The pointer over the board, and the silence after which a hint is due.</summary>
[NotBuilt]
public sealed class MergeBoardInput : Component
{
    public event Action<MergeBoardPointerData>? PointerDown, PointerMove, PointerUp, PointerCanceled;

    public event Action? IdleGuideTimerReset, IdleGuideTimeout;

    public bool IsInitialized => false;

    /// <summary>In world units.</summary>
    public float DragThreshold => 0;

    public bool Initialize(MergeBoardView boardView, Node viewport) => false;

    public void SetInputEnabled(bool enabled) => PointerCanceled?.Invoke(default);

    public void SetIdleGuidePaused(bool paused) => IdleGuideTimerReset?.Invoke();

    public void RestartIdleGuideTimer() => IdleGuideTimeout?.Invoke();

    public void Shutdown()
    {
        PointerDown?.Invoke(default);
        PointerMove?.Invoke(default);
        PointerUp?.Invoke(default);
    }

    public bool TryGetBoardLocalPosition(Vector2 worldPosition, out Vector2 boardLocalPosition)
    {
        boardLocalPosition = default;
        return false;
    }

    public bool TryGetItemTopPosition(int row, int column, out Vector2 worldPosition)
    {
        worldPosition = default;
        return false;
    }

    public bool TryGetItemPresentation(int row, int column, out Vector2 worldPosition, out Vector2 iconSize)
    {
        worldPosition = iconSize = default;
        return false;
    }

    public bool TryGetCellPresentation(int row, int column, out Vector2 worldPosition, out Vector2 cellSize)
    {
        worldPosition = cellSize = default;
        return false;
    }
}
