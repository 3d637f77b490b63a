/*
 * Shows the console's buttons group by group and keeps the index lit in step with the scrolling.
 * CheatList fills one DebugButtomGroup for each group, which fills one DebugButtomItem for each
 * cheat, and a click goes back through the press callback. ScrollTo and the check in OnLateUpdate
 * both end in Mark, which notes the position it was made for.
 */
namespace LumoGame;

public sealed class DebugButtomItem : Component
{
    public Label m_Text = null!;
    public Sprite plain = null!, hot = null!;

    private Action? m_Action;

    public void SetCommond(string caption, Action action, bool deletes)
    {
        Node.Name = $"ButtonItem-{caption}";
        m_Text.Text = caption;
        m_Action = action;
        Get<Image>()!.Sprite = deletes ? hot : plain;
    }

    public void ClickButtom() => m_Action?.Invoke();

    /// <summary>
    /// Added once, and it calls whatever m_Action holds, so SetCommond can run again without piling
    /// up handlers.
    /// </summary>
    protected override void OnCreated() => Get<Button>()!.Clicked.Add(ClickButtom);
}

public sealed class DebugButtomGroup : Component
{
    public Label GroupName = null!;
    public DebugButtomItem item = null!;

    private SlotList<DebugButtomItem> buttomItems => field ??= ConsoleList.Of(item);

    public void Show(CheatGroup group, Action<Cheat> press)
    {
        GroupName.Text = group.Name;
        buttomItems.Fill(group.Cheats, (button, cheat) =>
            button.SetCommond(cheat.Caption, () => press(cheat), cheat.Deletes));
    }
}

/// <summary>All groups of buttons in one list, beside an index that leads to each and follows the scrolling.</summary>
public sealed class CheatList : Component
{
    public ScrollView scroll = null!;
    public DebugButtomGroup group = null!;
    public ChipRow index = null!;

    private string[] names = [];
    private float markedAt;

    private SlotList<DebugButtomGroup> buttomGroup => field ??= ConsoleList.Of(group);

    private Node Content => scroll.Content!;

    private float Scrolled => Content.AnchoredPosition.Y;

    public void Show(List<CheatGroup> groups, Action<Cheat> press)
    {
        names = [.. groups.Select(static group => group.Name)];
        buttomGroup.Fill(groups, (slot, shown) => slot.Show(shown, press));
        // MarkTopmost reads where the groups stand, so they must be laid out first.
        Content.RebuildLayout();
        MarkTopmost();
    }

    protected override void OnLateUpdate()
    {
        if (MathF.Abs(Scrolled - markedAt) > 1) MarkTopmost();
    }

    /// <summary>
    /// Counts the groups whose top has been reached, less one: tops at 0, 300 and 700 with 350
    /// scrolled give place 1. Max keeps it at 0 when none has been reached.
    /// </summary>
    private void MarkTopmost() => Mark(Math.Max(0, buttomGroup.Count(slot => TopOf(slot) <= Scrolled + 1) - 1));

    private void ScrollTo(int place)
    {
        var furthest = MathF.Max(0, Content.Size.Y - scroll.Viewport!.Size.Y);
        scroll.StopMotion();
        Content.AnchoredPosition = new Vector2(0, MathF.Min(TopOf(buttomGroup.GetSlot(place)!), furthest));
        // A late group may not reach the top, yet the chosen one is lit, and stays so until the
        // list moves by more than 1.
        Mark(place);
    }

    private void Mark(int place)
    {
        markedAt = Scrolled;
        index.Show(names, place, ScrollTo);
    }

    /// <summary>
    /// How far the slot's upper edge lies below the content's origin, with y up: a local y of -300
    /// and a Max.Y of 20 give 280.
    /// </summary>
    private static float TopOf(DebugButtomGroup slot) => -slot.Node.LocalPosition.Y - slot.Node.Rect.Max.Y;
}
