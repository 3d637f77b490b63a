namespace LumoGame;

/// <summary>
/// Sorts what the pointer does into presses, double clicks, drags and slides, and hears the back key.
/// </summary>
public sealed class InputManager : MonoSingleton<InputManager>
{
    private const float DOUBLE_CLICK_GAP = .35f, DRAG_DISTANCE = 50;
    private const int DOUBLE_CLICK_DISTANCE = 20;

    private readonly List<Graphic> hits = [];
    private Vector2 mClickPosition, mPreMousePosition;
    private double mPreClickTime = double.NegativeInfinity;
    private bool mIsDraging;

    public event Action? doubleClick, mouseDown, mouseUp, mouseHover, mouseDragStart, escapeClick;

    public event Action<Vector2>? mouseDrag, mouseSlide;

    /// <summary>In canvas units of the logical screen, from its lower left corner.</summary>
    public Vector2 mousePosition => Enabled ? Pointer : Vector2.Zero;

    public float mouseScrollWheelAxis => Enabled ? Input.Wheel : 0;

    private Input Input => Node.App.Input;

    private Vector2 Pixel => Input.Pointer - Node.App.Screen.Margin;

    private Vector2 Pointer => Pixel * (Screen.ReferenceHeight / Node.App.Screen.Height);

    private double Now => Node.App.Clock.RealNow;

    /// <summary>Asking for it makes the instance.</summary>
    public void Init() { }

    public bool GetKeyDown(Key iCode) => Enabled && Input.Pressed(iCode);

    public bool GetKey(Key iCode) => Enabled && Input.Held(iCode);

    public bool GetKeyUp(Key iCode) => Enabled && Input.Released(iCode);

    public void SetEnable(bool iEnable) => Enabled = iEnable;

    public Vector2 GetDragDelta() => Pointer - mPreMousePosition;

    public Vector2 GetMoveDelta() => GetDragDelta();

    protected override void OnUpdate()
    {
        if (Input.PointerPressed) Press();
        else if (Input.PointerHeld) Hold();
        else if (Input.PointerReleased) Release();
        else if (Input.Pressed(Key.Escape)) escapeClick?.Invoke();
    }

    protected override void OnLateUpdate() => mPreMousePosition = Pointer;

    private void Press()
    {
        mIsDraging = false;
        var isDouble = Now - mPreClickTime < DOUBLE_CLICK_GAP
            && Vector2.Distance(mClickPosition, Pointer) < DOUBLE_CLICK_DISTANCE;
        mPreClickTime = isDouble ? double.NegativeInfinity : Now;
        mClickPosition = Pointer;
        if (isDouble) doubleClick?.Invoke();
        else if (!ElementUnderPointer.Alive()) mouseDown?.Invoke();
    }

    private void Hold()
    {
        if (mIsDraging) mouseDrag?.Invoke(GetDragDelta());
        else if (IsDrag())
        {
            mIsDraging = true;
            mouseDragStart?.Invoke();
        }
        mouseHover?.Invoke();
    }

    private void Release()
    {
        mIsDraging = false;
        if (IsDrag()) mouseSlide?.Invoke(Vector2.Normalize(Pointer - mClickPosition));
        mouseUp?.Invoke();
    }

    // Only a pointer that leaves the circle soon after the press drags.
    private bool IsDrag() =>
        Vector2.Distance(mClickPosition, Pointer) > DRAG_DISTANCE && Now - mPreClickTime < DOUBLE_CLICK_GAP;

    /// <summary>The topmost interface element under the pointer, or none when the world lies there.</summary>
    public Node? ElementUnderPointer
    {
        get
        {
            Node.App.DrawList.At(Pixel, hits);
            return hits.Count > 0 && hits[0].Node.FindUp<Canvas>().Alive() ? hits[0].Node : null;
        }
    }
}
