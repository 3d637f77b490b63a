namespace Engine;

/// <summary>The space in which a position counts.</summary>
public enum Space { World, Local, Anchored }

/// <summary>Tweens of a node's place, size, angle and scale. All are made on the node and end with it.</summary>
public static class NodeMotion
{
    public static ValueTween<Vector2> MoveTo(this Node node, Vector2 to, float seconds, Space space = Space.World) =>
        Motion.To(() => node.PositionIn(space), p => node.SetPositionIn(space, p), to, seconds).Of(node);

    public static ValueTween<float> MoveXTo(this Node node, float to, float seconds, Space space = Space.World) =>
        Motion.To(() => node.PositionIn(space).X, x => node.SetPositionIn(space, node.PositionIn(space) with { X = x }),
            to, seconds).Of(node);

    public static ValueTween<float> MoveYTo(this Node node, float to, float seconds, Space space = Space.World) =>
        Motion.To(() => node.PositionIn(space).Y, y => node.SetPositionIn(space, node.PositionIn(space) with { Y = y }),
            to, seconds).Of(node);

    public static ValueTween<Vector2> SizeTo(this Node node, Vector2 to, float seconds) =>
        Motion.To(() => node.SizeDelta, v => node.SizeDelta = v, to, seconds).Of(node);

    public static ValueTween<Vector2> ScaleTo(this Node node, float to, float seconds) =>
        node.ScaleTo(new Vector2(to), seconds);

    public static ValueTween<Vector2> ScaleTo(this Node node, Vector2 to, float seconds) =>
        Motion.To(() => node.LocalScale, v => node.LocalScale = v, to, seconds).Of(node);

    public static ValueTween<float> ScaleXTo(this Node node, float to, float seconds) =>
        Motion.To(() => node.LocalScale.X, x => node.LocalScale = node.LocalScale with { X = x }, to, seconds).Of(node);

    public static ValueTween<float> ScaleYTo(this Node node, float to, float seconds) =>
        Motion.To(() => node.LocalScale.Y, y => node.LocalScale = node.LocalScale with { Y = y }, to, seconds).Of(node);

    /// <summary>Turns to an angle by the shortest way.</summary>
    public static ShapeTween TurnTo(this Node node, float angle, float seconds) => Motion.Shape(seconds, () =>
    {
        var start = node.LocalAngle;
        var way = MathF.IEEERemainder(angle - start, 360);
        return t => node.LocalAngle = start + way * t;
    }).Of(node);

    public static ShapeTween TurnBy(this Node node, float angle, float seconds) => Motion.Shape(seconds, () =>
    {
        var start = node.LocalAngle;
        return t => node.LocalAngle = start + angle * t;
    }).Of(node);

    /// <summary>Hops to a place, so many times, so high.</summary>
    public static ShapeTween JumpTo(this Node node, Vector2 to, float height, int hops, float seconds,
        Space space = Space.World) =>
        node.Follow(start => t =>
        {
            var hop = t >= 1 ? 1 : t * Math.Max(1, hops) % 1;
            return start + (to - start) * t + new Vector2(0, 4 * height * hop * (1 - hop));
        }, seconds, space).Ease(Ease.Linear);

    /// <summary>Along points: straight from one to the next, or smoothly through them all.</summary>
    public static ShapeTween Follow(this Node node, IReadOnlyList<Vector2> points, float seconds, bool smooth = true,
        Space space = Space.World) =>
        node.Follow(start => new WayPath([start, .. points], smooth).At, seconds, space);

    /// <summary>
    /// Along cubic curves: for each the end point, then the two points that pull the line out of its start and into
    /// its end.
    /// </summary>
    public static ShapeTween FollowBezier(this Node node, IReadOnlyList<Vector2> endsAndPulls, float seconds,
        Space space = Space.World) =>
        node.Follow(start => WayPath.Bezier(start, endsAndPulls).At, seconds, space);

    /// <summary>Along any way: it is made from the place at the start, and tells that at each share.</summary>
    public static ShapeTween Follow(this Node node, Func<Vector2, Func<float, Vector2>> way, float seconds,
        Space space = Space.World) =>
        Motion.Shape(seconds, () =>
        {
            var place = way(node.PositionIn(space));
            return t => node.SetPositionIn(space, place(t));
        }).Of(node);

    /// <summary>Trembles around its place and comes back to it.</summary>
    public static ShapeTween Shake(this Node node, float seconds, Vector2 strength, int vibrato = 10,
        float randomness = 90,
        bool fadeOut = true, Space space = Space.Local) =>
        Motion.Shape(seconds, () =>
        {
            var start = node.PositionIn(space);
            var offset = Wobble.Random(seconds, strength, vibrato, randomness, fadeOut);
            return t => node.SetPositionIn(space, start + offset(t));
        }).Ease(Ease.Linear).Of(node);

    public static ShapeTween ShakeAngle(this Node node, float seconds, float strength, int vibrato = 10,
        bool fadeOut = true) =>
        Motion.Shape(seconds, () =>
        {
            var start = node.LocalAngle;
            var offset = Wobble.Random(seconds, new Vector2(strength, 0), vibrato, 0, fadeOut);
            return t => node.LocalAngle = start + offset(t).X;
        }).Ease(Ease.Linear).Of(node);

    /// <summary>Swings towards the given change and back, ever less.</summary>
    public static ShapeTween PunchScale(this Node node, Vector2 by, float seconds, int vibrato = 10,
        float elasticity = 1) =>
        Motion.Shape(seconds, () =>
        {
            var start = node.LocalScale;
            var swing = Wobble.Punch(seconds, vibrato, elasticity);
            return t => node.LocalScale = start + by * swing(t);
        }).Ease(Ease.Linear).Of(node);

    /// <summary>Kills every tween made on the node itself.</summary>
    public static int KillTweens(this Node node, bool complete = false) => node.App.Tweens.Kill(node, complete);

    internal static T Of<T>(this T tween, EngineObject target) where T : Tween => tween.On(target).OwnedBy(target);

    internal static Vector2 PositionIn(this Node node, Space space) => space switch
    {
        Space.World => node.WorldPosition,
        Space.Local => node.LocalPosition,
        _ => node.AnchoredPosition,
    };

    internal static void SetPositionIn(this Node node, Space space, Vector2 position)
    {
        if (space == Space.World) node.WorldPosition = position;
        else if (space == Space.Local) node.LocalPosition = position;
        else node.AnchoredPosition = position;
    }
}
