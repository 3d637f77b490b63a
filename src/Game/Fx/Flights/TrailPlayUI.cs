namespace LumoGame;

/// <summary>
/// The overlay in which rewards and costs fly. It only shows: callers grant or spend first, and refresh their counters
/// when it calls back.
/// </summary>
public sealed partial class TrailPlayUI : Component
{
    private const int RaisedOrder = 202;
    private const float StepTrailLingers = .5f;

    private static readonly PerGame<TrailPlayUI?> instance = new();

    public ObjectPool StepTrailPool = null!, ItemBgPool = null!;

    /// <summary>The order that each raised target had, and how many flights hold it up.</summary>
    private readonly Dictionary<UIDepth, (int Order, int Flights)> raised = [];

    private readonly Dictionary<Node, Tween> bumps = [];

    public static TrailPlayUI Instance =>
        instance.Value = instance.Value.OrNone()
            ?? App.Current.Templates.Make("flights/TrailPlayUI", null).Get<TrailPlayUI>()!;

    /// <summary>A shining line between two points of the overlay's world.</summary>
    public void ShowStepTrail(Vector2 from, Vector2 to, float duration, Action? completion = null)
    {
        var trail = StepTrailPool.GetObject();
        trail.WorldPosition = from;
        trail.PlayEffect();
        Timeline().Append(trail.MoveTo(to, duration)).Call(() => trail.StopEffect()).Call(() => completion?.Invoke())
            .Wait(StepTrailLingers).Call(() => StepTrailPool.ReturnObject(trail));
    }

    /// <summary>Where the middle of a node is seen, whichever camera shows it.</summary>
    public Vector2 PlaceOf(Node node) => Node.ToWorld(Node.FromScreen(node.ToScreen(node.Rect.Center)));

    private Sequence Timeline() => Motion.Sequence().OwnedBy(this);

    private Node Spawn(Node template, Vector2 at, bool shown = true)
    {
        var copy = template.Copy(Node);
        copy.WorldPosition = at;
        copy.Active = shown;
        return copy;
    }

    /// <summary>A burst that cleans up after itself.</summary>
    private void Burst(Node? template, Vector2 at)
    {
        if (template.Alive()) After(1, Spawn(template, at).Destroy);
    }

    /// <summary>
    /// Lets a target swell for a moment, on from where an earlier bump has brought it. Its own scale is not touched.
    /// </summary>
    private void Bump(Node? target, float size, float grow, float shrink)
    {
        if (!target.Alive()) return;
        if (bumps.Remove(target, out var earlier)) earlier.Kill();
        void Show(float scale) => target.Look = Matrix3x2.CreateScale(scale);
        bumps[target] = Timeline()
            .Append(Motion.Float(target.Look.M11, size, grow, Show).OwnedBy(target))
            .Append(Motion.Float(size, 1, shrink, Show).OwnedBy(target))
            .OnComplete(() => bumps.Remove(target));
    }

    /// <summary>
    /// Lifts a target above its neighbours for some seconds. It comes down when the last flight lets go.
    /// </summary>
    private void Raise(Node? target, float seconds)
    {
        if (!target.Alive() || target.Get<UIDepth>() is not { } depth) return;
        var (order, flights) = raised.GetValueOrDefault(depth, (depth.order, 0));
        raised[depth] = (order, flights + 1);
        SetOrder(depth, RaisedOrder);
        After(seconds, () => Lower(depth));
    }

    private void Lower(UIDepth depth)
    {
        raised.Remove(depth, out var held);
        if (held.Flights > 1) raised[depth] = (held.Order, held.Flights - 1);
        else if (depth.Alive()) SetOrder(depth, held.Order);
    }

    private static void SetOrder(UIDepth depth, int order)
    {
        depth.order = order;
        depth.Refresh();
    }
}
