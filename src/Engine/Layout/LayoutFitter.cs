namespace Engine;

/// <summary>Sizes its own node. Axes that a group above decides are left alone.</summary>
public abstract class LayoutFitter : Component
{
    /// <summary>Sets the node's size on that axis, if it has a say there.</summary>
    protected internal abstract void Fit(Axis axis);

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (Node.Alive()) Node.LayoutChanged();
    }

    protected internal override void OnEnabled() => Node.LayoutChanged();
}
