namespace LumoGame;

/// <summary>
/// The building and its street. What has a state of its own is a part, but for the street; the parts find each other
/// through here.
/// </summary>
public sealed class DodOvavPanel : DialogPanel
{
    private const float CountdownStep = 1;

    /// <summary>By so much the horizon sinks as the view rises, up to the bar's height.</summary>
    private const float SkyShare = .08f, BarHeight = 82;

    public ScrollView Scroll = null!;
    public Node Sky = null!;
    public MallFloorStack Floors = null!;
    public MallZoom Zoom = null!;
    public MallHeader Header = null!;
    public MallMergeButton MergeButton = null!;
    public ProductNavigation Navigation = null!;
    public StoreOpening Opening = null!;
    public CoinGatePresentation CoinGate = null!;
    public PendingMallDialogs PendingDialogs = null!;
    public ProductFlights ProductFlights = null!;
    public GuestArrival GuestArrival = null!;
    public FirstVisitGuide FirstVisit = null!;
    public MergeEntryGuide MergeEntryGuide = null!;
    public DodOvavAmbientController AmbientController = null!;
    public DodOvavCloudController CloudController = null!;
    public DodOvavCarController CarController = null!;

    private bool streetReleased, keepsView;
    private float sinceCountdown;

    public bool IsScreenCleared { get; private set; }

    private static DodOvavManager Mall => DodOvavManager.Instance;

    // What leans on others ends first.
    private IReadOnlyList<MallPart> Parts =>
    [
        GuestArrival, FirstVisit, MergeEntryGuide, Navigation, CoinGate, Opening, PendingDialogs, ProductFlights,
        MergeButton, Header, Zoom, Floors,
    ];

    public override void OnOpen(object? userData)
    {
        streetReleased = false;
        keepsView = false;
        Mall.TryInit();
        Mall.TryRecordDodOvavEntered();
        FirstVisit.SetNewPlayerMergeGuideBubblesHidden(false);
        Header.ResetMergeControls();
        var guided = FirstVisit.IsNewPlayerGuideActive;
        var toBoard = userData is DodOvavDialog.Data { OpenMergeDirectly: true } && !guided
            && Mall.Data is not { PendingStoreOpeningFloorId: > 0 };
        DRDodOvavFloor? finished = null;
        DRDodOvavFloor? next = null;
        var opens = !toBoard && !guided && Mall.TryPreparePendingStoreOpening(out finished, out next);
        if (opens) Opening.Begin(finished, next);
        SetClearScreenState(false, refreshRestoredPresentation: false);
        Floors.RefreshFloors();
        Zoom.InitializeViewScale();
        CloudController.Open();
        RefreshStreetCars();
        SuspendStreet(opens);
        if (!toBoard) DirectMergeEntry.Finish();
        if (opens)
        {
            Opening.Play();
            return;
        }
        Floors.FocusCollectingFloor();
        if (toBoard) MergeButton.OpenMergeEntryAfterDelay();
        else if (guided) FirstVisit.ResumeNewPlayerGuide();
        else if (!GuestArrival.TryStartSpecialNpcEntryPresentation())
            GuestArrival.ContinueAfterSpecialNpcEntryPresentation();
    }

    /// <summary>What lay over the page has gone, and may have changed the mall.</summary>
    public void Reveal()
    {
        var keep = keepsView;
        keepsView = false;
        if (FirstVisit.IsNewPlayerGuidePresentationBusy || CoinGate.IsCoinUnlockPresentationPlaying
            || GuestArrival.IsSpecialNpcEntryPresentationPlaying || Opening.IsPlaying) return;
        // The merge board may have been left before it had come.
        Header.ResetMergeControls();
        Floors.RefreshFloors();
        if (FirstVisit.IsNewPlayerGuideActive)
        {
            FirstVisit.ResumeNewPlayerGuide();
            return;
        }
        if (Navigation.IsActive)
        {
            Navigation.ShowStore();
            return;
        }
        if (!keep && Zoom.IsDefault) Floors.FocusCollectingFloor();
        MergeEntryGuide.ScheduleMergeEntryGuide();
        CoinGate.TryShowCoinUnlockFingerGuide();
    }

    /// <summary>Only the building, without buttons and bubbles.</summary>
    public void SetClearScreenState(bool cleared, bool refreshRestoredPresentation)
    {
        IsScreenCleared = cleared;
        Header.ShowCleared(cleared);
        if (cleared)
        {
            MergeEntryGuide.StopMergeEntryGuide(restoreGuideBubbles: true);
            MergeButton.AttachMergeButtonToCollectingFloor();
            Floors.RefreshProductionCountdowns();
        }
        else if (refreshRestoredPresentation)
        {
            MergeButton.AttachMergeButtonToCollectingFloor();
            Floors.RefreshProductionCountdowns();
            MergeEntryGuide.ScheduleMergeEntryGuide();
        }
    }

    /// <summary>A dialog that opened over a store gives the view back as it was.</summary>
    public void PreserveProductionViewOnNextReveal() => keepsView = true;

    /// <summary>Lets the people and cars go, once for each opening. For a short absence they are remembered.</summary>
    public void PrepareEnvironmentForClose(bool preserveForTemporaryReturn)
    {
        if (streetReleased) return;
        streetReleased = true;
        GuestArrival.Stop();
        AmbientController.ReleaseAll(preserveForTemporaryReturn);
        CarController.ReleaseAll(preserveForTemporaryReturn);
    }

    /// <summary>The street stays empty until the first visit is over.</summary>
    public void RefreshStreetCars()
    {
        if (FirstVisit.IsNewPlayerGuideActive) CarController.Close();
        else CarController.Open();
    }

    /// <summary>Nobody walks or drives about while a store opens.</summary>
    public void SuspendStreet(bool suspended)
    {
        AmbientController.SetPresentationSuspended(suspended);
        CarController.SetPresentationSuspended(suspended);
    }

    /// <summary>The building was moved or scaled.</summary>
    public void ViewChanged()
    {
        Sky.AnchoredPosition = new Vector2(0, Math.Max(0, BarHeight - Zoom.Lift * SkyShare));
        foreach (var floor in Floors.All) floor.Production.KeepBelow(Header.View.Node.WorldBounds.Y);
        AmbientController.RefreshVisibility();
    }

    protected override void OnCreated() => Scroll.Moved.Add(_ => ViewChanged());

    protected override void OnUpdate()
    {
        var seconds = Node.App.Clock.RealDelta;
        Scroll.Enabled = !Zoom.IsPinching && Opening.ShouldEnableDodOvavScrollRect();
        if ((sinceCountdown += seconds) >= CountdownStep)
        {
            sinceCountdown %= CountdownStep;
            Floors.RefreshProductionCountdowns();
        }
        CloudController.Tick(seconds);
        CarController.Tick(seconds);
        AmbientController.Tick(seconds);
    }

    protected override void OnDisabled()
    {
        keepsView = false;
        sinceCountdown = 0;
        foreach (var part in Parts) part.Stop();
        CloudController.Close();
        PrepareEnvironmentForClose(preserveForTemporaryReturn: false);
    }
}
