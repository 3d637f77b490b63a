namespace LumoGame;

/// <summary>Keeps the hub's counters in sight over a dialog that sells or pays.</summary>
public static class DialogCounters
{
    /// <summary>A reward popup lowers them when it closes.</summary>
    public static void RaiseCounters(this BaseDialog dialog)
    {
        if (UIManager.TryGetMainPageUI(out var hub)) hub.HighlightTopBar(dialog.Depth + 1);
    }

    public static void Lower()
    {
        if (UIManager.TryGetMainPageUI(out var hub)) hub.RemoveHighlightTopBar();
    }
}
