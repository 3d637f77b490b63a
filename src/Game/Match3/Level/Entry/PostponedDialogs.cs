namespace LumoGame;

/// <summary>What waits at home belongs there, and must not open over a board or the mall.</summary>
internal sealed class PostponedDialogs
{
    private readonly List<SingleUIInfo> dialogs = [];

    private static UIComponent UI => GameEntry.UI;

    public void SetAside()
    {
        dialogs.AddRange(UI.CacheUIInfo);
        UI.CacheUIInfo.Clear();
    }

    /// <summary>
    /// They queue behind the popups of this coming home, which may have asked for the same ones anew.
    /// </summary>
    public void BringBack()
    {
        dialogs.RemoveAll(static dialog => IsAskedFor(dialog.uiType));
        UI.CacheUIInfo.AddRange(dialogs);
        dialogs.Clear();
        UI.OpenNextWaiting(closingId: 0);
    }

    // Each instance of a form that may have several brings something of its own, such as a reward.
    private static bool IsAskedFor(int form) =>
        GameEntry.DataTable.Row<DRUIForm>(form) is not { AllowMultiInstance: true }
        && (UI.IsExist(form) || UI.GetUIInfoFromCache(form) is not null);
}
