namespace Engine;

/// <summary>Something to press. It can be switched off and still take the taps on it.</summary>
public abstract partial class Control : Component, IPointerPress, IPointerSelect
{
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

    /// <summary>Whether a press would have an effect now: the groups above have a say too.</summary>
    public bool Reacts
    {
        get
        {
            if (!interactable || !ActiveAndEnabled) return false;
            var group = Node.FindUp<CanvasGroup>();
            while (group.Alive())
            {
                if (group is { Enabled: true, Interactable: false }) return false;
                if (group is { Enabled: true, IgnoresGroupsAbove: true }) break;
                group = group.Node.FindUp<CanvasGroup>(withSelf: false);
            }
            return true;
        }
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (Reacts) Move(1, PressTime, static t => t);
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (depth == 0 && motion is not { Alive: true }) return;
        // A tap can be over before the face has begun to move.
        depth = 1;
        // The full shape counts at once for what lies under the pointer; the eye sees it spring back.
        Node.Look = Matrix3x2.Identity;
        Move(0, ReleaseTime, Bounce);
    }

    public virtual void OnSelected() { }

    public virtual void OnDeselected() { }

    protected internal override void OnEnabled() => ShowState();

    protected internal override void OnDisabled()
    {
        motion?.Kill();
        Press(0);
    }
}
