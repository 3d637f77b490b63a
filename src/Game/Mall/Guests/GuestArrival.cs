/*
 * Runs a queue of arrivals as a coroutine that borrows the street, the stage and the panel's
 * controls. TryStartSpecialNpcEntryPresentation takes them and starts the queue, which zooms in,
 * plays each guest's arrival, cleans up after it and zooms out again. The fields guest, car and
 * stop describe the current arrival and are shared by the coroutine, the late update and the
 * cleanup. The end of the queue and Stop both go through FinishSpecialNpcEntryPresentation, which
 * hands everything back.
 */
namespace LumoGame;

/// <summary>
/// Special guests who were won over drive up, one after another, and walk into the mall. An arrival counts as seen
/// once the car has left; until then it begins anew whenever the building is opened.
/// </summary>
public sealed class GuestArrival : MallPart
{
    /// <summary>
    /// Times are in seconds. FeelingDelay is part of HighlightTime, not added to it: the guest
    /// cheers after 1 second and stays in the light for the other 4.
    /// </summary>
    private const float HighlightTime = 5, FeelingDelay = 1, Pause = .5f, FadeTime = .25f, CarSpeed = 480, Margin = 8,
        Dimness = .62f;

    /// <summary>Dims everything but the guest.</summary>
    public Image Overlay = null!;

    /// <summary>Holds guest and car before the overlay, and keeps taps away.</summary>
    public Node Stage = null!;

    /// <summary>Plays where the guest stands.</summary>
    public Node Effect = null!;

    public Label GuestName = null!;
    public float CarScale = 1;

    /// <summary>The car's place before the door, and the guest's beside the car.</summary>
    public Vector2 CarStop, GuestPlace = new(-24, 62);

    /// <summary>
    /// Set only while this class has to give the guest back. Cleanup releases whatever is still
    /// here, so the field must be emptied once the mall keeps the guest.
    /// </summary>
    private DodOvavNpcActor? guest;
    private DodOvavCarActor? car;

    /// <summary>Where both stand in the car's lane.</summary>
    private (Node Lane, Vector2 Car, Vector2 Guest) stop;

    public bool IsSpecialNpcEntryPresentationPlaying { get; private set; }

    private DodOvavCarController Cars => Panel.CarController;

    private DodOvavAmbientController People => Panel.AmbientController;

    public bool TryStartSpecialNpcEntryPresentation()
    {
        List<int> waiting = [];
        Mall.FillPendingSpecialNpcEntryIds(waiting);
        // The ids are read once, so a guest won over during the run waits for a later start.
        if (IsSpecialNpcEntryPresentationPlaying || waiting.Count == 0 || !People.HasActiveSession) return false;
        if (!Cars.BeginSpecialEntryPresentation())
        {
            Log.Warning("A guest can't drive up while the street is closed.");
            return false;
        }
        // Set only after the street has been granted: a refusal leaves nothing to undo, and from
        // here on Stop knows that there is something.
        IsSpecialNpcEntryPresentationPlaying = Stage.Active = true;
        UIManager.HoldMainBottom(this);
        Panel.SetClearScreenState(true, refreshRestoredPresentation: false);
        Panel.Header.Hide();
        Panel.Zoom.ApplySystemViewScale(Panel.Zoom.GetOverviewViewScale(), forceOverviewView: true);
        Run(PlaySpecialNpcEntryQueue(waiting));
        return true;
    }

    /// <summary>What else waits for the player in the building.</summary>
    public void ContinueAfterSpecialNpcEntryPresentation()
    {
        if (!Panel.ActiveAndEnabled) return;
        Panel.CoinGate.TryShowCoinUnlockFingerGuide();
        Panel.PendingDialogs.TryOpenPendingProsperityDialogsNextFrame();
        Panel.Opening.TryOpenNewStorePreviewDialogNextFrame();
    }

    public override void Stop()
    {
        // The coroutine must end before the cleanup, or it could go on with a guest and car that
        // were already given back.
        if (!IsSpecialNpcEntryPresentationPlaying) return;
        StopRoutines();
        Panel.Zoom.StopViewScaleTransition();
        FinishSpecialNpcEntryPresentation(finished: false);
    }

    // However large the building is drawn, the street stays in sight.
    protected override void OnLateUpdate()
    {
        if (IsSpecialNpcEntryPresentationPlaying && Panel.Zoom.Lift != 0) Panel.Scroll.VerticalPosition = 0;
        // The effect is active only between Highlight and EndHighlight, when guest, car and stop
        // are all set. StandInStreet relies on that.
        if (Effect.Active) StandInStreet();
    }

    private IEnumerator<Wait> PlaySpecialNpcEntryQueue(List<int> waiting)
    {
        yield return Wait.Frame;
        yield return Run(PlaySpecialNpcEntryViewTransition(Panel.Zoom.GetDefaultViewScale(), overview: false));
        // The guest's car sets off only when the regular ones are gone.
        yield return Wait.While(() => Cars.HasActiveRegularCars);
        for (var i = 0; i < waiting.Count; i++)
        {
            if (i > 0) yield return Wait.RealSeconds(Pause);
            yield return Run(PlaySingleSpecialNpcEntry(GameEntry.DataTable.Row<DRDodOvavNPC>(waiting[i])!));
            // Also runs after an arrival that broke off early, so the next guest starts with empty
            // fields.
            CleanupCurrentSpecialNpcEntry();
        }
        yield return Run(PlaySpecialNpcEntryViewTransition(Panel.Zoom.GetOverviewViewScale(), overview: true));
        FinishSpecialNpcEntryPresentation(finished: true);
        ContinueAfterSpecialNpcEntryPresentation();
    }

    private IEnumerator<Wait> PlaySingleSpecialNpcEntry(DRDodOvavNPC row)
    {
        // Without a car or a route this arrival ends here. It isn't marked as played, and the
        // queue goes on with the next guest.
        if (!Cars.TryPrepareSpecialEntryCar(CarScale, out car)
            || !Cars.TryGetSpecialEntryCarRoute(People.DoorPoint, CarStop, car.HalfWidth, Margin, out var start,
                out var end, out var exitX)) yield break;
        var lane = car.Node.Parent!;
        car.Node.AnchoredPosition = start;
        DodOvavSound.Play(DodOvavSound.SpecialNpcEntryCarEnter);
        yield return Drive(end.X);

        car.SetParked(faceRight: true);
        if (!People.TryPrepareSpecialEntryNpc(row, Stage, out guest)) yield break;
        // Taken while the car is still a child of the lane, because its local position means
        // something else once it is on the stage.
        stop = (lane, car.Node.LocalPosition, end + GuestPlace);
        car.Node.SetParent(Stage);
        StandInStreet();
        Highlight(row);
        yield return Wait.RealSeconds(FeelingDelay);
        guest.Bubble.Play(DodOvavNpcEmojiType.Nice, null);
        MallFigures.Cheer(guest.Person);
        yield return Wait.RealSeconds(HighlightTime - FeelingDelay);
        EndHighlight();

        // Back to the lane before driving off, since exitX is a coordinate of the lane and not of
        // the stage.
        car.Node.SetParent(lane);
        if (!People.TryAdoptSpecialEntryNpc(row, guest)) yield break;
        car.SetDriving(faceRight: true);
        DodOvavSound.Play(DodOvavSound.SpecialNpcEntryCarExit);
        // The guest field stays set during this drive. If the run is stopped now, cleanup takes
        // the guest back and the arrival stays unmarked.
        yield return Drive(exitX);
        // From now on the guest is a shopper like any other.
        guest = null;
        Mall.MarkSpecialNpcEntryPlayed(row.Id);
        People.RefreshNpcConfigs();
    }

    private void Highlight(DRDodOvavNPC row)
    {
        Overlay.Node.Active = true;
        Overlay.FadeTo(Dimness, FadeTime).RealTime();
        GuestName.TextKey = row.NameLocalizationId;
        Effect.Active = true;
        DodOvavSound.Play(DodOvavSound.SpecialNpcEntryHighlight);
    }

    /// <summary>On the stage they would stay behind when the window changes.</summary>
    private void StandInStreet()
    {
        // The stored places are turned into world positions anew at each call, so both follow the
        // lane when it moves or changes its scale.
        car!.Node.WorldPosition = stop.Lane.ToWorld(stop.Car);
        Effect.WorldPosition = guest!.Node.WorldPosition = stop.Lane.ToWorld(stop.Guest);
    }

    private void EndHighlight()
    {
        // A fade still running would go on changing the alpha that is reset below.
        Overlay.KillTweens();
        Overlay.Node.Active = false;
        Overlay.Alpha = 0;
        Effect.Active = false;
    }

    private Tween Drive(float x)
    {
        // The time follows from the distance, so each car drives equally fast: 600 units at 480 a
        // second take 1.25 seconds.
        var way = MathF.Abs(x - car!.Node.AnchoredPosition.X);
        return car.Node.MoveXTo(x, way / CarSpeed, Space.Anchored).Ease(Ease.Linear).RealTime();
    }

    private IEnumerator<Wait> PlaySpecialNpcEntryViewTransition(float scale, bool overview)
    {
        // Turns the zoom's callback into something the coroutine can wait for.
        var done = false;
        Panel.Zoom.PlayViewScaleTransition(scale, overview, () => done = true);
        yield return Wait.Until(() => done);
    }

    /// <summary>Gives back whatever was borrowed for an arrival, at any moment of it.</summary>
    private void CleanupCurrentSpecialNpcEntry()
    {
        EndHighlight();
        if (guest.Alive()) People.ReleaseSpecialEntryNpc(guest);
        if (car.Alive())
        {
            // The car may be stopped in the middle of a drive or on the stage, so its tween ends
            // and it returns to a lane before its controller takes it back.
            car.Node.KillTweens();
            car.Node.SetParent(Cars.UpperLane);
            Cars.ReleaseSpecialEntryCar();
        }
        guest = null;
        car = null;
    }

    private void FinishSpecialNpcEntryPresentation(bool finished)
    {
        // After a full run the fields are already empty and this changes little; after Stop it
        // clears the arrival that was cut short.
        CleanupCurrentSpecialNpcEntry();
        IsSpecialNpcEntryPresentationPlaying = Stage.Active = false;
        Cars.EndSpecialEntryPresentation();
        Panel.Header.ResetMergeControls();
        Panel.SetClearScreenState(false, refreshRestoredPresentation: finished);
        UIManager.ReleaseMainBottom(this);
    }
}
