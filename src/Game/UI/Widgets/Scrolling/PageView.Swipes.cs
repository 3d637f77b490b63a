/*
 * Lets a drag move the row of pages and, at its end, choose the page to rest on. OnDragBegan sets
 * isDragging only if CanSwipe holds, and the later events rely on it. PositionToCurrentPage then
 * starts a tween, and no swipe begins while that lives.
 */
namespace LumoGame;

public sealed partial class PageView : IPointerDrag
{
    private bool enabledDrag = true, isDragging;
    private float startX;

    private bool CanSwipe => enabledDrag && pages.Count >= 2 && moveTween is not { Alive: true };

    public void OnDragBegan(PointerEvent e)
    {
        if (!CanSwipe) return;
        isDragging = true;
        startX = e.In(Node).X;
    }

    public void OnDragged(PointerEvent e)
    {
        if (!CanSwipe || !isDragging) return;
        var x = e.In(Node).X - startX - PageWidth * currentPageIndex;
        contentPanel.AnchoredPosition =
            contentPanel.AnchoredPosition with { X = Math.Clamp(x, -PageWidth * (pages.Count - 1), 0) };
    }

    public void OnDragEnded(PointerEvent e)
    {
        var swiped = isDragging;
        // Must be cleared before UpdatePageVisibility, which does nothing during a drag.
        isDragging = false;
        if (!swiped || !CanSwipe) return;
        var way = e.In(Node).X - startX;
        // At width 400 and ratio .2, a way of -100 goes one page on, while exactly 80 springs
        // back.
        if (MathF.Abs(way) > PageWidth * swipeThresholdRatio)
            currentPageIndex = Math.Clamp(currentPageIndex - MathF.Sign(way), 0, pages.Count - 1);
        UpdatePageVisibility();
        UpdateIndicator();
        PositionToCurrentPage(needAnim: true);
    }

    // A view that is hidden in mid-swipe never hears its end.
    protected override void OnDisabled()
    {
        if (!isDragging) return;
        isDragging = false;
        contentPanel.AnchoredPosition = RestingPlace;
    }
}
