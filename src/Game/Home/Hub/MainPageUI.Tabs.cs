/*
 * Forwards the hub's tab calls to the HubTabs component in Tabs, which holds the current and the
 * requested tab, whether taps count, and the buttons.
 */
namespace LumoGame;

public partial class MainPageUI
{
    public enum BottomIconIndex { Story, Rank, Home, DodOvav, TileTheme }

    /// <summary>
    /// Has to be assigned before the members below are used: they go straight to it, with no null
    /// check.
    /// </summary>
    public HubTabs Tabs = null!;

    /// <summary>
    /// True while the tab asked for is not yet the current one; once the two match, nothing is
    /// waiting.
    /// </summary>
    public bool HasPendingBottomPageRequest => Tabs.Requested != Tabs.Current;

    public bool IsHomeBottomPageActive => Tabs.IsHomeActive;

    public bool BottomInteractionEnabled => Tabs.TakesTaps;

    public void SetBottomInteraction(bool isInteractable) => Tabs.TakesTaps = isInteractable;

    public bool SelectBottomIcon(BottomIconIndex index, int order) => Tabs.Select(index, order);

    public void SetBottomRedHint(BottomIconIndex index, bool hasHint) => Tabs[index].RedHint.Active = hasHint;

    public Button GetBottomBtn(BottomIconIndex index) => Tabs[index].Button;

    public void ShowBottomFingerGuide(BottomIconIndex index, Action? afterClickAnyPageOnce = null) =>
        Tabs.ShowFinger(index, afterClickAnyPageOnce);

    public void OnClickStoryIconBtn() => Tabs.Click(BottomIconIndex.Story);

    public void ClickRankBtn() => Tabs.Click(BottomIconIndex.Rank);

    /// <summary>
    /// Home goes through GoHome, while the other four tabs pass their index to Click.
    /// </summary>
    public void ClickHomeBtn() => Tabs.GoHome();

    public void ClickDodOvavBtn() => Tabs.Click(BottomIconIndex.DodOvav);

    public void ClickTileThemeBtn() => Tabs.Click(BottomIconIndex.TileTheme);

    /// <summary>The hub has no page of its own to open: each comes from its tab.</summary>
    public void OpenBottomPage() { }

    public void CloseAllBottomDialog() => Tabs.CloseAllPages();
}
