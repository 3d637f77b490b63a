namespace Engine;

/// <summary>
/// What a clip does to one node, as curves over seconds. Place, angle and scale go into <see cref="Node.Look"/>:
/// they count from the node's own, in its own units, and never meet tweens or layouts.
/// </summary>
public sealed class ClipTrack : ISettingGroup
{
    /// <summary>The node; without one, the animator's own.</summary>
    public Node? Of;

    public Curve? X, Y, Angle, Scale, ScaleX, ScaleY;

    /// <summary>Of the node's group, or else of its graphic.</summary>
    public Curve? Alpha;

    /// <summary>The node is active from each key that is not 0 to the next that is.</summary>
    public Curve? Shown;

    private Node? node;
    private float restAlpha;
    private bool restShown;

    public float Length =>
        MathF.Max(MathF.Max(End(X, Y), End(Angle, Scale)), MathF.Max(End(ScaleX, ScaleY), End(Alpha, Shown)));

    private bool Moves => (X ?? Y ?? Angle ?? Scale ?? ScaleX ?? ScaleY) is not null;

    internal void Begin(Node owner)
    {
        node = Of is { } named ? named : owner;
        if (!node.Alive()) return;
        restShown = node.Active;
        restAlpha = node.Get<CanvasGroup>() is { } group
            ? group.Alpha
            : node.Get<Graphic>() is { } graphic ? graphic.Alpha : 1;
    }

    internal void Pose(float time)
    {
        if (!node.Alive()) return;
        if (Moves)
        {
            var look = Matrix3x2.CreateScale(new Vector2(ScaleX?.At(time) ?? 1, ScaleY?.At(time) ?? 1)
                * (Scale?.At(time) ?? 1));
            if (Angle is not null) look *= Matrix3x2.CreateRotation(float.DegreesToRadians(Angle.At(time)));
            look.Translation = new Vector2(X?.At(time) ?? 0, Y?.At(time) ?? 0);
            node.Look = look;
        }
        if (Alpha is not null) Fade(node, Math.Clamp(Alpha.At(time), 0, 1));
        if (Shown is not null) node.Active = Shown.StepAt(time) != 0;
    }

    /// <summary>Leaves the node as the clip found it.</summary>
    internal void Undo()
    {
        if (!node.Alive()) return;
        if (Moves) node.Look = Matrix3x2.Identity;
        if (Alpha is not null) Fade(node, restAlpha);
        if (Shown is not null) node.Active = restShown;
    }

    private static void Fade(Node node, float alpha)
    {
        if (node.Get<CanvasGroup>() is { } group) group.Alpha = alpha;
        else if (node.Get<Graphic>() is { } graphic) graphic.Alpha = alpha;
    }

    private static float End(Curve? one, Curve? other) => MathF.Max(one?.EndTime ?? 0, other?.EndTime ?? 0);
}
