namespace LumoGame;

/// <summary>Scales a page that was drawn for a tall screen down to the height of this object.</summary>
public sealed class ShrinkToFit : Component
{
    public Node Content = null!;

    /// <summary>The heights between which a page with air in it follows the room, before it is scaled.</summary>
    public Vector2 Gives;

    /// <summary>Whoever changes the page's height calls it.</summary>
    public void Fit()
    {
        if (!Content.Alive() || Node.Height <= 0) return;
        if (Gives != default) Content.Height = Math.Clamp(Node.Height, Gives.X, Gives.Y);
        Content.Scale = Math.Min(1, Node.Height / Content.Height);
    }

    protected override void OnEnabled() => Fit();

    protected override void OnRectChanged() => Fit();
}
