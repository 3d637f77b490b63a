/*
 * Orders an element relative to a chosen canvas and can undo that again. Init stores the settings
 * and calls Refresh, which applies the target's actual order plus the element's own; at 100 and 1
 * the element stands at 101. Enable(false) removes the canvas and the tap setting that were added
 * here and hands the order back to a covered UIDepth.
 */
namespace LumoGame;

/// <summary>Lifts an element against a canvas that is not above it, as guides do with what they point at.</summary>
public sealed class LinkedUIDepth : Component
{
    private const float SecondLook = .1f;

    public int order;
    public bool isUI = true;
    /// <summary>
    /// The first two mark what this component added, so that lowering takes back no more than that;
    /// lowered keeps the delayed look from lifting the element again.
    /// </summary>
    private bool canvasCreateBySelf, raycastCreateBySelf, lowered;

    [RuntimeOnly]
    public Canvas? TargetCanvas { get; set; }

    /// <summary>The element takes taps while it is lifted.</summary>
    public bool Clickable { get; set; }

    /// <summary>The element's own <see cref="UIDepth"/> rests meanwhile.</summary>
    public bool CoverUIDepth { get; set; }

    public bool IsRefreshed { get; private set; }

    public void Init(Canvas targetCanvas, bool isUI, bool clickable, int order, bool coverUIDepth)
    {
        TargetCanvas = targetCanvas;
        this.order = order;
        this.isUI = isUI;
        Clickable = clickable;
        CoverUIDepth = coverUIDepth;
        lowered = false;
        if (coverUIDepth)
        {
            if (Get<UIDepth>() is { } own)
            {
                // Covered before Refresh below, since UIDepth.Refresh would otherwise write its
                // own order over this one.
                own.IsCovered = true;
                After(SecondLook, LookAgain);
            }
            else Log.Error("CoverUIDepth but no UIDepth");
        }
        Refresh();
    }

    protected override void OnStarted() => LookAgain();

    private void LookAgain()
    {
        if (!lowered) Refresh();
    }

    public void Refresh()
    {
        if (!TargetCanvas.Alive()) return;
        // Must be read before Apply, which adds a canvas where there is none.
        var had = Node.Get<Canvas>().Alive();
        SortingOrders.Apply(Node, TargetCanvas.ActualOrder + order, isUI);
        if (isUI)
        {
            canvasCreateBySelf |= !had;
            // A canvas added by Apply takes no taps, so a clickable element needs them switched on
            // here.
            if (Clickable && Node.Get<Canvas>() is { TakesTaps: false } canvas)
                canvas.TakesTaps = raycastCreateBySelf = true;
        }
        IsRefreshed = true;
    }

    public void Enable(bool enable)
    {
        lowered = !enable;
        if (enable)
        {
            Refresh();
            return;
        }
        if (Node.Get<Canvas>() is { } canvas)
        {
            if (Clickable && raycastCreateBySelf) canvas.TakesTaps = false;
            if (canvasCreateBySelf) canvas.Destroy();
        }
        if (!CoverUIDepth || Get<UIDepth>() is not { } own) return;
        // UIDepth.Refresh returns early while covered, so the flag goes first.
        own.IsCovered = false;
        own.Refresh();
    }
}
