namespace Engine;

/// <summary>
/// Shows a part of the flat world on the screen. Cameras draw one after another, each only the layers it sees.
/// </summary>
public sealed partial class Camera : Component
{
    /// <summary>What a camera shows that nobody has changed: the interface.</summary>
    public const float UsualHalfHeight = 5;

    private static readonly float HalfHeightPerDistance = MathF.Tan(float.DegreesToRadians(30));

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

    /// <summary><see cref="HalfHeight"/> as the distance of an eye that sees 60° from top to bottom.</summary>
    public float Distance
    {
        get => HalfHeight / HalfHeightPerDistance;
        set => HalfHeight = value * HalfHeightPerDistance;
    }

    /// <summary>It is seen only in a <see cref="CameraImage"/>; one that takes it sets this.</summary>
    public bool OffScreen
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OrderChanged();
        }
    }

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
            if (value.Length > 0) Sees = Layers.Mask(Layers.Parse(value));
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

    internal int PicturesAsked { get; private set; }

    /// <summary>Gives its images one new picture, with the next drawing, although it is switched off.</summary>
    public void TakePicture()
    {
        PicturesAsked++;
        LookChanged();
    }

    /// <summary>Moves to a place of the world and a <see cref="Distance"/> together.</summary>
    public ShapeTween GlideTo(Vector2 place, float distance, float seconds) => Motion.Shape(seconds, () =>
    {
        var (from, far) = (Node.WorldPosition, Distance);
        return t =>
        {
            Node.WorldPosition = Vector2.Lerp(from, place, t);
            Distance = float.Lerp(far, distance, t);
        };
    }).Of(Node);

    public Vector2 WorldToScreen(Vector2 world) => Vector2.Transform(world, ToScreen);

    public Vector2 ScreenToWorld(Vector2 pixel) =>
        Matrix3x2.Invert(ToScreen, out var back) ? Vector2.Transform(pixel, back) : Node.WorldPosition;

    internal static Matrix3x2 View(Screen screen, Vector2 at, float angle, float halfHeight) =>
        Matrix3x2.CreateTranslation(-at) * Matrix3x2.CreateRotation(-angle * MathF.PI / 180)
        * Matrix3x2.CreateScale(screen.Height / (2 * halfHeight)) * Matrix3x2.CreateTranslation(screen.Pixels / 2);
}
