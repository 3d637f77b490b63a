namespace Engine;

/// <summary>How a control answers to a press.</summary>
public enum PressLook
{
    /// <summary>Its face goes down as if pushed.</summary>
    Sink,

    /// <summary>It grows smaller around its middle.</summary>
    Shrink,

    None,
}

public abstract partial class Control
{
    private const float SinkDepth = 3, ShrinkShare = .07f, PressTime = .06f, ReleaseTime = .36f;

    private Tween? motion;
    private float depth;

    /// <summary>The picture that it shows while it is switched off; none keeps the usual one.</summary>
    public Sprite? DisabledSprite { get; set; }

    /// <summary>The usual picture, remembered while the other one is shown.</summary>
    public Sprite? EnabledSprite { get; set; }

    /// <summary>The same for the outline of its caption; a clear colour changes nothing.</summary>
    public Color DisabledOutline { get; set; }

    public Color EnabledOutline { get; set; }

    public PressLook PressLook { get; set; }

    private void Move(float to, float seconds, Func<float, float> ease)
    {
        if (PressLook == PressLook.None) return;
        motion?.Kill();
        motion = Motion.To(() => depth, Press, to, seconds).Ease(ease).RealTime().OwnedBy(this);
    }

    /// <summary>Past the end and back, twice, ever less.</summary>
    private static float Bounce(float t) => 1 - (1 - t) * (1 - t) * MathF.Cos(3 * MathF.PI * t);

    private void Press(float share)
    {
        depth = share;
        if (share == 0)
        {
            Node.Look = Matrix3x2.Identity;
            return;
        }
        var rect = Node.Rect;
        var (size, fixedPoint) = PressLook == PressLook.Sink
            ? (new Vector2(1 - share * .015f, 1 - share * Math.Min(.1f, SinkDepth / Math.Max(1, rect.Height))),
                new Vector2(rect.Center.X, rect.Y))
            : (new Vector2(1 - share * ShrinkShare), rect.Center);
        Node.Look = Matrix3x2.CreateScale(size, fixedPoint);
    }

    private void ShowState()
    {
        if (!Node.Alive()) return;
        if (DisabledSprite is not null && Get<Image>() is { } face)
        {
            if (!interactable && face.Sprite != DisabledSprite)
            {
                EnabledSprite = face.Sprite;
                face.Sprite = DisabledSprite;
            }
            else if (interactable && face.Sprite == DisabledSprite && EnabledSprite is not null)
                face.Sprite = EnabledSprite;
        }
        if (DisabledOutline.A > 0 && Node.Find<Outline>(withHidden: true) is { } outline)
        {
            if (!interactable && outline.OutlineColor != DisabledOutline)
            {
                EnabledOutline = outline.OutlineColor;
                outline.OutlineColor = DisabledOutline;
            }
            else if (interactable && outline.OutlineColor == DisabledOutline && EnabledOutline.A > 0)
                outline.OutlineColor = EnabledOutline;
        }
    }
}
