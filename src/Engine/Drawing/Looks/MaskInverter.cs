namespace Engine;

/// <summary>Shows its node and everything under it only where the next mask above would cut it off.</summary>
public sealed class MaskInverter : Component
{
    protected internal override void OnEnabled() => OrderChanged();

    protected internal override void OnDisabled() => OrderChanged();
}
