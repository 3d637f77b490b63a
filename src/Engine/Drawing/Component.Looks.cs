namespace Engine;

// Components may be filled before they have a node; then there is nobody to tell yet.
public abstract partial class Component
{
    /// <summary>The next picture will differ.</summary>
    internal void LookChanged()
    {
        if (Node.Alive()) Node.App.Redraw();
    }

    /// <summary>What is drawn, or its order, is no longer the same.</summary>
    internal void OrderChanged()
    {
        if (Node.Alive()) Node.App.TreeChanged();
    }
}
