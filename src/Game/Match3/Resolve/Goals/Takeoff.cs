namespace MatchGame.Scenes;

/// <summary>
/// How a prize comes out of the block beside this before it flies to its goal. The curves run over seconds, and count
/// in cells.
/// </summary>
public sealed class Takeoff : Component
{
    /// <summary>The longest of the curves.</summary>
    public Curve rise = Curve.EaseInOut;

    /// <summary>Towards the middle of the board.</summary>
    public Curve swerve = Curve.Line(0, 0);

    public Curve growth = Curve.EaseInOut;

    /// <summary>Of the flight that follows, in world units.</summary>
    public float speed = 12;

    public string? leaveSound, arriveSound;

    public float Seconds => rise.EndTime;
}
