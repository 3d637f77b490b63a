/*
 * Each subclass makes one way from start to end, and the shared base adds loops and ease.
 * LoopingMotion begins it whenever the node is shown and stops it when hidden, so each showing
 * starts again from startValue.
 */
namespace LumoGame;

/// <summary>An endless motion between two values that a layout sets.</summary>
public abstract class TweenComponent : LoopingMotion
{
    public float duration = 2;
    public int loops = -1;
    public LoopMode loopType = LoopMode.BackAndForth;
    public Ease ease = Ease.Linear;

    protected sealed override Tween? Begin() => Make()?.Loop(loops, loopType).Ease(ease);

    /// <summary>Jumps to the start value and makes the way to the end value.</summary>
    protected abstract Tween? Make();
}

/// <summary>Fades all pictures on its node and under it that are shown at first.</summary>
[StandsReady]
public sealed class TweenAlpha : TweenComponent
{
    public float startValue, endValue;

    private List<Image> images = [];

    /// <summary>
    /// Gathered once, so pictures added later do not fade; those destroyed since are skipped in
    /// Fade.
    /// </summary>
    protected override void OnCreated() => images = Node.FindAll<Image>();

    /// <summary>
    /// Many pictures have no single alpha to read, so the getter just gives startValue.
    /// </summary>
    protected override Tween Make() =>
        Motion.To(() => startValue, Fade, endValue, duration).From(startValue).OwnedBy(this);

    private void Fade(float alpha)
    {
        foreach (var image in images)
            if (image.Alive()) image.Alpha = alpha;
    }
}

public sealed class TweenAnchorPos : TweenComponent
{
    public Vector2 startValue, endValue;

    protected override Tween Make() => Node.MoveTo(endValue, duration, Space.Anchored).From(startValue);
}

[StandsReady]
public sealed class TweenPosition : TweenComponent
{
    public Vector2 startValue, endValue;

    protected override Tween Make() => Node.MoveTo(endValue, duration, Space.Local).From(startValue);
}

public sealed class TweenRotation : TweenComponent
{
    public float startValue, endValue = -360;

    /// <summary>
    /// Starting over keeps the turn going one way instead of swinging back.
    /// </summary>
    public TweenRotation() => loopType = LoopMode.Restart;

    /// <summary>
    /// endValue is a turn added to the start: from 30 with -360 it ends at -330, which looks like
    /// 30, so the restart does not show.
    /// </summary>
    protected override Tween Make() =>
        Motion.To(() => Node.LocalAngle, angle => Node.LocalAngle = angle, startValue + endValue, duration)
            .From(startValue).On(Node).OwnedBy(Node);
}

public sealed class TweenScale : TweenComponent
{
    public float startValue, endValue;

    protected override Tween Make() => Node.ScaleTo(endValue, duration).From(new Vector2(startValue));
}
