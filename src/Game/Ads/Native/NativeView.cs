namespace LumoGame;

/// <summary>
/// Keeps its rectangle of a dialog free for an advertisement, which only ad players get, and only while no other dialog
/// lies above.
/// </summary>
public sealed class NativeView : ScreenFitter
{
    /// <summary>By then its dialog stands still, so that the slot can be measured.</summary>
    private const float ShowDelay = .4f;

    private const int LeastPixels = 50;

    private GuiForm? dialog;
    private OwnedTimer? showing;

    private static bool IsUnlocked => PuzzleMatchManager.CurrentLevel >= AdRoasManger.NativeEnableLevel;

    private void Show()
    {
        if (!IsUnlocked || !AdRoasManger.Instance.IsAdUser || AdRoasManger.Instance.CanRemoveAds())
            return;
        var (x, y, width, height) = GetScreenRect(Node);
        DebugLogUtils.Log($"[NativeAdsView] rect x:{x} y:{y} w:{width} h:{height}");
        // No fault: a dialog that was closed at once is shrinking away by now.
        if (width < LeastPixels || height < LeastPixels) Log.Info("[NativeAdsView] Invalid native rect, abort show");
        else NativeAdBridge.Load(Round(x), Round(y), Round(width), Round(height));

        static int Round(float pixels) => (int)MathF.Round(pixels);
    }

    /// <summary>It comes again as soon as its dialog stands still in the new window.</summary>
    public override void Fit() => TakeAway();

    protected override void OnEnabled()
    {
        dialog = Node.FindUp<GuiForm>();
        base.OnEnabled();
    }

    protected override void OnUpdate()
    {
        var isOnTop = dialog.Alive() && dialog.UIForm is { Covered: false };
        if (isOnTop == showing is not null) return;
        if (isOnTop) showing = After(ShowDelay, Show);
        else TakeAway();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        TakeAway();
    }

    /// <summary>There is one such advertisement for all dialogs, and another one may have it by now.</summary>
    private void TakeAway()
    {
        if (showing is null) return;
        showing.Cancel();
        showing = null;
        NativeAdBridge.Hide();
    }

    /// <summary>In pixels from the screen's upper left corner.</summary>
    private static (float X, float Y, float Width, float Height) GetScreenRect(Node slot)
    {
        var (low, high) = (slot.ToScreen(slot.Rect.Min), slot.ToScreen(slot.Rect.Max));
        return (low.X, slot.App.Screen.Height - high.Y, high.X - low.X, high.Y - low.Y);
    }
}
