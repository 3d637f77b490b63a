namespace LumoGame;

/// <summary>Scales a page that was drawn for a tall screen down to the height of this object.</summary>
public sealed class ShrinkToFit : Component
{
    public Node Content = null!;

    /// <summary>Whoever changes the page's height calls it.</summary>
    public void Fit()
    {
        if (Content.Alive() && Node.Height > 0) Content.Scale = Math.Min(1, Node.Height / Content.Height);
    }

    protected override void OnEnabled() => Fit();

    protected override void OnRectChanged() => Fit();
}
