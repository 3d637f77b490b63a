namespace LumoGame;

/// <summary>Tells whether a drag over a list was a quick one, and which way it went.</summary>
public sealed class ScrollContent : Component, IPointerDrag
{
    public enum FastMove { None, Up, Down, Left, Right }

    /// <summary>Canvas units in one frame.</summary>
    private const float FastMoveValve = 5;

    private FastMove verticalFastMove, horizontalFastMove;

    public Action? beginDragAction { get; set; }

    public Action<FastMove, FastMove>? endDragAction { get; set; }

    public void OnDragBegan(PointerEvent e)
    {
        verticalFastMove = horizontalFastMove = FastMove.None;
        beginDragAction?.Invoke();
    }

    public void OnDragged(PointerEvent e)
    {
        var way = e.Delta / Canvas.PixelsPerUnit(Node.App.Screen);
        if (MathF.Abs(way.Y) >= FastMoveValve) verticalFastMove = way.Y > 0 ? FastMove.Down : FastMove.Up;
        if (MathF.Abs(way.X) >= FastMoveValve) horizontalFastMove = way.X > 0 ? FastMove.Right : FastMove.Left;
    }

    public void OnDragEnded(PointerEvent e) => endDragAction?.Invoke(verticalFastMove, horizontalFastMove);
}
