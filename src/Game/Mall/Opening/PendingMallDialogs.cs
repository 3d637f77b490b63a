namespace LumoGame;

/// <summary>What a new store has brought and the player has not seen yet: fame, a level of it, a regular.</summary>
public sealed class PendingMallDialogs : MallPart
{
    private const float PollTime = .1f;
    private const int MostTries = 5;

    private static readonly IReadOnlyList<UIFormType> FameDialogs =
        [UIFormType.DodOvavFloorUnlockAddProsperityDialog, UIFormType.DodOvavProsperityUpgradeDialog,
            UIFormType.ChestRewardDialog];

    public Vector2 LevelRewardTargetPosition => Panel.Header.FameIcon.WorldPosition;

    /// <summary>Fame is being shown, or has yet to be.</summary>
    public bool IsShowingFame => HasPendingProsperityPresentation() || HasProsperityDialogOpen();

    private Button Fame => Panel.Header.Fame;

    public static bool HasProsperityDialogOpen() => FameDialogs.Any(UIManager.CheckHasUIForm);

    public bool HasPendingProsperityPresentation() =>
        Mall.TryGetPendingFloorProsperityReward(out _) || Mall.TryGetPendingProsperityLevel(out _);

    /// <summary>Something stands over the building, or is about to.</summary>
    public bool HasBlockingDodOvavDialog() =>
        Panel.GuestArrival.IsSpecialNpcEntryPresentationPlaying || UIManager.HasDialog()
            || HasPendingProsperityPresentation();

    public void TryOpenPendingProsperityDialogsNextFrame() => Run(ShowAll());

    /// <summary>
    /// Shows all fame that waits, one dialog after another, once the player has closed what she has opened meanwhile.
    /// What can't be shown is booked all the same.
    /// </summary>
    public IEnumerator<Wait> WaitForPendingProsperityDialogs()
    {
        for (var tries = 0; IsShowingFame;)
        {
            if (!UIManager.HasDialog())
            {
                if (tries++ == MostTries)
                {
                    BookWithoutDialogs();
                    yield break;
                }
                TryOpenPendingProsperityDialogs();
            }
            yield return Wait.RealSeconds(PollTime);
        }
    }

    public IEnumerator<Wait> WaitForPendingCustomerNpcDialog(int completedFloorId)
    {
        if (!Mall.TryGetPendingCustomerNpc(completedFloorId, out var guest)) yield break;
        var data =
            new DodOvavUnlockCustomerNPCDialog.DialogData(guest, () => Mall.MarkCustomerNpcDialogShown(guest.Id));
        GameEntry.UI.OpenUIForm(UIFormType.DodOvavUnlockCustomerNPCDialog, data, isEnQueue: false);
        yield return Wait.While(static () => UIManager.CheckHasUIForm(UIFormType.DodOvavUnlockCustomerNPCDialog));
    }

    /// <summary>Lifts the fame's button above a dialog that sends something there.</summary>
    public void SetLevelButtonSortingOrder(int sortingOrder) =>
        SortingOrders.Apply(Fame.Node, sortingOrder, isUI: true);

    public void ResetLevelButtonSortingOrder()
    {
        if (Fame.Get<Canvas>() is { } canvas) canvas.Destroy();
    }

    public void PlayLevelRewardReceived()
    {
        // During the first visit this is the first that is seen of the fame.
        if (Mall.NewPlayerGuideStep == DodOvavNewPlayerGuideStep.Record3FirstFloorCompleted)
        {
            var group = Panel.Header.HeaderLeft;
            group.Node.Active = Fame.Node.Active = true;
            group.Alpha = 1;
            MallHeader.SetMergeControlInteraction(group, false);
        }
        var icon = Panel.Header.FameIcon;
        icon.KillTweens();
        icon.Scale = 1;
        icon.PunchScale(new Vector2(.2f), .35f, vibrato: 1, elasticity: .4f).RealTime();
    }

    public override void Stop()
    {
        StopRoutines();
        ResetLevelButtonSortingOrder();
        Panel.Header.FameIcon.KillTweens();
        Panel.Header.FameIcon.Scale = 1;
    }

    private IEnumerator<Wait> ShowAll()
    {
        yield return Wait.Frame;
        yield return Run(WaitForPendingProsperityDialogs());
        Panel.MergeEntryGuide.ScheduleMergeEntryGuide();
    }

    /// <summary>The points of a new store come before the level that they make.</summary>
    private static void TryOpenPendingProsperityDialogs()
    {
        if (Mall.TryGetPendingFloorProsperityReward(out _))
            GameEntry.UI.OpenUIForm(UIFormType.DodOvavFloorUnlockAddProsperityDialog,
                new DodOvavFloorUnlockAddProsperityDialog.DialogData(null), isEnQueue: false);
        else GameEntry.UI.OpenUIForm(UIFormType.DodOvavProsperityUpgradeDialog,
            new DodOvavProsperityUpgradeDialog.DialogData(null), isEnQueue: false);
    }

    private static void BookWithoutDialogs()
    {
        Log.Warning("The mall's fame can't be shown and is only booked.");
        if (Mall.TryGetPendingFloorProsperityReward(out var points)) Mall.ConsumePendingFloorProsperityReward(points);
        while (Mall.TryGetPendingProsperityLevel(out var level)
            && Mall.ClaimPendingProsperityReward(level.Level, out _))
        { }
    }
}
