/*
 * Lists the ladder's gifts in order of rewardID: OnOpen gathers and filters them, dresses the
 * dialog for the current theme and fills the cells, which pop up in turn.
 */
namespace LumoGame;

public sealed class StreakWinPreviewDialog : PanelDialog<StreakWinPreviewPanel>;

/// <summary>All that hangs on the ladder, for a player who can't climb it yet.</summary>
public sealed class StreakWinPreviewPanel : DialogPanel
{
    private const float PopTime = .2f;

    public StreakSkin skin = null!;
    public RewardItemCell[] rewardItemCells = [];
    public Button playButton = null!;

    public override void OnOpen(object? userData)
    {
        var rewards = StreakWinManager.Instance.GetAllRewards().OrderBy(reward => reward.rewardID).ToList();
        ItemManager.FilterRewards(rewards);
        skin.Apply(StreakWinManager.Instance.CurrentTheme);
        // With five rewards the pops run from .2 to 1.2 seconds, one after another in a single
        // sequence.
        var popping = Motion.Sequence().OwnedBy(Node, endWithHiding: true).Wait(PopTime);
        foreach (var (index, cell) in rewardItemCells.Index())
        {
            // Cells past the last reward are hidden and get no pop, which also keeps the index in
            // range.
            cell.Node.Active = index < rewards.Count;
            cell.Node.Scale = 0;
            if (!cell.Node.Active) continue;
            cell.RefreshUI(rewards[index]);
            popping.Append(cell.Node.ScaleTo(1, PopTime).Ease(Ease.OutBack));
        }
    }

    protected override void OnCreated() =>
        playButton.Clicked.Add(() => MainPageUI.LeaveForLevel(() => Dialog.Close(ignoreFade: true)));
}
