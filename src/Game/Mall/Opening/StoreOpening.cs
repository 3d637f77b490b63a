namespace LumoGame;

/// <summary>
/// Shows a finished store and the floor that arrives above it. The opening itself is booked before; it stays marked as
/// not yet shown until all of this has been seen, and is played again from the start if the player leaves.
/// </summary>
public sealed class StoreOpening : MallPart
{
    private const float RibbonTime = 2.8f, BreathTime = .15f, ScrollTime = .35f, RoofFadeTime = .18f, FallTime = .45f,
        RoofDelay = .08f, FallHeight = 520;
    private const float PollTime = .1f;

    /// <summary>What flies up where a floor lands.</summary>
    public Node Dust = null!;

    private DRDodOvavFloor? finished, next;
    private Routine? preview;
    private Node? arriving;
    private DodOvavCleanTaskEffectPlayer? settling;

    public bool IsPlaying { get; private set; }

    /// <summary>Its store opens just now, and makes nothing yet.</summary>
    public int FinishedFloorId => finished?.Id ?? 0;

    /// <summary>No further floor is known; the announcement of more arrives instead.</summary>
    public bool EndsWithComingSoon => IsPlaying && next is null;

    private Node Roof => Panel.Floors.Top;

    /// <summary>Before the floors are built.</summary>
    public void Begin(DRDodOvavFloor? completedFloor, DRDodOvavFloor? newFloor)
    {
        finished = completedFloor;
        next = newFloor;
        IsPlaying = true;
        UIManager.HoldMainBottom(this);
    }

    /// <summary>With the floors in place.</summary>
    public void Play()
    {
        Panel.Header.SetMergeControlInteraction(false);
        arriving = next is null ? Panel.Floors.ComingSoon : Panel.Floors.GetFloorViewById(next.Id)?.Node;
        if (arriving.Alive())
        {
            // Until the new floor comes the roof lies where it lay before.
            Fade(arriving, 0);
            Shift(Roof, -arriving.Height);
        }
        var store = Panel.Floors.GetFloorViewById(FinishedFloorId);
        if (store.Alive()) Panel.Floors.FocusFloor(store);
        Run(PlayFloorFinishThenExpand(store));
    }

    /// <summary>Whether the player may scroll, as far as guides and presentations go.</summary>
    public bool ShouldEnableDodOvavScrollRect() =>
        !IsPlaying && !Panel.FirstVisit.IsNewPlayerGuideActive
            && !Panel.GuestArrival.IsSpecialNpcEntryPresentationPlaying
        && !Panel.Header.IsLeaving && !UIManager.CheckHasUIForm(UIFormType.MergeMainDialog);

    /// <summary>Tells of a floor that an update has brought to a finished building.</summary>
    public void TryOpenNewStorePreviewDialogNextFrame()
    {
        preview?.Stop();
        preview = Run(OpenPreview());
    }

    public void PlayExpandFloorEffect(Node floor) =>
        (settling ??= new DodOvavCleanTaskEffectPlayer(Dust)).Play(floor, null);

    public void StopExpandFloorEffect() => settling?.Stop();

    public override void Stop()
    {
        StopRoutines();
        StopExpandFloorEffect();
        End();
    }

    private IEnumerator<Wait> PlayFloorFinishThenExpand(DodOvavFloor? store)
    {
        yield return Wait.Frame;
        if (store.Alive() && store.ShowFloorFinishAnimation())
        {
            DodOvavSound.Play(DodOvavSound.FloorRibbonCutting);
            yield return Wait.RealSeconds(RibbonTime);
            store.HideFloorFinishAnimation();
        }
        yield return Run(Panel.PendingDialogs.WaitForPendingProsperityDialogs());
        yield return Run(Panel.PendingDialogs.WaitForPendingCustomerNpcDialog(FinishedFloorId));
        if (arriving.Alive()) yield return Run(PlayExpandFloor(arriving));
        CompleteStoreOpeningPresentation();
    }

    private IEnumerator<Wait> PlayExpandFloor(Node floor)
    {
        Panel.Header.Hide();
        var zoomed = false;
        Panel.Zoom.PlayViewScaleTransition(Panel.Zoom.GetOverviewViewScale(), forceOverviewView: true,
            () => zoomed = true);
        yield return Wait.Until(() => zoomed);
        yield return Wait.RealSeconds(BreathTime);
        yield return Panel.Zoom.GlideTo(floor, ScrollTime);
        yield return Roof.GetOrAdd<CanvasGroup>().FadeTo(0, RoofFadeTime).RealTime();
        Fade(floor, 1);
        yield return Fall(floor);
        DodOvavSound.Play(DodOvavSound.FloorDropImpact);
        PlayExpandFloorEffect(floor);
        yield return Wait.RealSeconds(RoofDelay);
        Fade(Roof, 1);
        yield return Fall(Roof);
    }

    /// <summary>Everything is shown as it is, whether the presentation has come to its end or not.</summary>
    private void End()
    {
        if (!IsPlaying) return;
        foreach (var node in (Node?[])[arriving, Roof])
        {
            if (!node.Alive()) continue;
            Fade(node, 1);
            Shift(node, 0);
        }
        finished = null;
        next = null;
        arriving = null;
        IsPlaying = false;
        UIManager.ReleaseMainBottom(this);
    }

    private void CompleteStoreOpeningPresentation()
    {
        Mall.CompletePendingStoreOpening(FinishedFloorId);
        End();
        Panel.SuspendStreet(false);
        Panel.Header.ResetMergeControls();
        Panel.Floors.RefreshFloors();
        Panel.Floors.FocusCollectingFloor();
        if (Panel.GuestArrival.TryStartSpecialNpcEntryPresentation()) return;
        Panel.CoinGate.TryShowCoinUnlockFingerGuide();
        Panel.MergeEntryGuide.ScheduleMergeEntryGuide();
    }

    private IEnumerator<Wait> OpenPreview()
    {
        yield return Wait.Frame;
        while (Panel.PendingDialogs.IsShowingFame) yield return Wait.RealSeconds(PollTime);
        if (!Panel.PendingDialogs.HasBlockingDodOvavDialog() && Mall.TryGetPendingNewStorePreview(out var floor))
            GameEntry.UI.OpenUIForm(UIFormType.DodOvavNewStorePreviewDialog,
                new DodOvavNewStorePreviewDialog.DialogData(floor, ActivateNewStoreFloor));
    }

    private void ActivateNewStoreFloor(int floorId)
    {
        if (!Mall.TryActivateNewStoreFloor(floorId)) return;
        Panel.Floors.RefreshFloors();
        Panel.Floors.FocusCollectingFloor();
    }

    private static Tween Fall(Node node) =>
        Motion.Float(FallHeight, 0, FallTime, height => Shift(node, height)).Ease(Ease.OutBounce).RealTime()
            .OwnedBy(node);

    // The layout never hears of it.
    private static void Shift(Node node, float height) => node.Look = Matrix3x2.CreateTranslation(0, height);

    private static void Fade(Node node, float alpha)
    {
        var group = node.GetOrAdd<CanvasGroup>();
        group.Alpha = alpha;
        group.BlocksTaps = alpha > 0;
    }
}
