/*
 * Shows the mall's level and the floors still needed for the next one, from a snapshot taken on
 * opening. The reward button previews the next level's reward from that same snapshot. The go
 * button closes the dialog and may lead on to the merge board. The tips open by themselves until
 * they have been shown once, and later through the help button.
 */
namespace LumoGame;

/// <summary>How famous the mall is, and what its next level brings.</summary>
public sealed class DodOvavProsperityLevelDialog : BaseDialog
{
    private const string TextMissing = "31479", TextTop = "31449", TextGo = "10236", TextLovely = "30063";
    private const float TipsDelay = .35f;

    public Label Txt_Level = null!, Txt_Remaining = null!, GoCaption = null!;
    public CountBar Bar = null!;
    public Button Btn_Reward = null!, Btn_Go = null!, HelpButton = null!;
    public Node NextLevel = null!, TopLevel = null!;

    /// <summary>
    /// Refreshed only by RefreshView, so a click on the reward refers to the level that the player
    /// sees, even if the mall has moved on.
    /// </summary>
    private DodOvavProsperitySnapshot shown;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Btn_Reward.Clicked.Add(OnClickReward);
        Btn_Go.Clicked.Add(OnClickGo);
        HelpButton.Clicked.Add(OpenTips);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        RefreshView();
        if (!Mall.HasShownProsperityTips)
            DelayAction(TipsDelay, () =>
            {
                // The dialog may have stopped taking input during the delay, and then the tips
                // stay away.
                if (Usable) OpenTips();
            });
    }

    private static void OpenTips() => GameEntry.UI.OpenUIForm(UIFormType.DodOvavProsperityTipsDialog, isEnQueue: false);

    private void RefreshView()
    {
        shown = Mall.GetProsperitySnapshot();
        var isTop = shown.IsMaxLevel;
        Txt_Level.Text = $"{shown.Level}";
        Bar.Show(shown.CompletedFloorCount, shown.NextRequiredFloorCount);
        // Exactly one of the two nodes is visible, and texts and caption follow the same flag.
        NextLevel.Active = !isTop;
        TopLevel.Active = isTop;
        Txt_Remaining.Text = isTop
            ? TextTop.ToLocalizedString()
            : TextMissing.ToLocalizedString(shown.RemainingFloorCount);
        GoCaption.TextKey = isTop ? TextLovely : TextGo;
    }

    private void OnClickReward()
    {
        // Without a next level, or with an empty reward list, the click does nothing.
        if (shown.NextConfig is { } next && Mall.GetProsperityReward(next.Level) is { Count: > 0 } rewards)
            UIManager.ShowBoxTips(rewards, Btn_Reward.Node);
    }

    private void OnClickGo()
    {
        // Closes in every case. The merge board follows only if the current floor is collecting
        // and the mall's page is open to lead there.
        Close(ignoreFade: true);
        if (Mall.TryGetCurrentFloorConfig(out var floor) && Mall.GetFloorState(floor) == DodOvavFloorState.Collecting
            && UIManager.TryGetUIForm(UIFormType.DodOvavDialog, out DodOvavDialog? page))
            page.TryOpenMergeEntry();
    }
}

/// <summary>
/// Records on opening, not on closing, that the tips were seen, which stops the level dialog from
/// opening them by itself.
/// </summary>
public sealed class DodOvavProsperityTipsDialog : BaseDialog
{
    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        DodOvavManager.Instance.MarkProsperityTipsShown();
    }
}
