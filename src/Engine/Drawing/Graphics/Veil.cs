namespace Engine;

/// <summary>
/// Dims the screen. It takes over the darkness of what has dimmed it until now, so that nothing flashes up between them.
/// </summary>
public abstract class Veil : Graphic
{
    private static readonly PerGame<(int Frame, float Darkness)> gone = new();

    /// <summary>The share of the light that it takes when it is fully shown.</summary>
    protected abstract float Depth { get; }

    /// <summary>That of the darkest one which has gone in this frame.</summary>
    private float DarknessLeft => gone.Value.Frame == Node.App.Clock.Frame ? gone.Value.Darkness : 0;

    public Tween DimTo(float alpha, float seconds)
    {
        this.KillTweens();
        Alpha = MathF.Min(alpha, DarknessLeft / Depth);
        return this.FadeTo(alpha, seconds);
    }

    protected internal override void OnDisabled()
    {
        var darkness = Alpha * Depth * (Node.FindUp<CanvasGroup>()?.Alpha ?? 1);
        gone.Value = (Node.App.Clock.Frame, MathF.Max(darkness, DarknessLeft));
    }
}
