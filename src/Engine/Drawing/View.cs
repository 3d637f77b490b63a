namespace Engine;

/// <summary>
/// How a camera maps the world to the picture in this frame; without a camera, the usual interface view.
/// </summary>
internal sealed class View(Camera? camera, bool aside = false)
{
    // What a camera image shows may be on the screen as well, in other pixels.
    private readonly Dictionary<Graphic, DrawnGraphic>? own = aside ? [] : null;
    private Matrix3x2 toWorld;

    public Matrix3x2 ToScreen { get; private set; }

    /// <summary>The layers that it shows, as a mask.</summary>
    public int Layers { get; set; } = -1;

    public bool Sees(int layer) => (Layers & 1 << layer) != 0;

    public Vector2 ToWorld(Vector2 pixel) => Vector2.Transform(pixel, toWorld);

    public DrawnGraphic DrawnOf(Graphic graphic) =>
        own is null ? graphic.Drawn : own.GetValueOrDefault(graphic) ?? (own[graphic] = new DrawnGraphic(graphic));

    public void ForgetHidden()
    {
        foreach (var graphic in own!.Keys)
            if (!graphic.ActiveAndEnabled) own.Remove(graphic);
    }

    public void Refresh(Screen screen) =>
        Aim(camera is null ? Camera.View(screen, Vector2.Zero, 0, Camera.UsualHalfHeight) : camera.ToScreen);

    public void Aim(Matrix3x2 toScreen)
    {
        ToScreen = toScreen;
        Matrix3x2.Invert(toScreen, out toWorld);
    }
}
