namespace LumoGame;

/// <summary>Shrinks while it is pressed; for what is no button, since those do so by themselves.</summary>
[StandsReady]
public sealed class UIButtonScale : Component, IPointerPress
{
    private const float Seconds = .05f;

    public float minScaler = .9f;

    private Vector2 initScale;
    private Tween? scaling;

    public void OnPointerDown(PointerEvent e) => ScaleTo(initScale * minScaler);

    public void OnPointerUp(PointerEvent e) => ScaleTo(initScale);

    protected override void OnCreated() => initScale = Node.LocalScale;

    protected override void OnDisabled()
    {
        if (scaling is not null && Node.Alive()) ScaleTo(initScale);
    }

    private void ScaleTo(Vector2 scale)
    {
        scaling?.Kill();
        scaling = Node.ScaleTo(scale, Seconds);
    }
}
