/*
 * Runs the level-up presentation as a chain of nested routines. Play and PayOwed both go through
 * Begin, which blocks input and wraps the given show in Present; when the show ends, Present
 * brings the preview, steps and prizes in line with the current progress and lifts the block.
 * Celebrate runs the bar, waits for the unlock dialog, flies the picture to its place and pays a
 * completion that is owed. Stop can cut this off at any point, but it does not lift the input
 * block; MergeMainPanel.Leave does that by resetting the blocks.
 */
namespace LumoGame;

/// <summary>
/// A new step of the floor: the bar runs, the new thing is presented and flies to its place, and a finished floor pays.
/// The player waits only for that; the keeper's praise comes while she goes on.
/// </summary>
public sealed class LevelUpShow : MergePart
{
    private const string RewardSource = "DodOvavFloorComplete";
    private const int FlightSound = 3114, InstallSound = 3115;
    private const float SwellTime = .1f, Swollen = 1.08f;

    /// <summary>In the middle of the page, over everything.</summary>
    public Image Flown = null!;

    private DodOvavDecorationFlyHandle? trail;

    public bool IsPlaying { get; private set; }

    public void Play(int progress)
    {
        // A call during a running show is dropped, not queued; Present ends on the current
        // progress, so the floor still catches up.
        if (!IsPlaying) Begin(Celebrate(progress));
    }

    /// <summary>What a finished floor owes since the player has left in the middle of the show.</summary>
    public void PayOwed()
    {
        if (Mall.OwesCompletion) Begin(Pay());
    }

    public override void Stop()
    {
        // The routines may be cut off in mid-flight, before they hide the picture or land the
        // trail, so both are cleared by hand here.
        StopRoutines();
        Flown.Node.KillTweens();
        Flown.Node.Active = false;
        trail?.Cancel();
        trail = null;
        IsPlaying = false;
    }

    private void Begin(IEnumerator<Wait> show)
    {
        IsPlaying = true;
        Panel.Blocks.Set(MergeInputBlockReason.LevelUpPresentation, true);
        Run(Present(show));
    }

    private IEnumerator<Wait> Present(IEnumerator<Wait> show)
    {
        yield return Run(show);
        // Reads the current progress because a show started by PayOwed has none of its own.
        Panel.Preview.ShowProgress(Mall.CurrentProgress);
        Panel.Steps.RefreshProgressItemStates(Mall.CurrentProgress);
        Panel.Steps.RefreshCompleteReward();
        Panel.RefreshStoreOpeningState();
        // Cleared before the block is lifted, because lifting it can raise Freed, and its handlers
        // then already find the show over.
        IsPlaying = false;
        Panel.Blocks.Set(MergeInputBlockReason.LevelUpPresentation, false);
    }

    private IEnumerator<Wait> Celebrate(int progress)
    {
        Panel.Keeper.MakeWay();
        var hasRun = false;
        Panel.Steps.PlayProgressLevelUpAnimation(progress, () => hasRun = true);
        yield return Wait.Until(() => hasRun);
        // Filled by the dialog's callback; if it is still null after the wait, nothing flies.
        Sprite? thing = null;
        var data = new DodOvavUnlockFloorItemDialog.DialogData(progress, (_, picture) => thing = picture);
        // Progress up to DefaultProgress skips the dialog, and a form that did not open skips the
        // wait.
        if (progress > DodOvavManager.DefaultProgress
            && GameEntry.UI.OpenUIForm(UIFormType.DodOvavUnlockFloorItemDialog, data, isEnQueue: false) is not null)
            yield return Wait.While(static () => UIManager.CheckHasUIForm(UIFormType.DodOvavUnlockFloorItemDialog));
        if (thing is not null) yield return Run(PlayDecorationFlyAnimation(thing, Panel.Preview.PlaceOf(progress)));
        // Comes after the flight, so the thing does not stand on the floor before it has arrived.
        Panel.Preview.ShowProgress(progress);
        GameEntry.Sound.PlaySound(InstallSound);
        Panel.Keeper.PraiseAfter(progress);
        // Paid within the same show, so input stays blocked until the reward popup is closed.
        if (Mall.OwesCompletion) yield return Run(Pay());
    }

    private IEnumerator<Wait> PlayDecorationFlyAnimation(Sprite thing, Vector2 target)
    {
        var flown = Flown.Node;
        Flown.Sprite = thing;
        flown.Active = true;
        flown.Scale = 1;
        flown.AnchoredPosition = Vector2.Zero;
        trail = FlightEffects.Instance.Begin(flown.WorldPosition);
        GameEntry.Sound.PlaySound(FlightSound);
        yield return Motion.Sequence().On(flown).OwnedBy(this).RealTime()
            .OnUpdate(() => trail?.MoveTo(flown.WorldPosition))
            .Append(flown.ScaleTo(Swollen, SwellTime).Ease(Ease.OutBack))
            .Append(flown.FlyTo("into-mall", target));
        trail.Land(target);
        flown.Active = false;
    }

    /// <summary>Granted before it is shown.</summary>
    private IEnumerator<Wait> Pay()
    {
        var rewards = Mall.PayCompletion(RewardSource);
        Panel.Steps.RefreshCompleteReward();
        if (rewards.Count == 0) yield break;
        Mall.TryReportDailyActive(Panel.Floor!.Id);
        var closed = false;
        var popup = UIManager.PopRewards("", RewardSource, rewards, () => closed = true, isEnQueue: false,
            titleStyle: PurchaseSuccessDialog.RewardTitleStyle.DodOvavReward, showTop: false, playExitAnima: false,
            autoHideTop: false, skipClaimReward: true,
            overrideExitAnimation: false);
        // Without a popup the closing callback would not come and the wait would not end.
        if (popup is not null) yield return Wait.Until(() => closed);
    }
}
