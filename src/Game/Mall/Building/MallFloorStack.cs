/*
 * Keeps one floor view for each unlocked store, sorted from the top down, and brings the views in
 * line with the game's data. RefreshFloors is the main path: it drops and builds views, opens each
 * with its displayed state and progress, orders and lays out the nodes, and then refreshes the
 * parts of the page that depend on them. Production runs on a lighter path of its own: an event
 * refills the snapshots, and the countdowns are drawn from those. During the new player's guide,
 * state and progress come from the guide.
 */
namespace LumoGame;

/// <summary>The floors one above the other, between street and roof.</summary>
public sealed class MallFloorStack : MallPart
{
    private const int FirstStoreLevel = DodOvavManager.DefaultCollectingFloorLevel;

    public Node ComingSoonTemplate = null!, Top = null!, Street = null!;

    /// <summary>Plays in a floor that was just swept.</summary>
    public Node Shine = null!;

    private readonly List<DodOvavFloor> floors = [];
    /// <summary>
    /// Refilled in place by the manager; RefreshProductionCountdowns only reads it.
    /// </summary>
    private readonly Dictionary<int, DodOvavProductionSnapshot> production = [];
    private DodOvavCleanTaskEffectPlayer? shining;
    private bool streetWasSeen;

    /// <summary>From above.</summary>
    public IReadOnlyList<DodOvavFloor> All => floors;

    /// <summary>What every open store makes, in the order in which they opened.</summary>
    public IReadOnlyDictionary<int, DodOvavProductionSnapshot> Production => production;

    /// <summary>Moved by the scroll view; holds the floors and the street.</summary>
    public Node Root => Node;

    /// <summary>Stands on top once every floor is finished.</summary>
    public Node? ComingSoon { get; private set; }

    /// <summary>Has the floors painted that will be seen first, one a frame.</summary>
    public static IEnumerator<Wait> PaintAhead()
    {
        // As large as the building's canvas says.
        const float UsualScale = .6f;
        const int Seen = 5;
        App.Current.Sprites.PrepareTemplate(DodOvavFloor.Prefab, UsualScale);
        // The configs come lowest floor first, so the last ones are the topmost: of eight
        // unlocked, the fourth to the eighth are painted.
        foreach (var row in Mall.GetUnlockedFloorConfigs().TakeLast(Seen))
        {
            yield return Wait.Frame;
            MallArt.PaintAhead(row.AssetPrefix, UsualScale);
        }
    }

    public void RefreshFloors()
    {
        // The button may hang in a floor that is about to be destroyed and would go with it, so it
        // returns to its own part first.
        Panel.MergeButton.DetachMergeButton();
        var rows = Mall.GetUnlockedFloorConfigs();
        rows.Reverse();
        RemoveFloorsBut(rows);
        for (var i = 0; i < rows.Count; i++)
        {
            // After the removal the remaining views are a gapped run of the rows, in the same
            // order, so inserting at i fills each gap. With views 3, 2 and rows 4, 3, 2, floor 4
            // is built at index 0 and the other two match again.
            if (i == floors.Count || floors[i].Config?.Id != rows[i].Id) floors.Insert(i, Build(rows[i]));
            floors[i].Open(rows[i], GetDisplayedFloorState(rows[i]), GetDisplayedFloorProgress(rows[i]));
        }
        RefreshComingSoonFloor();
        // New nodes are not yet in their place, so the order is set before the layout is rebuilt.
        // The button is attached after that, because it looks for the floor whose state Open has
        // just set to Collecting.
        Order();
        Node.RebuildLayout();
        Panel.MergeButton.AttachMergeButtonToCollectingFloor();
        Panel.Header.RefreshHeader();
        Panel.Zoom.ApplySystemViewScale(Panel.Zoom.Scale);
        SyncProductionSnapshots();
        RefreshAmbientNpc();
    }

    public DodOvavFloor? GetFloorViewById(int floorId) => floors.Find(floor => floor.Config?.Id == floorId);

    /// <summary>The floor that is being built.</summary>
    public DodOvavFloor? GetCollectingFloorView() =>
        floors.Find(static floor => floor.State == DodOvavFloorState.Collecting);

    public DodOvavFloorState GetDisplayedFloorState(DRDodOvavFloor floor) =>
        Panel.FirstVisit.IsNewPlayerGuideActive ? Mall.GetGuideFloorState(floor) : Mall.GetFloorState(floor);

    /// <summary>
    /// Outside the guide there is one progress for the whole building: each floor gets the same
    /// number, and its state tells whether it matters.
    /// </summary>
    public int GetDisplayedFloorProgress(DRDodOvavFloor floor) =>
        Panel.FirstVisit.IsNewPlayerGuideActive ? Mall.GetGuideFloorProgress(floor) : Mall.CurrentProgress;

    /// <summary>Or the one that has to be bought first.</summary>
    public void FocusCollectingFloor()
    {
        if ((GetCollectingFloorView() ?? floors.Find(static floor => floor.State == DodOvavFloorState.CoinLocked))
            is { } floor)
            FocusFloor(floor);
    }

    public void FocusFloor(DodOvavFloor floor) => Panel.Zoom.Centre(floor.Node);

    /// <summary>Reads anew what the stores make.</summary>
    public void SyncProductionSnapshots()
    {
        Mall.FillProductionSnapshots(production);
        RefreshProductionCountdowns();
    }

    public void RefreshProductionCountdowns()
    {
        // Read once, so that the stores all count down from the same moment.
        var now = TimeUtils.GetTimeStamp(true);
        var hidden = Panel.IsScreenCleared || Panel.FirstVisit.IsNewPlayerGuideActive;
        foreach (var floor in floors)
        {
            if (floor.Config is not { } row) continue;
            // The floor whose completion is being presented shows no production, nor does a store
            // without a snapshot.
            if (!hidden && row.Id != Panel.Opening.FinishedFloorId && production.TryGetValue(row.Id, out var snapshot))
                floor.RefreshProduction(snapshot.AtUtcTime(now));
            else floor.HideProduction();
        }
    }

    public void RefreshAmbientNpc()
    {
        if (Mall.IsNewPlayerGuideCompleted) Panel.AmbientController.Open(floors);
        else Panel.AmbientController.ReleaseAll(preserveForTemporaryReturn: false);
    }

    /// <summary>Clouds drift above the first store.</summary>
    public void RefreshCloudBoundary()
    {
        var clouds = Panel.CloudController;
        // The higher of the building's and the view's upper edge, so that a low building still has
        // clouds up to the top of the view.
        clouds.SetWorldTopY(Math.Max(Node.WorldBounds.Max.Y, Panel.Zoom.Node.WorldBounds.Max.Y));
        if (floors.Find(static floor => floor.Config?.FloorLevel == FirstStoreLevel) is { } first)
            clouds.SetMinimumWorldY(first.Node.WorldBounds.Max.Y);
        else clouds.ClearMinimumWorldY();
    }

    public override void Stop()
    {
        // Lets the traffic sound again on the next visit, even if the street is in sight from the
        // start.
        streetWasSeen = false;
        shining?.Stop();
    }

    protected override void OnEnabled() =>
        EventManager.Instance.AddEventListener(Constant.Event.OnDodOvavProductionChanged, OnProductionChanged);

    protected override void OnDisabled() =>
        EventManager.Instance.RemoveEventListener(Constant.Event.OnDodOvavProductionChanged, OnProductionChanged);

    // Traffic is heard whenever the street comes into sight. While the page opens it may only seem so.
    protected override void OnLateUpdate()
    {
        // The street's height is scaled like the building: 400 high at scale .6, it is in sight
        // while the lift is below 240. The sound plays only on the change from unseen to seen.
        var seen = Panel.Zoom.Lift < Street.Height * Node.Scale;
        if (seen && !streetWasSeen) DodOvavSound.Play(DodOvavSound.StreetTraffic);
        streetWasSeen = seen;
    }

    private void OnProductionChanged(object?[]? args) => SyncProductionSnapshots();

    private void RemoveFloorsBut(List<DRDodOvavFloor> rows)
    {
        // A view without a config matches no row and goes too.
        var gone = floors.FindAll(floor => !rows.Exists(row => row.Id == floor.Config?.Id));
        if (gone.Count == 0) return;
        // The effect plays at a floor's node and the walkers were given the floors, so both let go
        // before anything is destroyed.
        shining?.Stop();
        Panel.AmbientController.ReleaseAll(preserveForTemporaryReturn: false);
        foreach (var floor in gone)
        {
            floors.Remove(floor);
            floor.Node.Destroy();
        }
    }

    private DodOvavFloor Build(DRDodOvavFloor row)
    {
        var floor = DodOvavFloor.Make(Node);
        floor.Node.Name = $"{row.AssetPrefix}Floor_{row.FloorLevel}";
        // One player serves all floors; it is made at the first sweep.
        floor.CleanFloorAnimationCompleted += swept =>
            (shining ??= new DodOvavCleanTaskEffectPlayer(Shine)).Play(swept.Node, null);
        return floor;
    }

    private void Order()
    {
        // Each SetLast goes behind the one before, so the calls read from top to bottom: roof,
        // coming-soon floor, stores, street.
        Top.SetLast();
        if (ComingSoon.Alive()) ComingSoon.SetLast();
        foreach (var floor in floors) floor.Node.SetLast();
        Street.SetLast();
    }

    private void RefreshComingSoonFloor()
    {
        var wanted = Mall.ShouldShowComingSoonFloor() || Panel.Opening.EndsWithComingSoon;
        // A destroyed node is not alive, so the property needn't be cleared after Destroy, and a
        // later call can build a new one.
        if (wanted == ComingSoon.Alive()) return;
        if (!wanted)
        {
            ComingSoon!.Destroy();
            return;
        }
        ComingSoon = GameEntry.Resource.Instantiate(ComingSoonTemplate, Node);
        ComingSoon.Get<Button>()!.Clicked.Add(OnClickComingSoonFloor);
    }

    private static void OnClickComingSoonFloor()
    {
        // Counts as shown only if the dialog really opened.
        if (GameEntry.UI.OpenUIForm(UIFormType.DodOvavFloorComingSoonDialog) is not null)
            Mall.MarkFloorComingSoonDialogShown();
    }
}
