namespace Engine;

public sealed partial class Node
{
    private Vector2 anchoredPosition, localScale = Vector2.One;
    private float localAngle, yaw;
    private Matrix3x2 toWorld, toLocal;
    private Matrix3x2 look = Matrix3x2.Identity;
    private bool worldKnown, inverseKnown;

    /// <summary>Grows whenever the node's place in the world may have changed.</summary>
    public int PlaceVersion { get; private set; }

    /// <summary>The pivot's place in the parent's space.</summary>
    public Vector2 LocalPosition
    {
        get => AnchorPoint + anchoredPosition;
        set => AnchoredPosition = value - AnchorPoint;
    }

    /// <summary>Degrees against the clock; may pass 360.</summary>
    public float LocalAngle
    {
        get => localAngle;
        set
        {
            if (localAngle == value) return;
            localAngle = value;
            PlaceChanged();
        }
    }

    /// <summary>Degrees about the upright axis, as a card is turned over: it looks narrower, then mirrored.</summary>
    public float Yaw
    {
        get => yaw;
        set
        {
            if (yaw == value) return;
            var turned = WidthSeen < 0;
            yaw = value;
            PlaceChanged();
            if (turned != WidthSeen < 0) App.TreeChanged();
        }
    }

    /// <summary>Its own <see cref="Yaw"/> and those above it turn it away from the eye.</summary>
    public bool ShowsBack => WidthSeen < 0 != parent is { ShowsBack: true };

    private float WidthSeen => yaw == 0 ? 1 : float.CosPi(yaw / 180);

    public Vector2 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value) return;
            localScale = value;
            PlaceChanged();
        }
    }

    /// <summary>One number for both axes.</summary>
    public float Scale
    {
        get => localScale.X;
        set => LocalScale = new Vector2(value);
    }

    /// <summary>
    /// A passing change of shape, such as a button's while it is pressed. It is seen on the node and all under it,
    /// and leaves the place, angle and scale alone, so that tweens and layouts never meet it.
    /// </summary>
    [RuntimeOnly]
    public Matrix3x2 Look
    {
        get => look;
        set
        {
            if (look == value) return;
            look = value;
            PlaceChanged();
        }
    }

    public Vector2 WorldPosition
    {
        get => parent is null ? LocalPosition : parent.ToWorld(LocalPosition);
        set => LocalPosition = parent is null ? value : Vector2.Transform(value, parent.ToLocalMatrix);
    }

    public float WorldAngle
    {
        get => parent is null ? localAngle : parent.WorldAngle + localAngle;
        set => LocalAngle = parent is null ? value : value - parent.WorldAngle;
    }

    public Vector2 WorldScale
    {
        get => parent is null ? localScale : parent.WorldScale * localScale;
        set => LocalScale = parent is null ? value : Divide(value, parent.WorldScale);
    }

    public Matrix3x2 ToWorldMatrix
    {
        get
        {
            if (worldKnown) return toWorld;
            toWorld = Matrix3x2.CreateScale(localScale.X * WidthSeen, localScale.Y);
            if (!look.IsIdentity) toWorld = look * toWorld;
            if (localAngle != 0) toWorld *= Matrix3x2.CreateRotation(localAngle * MathF.PI / 180);
            toWorld.Translation += LocalPosition;
            if (parent is not null) toWorld *= parent.ToWorldMatrix;
            worldKnown = true;
            inverseKnown = false;
            return toWorld;
        }
    }

    /// <summary>
    /// From the world into this node's space; a node squeezed to nothing maps everything to its pivot.
    /// </summary>
    public Matrix3x2 ToLocalMatrix
    {
        get
        {
            var world = ToWorldMatrix;
            if (inverseKnown) return toLocal;
            if (!Matrix3x2.Invert(world, out toLocal)) toLocal = default;
            inverseKnown = true;
            return toLocal;
        }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, ToWorldMatrix);

    public Vector2 ToLocal(Vector2 world) => Vector2.Transform(world, ToLocalMatrix);

    /// <summary>Turns a direction or distance, without the node's position.</summary>
    public Vector2 VectorToWorld(Vector2 local) => Vector2.TransformNormal(local, ToWorldMatrix);

    public Vector2 VectorToLocal(Vector2 world) => Vector2.TransformNormal(world, ToLocalMatrix);

    private void PlaceChanged()
    {
        App.Redraw();
        ForgetPlace();
    }

    private void ForgetPlace()
    {
        PlaceVersion++;
        if (!worldKnown) return;
        worldKnown = false;
        foreach (var child in children) child.ForgetPlace();
    }

    private static Vector2 Divide(Vector2 a, Vector2 b) => new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y);
}
