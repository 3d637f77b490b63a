/*
 * Draws a straight line that grows from startPos to endPos in timed steps, then turns bright and
 * thins away. Show, or enabling with autoStart set, starts the Grow routine, which does the
 * drawing after its delay; disabling empties the line.
 */
namespace MatchGame.Common;

/// <summary>A straight flash that starts slowly, snaps to its end, lights the piece there and thins away.</summary>
[StandsReady]
public sealed class Flash : Component
{
    private const float GrowSeconds = .15f, EndPhaseSeconds = .05f, HalfBright = .5f;

    public bool autoStart;
    public ChangeOutline? tileOutline;

    /// <summary>From its own place.</summary>
    public Vector2 startPos = Vector2.UnitX, endPos = -Vector2.UnitX;

    public Line lineRenderer = null!;
    public int pointNumber = 5, endPhaseCount = 3;
    public float delay = .1f;

    protected override void OnEnabled()
    {
        if (autoStart) Show();
    }

    protected override void OnDisabled() => lineRenderer.Points = [];

    public void Show() => Run(Grow());

    private IEnumerable<Wait> Grow()
    {
        yield return Wait.Seconds(delay);
        var (width, steps) = (Node.App.Looks.Range(.3f, .5f), pointNumber + 1);
        lineRenderer.Thickness = .8f * width;
        lineRenderer.Alpha = HalfBright;
        lineRenderer.ColorAlong = [Color.White, Color.Clear];
        for (var i = 1f; i <= steps; i++)
        {
            lineRenderer.Points = [startPos, Vector2.Lerp(startPos, endPos, i / steps)];
            // The waits shrink with the fifth power of the way covered: with 6 steps the first
            // lasts about .021 s and the last 0, so the end snaps.
            yield return Wait.Seconds(GrowSeconds / (steps + 1) * (1 - MathF.Pow(i / steps, 5)));
        }
        lineRenderer.ColorAlong = [];
        if (tileOutline.Alive() && tileOutline.Enabled) tileOutline.SetOutline(true);
        for (var phase = 0f; phase < endPhaseCount; phase++)
        {
            yield return Wait.Seconds(EndPhaseSeconds);
            // With 3 phases this is 0, .5 and 1, so alpha falls 1, .6, .2; Max keeps a single
            // phase from dividing by zero.
            var gone = phase / Math.Max(1, endPhaseCount - 1);
            lineRenderer.Thickness = width * (1 - .75f * gone);
            lineRenderer.Alpha = 1 - .8f * gone;
        }
        lineRenderer.Points = [];
    }
}
