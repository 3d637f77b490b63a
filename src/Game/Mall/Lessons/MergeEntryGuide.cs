namespace LumoGame;

/// <summary>
/// Asks the player to the merge board of a new floor, as soon as nothing else wants an answer. She has met the keeper
/// once she has opened it.
/// </summary>
public sealed class MergeEntryGuide : MallPart
{
    private const float PollTime = .1f;

    /// <summary>Hangs in the merge button, and moves with its floor.</summary>
    public DodOvavMergeEntryGuide Invitation = null!;

    private Routine? waiting;
    private BackKey later = null!;

    /// <summary>The player has put the keeper off until her next visit.</summary>
    private bool isPutOff;

    public void ScheduleMergeEntryGuide()
    {
        StopMergeEntryGuide(restoreGuideBubbles: false);
        if (Panel.IsScreenCleared) return;
        var isDue = !isPutOff && Mall.TryGetCurrentMergeEntryGuide(out _, out _);
        Panel.FirstVisit.SetNewPlayerMergeGuideBubblesHidden(isDue);
        if (isDue) waiting = Run(InviteWhenReady());
    }

    public void StopMergeEntryGuide(bool restoreGuideBubbles)
    {
        Stop();
        if (restoreGuideBubbles) Panel.FirstVisit.SetNewPlayerMergeGuideBubblesHidden(false);
    }

    /// <summary>The invitation stays as large as in the usual view.</summary>
    public void RefreshMergeEntryGuideScale(float currentScale, float defaultScale) =>
        Invitation.SetViewScaleCompensation(defaultScale / currentScale);

    public override void Stop()
    {
        waiting?.Stop();
        later.Enabled = false;
        Panel.MergeButton.SetMergeMaskVisible(false);
        Invitation.Hide();
    }

    protected override void OnCreated()
    {
        later = Panel.MergeButton.Face.Node.Add<BackKey>();
        later.Enabled = false;
        later.Instead = () =>
        {
            isPutOff = true;
            StopMergeEntryGuide(restoreGuideBubbles: true);
        };
    }

    protected override void OnEnabled() => isPutOff = false;

    private IEnumerator<Wait> InviteWhenReady()
    {
        while (Panel.PendingDialogs.HasBlockingDodOvavDialog()) yield return Wait.RealSeconds(PollTime);
        if (Panel.IsScreenCleared) yield break;
        if (Mall.TryGetCurrentMergeEntryGuide(out var floor, out var keeper) && Panel.MergeButton.Floor is { } built
            && built.Config?.Id == floor.Id)
        {
            Panel.MergeButton.SetMergeMaskVisible(true);
            Invitation.Show(floor, keeper);
            later.Enabled = true;
        }
        else Panel.FirstVisit.SetNewPlayerMergeGuideBubblesHidden(false);
    }
}
