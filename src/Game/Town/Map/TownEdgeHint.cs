namespace LumoGame;

/// <summary>Points from the screen's edge at the nearest avatar of one state, while that is out of sight.</summary>
public sealed class TownEdgeHint : Component
{
    public TownletTaskState State;
    public HintModel hintModel;
    public Image Pin = null!;
    public Sprite Up = null!, Down = null!;

    /// <summary>The strips in which it may sit.</summary>
    public Node topClickArea = null!, bottomClickArea = null!;

    private Node? target;

    /// <summary>Where along the edge it sits: above or below its target, or always in the middle.</summary>
    public enum HintModel { Free, Middle, None }

    public void Bind(Action<Node> scrollTo) => Pin.Get<Button>()!.Clicked.Add(() =>
    {
        if (target.Alive()) scrollTo(target);
    });

    public void Refresh(IEnumerable<TownLetAvatar> avatars, Node canClickArea)
    {
        var seen = canClickArea.WorldBounds;
        target = avatars.Where(avatar => avatar.State == State).Select(static avatar => avatar.Node)
            .MinBy(node => MathF.Abs(node.WorldBounds.Center.Y - seen.Center.Y));
        Pin.Node.Active = hintModel != HintModel.None && target.Alive() && !seen.Overlaps(target.WorldBounds);
        if (!target.Alive() || !Pin.Node.Active) return;
        var isAbove = target.WorldPosition.Y > seen.Center.Y;
        var strip = (isAbove ? topClickArea : bottomClickArea).WorldBounds;
        Pin.Sprite = isAbove ? Up : Down;
        var x = hintModel == HintModel.Middle
            ? strip.Center.X
            : Math.Clamp(target.WorldPosition.X, strip.X, strip.Max.X);
        Pin.Node.WorldPosition = strip.Center with { X = x };
    }
}
