namespace Engine;

public sealed partial class App
{
    /// <summary>Pointer and keys, as the host reports them.</summary>
    public Input Input { get; } = new();

    /// <summary>The window's shape and its share of canvas units.</summary>
    public Screen Screen { get; } = new();

    /// <summary>Saved settings and preferences.</summary>
    public Store Store { get; init; } = new();
}
