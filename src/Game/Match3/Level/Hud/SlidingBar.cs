namespace MatchGame.UI;

/// <summary>A part of the display that slides in over an edge of the screen, and out again.</summary>
public sealed class SlidingBar : Component
{
    private const float Seconds = .5f;

    /// <summary>From its place to where it waits.</summary>
    public float away;

    private float rest;

    /// <summary>How far above its usual place it stops.</summary>
    public float Lift { get; set; }

    public void Park()
    {
        Node.KillTweens();
        Node.AnchoredPosition = Node.AnchoredPosition with { Y = rest + away };
    }

    public void SlideIn()
    {
        Park();
        Node.MoveYTo(rest + Lift, Seconds, Space.Anchored);
    }

    /// <summary>Stands in its place at once.</summary>
    public void Settle()
    {
        Node.KillTweens();
        Node.AnchoredPosition = Node.AnchoredPosition with { Y = rest + Lift };
    }

    public void SlideOut()
    {
        Node.KillTweens();
        Node.MoveYTo(rest + away, Seconds, Space.Anchored);
    }

    protected override void OnCreated() => rest = Node.AnchoredPosition.Y;
}
