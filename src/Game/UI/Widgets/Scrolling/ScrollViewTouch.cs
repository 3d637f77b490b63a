/*
 * Passes on a scroll view's movement and drag events to listeners, and works out for itself when
 * the motion ends. OnCreated links the view's Moved to m_Scrolling, while OnUpdate samples the
 * velocity into two flags. Dragging turns true with the first OnDragged, not with OnDragBegan.
 */
namespace LumoGame;

/// <summary>Tells of a scroll view's drags, and when it moves and comes to rest.</summary>
[StandsReady]
public sealed class ScrollViewTouch : Component, IPointerDrag
{
    private ScrollView m_scrollRect = null!;
    private bool m_PreFrameMoving, m_NowFrameMoving;

    public ScrollView ScrollView => m_scrollRect;

    public Listeners<Vector2> m_Scrolling { get; } = new();

    public Listeners<Vector2> m_EndScroll { get; } = new();

    public Listeners<PointerEvent> m_StartDrag { get; } = new();

    public Listeners<PointerEvent> m_EndDrag { get; } = new();

    public bool Dragging { get; private set; }

    public void OnDragBegan(PointerEvent e) => m_StartDrag.Tell(e);

    public void OnDragged(PointerEvent e) => Dragging = true;

    public void OnDragEnded(PointerEvent e)
    {
        Dragging = false;
        m_EndDrag.Tell(e);
    }

    protected override void OnCreated()
    {
        m_scrollRect = Get<ScrollView>()!;
        m_scrollRect.Moved.Add(m_Scrolling.Tell);
    }

    protected override void OnDisabled() => Dragging = false;

    protected override void OnUpdate()
    {
        // Compares the two earlier samples before taking a new one: with velocities 5, 0, 0 the
        // end is told in the third update.
        if (m_PreFrameMoving && !m_NowFrameMoving) m_EndScroll.Tell(m_scrollRect.Position);
        m_PreFrameMoving = m_NowFrameMoving;
        m_NowFrameMoving = m_scrollRect.Velocity != Vector2.Zero;
    }
}
