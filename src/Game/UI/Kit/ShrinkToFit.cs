namespace LumoGame;

/// <summary>Scales a page that was drawn for a tall screen down to the height of this object.</summary>
public sealed class ShrinkToFit : Component
{
    public Node Content = null!;

    protected override void OnEnabled() => OnRectChanged();

    protected override void OnRectChanged()
    {
        if (Content.Alive() && Node.Height > 0) Content.Scale = Math.Min(1, Node.Height / Content.Height);
    }
}
