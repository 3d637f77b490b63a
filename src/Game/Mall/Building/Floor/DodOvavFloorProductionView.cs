/*
 * Draws one store's production from the manager's snapshots and turns taps into collecting or into
 * the dialog that hurries it. SetFloor picks the store; Show draws a snapshot and remembers it, so
 * that a change of guide or overview mode can draw it again. Taps and orders first ask the manager
 * for a fresh snapshot, as the drawn one may be out of date. An order's errand lasts until the
 * product flies, the hurry is declined or the navigation is cancelled, and it steers the finger
 * meanwhile.
 */
namespace LumoGame;

/// <summary>
/// The bubble beside a finished store: what it makes, and for how long yet. A tap fetches what is ready or offers to
/// hurry.
/// </summary>
public sealed class DodOvavFloorProductionView : Component
{
    private const string TapClip = "ClickNoCircle", InviteClip = "Invite", RestClip = "Rest";

    private static readonly PerGame<HashSet<int>> missingIcons = new(() => []);

    public Node Content = null!, RedPoint = null!, Countdown = null!;
    public Button Bubble = null!;
    public Image Face = null!, Product = null!, OverviewClock = null!;
    public Label TimeLeft = null!;
    public Animator Finger = null!;

    /// <summary>Hops as long as something waits to be fetched.</summary>
    public Animator Lure = null!;

    public Sprite Producing = null!, Ready = null!;

    /// <summary>What was ready has been fetched.</summary>
    public event Action? Collected;

    private int floorId;
    private DodOvavProductionSnapshot? shown;
    private Vector2 baseScale;
    /// <summary>
    /// Below zero, which no scale reaches after its clamp, so the first call takes effect even with
    /// 1.
    /// </summary>
    private float compensation = -1;
    private bool isOverview, isGuideHidden, isReadyForCollection;
    private Errand? errand;

    /// <summary>An order has led the player here.</summary>
    private sealed record Errand(Action? Completed)
    {
        /// <summary>
        /// True from the offer to hurry until it is declined; the finger stays away meanwhile.
        /// </summary>
        public bool IsHurryAsked;
    }

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private DodOvavPanel? Panel => Node.FindUp<DodOvavPanel>();

    public void SetFloor(int id)
    {
        // The same store keeps its bubble through a refresh. Another one drops the old snapshot,
        // or a mode change could bring back the previous store's product.
        if (floorId == id) return;
        floorId = id;
        shown = null;
        isReadyForCollection = false;
        Content.Active = false;
    }

    public void RefreshSnapshot(DodOvavProductionSnapshot snapshot)
    {
        if (snapshot.FloorId == floorId) Show(snapshot);
    }

    public void Hide()
    {
        // The snapshot is kept, so that SetGuideHidden(false) can show the bubble again.
        isReadyForCollection = false;
        Finger.Node.Active = Content.Active = false;
    }

    public void SetGuideHidden(bool hidden)
    {
        if (isGuideHidden == hidden) return;
        isGuideHidden = hidden;
        if (hidden) Hide();
        else if (shown is { } snapshot) Show(snapshot);
    }

    /// <summary>It keeps its size on the screen, however large the building is.</summary>
    public void SetViewScaleCompensation(float scale)
    {
        scale = MathF.Max(scale, float.Epsilon);
        if (compensation == scale) return;
        compensation = scale;
        // Multiplies the scale noted at creation, not the current one, so repeated calls do not
        // add up.
        Node.LocalScale = baseScale * scale;
    }

    /// <summary>Fades as it slips behind something that hangs down to that height of the world.</summary>
    public void KeepBelow(float worldY)
    {
        var (bubble, group) = (Bubble.Node.WorldBounds, Get<CanvasGroup>()!);
        // Full while the bubble's top is at or below the line, gone once its middle reaches it.
        // With a height of 100, a middle 25 below the line gives .5. At 0 it takes no taps either.
        group.Alpha = Math.Clamp(2 * (worldY - bubble.Center.Y) / bubble.Height, 0, 1);
        group.BlocksTaps = group.Alpha > 0;
    }

    public void SetOverviewView(bool value)
    {
        if (isOverview == value) return;
        isOverview = value;
        // Show switches the content on, so a hidden bubble must not be redrawn here; it takes up
        // the new mode when it is next shown.
        if (Content.Active && shown is { } snapshot) Show(snapshot);
    }

    /// <summary>Leads through fetching the store's product, or through hurrying it first.</summary>
    /// <param name="completed">Not told when the way is cancelled.</param>
    public bool BeginOrderProductNavigation(Action? completed)
    {
        // A new errand silently replaces the one before. When false is returned, the new callback
        // is never told.
        CancelOrderProductNavigation();
        if (Fresh() is not { } snapshot) return false;
        // Set before Show, which points the finger at a ready product only if there is an errand.
        errand = new Errand(completed);
        Show(snapshot);
        if (!snapshot.IsReady) OfferHurry();
        return true;
    }

    public void CancelOrderProductNavigation()
    {
        errand = null;
        Finger.Node.Active = false;
    }

    public bool TryCollectReadyProduction() => isReadyForCollection && Fresh() is { IsReady: true } && Collect();

    protected override void OnCreated()
    {
        baseScale = Node.LocalScale;
        Bubble.Clicked.Add(OnClick);
    }

    private void OnClick()
    {
        if (Fresh() is not { } snapshot) return;
        if (snapshot.IsReady) Collect();
        else OfferHurry();
    }

    /// <summary>"2h05m", "49m58s" or "9s".</summary>
    private static string Write(long seconds) => seconds switch
    {
        >= 3600 => $"{seconds / 3600}h{seconds % 3600 / 60:00}m",
        >= 60 => $"{seconds / 60}m{seconds % 60:00}s",
        _ => $"{seconds}s",
    };

    /// <summary>
    /// Null for floor 0, which stands for no store, and when the manager has no snapshot.
    /// </summary>
    private DodOvavProductionSnapshot? Fresh() =>
        floorId > 0 && Mall.TryGetProductionSnapshot(floorId, out var snapshot) ? snapshot : null;

    private void Show(DodOvavProductionSnapshot snapshot)
    {
        shown = snapshot;
        Content.Active = !isGuideHidden;
        var ready = snapshot.IsReady;
        isReadyForCollection = ready && !isGuideHidden;
        // In the overview an unfinished product shrinks to a clock, while a ready one keeps its
        // full bubble.
        var hasBubble = ready || !isOverview;
        Face.Enabled = hasBubble;
        Face.Sprite = ready ? Ready : Producing;
        OverviewClock.Node.Active = !hasBubble;
        RedPoint.Active = ready;
        Countdown.Active = !ready && !isOverview;
        // Started only on a change, since each refresh comes through here and would begin the hop
        // anew.
        if (Lure.Current != (ready ? InviteClip : RestClip)) Lure.Play(ready ? InviteClip : RestClip);
        // From an hour up the seconds are dropped: 7559 gives "2h05m", 3599 gives "59m59s".
        if (!ready) TimeLeft.Text = Write(snapshot.RemainingSeconds);
        Product.Sprite = IconOf(snapshot);
        Product.Node.Active = hasBubble && Product.Sprite is not null;
        ShowFinger(ready && errand is { IsHurryAsked: false });
    }

    private void ShowFinger(bool wanted)
    {
        // Under a hidden parent the finger stays off, so its trigger is not spent unseen.
        wanted &= Content.ActiveInTree;
        if (Finger.Node.Active == wanted) return;
        Finger.Node.Active = wanted;
        if (wanted) Finger.SetTrigger(TapClip);
    }

    private Sprite? IconOf(DodOvavProductionSnapshot snapshot)
    {
        var icon = MallArt.Product(snapshot.ProductConfig);
        // Add is true only the first time, so a missing icon is logged once for each product.
        if (icon is null && missingIcons.Value.Add(snapshot.ProductId))
            Log.Warning($"DodOvav product icon is missing. FloorId:{snapshot.FloorId}, ProductId:{snapshot.ProductId}");
        return icon;
    }

    private bool Collect()
    {
        // Taken before collecting, so that the flight shows what was fetched even if the bubble is
        // redrawn meanwhile.
        var (icon, place) = (Product.Sprite, Product.Node);
        if (!Mall.TryCollectProduction(floorId, out var result))
        {
            Log.Warning($"Failed to collect DodOvav production. FloorId:{floorId}, Result:{result}");
            return false;
        }
        isReadyForCollection = false;
        // It offers to hurry the next batch now.
        Bubble.ChangeMeaning();
        Fly(icon, place);
        Collected?.Invoke();
        return true;
    }

    private void Fly(Sprite? icon, Node place)
    {
        // The errand ends before the flight starts; its callback travels with the flight, or comes
        // at once when there is no panel.
        var completed = EndNavigation();
        if (Panel is { } panel) panel.ProductFlights.PlayProductFlyToWarehouse(icon, place, completed);
        else completed?.Invoke();
    }

    private void OfferHurry()
    {
        if (errand is not null) errand.IsHurryAsked = true;
        // Whether an order waits is settled as the dialog opens. Without one, its answer only
        // keeps the view where it is.
        GameEntry.UI.OpenUIForm(UIFormType.DodOvavProductionAccelerateDialog,
            new DodOvavProductionAccelerateDialog.Data(
            floorId, () => Fly(Product.Sprite, Product.Node), errand is null ? _ => KeepView() : OnHurryAnswered));
    }

    private void KeepView()
    {
        if (Panel is { } panel) panel.PreserveProductionViewOnNextReveal();
    }

    private void OnHurryAnswered(bool hurried)
    {
        // After a hurry the errand is left for Fly to end, so that its callback waits for the
        // product's flight.
        if (hurried || errand is null) return;
        errand.IsHurryAsked = false;
        // It may have been finished while the dialog was open.
        if (Fresh() is { IsReady: true } snapshot) Show(snapshot);
        else EndNavigation()?.Invoke();
    }

    private Action? EndNavigation()
    {
        // Taken out before the errand is cleared and left to the caller to run, so a callback that
        // begins a new errand does not have it wiped.
        var completed = errand?.Completed;
        CancelOrderProductNavigation();
        return completed;
    }
}
