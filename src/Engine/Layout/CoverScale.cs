namespace Engine;

/// <summary>Scales its node, which is drawn for one screen, so that it covers its parent on every screen.</summary>
public sealed class CoverScale : ScreenFitter
{
    public override void Fit()
    {
        if (Node.Parent is not { } parent || Node.Width <= 0 || Node.Height <= 0) return;
        Node.Scale = Math.Max(parent.Width / Node.Width, parent.Height / Node.Height);
    }
}
