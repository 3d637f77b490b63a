namespace MatchGame.Common;

/// <summary>Books a target for a fly piece; <see cref="Cell.None"/> when there is none.</summary>
public delegate Cell FindBestPos();

/// <summary>
/// A fly piece in the air. It swings out to its target, and turns to another when that is cleared before it lands.
/// </summary>
public sealed class FlyMovement : Component
{
    public enum MovementType { SingleFly, WithVerticalStriped, WithHorizontalStriped, WithWrapped }

    private const float FlightTime = 1.2f, DropTime = 1, LookAhead = .1f;
    private const float ControlPointSize = 1, OffsetSize = 2;
    private const float DegreesPerSecond = 900;

    /// <summary>What turns into the direction of the flight; its head is up.</summary>
    public Node? body;

    /// <summary>The piece it carries.</summary>
    public Image? bomb;

    public Sprite? striped, stripedVertical, wrapped;
    public Curve flyCurve = Curve.EaseInOut;

    /// <summary>Its size along the way: it rises towards the player, and dives.</summary>
    public Curve heightCurve = Curve.Line(1, 1);

    private MatchGameScene scene = null!;
    private Action<Cell, Vector2> endAction = null!;
    private MovementType movementType;
    private Tween? flight;

    /// <summary>Set for as long as it listens for cleared cells.</summary>
    private FindBestPos? findBestPos;

    public Cell dstPos { get; private set; } = Cell.None;

    public void FlyTo(MatchGameScene scene, Cell target, Action<Cell, Vector2> endAction, FindBestPos findBestPos,
        MovementType movementType)
    {
        this.scene = scene;
        this.endAction = endAction;
        this.findBestPos = findBestPos;
        this.movementType = movementType;
        UpdateUIByMovementType();
        EventManager.Instance.AddEventListener(Constant.Event.ExplosionSingleTile, OnTileExplosion);
        FlyToInternal(target);
    }

    /// <summary>Falls straight on its target, whatever becomes of that.</summary>
    public void PlaneToBomb(MatchGameScene scene, Cell target, Action<Cell, Vector2> endAction)
    {
        this.scene = scene;
        this.endAction = endAction;
        dstPos = target;
        SoundManager.instance.PlaySound("toudan");
        var end = LandingPoint();
        Begin(Node.MoveTo(end, DropTime).Ease(Ease.Linear)
            .OnComplete(static () => SoundManager.instance.PlaySound("shuangzhadan")), end);
    }

    /// <summary>
    /// Two curves that meet smoothly beside the middle of the straight way: to its right, or above a level one.
    /// </summary>
    public static WayPath PathBetween(Vector2 start, Vector2 end)
    {
        var way = end - start;
        var along = way.Length() > 1e-5f ? Vector2.Normalize(way) * ControlPointSize : Vector2.Zero;
        var aside = MathF.Abs(way.Y) < 1e-3f ? Vector2.UnitY : Vector2.Normalize(new Vector2(1, -way.X / way.Y));
        var apex = start + way / 2 + aside * OffsetSize;
        return WayPath.Bezier(start,
            [apex, start + new Vector2(ControlPointSize), apex - along, end, apex + along,
                end + aside * ControlPointSize]);
    }

    protected override void OnEnabled()
    {
        Node.Scale = 1;
        if (body.Alive()) body.LocalAngle = 0;
    }

    protected override void OnDisabled() => Stop();

    private void UpdateUIByMovementType()
    {
        if (!bomb.Alive()) return;
        bomb.Node.Active = movementType != MovementType.SingleFly;
        bomb.Sprite = movementType switch
        {
            MovementType.WithWrapped => wrapped,
            MovementType.WithVerticalStriped => stripedVertical,
            _ => striped
        };
    }

    private void FlyToInternal(Cell target)
    {
        dstPos = target;
        var end = LandingPoint();
        var path = PathBetween(Node.WorldPosition, end);
        var startScale = Node.Scale;
        Begin(Motion.Float(0, 1, FlightTime, time =>
        {
            var share = Math.Clamp(flyCurve.At(time), 0, 1);
            Node.WorldPosition = path.At(share);
            Node.Scale = float.Lerp(startScale, heightCurve.At(time), MathF.Min(1, time / LookAhead));
            Face(path.At(MathF.Min(1, share + LookAhead)) - Node.WorldPosition);
        }).Ease(Ease.Linear), end);
    }

    private void Begin(Tween move, Vector2 end)
    {
        flight?.Kill();
        flight = move.OwnedBy(scene.attempt).OnComplete(() =>
        {
            flight = null;
            Stop();
            endAction(dstPos, end);
        });
    }

    private void Face(Vector2 ahead)
    {
        if (!body.Alive() || ahead.LengthSquared() < 1e-4f) return;
        var turn = MathF.IEEERemainder(float.RadiansToDegrees(MathF.Atan2(-ahead.X, ahead.Y)) - body.LocalAngle, 360);
        var most = DegreesPerSecond * App.Current.Clock.Delta;
        body.LocalAngle += Math.Clamp(turn, -most, most);
    }

    /// <summary>A plain fly piece aims at the middle of an object that spans several cells.</summary>
    private Vector2 LandingPoint() =>
        movementType == MovementType.SingleFly
            && scene.OwnerAt(scene.GetTileIndex(dstPos.x, dstPos.y))?.CenterPointPos is { } centre
            ? centre
            : scene.GetPosition(dstPos.x, dstPos.y);

    private void OnTileExplosion(object?[]? args)
    {
        if (flight is not { Alive: true } || args is not [Cell hit, ..] || hit != dstPos || HasSomethingToHit()) return;
        if (findBestPos!() is var other && other != Cell.None) FlyToInternal(other);
    }

    private bool HasSomethingToHit() => scene.GetTile(dstPos.x, dstPos.y).Alive()
        || scene.GetCandyLevelTile(dstPos.x, dstPos.y)
            is { elementType: not (ElementType.None or ElementType.Floor) } or { coverType: not CoverType.None };

    private void Stop()
    {
        flight?.Kill();
        if (findBestPos is not null)
            EventManager.Instance.RemoveEventListener(Constant.Event.ExplosionSingleTile, OnTileExplosion);
        findBestPos = null;
    }
}
