namespace Engine;

/// <summary>A switch that stays on or off.</summary>
public class Toggle : Control, IPointerClick
{
    private bool on;
    private ToggleGroup? group;

    public bool On
    {
        get => on;
        set
        {
            if (SetSilently(value)) Changed.Tell(on);
        }
    }

    public Listeners<bool> Changed { get; } = new();

    /// <summary>The pictures of both states, for a toggle that changes its face.</summary>
    public Sprite? OnSprite { get; set; }

    public Sprite? OffSprite { get; set; }

    /// <summary>Shown only while it is on, such as a tick.</summary>
    public Node? Mark { get; set; }

    /// <summary>Of the toggles in one group only one is on. Unless it is given, the nearest group above.</summary>
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (group.Alive()) group.Leave(this);
            group = value;
            if (group.Alive() && ActiveAndEnabled) group.Enter(this);
        }
    }

    /// <summary>
    /// Sets the state without telling the listeners; false when it was so already or the group forbids it.
    /// </summary>
    public bool SetSilently(bool value)
    {
        if (on == value || !value && ActiveAndEnabled && group.Alive() && group.Needs(this)) return false;
        on = value;
        Show();
        if (on && group.Alive()) group.TurnedOn(this);
        return true;
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!Reacts) return;
        Node.App.Pointer.RaiseClicked(this);
        On = !on;
    }

    protected internal override void OnCreated()
    {
        if (!group.Alive()) group = Node.FindUp<ToggleGroup>();
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (group.Alive()) group.Enter(this);
        Show();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        if (group.Alive()) group.Leave(this);
    }

    private void Show()
    {
        if (!Node.Alive()) return;
        if (Mark.Alive()) Mark.Active = on;
        if ((on ? OnSprite : OffSprite) is { } sprite && Get<Image>() is { } face) face.Sprite = sprite;
    }
}
