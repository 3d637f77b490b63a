namespace LumoGame;

public static partial class MotionExtension
{
    /// <summary>Counts a label's number up or down.</summary>
    public static ValueTween<int> DOIntText(this Label target, int startValue, int endValue, float duration,
        string format = "{0}") =>
        Motion.To(() => startValue, value => target.Text = string.Format(format, value), endValue, duration)
            .On(target).OwnedBy(target);

    /// <summary>Changes the width and leaves the height to others.</summary>
    public static ValueTween<float> DOSizeDeltaX(this Node trans, float to, float duration, bool snapping = false) =>
        Motion.To(() => trans.SizeDelta.X,
            width => trans.SizeDelta = trans.SizeDelta with { X = snapping ? MathF.Round(width) : width }, to, duration)
            .OwnedBy(trans);

    /// <summary>Moves to where an element of the interface stands now.</summary>
    public static ValueTween<Vector2> DOMoveToUI(this Node target, Node ui, float duration) =>
        target.MoveTo(ui.WorldPosition, duration);

    /// <summary>Moves all aside, each a little later than the one before.</summary>
    public static Sequence DoMoveOut(this IReadOnlyList<Node> transform, float offsetX, float moveTime, float interval)
    {
        var sequence = Motion.Sequence();
        for (var i = 0; i < transform.Count; i++)
            sequence.JoinDelay(transform[i].MoveXTo(transform[i].LocalPosition.X + offsetX, moveTime, Space.Local),
                i * interval);
        return sequence;
    }

    /// <summary>Shakes a node and takes another one along, unless that one is moving by itself.</summary>
    public static Tween? DOShakePositionWith(this Node target, Node? with, float duration, float strength = 1,
        int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        target.ShakeWith(with.Alive() ? [with] : [], IsFree, duration, strength, vibrato, randomness, fadeOut);

    /// <summary>Shakes a node and takes all the others along.</summary>
    public static Tween? DOShakePositionWith(this Node target, IReadOnlyList<Node> withs, float duration,
        float strength = 1, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        target.ShakeWith(withs, static _ => true, duration, strength, vibrato, randomness, fadeOut);

    /// <summary>Shakes a node and takes those of the others along that don't move by themselves.</summary>
    public static Tween? DOShakePositionWith<T>(this Node target, IReadOnlyList<T> withs, float duration,
        float strength = 1, int vibrato = 10, float randomness = 90, bool fadeOut = true) where T : Component =>
        target.ShakeWith([.. withs.Select(static component => component.Node)], IsFree, duration, strength, vibrato,
            randomness, fadeOut);

    private static bool IsFree(Node node) => !node.App.Tweens.Any(node);

    private static Tween? ShakeWith(this Node target, IReadOnlyList<Node> followers, Func<Node, bool> follows,
        float duration, float strength, int vibrato, float randomness, bool fadeOut)
    {
        if (duration <= 0) return null;
        Vector2[] offsets = [.. followers.Select(follower => follower.LocalPosition - target.LocalPosition)];
        return target.Shake(duration, new Vector2(strength), vibrato, randomness, fadeOut).OnUpdate(() =>
        {
            for (var i = 0; i < offsets.Length; i++)
                if (followers[i].Alive() && follows(followers[i]))
                    followers[i].LocalPosition = target.LocalPosition + offsets[i];
        });
    }

    /// <summary>Springs up from nothing to its full size.</summary>
    public static Tween PopIn(this Node node, float delay = 0, float scale = 1)
    {
        node.KillTweens();
        node.Scale = 0;
        return node.ScaleTo(scale, .3f).Ease(Ease.OutBack).Delay(delay);
    }
}
