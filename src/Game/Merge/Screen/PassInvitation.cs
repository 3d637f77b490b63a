namespace LumoGame;

/// <summary>Opens the floor's pass by itself: once after the merge that starts it, and then once a day, as soon as nothing else goes on.</summary>
public sealed class PassInvitation : MergePart
{
    private enum Request { None, First, Daily }

    private Request request;
    private Routine? check;

    private static DodOvavMergePassManager Pass => DodOvavMergePassManager.Instance;

    public void AskDaily()
    {
        if (request != Request.None || Panel.Floor is not { Id: var id } || !Pass.CanShowDailyDialog(id)) return;
        request = Request.Daily;
        TrySoon();
    }

    /// <summary>Many calls in a frame lead to one look in the next.</summary>
    public void TrySoon()
    {
        if (request != Request.None && check is not { Running: true }) check = Run(TryNextFrame());
    }

    public override void Stop()
    {
        request = Request.None;
        StopRoutines();
    }

    protected override void OnEnabled() => Pass.FirstDialogRequested += OnFirst;

    protected override void OnDisabled() => Pass.FirstDialogRequested -= OnFirst;

    private void OnFirst(int floorId)
    {
        if (Panel.Floor?.Id != floorId) return;
        request = Request.First;
        TrySoon();
    }

    private IEnumerator<Wait> TryNextFrame()
    {
        yield return Wait.Frame;
        if (Panel.Floor is not { Id: var id }) yield break;
        if (!(request == Request.First ? Pass.CanShowFirstDialog(id) : Pass.CanShowDailyDialog(id))) request = Request.None;
        else if (Panel.Blocks.IsFree && GameEntry.UI.OpenUIForm(UIFormType.DodOvavMergePassDialog,
            new DodOvavMergePassDialog.Data(id, IsAutoPopup: true, Panel.PassEntry), isEnQueue: false) is not null) request = Request.None;
    }
}
