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

/// <summary>Something to press. It can be switched off and still take the taps on it.</summary>
public abstract class Control : Component, IPointerPress, IPointerSelect
{
    private const float SinkDepth = 3, ShrinkShare = .07f, PressTime = .06f, ReleaseTime = .28f;

    private Tween? motion;
    private float depth;
    private bool interactable = true;

    /// <summary>The control's own switch. While it is off, presses have no effect.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            ShowState();
        }
    }

    /// <summary>The picture that it shows while it is switched off; none keeps the usual one.</summary>
    public Sprite? DisabledSprite { get; set; }

    /// <summary>The usual picture, remembered while the other one is shown.</summary>
    public Sprite? EnabledSprite { get; set; }

    public PressLook PressLook { get; set; }

    /// <summary>Whether a press would have an effect now: the groups above have a say too.</summary>
    public bool Reacts
    {
        get
        {
            if (!interactable || !ActiveAndEnabled) return false;
            for (var group = Node.FindUp<CanvasGroup>(); group.Alive(); group = group.Node.Parent is { } above ? above.FindUp<CanvasGroup>() : null)
            {
                if (group is { Enabled: true, Interactable: false }) return false;
                if (group is { Enabled: true, IgnoresGroupsAbove: true }) break;
            }
            return true;
        }
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (Reacts) Move(1, PressTime, Ease.OutQuad);
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (depth == 0) return;
        // The full shape counts at once for what lies under the pointer; the eye sees it spring back.
        Node.Look = Matrix3x2.Identity;
        Move(0, ReleaseTime, Ease.OutBack);
    }

    public virtual void OnSelected() { }

    public virtual void OnDeselected() { }

    protected internal override void OnEnabled() => ShowState();

    protected internal override void OnDisabled()
    {
        motion?.Kill();
        Press(0);
    }

    private void Move(float to, float seconds, Ease ease)
    {
        if (PressLook == PressLook.None) return;
        motion?.Kill();
        motion = Motion.To(() => depth, Press, to, seconds).Ease(ease).RealTime().OwnedBy(this);
    }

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
            ? (new Vector2(1 - share * .015f, 1 - share * Math.Min(.1f, SinkDepth / Math.Max(1, rect.Height))), new Vector2(rect.Center.X, rect.Y))
            : (new Vector2(1 - share * ShrinkShare), rect.Center);
        Node.Look = Matrix3x2.CreateScale(size, fixedPoint);
    }

    private void ShowState()
    {
        if (DisabledSprite is null || !Node.Alive() || Get<Image>() is not { } face) return;
        if (!interactable && face.Sprite != DisabledSprite) (EnabledSprite, face.Sprite) = (face.Sprite, DisabledSprite);
        else if (interactable && face.Sprite == DisabledSprite && EnabledSprite is not null) face.Sprite = EnabledSprite;
    }
}
