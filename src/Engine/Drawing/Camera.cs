namespace Engine;

/// <summary>Shows a part of the flat world on the screen. Cameras draw one after another, each only the layers it sees.</summary>
public sealed partial class Camera : Component
{
    /// <summary>Half of the visible height, in world units.</summary>
    public float HalfHeight
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Node.App.Redraw();
        }
    } = 5;

    public int Sees { get; set; } = -1;

    /// <summary>Lower ones draw first.</summary>
    public int Rank { get; set; }

    /// <summary>World units to pixels of the screen, from the lower left.</summary>
    public Matrix3x2 ToScreen
    {
        get
        {
            var screen = Node.App.Screen;
            var scale = screen.Height / (2 * HalfHeight);
            return Matrix3x2.CreateTranslation(-Node.WorldPosition) * Matrix3x2.CreateRotation(-Node.WorldAngle * MathF.PI / 180)
                 * Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(screen.Pixels / 2);
        }
    }

    public Vector2 WorldToScreen(Vector2 world) => Vector2.Transform(world, ToScreen);

    public Vector2 ScreenToWorld(Vector2 pixel) => Matrix3x2.Invert(ToScreen, out var back) ? Vector2.Transform(pixel, back) : Node.WorldPosition;
}
