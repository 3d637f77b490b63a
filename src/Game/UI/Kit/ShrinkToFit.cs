namespace LumoGame;

/// <summary>Scales a page that was drawn for a tall screen down to the height of this object.</summary>
public sealed class ShrinkToFit : ScreenFitter
{
    public Node Content = null!;

    /// <summary>The heights between which a page with air in it follows the room, before it is scaled.</summary>
    public Vector2 Gives;

    private (float Room, float Page) fitted;

    private (float Room, float Page) Heights => (Node.Height, Content.Height);

    public override void Fit()
    {
        if (!Content.Alive() || Node.Height <= 0) return;
        // A page as high as its rows finds its height only by them.
        Content.RebuildLayout();
        if (Gives != default) Content.Height = Math.Clamp(Node.Height, Gives.X, Gives.Y);
        Content.Scale = Math.Min(1, Node.Height / Content.Height);
        fitted = Heights;
    }

    protected override void OnLateUpdate()
    {
        if (Content.Alive() && fitted != Heights) Fit();
    }
}
