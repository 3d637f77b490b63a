namespace Engine;

/// <summary>Base of the components that change how the graphic beside them looks.</summary>
public abstract class QuadEffect : Component, IQuadEffect
{
    public abstract void Edit(QuadList quads);

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Changed();
    }

    protected void Changed()
    {
        if (Node is not null && Node.Get<Graphic>() is { } graphic) graphic.Changed();
    }

    protected internal override void OnEnabled() => Changed();

    protected internal override void OnDisabled() => Changed();
}
