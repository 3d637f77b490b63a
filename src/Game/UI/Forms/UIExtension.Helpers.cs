/*
 * Gives forms small helpers for even changes of a value, snapping of scroll views, loading by
 * asset id, walks over a node tree and early dialogs. FadeToAlpha and SmoothValue share Change, a
 * routine that moves only while somebody steps it, as GuiForm.CloseCo does. The snapping methods
 * rebuild the layout and then measure through PlaceIn, so that places are compared in the scroll
 * view's own space.
 */
namespace LumoGame;

public static partial class UIExtension
{
    /// <summary>Moves a group's alpha evenly; a routine that ends with the group.</summary>
    public static IEnumerator<Wait> FadeToAlpha(CanvasGroup canvasGroup, float alpha, float duration) =>
        Change(canvasGroup, canvasGroup.Alpha, alpha, duration, value => canvasGroup.Alpha = value);

    /// <summary>Moves a slider's value evenly.</summary>
    public static IEnumerator<Wait> SmoothValue(Slider slider, float value, float duration) =>
        Change(slider, slider.Value, value, duration, now => slider.Value = now);

    /// <summary>
    /// The start value is read when the routine is made, not when it first runs. From 1 to 0 in .5
    /// seconds, with frames of .25, it sets .5, then 0, and 0 once more at the end. A duration of
    /// zero skips the loop and sets the end value on the first step.
    /// </summary>
    private static IEnumerator<Wait> Change(Component changed, float from, float to, float duration, Action<float> set)
    {
        for (var time = 0f; time < duration;)
        {
            time += changed.Node.App.Clock.Delta;
            set(float.Lerp(from, to, Math.Min(time / duration, 1)));
            // The component may be destroyed during this wait, so it is checked before anything is
            // set again.
            yield return Wait.FrameEnd;
            if (!changed.Alive()) yield break;
        }
        set(to);
    }

    public static void SnapTo(ScrollView scroller, Node child)
    {
        if (scroller.Content.Alive()) scroller.Content.AnchoredPosition = SnapToPosition(scroller, child);
    }

    /// <summary>Where the content has to stand so that the child takes the content's present place.</summary>
    public static Vector2 SnapToPosition(ScrollView scroller, Node child)
    {
        // Content must exist here; SnapTo checks that. With vertical scrolling alone, content at
        // (0, 100) and the child at (0, -200) give (0, 300): Y is the difference, X stays.
        scroller.Node.RebuildLayout();
        var content = PlaceIn(scroller, scroller.Content!);
        var way = content - PlaceIn(scroller, child);
        return new Vector2(scroller.Horizontal ? way.X : content.X, scroller.Vertical ? way.Y : content.Y);
    }

    public static void SnapToFixedPosition(ScrollView? scroller, float fixValue, bool isVertical)
    {
        if (!scroller.Alive() || !scroller.Content.Alive()) return;
        scroller.Node.RebuildLayout();
        var content = PlaceIn(scroller, scroller.Content);
        scroller.Content.AnchoredPosition = isVertical
            ? content with { Y = fixValue }
            : new Vector2(fixValue, content.Y);
    }

    private static Vector2 PlaceIn(ScrollView scroller, Node node) => scroller.Node.ToLocal(node.WorldPosition);

    public static T? LoadAssetSync<T>(this ResourceComponent resource, int assetId) where T : class =>
        AssetTable.AssetInfoByAssetID(assetId) is { } info ? resource.LoadAssetSync<T>(info.ProjectPath) : null;

    /// <summary>Calls for the component on the node and on everything under it, parents first.</summary>
    public static void DoWithChildren<T>(Node transform, Action<T> action) where T : class
    {
        foreach (var node in transform.Tree())
            if (node.Get<T>() is { } found) action(found);
    }

    /// <summary>Procedures before the game proper answer a question for themselves.</summary>
    public static void OpenDialog(this UIComponent uiComponent, DialogParams dialogParams)
    {
        // In any other procedure nothing opens and no callback is called.
        if (GameEntry.Procedure.CurrentProcedure is ProcedureBase { UseNativeDialog: true })
            OpenNativeDialog(dialogParams);
    }

    /// <summary>
    /// Confirms at once without asking: the callback has run with UserData before this returns.
    /// </summary>
    public static void OpenNativeDialog(DialogParams dialogParams) =>
        dialogParams.OnClickConfirm?.Invoke(dialogParams.UserData);
}
