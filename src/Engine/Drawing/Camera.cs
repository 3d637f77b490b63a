namespace Engine;

/// <summary>Shows a part of the flat world on the screen. Cameras draw one after another, each only the layers it sees.</summary>
public sealed partial class Camera : Component
{
    /// <summary>What a camera shows that nobody has changed: the interface.</summary>
    public const float UsualHalfHeight = 5;

    /// <summary>Half of the visible height, in world units.</summary>
    public float HalfHeight
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            LookChanged();
        }
    } = UsualHalfHeight;

    public int Sees
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OrderChanged();
        }
    } = -1;

    /// <summary>The name of the one layer that it sees; for layouts.</summary>
    public string SeesOnly
    {
        get => int.IsPow2(Sees) ? Layers.Name(int.Log2(Sees)) : "";
        set
        {
            if (value.Length > 0)
                Sees = Layers.Of(value) is >= 0 and var layer ? Layers.Mask(layer) : throw new FormatException($"there is no layer \"{value}\"");
        }
    }

    /// <summary>Lower ones draw first.</summary>
    public int Rank
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OrderChanged();
        }
    }

    /// <summary>World units to pixels of the picture, from the lower left.</summary>
    public Matrix3x2 ToScreen => View(Node.App.Screen, Node.WorldPosition, Node.WorldAngle, HalfHeight);

    internal View Sight => field ??= new(this);

    public Vector2 WorldToScreen(Vector2 world) => Vector2.Transform(world, ToScreen);

    public Vector2 ScreenToWorld(Vector2 pixel) => Matrix3x2.Invert(ToScreen, out var back) ? Vector2.Transform(pixel, back) : Node.WorldPosition;

    internal static Matrix3x2 View(Screen screen, Vector2 at, float angle, float halfHeight) =>
        Matrix3x2.CreateTranslation(-at) * Matrix3x2.CreateRotation(-angle * MathF.PI / 180)
        * Matrix3x2.CreateScale(screen.Height / (2 * halfHeight)) * Matrix3x2.CreateTranslation(screen.Pixels / 2);
}
