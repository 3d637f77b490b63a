/*
 * Lists the gifts as a ladder that climbs from the bottom, and scrolls to the next one to reach.
 * OnOpen builds it all anew from the ladder and the current score.
 */
namespace LumoGame;

public sealed class StreakStormScoreRewardDialog : PanelDialog<StreakStormScoreRewardPanel>;

/// <summary>All gifts of the storm, the first at the bottom. It only shows them.</summary>
public sealed class StreakStormScoreRewardPanel : DialogPanel
{
    public StormGiftBar Progress = null!;
    public ScrollView scrollRect = null!;
    public Node content = null!;
    public LadderCell Item = null!;

    private readonly SlotList<LadderCell> slotList = new();

    public override void OnOpen(object? userData)
    {
        var (ladder, score) = (StreakStormManager.GetLadder(), StreakStormManager.Instance.GetCurrentScore());
        var (count, reached) = (ladder.Steps.Count, ladder.Locate(score).Reached);
        Progress.Show(score);
        slotList.Init(Item, content);
        slotList.SetCount(count);
        foreach (var (index, step) in ladder.Steps.Index())
        {
            // Slots count from the top: of ten steps, index 0 goes to slot 9.
            var cell = slotList.GetSlot(count - 1 - index)!;
            cell.Show(index + 1, step, index < reached ? StepState.Paid : ladder.StateOf(index, score, []));
        }
        // The heights read below depend on the new cells, so the layout comes first.
        content.RebuildLayout();
        scrollRect.StopMotion();
        var window = content.Parent!.Height;
        // Centres the next gift. With 3 reached, rows of 100, content of 1000 and a window of 400,
        // its middle lies at 650 and the content moves to 450, within 0 to 600.
        var next = content.Height - (reached + .5f) * Item.Node.Height;
        content.SetAnchoredPosY(Math.Clamp(next - window / 2, 0, Math.Max(0, content.Height - window)));
    }
}
