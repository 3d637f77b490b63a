namespace LumoGame;

/// <summary>
/// Opens the floor's pass by itself: once after the merge that starts it, and then once a day, as soon as nothing else
/// goes on.
/// </summary>
public sealed class PassInvitation : MergePart
{
    private enum PassDialogRequest { None, First, Daily }

    private PassDialogRequest request;
    private Routine? check;

    private static DodOvavMergePassManager Pass => DodOvavMergePassManager.Instance;

    public void RequestDailyPassDialog()
    {
        if (request != PassDialogRequest.None || Panel.Floor is not { Id: var id } || !Pass.CanShowDailyDialog(id))
            return;
        request = PassDialogRequest.Daily;
        SchedulePassDialogCheck();
    }

    /// <summary>Many calls in a frame lead to one look in the next.</summary>
    public void SchedulePassDialogCheck()
    {
        if (request != PassDialogRequest.None && check is not { Running: true }) check = Run(TryOpenPassDialog());
    }

    public override void Stop()
    {
        request = PassDialogRequest.None;
        StopRoutines();
    }

    protected override void OnEnabled() => Pass.FirstDialogRequested += OnFirstPassDialogRequested;

    protected override void OnDisabled() => Pass.FirstDialogRequested -= OnFirstPassDialogRequested;

    private void OnFirstPassDialogRequested(int floorId)
    {
        if (Panel.Floor?.Id != floorId) return;
        request = PassDialogRequest.First;
        SchedulePassDialogCheck();
    }

    private IEnumerator<Wait> TryOpenPassDialog()
    {
        yield return Wait.Frame;
        // A quick tap has opened something else; the invitation comes when the board is free the next time.
        if (Panel.Floor is not { Id: var id } || UIManager.HasDialog()) yield break;
        var isAllowed = request == PassDialogRequest.First ? Pass.CanShowFirstDialog(id) : Pass.CanShowDailyDialog(id);
        if (isAllowed && !Panel.Blocks.IsFree) yield break;
        var data = new DodOvavMergePassDialog.Data(id, IsAutoPopup: true, Panel.PassEntry);
        if (!isAllowed || GameEntry.UI.OpenUIForm(UIFormType.DodOvavMergePassDialog, data, isEnQueue: false)
            is not null)
            request = PassDialogRequest.None;
    }
}
