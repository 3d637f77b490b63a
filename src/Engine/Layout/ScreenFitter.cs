namespace Engine;

/// <summary>What depends on the window's shape fits itself when it appears, and whenever that shape changes.</summary>
public abstract class ScreenFitter : Component
{
    public abstract void Fit();

    protected internal override void OnEnabled()
    {
        Node.App.Screen.Resized += Fit;
        Fit();
    }

    protected internal override void OnDisabled() => Node.App.Screen.Resized -= Fit;
}
