/*
 * Shows the level that the mall has reached and passes on to its reward chest. Fill takes the
 * pending level, a click opens the chest, and the chest's reveal claims the reward. The waiting
 * callback moves to the chest with it.
 */
namespace LumoGame;

/// <summary>The mall has reached a level, and its chest waits.</summary>
public sealed class DodOvavProsperityUpgradeDialog : FameDialog
{
    private const string TextLevelName = "31477";

    public Label Txt_Level = null!, Txt_LevelName = null!;

    private int level;

    public sealed record DialogData(Action? OnCompleted);

    protected override int Sound => DodOvavSound.ProsperityUpgrade;

    protected override void OnOpen(object? userData)
    {
        Completed = (userData as DialogData)?.OnCompleted;
        base.OnOpen(userData);
    }

    protected override bool Fill()
    {
        // False makes FameDialog close at once, which still calls the callback.
        if (!Mall.TryGetPendingProsperityLevel(out var row)) return false;
        level = row.Level;
        Txt_Level.Text = $"{level}";
        Txt_LevelName.Text = TextLevelName.ToLocalizedString(level);
        return true;
    }

    /// <summary>The chest pays when it is opened. Without it the dialog stays.</summary>
    protected override void OnClickContinue()
    {
        var rewards = Mall.GetProsperityReward(level);
        if (UIManager.ShowChestReward(rewards, "", ChestBoxType.Gold, Completed, revealAction: Reveal) is null) return;
        // The chest has the callback now, so closing must not call it as well.
        Completed = null;
        Close(ignoreFade: true);

        // Runs when the chest is opened, so the reward remains pending until then; a claim that
        // grants nothing counts as failed.
        bool Reveal() => Mall.ClaimPendingProsperityReward(level, out var granted) && granted.Count > 0;
    }
}
