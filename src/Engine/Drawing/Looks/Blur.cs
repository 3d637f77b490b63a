namespace Engine;

/// <summary>While it is enabled, blurs what the camera beside it draws, or else everything under its node.</summary>
public class Blur : Component
{
    /// <summary>In canvas units.</summary>
    public float Radius
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            LookChanged();
        }
    } = 3;

    protected internal override void OnEnabled() => OrderChanged();

    protected internal override void OnDisabled() => OrderChanged();
}
