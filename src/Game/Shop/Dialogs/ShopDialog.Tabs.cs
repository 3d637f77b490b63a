/*
 * Keeps the tabs and the scroll position in step, in both directions. ShowTab marks a tab and
 * glides to its section; scrolling by hand marks the last active section reached. The glide moves
 * the list too, so the scroll handler stays quiet while one runs. tabArr, tabSelectArr and
 * sections share one order of indices, and BindTabs may run only once.
 */
namespace LumoGame;

// A tab scrolls the list to its section, and follows the list when the player scrolls.
public sealed partial class ShopDialog
{
    private const int Special = 0, Diamonds = 1;
    private const float GlideTime = .3f, Lead = 120;
    private const string TextNothingSpecial = "30341";

    public ScrollView scrollRect = null!;
    public Button[] tabArr = [];
    public Node[] tabSelectArr = [], sections = [];

    private Tween? glide;

    public int tabIndex { get; private set; }

    /// <summary>
    /// At least 1, so that a list shorter than its viewport doesn't lead to a division by zero.
    /// </summary>
    private float ScrollRange => MathF.Max(1, scrollRect.Content!.Height - scrollRect.Viewport!.Height);

    public void ShowTab(int index)
    {
        if (!sections[index].Active)
        {
            UIManager.ToastLocalized(TextNothingSpecial);
            return;
        }
        Mark(index);
        StopList();
        // Position 1 is the top and 0 the bottom: a section 600 below the top in a range of 1500
        // gives 1 - 0.4 = 0.6.
        var goal = index == Special ? 1 : Math.Clamp(1 - TopOf(sections[index]) / ScrollRange, 0, 1);
        glide = Motion.To(() => scrollRect.VerticalPosition, at => scrollRect.VerticalPosition = at, goal, GlideTime)
            .OwnedBy(Node);
    }

    private void BindTabs()
    {
        foreach (var (index, tab) in tabArr.Index()) tab.Clicked.Add(() => ShowTab(index));
        // A drag ends the glide, which would otherwise pull against the finger and keep the marker
        // from following.
        scrollRect.DragBegan.Add(_ => glide?.Kill());
        scrollRect.Moved.Add(_ =>
        {
            if (glide is { Alive: true }) return;
            // A section counts as reached 120 early: at position 0.6 and range 1500 this is 720,
            // so one that begins at 700 is marked.
            var reached = (1 - scrollRect.VerticalPosition) * ScrollRange + Lead;
            var index = Array.FindLastIndex(sections, section => section.Active && TopOf(section) <= reached);
            if (index >= 0) Mark(index);
        });
    }

    private void ShowTop()
    {
        StopList();
        scrollRect.VerticalPosition = 1;
        Mark(sections[Special].Active ? Special : Diamonds);
    }

    private void StopList()
    {
        glide?.Kill();
        scrollRect.StopMotion();
    }

    private void Mark(int index)
    {
        tabIndex = index;
        foreach (var (at, marker) in tabSelectArr.Index()) marker.Active = at == index;
    }

    /// <summary>How far below the list's upper end a section begins.</summary>
    private float TopOf(Node section) => scrollRect.Content!.Rect.Max.Y - section.LocalPosition.Y - section.Rect.Max.Y;
}
