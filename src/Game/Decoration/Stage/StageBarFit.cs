namespace LumoGame;

/// <summary>
/// The stage fills the height of any screen. So a bar along its foot shrinks on a short one, or it would cover more of
/// it.
/// </summary>
public sealed class StageBarFit : Component
{
    private const float Smallest = .88f;

    private Vector2 fitted;

    protected override void OnUpdate()
    {
        if (Node.Parent!.Size == fitted) return;
        fitted = Node.Parent.Size;
        var scale = Math.Clamp(fitted.Y / Screen.ReferenceHeight, Smallest, 1);
        Node.Pivot = new Vector2(.5f, 0);
        Node.Scale = scale;
        Node.Width = fitted.X / scale;
        Node.AnchoredPosition = default;
    }
}
