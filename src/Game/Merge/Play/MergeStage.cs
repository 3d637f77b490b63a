namespace Merge;

/// <summary>What the topics of the play share: the board, its views, and where its things lie on the screen.</summary>
internal sealed class MergeStage(MergeBoardModel board, IMergeBoardView view)
{
    public MergeBoardModel Board => board;

    public IMergeBoardView View => view;

    /// <summary>None until it is connected.</summary>
    public MergeBoardInput? Input { get; set; }

    /// <summary>None while no screen shows the board.</summary>
    public IMergeItemOverlayView? Overlay { get; set; }

    /// <summary>Somebody is looking. What ends unseen has no consequences.</summary>
    public bool IsVisible { get; set; }

    public MergeItemRuntimeData? ItemAt(MergeCellCoordinate cell) =>
        board.GetCell(cell.RowIndex, cell.ColumnIndex)?.Item;

    public bool TryLocateItem(MergeCellCoordinate cell, out Vector2 position, out Vector2 iconSize)
    {
        position = iconSize = default;
        return Input.Alive()
            && Input.TryGetItemPresentation(cell.RowIndex, cell.ColumnIndex, out position, out iconSize);
    }

    /// <summary>Where a bubble that speaks of the thing points.</summary>
    public bool TryLocateTop(MergeCellCoordinate cell, out Vector2 position)
    {
        position = default;
        return Input.Alive() && Input.TryGetItemTopPosition(cell.RowIndex, cell.ColumnIndex, out position);
    }

    public Vector2 ToBoard(Vector2 worldPosition, Vector2 otherwise) =>
        Input.Alive() && Input.TryGetBoardLocalPosition(worldPosition, out var position) ? position : otherwise;

    /// <summary>Selects a cell as the player's choice, which she feels when it is a new one.</summary>
    public void Choose(MergeCellCoordinate cell)
    {
        var (row, column) = cell;
        var wasSelected = view.IsCellSelected(row, column);
        if (view.TryShowSelection(row, column) && !wasSelected && IsVisible
            && board.GetCell(row, column) is { HasObstacle: false, Item.IsBubble: false }) UIManager.ShakePhone();
    }
}
