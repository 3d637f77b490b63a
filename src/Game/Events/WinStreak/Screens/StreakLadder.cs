/*
 * Builds a ladder as tall as its highest gift, and moves the lamb and the view along it. Build
 * must come first: it fills items, where the index is the step's number, and boxes, which keep the
 * order of the rows. Show sets everything at rest. Climb moves the lamb through Stand and calls
 * Pass when a whole step is crossed, which redraws the rungs and raises Stepped.
 */
namespace LumoGame;

/// <summary>The ladder that scrolls, and the lamb on it. Heights count from the foot of the picture.</summary>
public sealed class StreakLadder : Component
{
    private const int RungSound = 3016;
    private const float StepHeight = 74, FirstRung = 191, RungInStep = 23, TopOverlap = 24, RoomAboveTop = 376;
    private const float SideHeight = 444, LastHop = 44, Hop = 12, Sway = 5, ClimberInView = .36f;

    public ScrollView scroll = null!;
    public Node content = null!, sides = null!, steps = null!, climber = null!;
    public WinLevelItem top = null!;
    public WinStreakRewardBox bigBox = null!;
    public Image lamb = null!;
    public Sprite? calm, happy;

    private readonly List<WinLevelItem> items = [];
    private readonly List<WinStreakRewardBox> boxes = [];

    /// <summary>The lamb has come to another step.</summary>
    public event Action<int>? Stepped;

    /// <summary>
    /// How far the picture can scroll; 0 when it fits the view.
    /// </summary>
    private float Reach => Math.Max(0, content.Height - content.Parent!.Height);

    /// <summary>Builds the rungs at the first call.</summary>
    public void Build(IReadOnlyList<DRStreakWinReward> rows)
    {
        // A second call or an empty table does nothing. The last row must be the highest, for its
        // count sets the ladder's height.
        if (items.Count > 0 || rows is not [.., var last]) return;
        // Starts at 0 so that items[n] is step n; the top, added after the loop, keeps to that.
        for (var level = 0; level < last.WinCount; level++)
        {
            var item = Place("streak/Step", steps, RungOf(level) - RungInStep).Get<WinLevelItem>()!;
            item.SetWinLevel(level);
            items.Add(item);
        }
        boxes.AddRange(rows.Where(row => row.WinCount < last.WinCount)
            .Select(row => items[row.WinCount].AddRewardBox(row)));
        top.SetWinLevel(last.WinCount, onTop: true);
        bigBox.SetRewards(last);
        items.Add(top);
        boxes.Add(bigBox);
        // With ten steps the end is 191 + 740 - 23 - 24 = 884, the picture is 1260 high, and the
        // sides stand at 0, 444 and 888.
        var ladderEnd = RungOf(last.WinCount) - RungInStep - TopOverlap;
        top.Node.AnchoredPosition = new Vector2(0, ladderEnd);
        content.Height = ladderEnd + RoomAboveTop;
        for (var height = 0f; height < content.Height; height += SideHeight) Place("streak/Side", sides, height);
    }

    public void Show(int step, int paid)
    {
        foreach (var item in items) item.UpateUI(step);
        ShowPaid(paid);
        lamb.Sprite = calm;
        Stand(step);
    }

    public void ShowPaid(int paid)
    {
        foreach (var box in boxes) box.UpdateState(paid >= box.Level);
    }

    /// <summary>The picture of the highest gift up to a step.</summary>
    public Node GiftAt(int step) => (boxes.LastOrDefault(box => box.Level <= step) ?? bigBox).imgBox.Node;

    /// <summary>Up hop by hop, or down in one slide; the numbers follow.</summary>
    public Tween Climb(int from, int to, float seconds)
    {
        var (shown, up) = (from, to > from);
        lamb.Sprite = up ? happy : calm;
        return Motion.Float(from, to, seconds, step =>
        {
            Stand(step, hopping: up);
            // The .05 counts a step as passed just before it is reached: going up from 3, step 4
            // at 3.95; going down from 5, step 4 at 4.05. An update that crosses several steps
            // passes the last alone.
            var passed = (int)(up ? MathF.Floor(step + .05f) : MathF.Ceiling(step - .05f));
            if (passed != shown) Pass(shown = passed, up);
        }).Ease(Ease.InOutSine).OwnedBy(Node, endWithHiding: true);
    }

    public void ShowTop() => ScrollTo(Reach);

    public Tween ScrollToFoot(float seconds) =>
        Motion.Float(Reach, 0, seconds, ScrollTo).Ease(Ease.InOutSine).OwnedBy(Node, endWithHiding: true);

    private static float RungOf(float step) => FirstRung + StepHeight * step;

    private void Pass(int step, bool up)
    {
        foreach (var item in items) item.UpateUI(step);
        Stepped?.Invoke(step);
        if (!up || step >= items.Count) return;
        items[step].imgLevelBg.Node.PunchScale(new Vector2(.35f), .35f, vibrato: 4);
        GameEntry.Sound.PlaySound(RungSound);
    }

    // The last step is the roof's floor: there he stands beside the gift.
    private void Stand(float step, bool hopping = false)
    {
        // onRoof grows from 0 to 1 over the last step, so at the top he ends 88 to the left and 44
        // higher. The swing is 0 on whole steps and strongest halfway, and changes its side from
        // step to step.
        var (onRoof, swing) = (Math.Clamp(step - top.Level + 1, 0, 1), hopping ? MathF.Sin(step * MathF.PI) : 0);
        climber.AnchoredPosition =
            new Vector2(-2 * LastHop * onRoof, RungOf(step) + LastHop * onRoof + Hop * MathF.Abs(swing));
        climber.LocalAngle = Sway * swing;
        ScrollTo(RungOf(step) - content.Parent!.Height * ClimberInView);
    }

    private void ScrollTo(float height)
    {
        scroll.StopMotion();
        content.AnchoredPosition = new Vector2(0, -Math.Clamp(height, 0, Reach));
    }

    private Node Place(string layout, Node parent, float height)
    {
        var node = Node.App.Templates.Make(layout, parent);
        node.AnchoredPosition = new Vector2(0, height);
        return node;
    }
}
