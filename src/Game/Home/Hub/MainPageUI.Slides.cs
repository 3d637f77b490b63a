/*
 * Slides the hub's panels in and out together, or sets them at once. RememberPanels has to run
 * first, while the panels stand in place, since ShowMainUI moves only what it has recorded. Both
 * ways end in Rest, which makes the hub usable again.
 */
namespace LumoGame;

public partial class MainPageUI
{
    private const float SlideTime = .3f;

    private readonly record struct Panel(Node Node, Vector2 Rest, Vector2 Away);

    public Node BottomMainPanel = null!, IAPArea = null!, RightArea = null!;

    private Panel[] panels = [];
    private Sequence? AnimSequence;

    /// <summary>Only a slide calls back; one that is replaced jumps to its end and calls back then.</summary>
    public void ShowMainUI(bool show, bool needAnim, Action? complete = null)
    {
        // Goes first, so that the old slide's Rest and callback can't undo the state set below.
        CleanAnimSequence();
        Tabs.OnPanelsShown(show);
        if (needAnim) Slide(show, complete);
        else Rest(show);
        TestButton.Node.Active = false;
        if (!show) return;
        TryShowTestButton();
        foreach (var cell in Cells(TopBarItemIndex.All)) cell.Active = true;
        CheckUpdateActsData();
        UpdateHomeBtns();
    }

    public void CleanAnimSequence()
    {
        // What waits for the end of a slide may start the next.
        while (AnimSequence is { } running)
        {
            // Cleared first, so the loop goes on only if the callback has started another slide.
            AnimSequence = null;
            running.Complete();
        }
    }

    private void RememberPanels()
    {
        static Panel Sliding(Node node, float x, float y) =>
            new(node, node.AnchoredPosition, node.AnchoredPosition + new Vector2(x, y));
        panels =
        [
            Sliding(BottomMainPanel, 0, -210), Sliding(ValueArea, 0, 65), Sliding(SettingBtn.Node, -90, 0),
            Sliding(IAPArea, -75, 0), Sliding(RightArea, 75, 0),
        ];
    }

    private void Slide(bool show, Action? complete)
    {
        Usable = false;
        AnimSequence = Motion.Sequence().OwnedBy(Node).OnComplete(() =>
        {
            // Field and panels are settled before the callback, which may start a slide of its
            // own.
            AnimSequence = null;
            Rest(show);
            complete?.Invoke();
        });
        foreach (var (node, rest, away) in panels)
        {
            node.AnchoredPosition = show ? away : rest;
            // A panel on its way out stays active until Rest hides it, so its slide can be seen.
            node.Active |= show;
            AnimSequence.Insert(0, node.MoveTo(show ? rest : away, SlideTime, Space.Anchored).Ease(Ease.InOutQuad));
        }
    }

    private void Rest(bool shown)
    {
        Usable = true;
        foreach (var (node, rest, _) in panels)
        {
            node.Active = shown;
            // Hidden panels return to their place too.
            node.AnchoredPosition = rest;
        }
    }
}
