namespace LumoGame;

/// <summary>Scales a page that was drawn for a tall screen down to the height of this object.</summary>
public sealed class ShrinkToFit : ScreenFitter
{
    public Node Content = null!;

    /// <summary>The heights between which a page with air in it follows the room, before it is scaled.</summary>
    public Vector2 Gives;

    /// <summary>Whoever changes the page's height calls it.</summary>
    public override void Fit()
    {
        if (!Content.Alive() || Node.Height <= 0) return;
        // A page as high as its rows finds its height only by them.
        Content.RebuildLayout();
        if (Gives != default) Content.Height = Math.Clamp(Node.Height, Gives.X, Gives.Y);
        Content.Scale = Math.Min(1, Node.Height / Content.Height);
    }

    protected override void OnRectChanged() => After(0, Fit);
}
