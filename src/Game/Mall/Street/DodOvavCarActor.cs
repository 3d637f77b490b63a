namespace LumoGame;

/// <summary>A car that stands on its node. Its wheels turn by the way that the node goes, whoever moves it.</summary>
public sealed class DodOvavCarActor : Component
{
    private const float WheelRadius = 14, DrivingSway = 1.1f, ParkedSway = .5f, DrivingPace = .16f, ParkedPace = 22;

    public Node Car = null!, FrontWheel = null!, RearWheel = null!;
    public Image Body = null!;

    private float lastX, way;
    private bool parked;

    public float HalfWidth => Body.Node.Width * Node.Scale / 2;

    /// <summary>Dresses it as a kind of car, and hides it.</summary>
    public void InitializeVisual(CarConfig kind)
    {
        Body.Sprite = kind.Body;
        Body.Node.Size = kind.Body.Size;
        Node.Scale = kind.DisplayScale;
        Node.Active = false;
        FrontWheel.AnchoredPosition = new Vector2(kind.Wheels.X, FrontWheel.AnchoredPosition.Y);
        RearWheel.AnchoredPosition = new Vector2(kind.Wheels.Y, RearWheel.AnchoredPosition.Y);
    }

    public bool SetDriving(bool faceRight) => Face(faceRight, stands: false);

    public bool SetParked(bool faceRight) => Face(faceRight, stands: true);

    public void SetPresentationVisible(bool visible) => Node.Active = visible;

    protected override void OnEnabled() => lastX = Node.AnchoredPosition.X;

    protected override void OnUpdate()
    {
        var x = Node.AnchoredPosition.X;
        var step = MathF.Abs(x - lastX) / Node.Scale;
        lastX = x;
        way += parked ? Node.App.Clock.RealDelta * ParkedPace : step * DrivingPace;
        // All cars are drawn driving left.
        FrontWheel.LocalAngle = RearWheel.LocalAngle += float.RadiansToDegrees(step / WheelRadius);
        Body.Node.AnchoredPosition =
            Body.Node.AnchoredPosition with { Y = (parked ? ParkedSway : DrivingSway) * MathF.Sin(way) };
    }

    private bool Face(bool right, bool stands)
    {
        parked = stands;
        Car.LocalScale = new Vector2(right ? -1 : 1, 1);
        return true;
    }
}

/// <summary>A kind of car.</summary>
public sealed class CarConfig : ISettingGroup
{
    public Sprite Body = null!;
    public float DisplayScale = 1.05f, SpeedMultiplier = 1;

    /// <summary>Where the middles of its wheels are, from its left edge.</summary>
    public Vector2 Wheels = new(36, 108);
}
