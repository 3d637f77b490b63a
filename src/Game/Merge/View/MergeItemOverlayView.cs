/*
 * Shows copies of things above the screen, fed with world positions that are turned into this
 * node's own space. Drags and flights both borrow a copy through TryTake and give it back through
 * Release, which leaves it inactive for the next borrower. A flight is listed by Begin and leaves
 * the list through End, whether it ran out, was handed over or was cancelled. Initialize must have
 * set the pictures first, or nothing can be taken and the Try methods for drags, flights and the
 * guide return false.
 */
namespace Merge;

/// <summary>
/// Draws things that leave the board: dragged ones, and those that fly to the reserve or out of a gift box.
/// </summary>
public sealed class MergeItemOverlayView : Component, IMergeItemOverlayView
{
    /// <summary>The guide's ring grows by so much beyond its size.</summary>
    private const float RingGrowth = 1.3f;

    private const string Template = "merge/Overlay";

    private sealed record Flight(MergeItemView Item, Action? Completed)
    {
        /// <summary>
        /// Set by Begin after the flight exists, since the tween's completion has to refer to the
        /// flight.
        /// </summary>
        public Tween? Tween { get; set; }
    }

    public Node Guide = null!, Ring = null!;

    /// <summary>
    /// Holds copies in use as well as free ones; an inactive node is what marks a copy as free.
    /// </summary>
    private readonly List<MergeItemView> copies = [];
    private readonly List<Flight> flights = [];
    private MergeItemSpriteCache? pictures;
    private MergeItemView? dragged;
    private Node? reserve;

    /// <summary>Lies over everything that a screen has drawn so far.</summary>
    public static MergeItemOverlayView Make(Node screen) =>
        screen.App.Templates.Make(Template, screen).Get<MergeItemOverlayView>()!;

    /// <summary>The screen's button at which things are collected.</summary>
    public void SetReserveTarget(Node target) => reserve = target;

    /// <summary>
    /// Calling it again with the same cache changes nothing and lets flights go on. Another cache
    /// first ends whatever is shown, and a blank prefix is refused before anything is touched.
    /// </summary>
    public bool Initialize(string shopAssetPrefix, MergeItemSpriteCache itemSpriteCache)
    {
        if (string.IsNullOrWhiteSpace(shopAssetPrefix)) return false;
        if (pictures == itemSpriteCache) return true;
        CancelAll();
        pictures = itemSpriteCache;
        if (Get<Canvas>() is { Above: { } above } canvas)
        {
            canvas.OwnOrder = true;
            canvas.Order = above.ActualOrder + 1;
        }
        return true;
    }

    /// <summary>
    /// Gives the middle of the button, or false and a default position when no target was set or it
    /// is gone.
    /// </summary>
    public bool TryGetReserveTargetWorldPosition(out Vector2 position)
    {
        position = reserve.Alive() ? reserve.ToWorld(reserve.Rect.Center) : default;
        return reserve.Alive();
    }

    /// <summary>
    /// The old guide is hidden first, so a refused call leaves none on screen. The ring is sized so
    /// that its growth ends at the cell's shorter side: 130 wide is set as 100, and 100 * 1.3 gives
    /// 130 again.
    /// </summary>
    public bool TryShowMaxLevelClickGuide(Vector2 position, Vector2 cellSize)
    {
        HideMaxLevelClickGuide();
        var size = Node.VectorToLocal(cellSize);
        if (pictures is null || MathF.Min(size.X, size.Y) <= 0) return false;
        Guide.LocalPosition = Node.ToLocal(position);
        Ring.Size = new Vector2(MathF.Min(size.X, size.Y) / RingGrowth);
        Guide.SetLast();
        Guide.Active = true;
        return true;
    }

    public void HideMaxLevelClickGuide() => Guide.Active = false;

    /// <summary>
    /// Any earlier drag ends first, even if this one is then refused.
    /// </summary>
    public bool TryBeginDrag(MergeItemViewData viewData, Vector2 position, Vector2 iconSize, float scaleMultiplier,
        Vector2? from = null)
    {
        EndDrag();
        if (scaleMultiplier <= 0 || !TryTake(viewData, iconSize, out var item, out var size)) return false;
        dragged = item;
        UpdateDrag(position);
        item.Node.Scale = size * scaleMultiplier;
        // Position and scale must be set by now, because GlideFrom works out its offset from both.
        if (from is { } start) item.GlideFrom(Node.ToLocal(start));
        return true;
    }

    public void UpdateDrag(Vector2 position)
    {
        if (dragged.Alive()) dragged.Node.LocalPosition = Node.ToLocal(position);
    }

    public void EndDrag()
    {
        Release(dragged);
        dragged = null;
    }

    public bool TryPlayItemFlight(MergeItemViewData viewData, Vector2 start, Vector2 target, Vector2 iconSize,
        Vector2 arcOffset, float duration, float startScale, float endScale, Action? completed) =>
        TryFly(viewData, start, target, iconSize, arcOffset, duration, startScale, endScale, Ease.OutQuad, completed);

    public bool TryPlayItemAbsorption(MergeItemViewData viewData, Vector2 start, Vector2 target, Vector2 iconSize,
        float duration, float startScale, float endScale, Action? completed) =>
        TryFly(viewData, start, target, iconSize, Vector2.Zero, duration, startScale, endScale, Ease.InQuad, completed);

    /// <summary>
    /// Flies along the path to its landing point, then glides on to the target. At the landing the
    /// caller may take the thing over by returning true from tryHandoffLanding; the copy then
    /// vanishes without a glide and completed is not called. Otherwise completed follows the glide.
    /// </summary>
    public bool TryPlaySpawnedItemFlight(MergeItemViewData viewData, Vector2 start, Vector2 target, Vector2 iconSize,
        Vector2 cellSize, MergeExternalSpawnAnimationSettings animationSettings, Func<Vector2, bool>? tryHandoffLanding,
        Action? completed)
    {
        if (SpawnFlight.Between(start, target, cellSize, animationSettings) is not { } path
            || !TryTake(viewData, iconSize, out var item, out var size)) return false;
        var (settings, flight) = (animationSettings, new Flight(item, completed));
        Put(item, start, size * settings.SpawnScale);
        // The tween runs from 0 to FlightDuration with linear easing, so its value is the elapsed
        // time that the path expects.
        Begin(flight, Motion.Sequence()
            .Append(Motion.Float(0, settings.FlightDuration, settings.FlightDuration,
                time => Put(item, path.At(time), size * path.ScaleAt(time))).Ease(Ease.Linear))
            .Call(() =>
            {
                if (tryHandoffLanding?.Invoke(path.Landing) == true) End(flight, tell: false);
            })
            .Wait(settings.GlideDelay)
            .Append(Motion.Float(0, 1, settings.GlideDuration,
                share => Put(item, Vector2.Lerp(path.Landing, target, share), size * settings.NormalScale))
                .Ease(Ease.OutSine)));
        return true;
    }

    /// <summary>Whoever waits for a flight hears that it has ended.</summary>
    public void CancelAll()
    {
        HideMaxLevelClickGuide();
        EndDrag();
        // Works on a copy of the list, since End removes from it and a callback may change it too;
        // a flight already ended by such a callback is skipped by End.
        foreach (var flight in flights.ToArray()) End(flight);
    }

    protected override void OnDisabled() => CancelAll();

    private bool TryFly(MergeItemViewData viewData, Vector2 start, Vector2 target, Vector2 iconSize, Vector2 arcOffset,
        float duration, float startScale, float endScale, Ease ease, Action? completed)
    {
        if (duration <= 0 || startScale < 0 || endScale < 0 || !TryTake(viewData, iconSize, out var item, out var size))
            return false;
        // The curve is pulled towards the midpoint moved by arcOffset: from (0, 0) to (100, 0)
        // with an offset of (0, 40) it is (50, 40).
        var middle = (start + target) / 2 + arcOffset;
        // Puts the copy at its start at once, so that it is not seen at its former place before
        // the tween's first step.
        Fly(0);
        Begin(new Flight(item, completed), Motion.Float(0, 1, duration, Fly).Ease(ease));
        return true;

        void Fly(float way) => Put(item, BezierUtils.CalculateCubicBezierPoint(way, start, middle, target),
            size * float.Lerp(startScale, endScale, way));
    }

    private void Begin(Flight flight, Tween tween)
    {
        flights.Add(flight);
        flight.Tween = tween.RealTime().OwnedBy(this).OnComplete(() => End(flight));
    }

    /// <summary>
    /// Removal from the list comes first and acts as the guard: a flight ends once, however often
    /// this is called. The copy is released before the callback, so a flight started from there can
    /// already use it again.
    /// </summary>
    private void End(Flight flight, bool tell = true)
    {
        if (!flights.Remove(flight)) return;
        flight.Tween?.Kill();
        Release(flight.Item);
        if (tell) flight.Completed?.Invoke();
    }

    private void Put(MergeItemView item, Vector2 world, float scale) =>
        (item.Node.LocalPosition, item.Node.Scale) = (Node.ToLocal(world), scale);

    /// <param name="size">The scale at which the copy is as large as the thing on the board.</param>
    private bool TryTake(MergeItemViewData data, Vector2 iconSize, [NotNullWhen(true)] out MergeItemView? item,
        out float size)
    {
        item = null;
        // Compares the wanted width in local units with the 48 at which a thing is drawn; a width
        // of 96 gives 2. Callers multiply their own scales by it.
        size = Node.VectorToLocal(iconSize).X / MergeItemView.Side;
        if (size <= 0 || pictures?.Load(data.ItemType, data.Level) is not { } picture) return false;
        item = copies.Find(static copy => !copy.Node.Active);
        if (!item.Alive()) copies.Add(item = Node.App.Templates.Make("merge/Thing", Node).Get<MergeItemView>()!);
        // Set before Show, so that a bubble does not begin to float nor a thing of the highest
        // level to glow.
        item.IsMoving = true;
        item.Show(data, picture);
        item.Node.SetLast();
        item.Node.Active = true;
        return true;
    }

    /// <summary>
    /// Takes null or a destroyed copy without effect, so EndDrag can be called when nothing is
    /// dragged.
    /// </summary>
    private static void Release(MergeItemView? item)
    {
        if (!item.Alive()) return;
        item.Clear();
        item.Node.Active = false;
    }
}
