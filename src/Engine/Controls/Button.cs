namespace Engine;

/// <summary>Does something when it is tapped.</summary>
public class Button : Control, IPointerClick
{
    private bool clicking;
    private double appeared, changed = double.NegativeInfinity;

    /// <summary>
    /// It spends or settles something, so it leaves out a tap that was meant for what was at its place before.
    /// </summary>
    public bool Settles { get; set; }

    public Listeners Clicked { get; } = new();

    /// <summary>The real time at which it has appeared, if it settles something, or changed its meaning.</summary>
    internal double NewSince => Settles ? Math.Max(appeared, changed) : changed;

    /// <summary>It does something else from now on, for which no tap counts that is under way.</summary>
    public void ChangeMeaning() => changed = Node.App.Clock.RealNow;

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        appeared = Node.App.Clock.RealNow;
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (Reacts) Click();
    }

    /// <summary>What a tap does. A click that comes while the listeners still run is left out.</summary>
    public void Click()
    {
        if (clicking) return;
        clicking = true;
        try
        {
            Node.App.Pointer.RaiseClicked(this);
            Clicked.Tell();
        }
        finally
        {
            clicking = false;
        }
    }
}
