namespace Merge;

/// <summary>
/// Follows the pointer from a press on the board to its release, wherever that happens, and tells when the player has
/// done nothing for long. Every press that it tells of ends with a release or is cancelled.
/// </summary>
public sealed class MergeBoardInput : Component
{
    private const int Mouse = -1;
    private const float IdleGuideDelay = 5;

    /// <summary>In canvas units. A hand that clicks moves the mouse by a few.</summary>
    public float Threshold = 5;

    private MergeBoardView view = null!;
    private Node viewport = null!;
    private MergeBoardPointerData last;
    private bool isEnabled, isIdlePaused, isTracking, wasHeld, hasTimedOut;
    private float idleSeconds;

    public event Action<MergeBoardPointerData>? PointerDown, PointerMove, PointerUp, PointerCanceled;

    public event Action? IdleGuideTimerReset, IdleGuideTimeout;

    public bool IsInitialized { get; private set; }

    /// <summary>So far a press may wander and still be a tap; in world units.</summary>
    public float DragThreshold =>
        Threshold * Canvas.PixelsPerUnit(Node.App.Screen) * 2 * Camera.UsualHalfHeight / Node.App.Screen.Height;

    /// <summary>Begins to listen to a board that stands in a viewport.</summary>
    public bool Initialize(MergeBoardView boardView, Node viewport)
    {
        if (!IsInitialized)
        {
            view = boardView;
            this.viewport = viewport;
            IsInitialized = true;
        }
        SetInputEnabled(true);
        return true;
    }

    /// <summary>Moves the board to a viewport of another screen; the input rests until it is enabled again.</summary>
    public void RebindViewport(Node newViewport)
    {
        SetInputEnabled(false);
        view.Node.SetParent(viewport = newViewport, keepWorld: false);
    }

    public void SetInputEnabled(bool enabled)
    {
        enabled = enabled && IsInitialized;
        if (isEnabled == enabled) return;
        Cancel();
        isEnabled = enabled;
        RestartIdleGuideTimer();
    }

    public void SetIdleGuidePaused(bool paused)
    {
        if (isIdlePaused == paused) return;
        isIdlePaused = paused;
        RestartIdleGuideTimer();
    }

    public void RestartIdleGuideTimer()
    {
        idleSeconds = 0;
        hasTimedOut = false;
        wasHeld = false;
        IdleGuideTimerReset?.Invoke();
    }

    public void Shutdown()
    {
        SetInputEnabled(false);
        IsInitialized = false;
        isIdlePaused = false;
    }

    /// <summary>Also for points beside the board.</summary>
    public bool TryGetBoardLocalPosition(Vector2 worldPosition, out Vector2 boardLocalPosition)
    {
        boardLocalPosition = IsInitialized ? view.ToBoard(worldPosition) : default;
        return IsInitialized;
    }

    /// <summary>Where a bubble of speech may point.</summary>
    public bool TryGetItemTopPosition(int row, int column, out Vector2 worldPosition)
    {
        worldPosition = default;
        return IsInitialized && view.TryGetItemTop(row, column, out worldPosition);
    }

    /// <summary>The square in which a thing is drawn, for a copy that covers it exactly.</summary>
    public bool TryGetItemPresentation(int row, int column, out Vector2 worldPosition, out Vector2 iconSize)
    {
        worldPosition = iconSize = default;
        return IsInitialized && view.TryGetItemPlace(row, column, out worldPosition, out iconSize);
    }

    public bool TryGetCellPresentation(int row, int column, out Vector2 worldPosition, out Vector2 cellSize)
    {
        worldPosition = cellSize = default;
        return IsInitialized && view.TryGetCellPlace(row, column, out worldPosition, out cellSize);
    }

    protected override void OnUpdate()
    {
        if (!isEnabled || !Node.App.Pace.Focused) return;
        CountIdleTime();
        if (isTracking) Follow();
        else if (Node.App.Input.PointerPressed) Begin();
    }

    protected override void OnAppFocused(bool focused) => Interrupt();

    protected override void OnAppPaused(bool paused) => Interrupt();

    protected override void OnDisabled() => Interrupt();

    protected override void OnDestroyed() => Shutdown();

    private void Begin()
    {
        var hit = Node.App.Pointer.TopAt(Node.App.Input.Pointer);
        if (hit.Alive() && hit != viewport && !hit.IsUnder(viewport) || Read() is not { HasCell: true } data) return;
        isTracking = true;
        last = data;
        if (PointerDown is null && view.IsBubble(data.RowIndex, data.ColumnIndex))
            Log.Error(ViewMessages.NobodyHears(data));
        PointerDown?.Invoke(data);
    }

    /// <summary>The board may have moved under a pointer that rests, when the window has another size.</summary>
    private void Follow()
    {
        var (input, data) = (Node.App.Input, Read());
        if (input.PointerReleased) End(PointerUp, data);
        else if (!input.PointerHeld) Cancel();
        else if (data != last) PointerMove?.Invoke(last = data);
    }

    private void Cancel()
    {
        if (isTracking) End(PointerCanceled, last);
    }

    private void End(Action<MergeBoardPointerData>? tell, MergeBoardPointerData data)
    {
        isTracking = false;
        tell?.Invoke(data);
    }

    private void Interrupt()
    {
        Cancel();
        RestartIdleGuideTimer();
    }

    private MergeBoardPointerData Read()
    {
        var place = viewport.FromScreen(Node.App.Input.Pointer);
        var world = viewport.ToWorld(place);
        var (row, column) = (-1, -1);
        var hasCell = viewport.Rect.Contains(place)
            && view.TryGetCellCoordinate(view.ToBoard(world), out row, out column);
        return new MergeBoardPointerData(Mouse, world, view.ToBoard(world), hasCell, row, column);
    }

    private void CountIdleTime()
    {
        if (isIdlePaused) return;
        if (Node.App.Input is { PointerHeld: true } or { Touches.Count: > 0 })
        {
            if (!wasHeld) RestartIdleGuideTimer();
            idleSeconds = 0;
            wasHeld = true;
            return;
        }
        wasHeld = false;
        if (hasTimedOut || (idleSeconds += Node.App.Clock.RealDelta) < IdleGuideDelay) return;
        hasTimedOut = true;
        IdleGuideTimeout?.Invoke();
    }
}
