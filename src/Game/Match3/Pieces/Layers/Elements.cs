namespace MatchGame.Common;

/// <summary>Ice: a pane under the pieces, and a breath of frost over them that leaves their colours clear.</summary>
public sealed class Element : Tile
{
    public ElementType currentElementType;

    // Both parts keep the orders of their template, whatever the row.
    public override void UpdateLayerOrder() { }
}

/// <summary>
/// Ground under the pieces that joins the same ground beside it, wherever it is put down or taken away.
/// </summary>
public abstract class JoinedGround : Tile
{
    public ElementType type;
    public Edges edges = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Rejoin();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Rejoin();
    }

    private void Rejoin()
    {
        if (Node.Parent.Alive()) Node.Parent.GetOrAdd<GroundJoiner>().Stale = true;
    }
}

public sealed class Lawn : JoinedGround;

public sealed class Cotton : JoinedGround;

/// <summary>Joins the grounds under its node, once in a frame in which some came or went.</summary>
internal sealed class GroundJoiner : Component
{
    public bool Stale { get; set; }

    protected override void OnLateUpdate()
    {
        if (!Stale) return;
        Stale = false;
        var grounds = Node.FindAll<JoinedGround>();
        var cells = grounds.ConvertAll(ground => CellOf(ground.Node.LocalPosition - grounds[0].Node.LocalPosition));
        foreach (var (ground, cell) in grounds.Zip(cells))
            ground.edges.Around = AroundFloorState.Of((dx, dy) => cells.Contains(new Cell(cell.x + dx, cell.y + dy)));
    }

    private static Cell CellOf(Vector2 offset) =>
        new((int)MathF.Round(offset.X / MatchGameScene.tileW), (int)MathF.Round(-offset.Y / MatchGameScene.tileH));
}

/// <summary>A carpet that explosions spread from cell to cell.</summary>
public sealed class Floor : Tile
{
    public enum Status { Init, Extending, Extended }

    private const float ExtendSeconds = .3f;

    public ElementType type = ElementType.Floor;
    public Edges edges = null!;

    /// <summary>A lone patch that unrolls until the carpet can join its neighbours.</summary>
    public Edges patch = null!;

    public Status status { get; private set; }

    public bool IsExtended => status == Status.Extended;

    public override void Init()
    {
        base.Init();
        status = Status.Init;
        edges.Around = patch.Around = null;
    }

    public void SetStatus(Status next) => status = next;

    public void PlayExtendAnim(bool isVertical, Action? endAction)
    {
        if (status != Status.Init) return;
        status = Status.Extending;
        patch.Around = default(AroundFloorState);
        Trigger(isVertical ? "UnrollDown" : "UnrollAcross");
        Run(Extend(endAction));
    }

    private IEnumerable<Wait> Extend(Action? endAction)
    {
        yield return Wait.Seconds(ExtendSeconds);
        status = Status.Extended;
        endAction?.Invoke();
    }

    public void SetAroundFloorState(AroundFloorState state)
    {
        if (IsExtended)
        {
            edges.Around = state;
            patch.Around = null;
        }
    }
}
