namespace LumoGame;

/// <summary>Points from the screen's edge at the nearest avatar of one state, while that is out of sight.</summary>
public sealed class TownEdgeHint : Component
{
    public TownletTaskState State;
    public Image Pin = null!;
    public Sprite Up = null!, Down = null!;

    /// <summary>The strips in which it may sit.</summary>
    public Node topClickArea = null!, bottomClickArea = null!;

    private Node? target;

    public void Bind(Action<Node> scrollTo) => Pin.Get<Button>()!.Clicked.Add(() =>
    {
        if (target.Alive()) scrollTo(target);
    });

    public void Refresh(IEnumerable<TownLetAvatar> avatars, Node canClickArea)
    {
        var seen = canClickArea.WorldBounds;
        target = avatars.Where(avatar => avatar.State == State).Select(static avatar => avatar.Node)
            .MinBy(node => MathF.Abs(node.WorldBounds.Center.Y - seen.Center.Y));
        Pin.Node.Active = target.Alive() && !seen.Overlaps(target.WorldBounds);
        if (!target.Alive() || !Pin.Node.Active) return;
        var isAbove = target.WorldPosition.Y > seen.Center.Y;
        var strip = (isAbove ? topClickArea : bottomClickArea).WorldBounds;
        Pin.Sprite = isAbove ? Up : Down;
        Pin.Node.WorldPosition = strip.Center with { X = Math.Clamp(target.WorldPosition.X, strip.X, strip.Max.X) };
    }
}
