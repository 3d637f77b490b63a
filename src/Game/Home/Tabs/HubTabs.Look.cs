/*
 * Lays out the hub's tab bar and animates the change of tab. Everything follows from each button's
 * Chosen value, from 0 to 1: PlayTransition moves the values over time, Settle sets them at once,
 * and both call Arrange to place tabs, background, separators and finger. Current has to be the
 * new tab before either of them runs.
 */
namespace LumoGame;

public sealed partial class HubTabs
{
    private const float TransitionTime = .3f, SeparatorOutset = 3;

    public Node BottomSelectionBackground = null!;
    public Node[] BottomSeparatorRects = [];

    private Tween? transition;
    private MainPageUI.BottomIconIndex fingerAt;

    protected override void OnEnabled() => Settle();

    protected override void OnRectChanged() => Arrange();

    private void Settle()
    {
        transition?.Kill();
        foreach (var button in BottomBtns)
        {
            button.ShowName(button == this[Current]);
            button.Grow(button == this[Current] ? 1 : 0);
        }
        Arrange();
    }

    // It starts from wherever the tabs stand, so that a quick second tap makes nothing jump.
    private void PlayTransition()
    {
        transition?.Kill();
        var chosen = this[Current];
        // The starting values are copied first, since Grow overwrites Chosen. A tab caught at .4
        // and now chosen stands at .7 halfway through.
        var before = BottomBtns.Select(button => (Button: button, button.Chosen)).ToList();
        foreach (var button in BottomBtns) button.ShowName(button == chosen);
        transition = Motion.Float(0, 1, TransitionTime, share =>
        {
            foreach (var (button, from) in before) button.Grow(float.Lerp(from, button == chosen ? 1 : 0, share));
            Arrange();
        }).OwnedBy(this);
    }

    private void Arrange()
    {
        // Preferred widths are shares, not sizes. With five tabs and one chosen they add up to 4 ×
        // 77.5 + 121 = 431, so a bar 862 wide doubles them: 242 for the chosen tab, 155 for the
        // others.
        var unit = Node.Width / BottomBtns.Sum(button => button.PreferredWidth);
        var edge = -Node.Width / 2;
        foreach (var (index, button) in BottomBtns.Index())
        {
            var width = button.PreferredWidth * unit;
            Place(button.Node, edge + width / 2, width);
            if (button == this[Current]) Place(BottomSelectionBackground, edge + width / 2, width);
            edge += width;
            // The last tab has no separator after it, and the line below would look for a
            // neighbour that is not there.
            if (index == BottomSeparatorRects.Length) break;
            var separator = BottomSeparatorRects[index];
            // A separator moves up to 3 units away from the chosen tab: right when that is on its
            // left, left when it is on its right, and not at all between two plain tabs.
            Place(separator, edge + (button.Chosen - BottomBtns[index + 1].Chosen) * SeparatorOutset, separator.Width);
        }
        // Placed last, because it takes its position from a tab that the loop has just moved.
        Place(BottomFingerAnima, this[fingerAt].Node.AnchoredPosition.X, width: 0);
    }

    private static void Place(Node node, float x, float width)
    {
        node.AnchoredPosition = node.AnchoredPosition with { X = x };
        node.Width = width;
    }
}
