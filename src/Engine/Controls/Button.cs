namespace Engine;

/// <summary>Does something when it is tapped.</summary>
public class Button : Control, IPointerClick
{
    private bool clicking;

    public Listeners Clicked { get; } = new();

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
