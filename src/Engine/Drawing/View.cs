namespace Engine;

/// <summary>How a camera maps the world to the picture in this frame; without a camera, the usual interface view.</summary>
internal sealed class View(Camera? camera)
{
    private Matrix3x2 toWorld;

    public Matrix3x2 ToScreen { get; private set; }

    public bool Sees(int layer) => camera is null || (camera.Sees & 1 << layer) != 0;

    public Vector2 ToWorld(Vector2 pixel) => Vector2.Transform(pixel, toWorld);

    public void Refresh(Screen screen)
    {
        ToScreen = camera is null ? Camera.View(screen, Vector2.Zero, 0, Camera.UsualHalfHeight) : camera.ToScreen;
        Matrix3x2.Invert(ToScreen, out toWorld);
    }
}
