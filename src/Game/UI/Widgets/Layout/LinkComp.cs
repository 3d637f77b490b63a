namespace LumoGame;

[StandsReady]
public static class ConstraintExtension
{
    public static void TryRemoveSource(this Follower positionConstraint, int index)
    {
        if (index < positionConstraint.SourceCount) positionConstraint.RemoveSource(index);
    }
}

/// <summary>Leads another node: it follows this one's place, and is shown and hidden with it.</summary>
[StandsReady]
public sealed class LinkComp : Component
{
    private Node? m_ForceObj;

    public void Control(Node target)
    {
        m_ForceObj = target;
        var follower = target.GetOrAdd<Follower>();
        follower.ClearSources();
        target.WorldPosition = Node.WorldPosition;
        follower.AddSource(Node);
        follower.Enabled = true;
    }

    /// <summary>
    /// Moves a node under another parent, for instance above everything, and leaves a stand-in at its old place that
    /// leads it.
    /// </summary>
    public static LinkComp CreateLinkControlUI(Node target, Node parent)
    {
        var control = new Node(target.Name + "_Control", target.Parent);
        (control.LocalScale, control.WorldPosition, control.WorldAngle) =
            (target.LocalScale, target.WorldPosition, target.WorldAngle);
        var link = control.Add<LinkComp>();
        link.Control(target);
        target.SetParent(parent);
        return link;
    }

    protected override void OnEnabled() => Show(true);

    protected override void OnDisabled() => Show(false);

    private void Show(bool shown)
    {
        if (m_ForceObj.Alive()) m_ForceObj.Active = shown;
    }
}

/// <summary>Keeps several followers equally far from what they follow.</summary>
[StandsReady]
public sealed class PositionConstraintGroup : Component
{
    public List<Follower> constraints = [];

    /// <summary>In the world.</summary>
    public Vector2 PositionOffset;

    public void SetAllPositionOffset()
    {
        foreach (var follower in constraints) follower.Offset = PositionOffset;
    }
}

/// <summary>Lets pages reach the follower of an object.</summary>
[StandsReady]
public sealed class ConstraintComp : Component
{
    public bool AutoCollect;
    public Follower? positionConstraint;

    protected override void OnCreated()
    {
        if (AutoCollect && !positionConstraint.Alive()) positionConstraint = Get<Follower>();
    }
}
