namespace LumoGame;

/// <summary>A boat, bird, cloud or balloon that crosses the map again and again.</summary>
public sealed class TownDrifter : Component
{
    private const float FrameTime = .25f, SwayPace = 1.7f;

    public Image Picture = null!;

    /// <summary>Points of the plan, beyond its edges.</summary>
    public Vector2 From, To;

    public float Seconds = 60, Sway;

    /// <summary>The share of its way that it has behind it.</summary>
    public float Share;

    /// <summary>Pictures that take turns, as wings do.</summary>
    public Sprite[] Frames = [];

    protected override void OnUpdate()
    {
        Share = (Share + Node.App.Clock.Delta / Seconds) % 1;
        var time = Share * Seconds;
        TownPlan.Put(Node, Vector2.Lerp(From, To, Share));
        Node.LocalAngle = Sway * MathF.Sin(time * SwayPace);
        if (Frames.Length > 0) Picture.Sprite = Frames[(int)(time / FrameTime) % Frames.Length];
    }
}
