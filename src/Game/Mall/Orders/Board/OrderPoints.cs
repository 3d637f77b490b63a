/*
 * Draws the week's points as a number, a fill and a row of chests. Refresh jumps straight to the
 * manager's total, while Receive adds a delivery's points when its first badge lands and lets the
 * display grow towards them. Both draw through ApplyProgressVisual. Once no delivery is in the air
 * and the growth has ended, Rested tells the owner.
 */
namespace LumoGame;

/// <summary>What this week's deliveries have earned, and the chests along the way.</summary>
public sealed class OrderPoints : Component
{
    private const string Flight = "order-point";
    private const float BadgeSize = 30, FillTime = .6f;

    public DodOvavOrderMilestoneView[] Chests = [];
    public Image Badge = null!;
    public Label Count = null!;
    public Node Fill = null!;

    /// <summary>
    /// How wide the fill is with no points and with all, and how far it stops short of a chest that is not reached.
    /// </summary>
    public float Least = 14, Full = 280, Gap = 8;

    private readonly List<DRDodOvavOrderReward> steps = MallOrders.GetSortedOrderRewardConfigs();

    private DodOvavOrderProgressSnapshot progress;
    /// <summary>
    /// What the display shows right now, which lags behind landed while the fill grows.
    /// </summary>
    private float shown;
    /// <summary>
    /// The total the display is heading for, and the number of deliveries whose first badge has not
    /// yet landed.
    /// </summary>
    private int landed, inTheAir;
    private Tween? growth;

    /// <summary>All points have landed, and the fill stands.</summary>
    [RuntimeOnly]
    public Action Rested { get; set; } = static () => { };

    public bool IsMoving => inTheAir > 0 || growth is { Alive: true };

    public void Open()
    {
        growth?.Kill();
        inTheAir = 0;
        Refresh();
    }

    /// <summary>
    /// Call this only at rest. The manager's total already holds points that are still flying: a
    /// total of 120 with 20 in the air would become 140 when they land.
    /// </summary>
    public void Refresh()
    {
        progress = DodOvavManager.Instance.GetOrderProgressSnapshot();
        landed = progress.ServicePoints;
        ApplyProgressVisual(landed);
    }

    /// <summary>Points of a delivery fly in from there.</summary>
    public void Receive(int points, Node from, OrderFlights flights)
    {
        inTheAir++;
        var (flight, look) = (Motion.Sequence().OwnedBy(this, endWithHiding: true), FlightLook.Named(Flight));
        for (var badge = 0; badge < look.copies; badge++)
        {
            // With an interval of .1 and a flight of .5, badges take off at 0, .1 and .2 and land
            // at .5, .6 and .7.
            flight.CallAt(badge * look.interval, () =>
            {
                DodOvavSound.Play(GainFlight.TakeOffSound);
                flights.Fly(Flight, Badge.Sprite, from, Badge.Node, BadgeSize);
            });
            flight.CallAt(badge * look.interval + look.seconds, Bump);
        }
        // All points count with the first landing; later badges only bump. Growth starts from what
        // is shown, so if 20 more land while it is at 47 on the way to 50, it runs from 47 to 70.
        flight.CallAt(look.seconds, () =>
        {
            inTheAir--;
            landed += points;
            growth?.Kill();
            growth = Motion.Float(shown, landed, FillTime, ApplyProgressVisual).Ease(Ease.OutQuad)
                .OwnedBy(this, endWithHiding: true).OnComplete(Rest);
        });
    }

    private void Rest()
    {
        // Cleared first, so that IsMoving does not depend on whether a tween still counts as alive
        // while it completes. With another delivery in the air, that one's growth will report the
        // rest.
        growth = null;
        if (!IsMoving) Rested();
    }

    private void Bump()
    {
        DodOvavSound.Play(GainFlight.LandingSound);
        // Finishes an earlier punch first, so that quick landings do not start from a distorted
        // scale.
        Badge.Node.KillTweens(complete: true);
        Badge.Node.PunchScale(new Vector2(.25f), .2f, vibrato: 2);
    }

    private void ApplyProgressVisual(float points)
    {
        shown = points;
        Count.Text = $"{(int)MathF.Round(points)}";
        Fill.Width = GetProgressWidth(points);
        foreach (var (index, chest) in Chests.Index())
        {
            var step = steps.ElementAtOrDefault(index);
            // Without a step the comparison with null is false, and the chest hides.
            chest.Show(step, isReached: step?.RequiredServicePoint <= points,
                isEmptied: step is not null && progress.IsRewardClaimed(step.Id));
        }
    }

    /// <summary>The chests stand at equal distances, whatever they ask for.</summary>
    private float GetProgressWidth(float points)
    {
        // Say the steps ask for 10, 30, 60 and 100 and Full is 280, so chests stand 70 apart. 20
        // points are halfway from 10 to 30, and the width is halfway from 70 to 132, so 101. At 30
        // it jumps the gap to 140.
        var next = steps.FindIndex(step => points < step.RequiredServicePoint);
        // Covers an empty list too, so the division by the number of steps is never by zero.
        if (next < 0) return Full;
        var (earned, distance) = (next > 0 ? steps[next - 1].RequiredServicePoint : 0, Full / steps.Count);
        var share = (points - earned) / (steps[next].RequiredServicePoint - earned);
        return float.Lerp(next > 0 ? next * distance : Least, (next + 1) * distance - Gap, share);
    }
}
