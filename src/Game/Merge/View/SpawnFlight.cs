namespace Merge;

/// <summary>
/// The way of a new thing to its cell: in a gentle curve up to a landing just short of it, from where it glides on.
/// Positions are in whatever space it was made in.
/// </summary>
public sealed class SpawnFlight
{
    private const int Samples = 64;

    private readonly MergeExternalSpawnAnimationSettings settings;
    private readonly Vector2 start, pull1, pull2;

    /// <summary>The speed at the landing, of the mean one: the glide takes it over without a jerk.</summary>
    private readonly float endSpeed;

    private readonly float growing;

    private SpawnFlight(Vector2 start, Vector2 target, Vector2 cellSize, MergeExternalSpawnAnimationSettings settings)
    {
        this.start = start;
        this.settings = settings;
        Target = target;
        Landing = start + (target - start) * settings.LandingRatio;
        pull1 = Vector2.Lerp(start, Landing, settings.ControlPoint1Ratio);
        pull2 = Vector2.Lerp(start, Landing, settings.ControlPoint2Ratio);
        var swing = Swing(target - start, cellSize);
        pull1.X += swing;
        pull2.X -= swing * settings.ControlPoint2Correction;
        endSpeed = EndSpeed();
        growing = settings.FlightDuration * TimeOf(PeakProgress());
    }

    public Vector2 Target { get; }

    public Vector2 Landing { get; }

    /// <summary>None where there is no way to fly.</summary>
    public static SpawnFlight? Between(Vector2 start, Vector2 target, Vector2 cellSize,
        MergeExternalSpawnAnimationSettings settings) =>
        settings.IsValid && cellSize is { X: > 0, Y: > 0 } && start != target
            ? new SpawnFlight(start, target, cellSize, settings)
            : null;

    public Vector2 At(float seconds) => Curve(ProgressAt(seconds / settings.FlightDuration));

    /// <summary>Of its size at rest.</summary>
    public float ScaleAt(float seconds) => seconds < growing
        ? float.Lerp(settings.SpawnScale, settings.PeakScale, Ease.OutSine.At(seconds / growing))
        : float.Lerp(settings.PeakScale, settings.NormalScale,
            Ease.OutSine.At(Math.Min(1, (seconds - growing) / (settings.FlightDuration - growing))));

    private float Swing(Vector2 way, Vector2 cellSize)
    {
        if (MathF.Abs(way.X) <= cellSize.X * .001f) return 0;
        var rows = MathF.Abs(way.Y) / cellSize.Y;
        var factor = MathF.Max(settings.MinCurveFactor,
            MathF.Sqrt(settings.CurveReferenceRows / MathF.Max(settings.CurveReferenceRows, rows)));
        return MathF.CopySign(cellSize.X * settings.CurveOffsetCellRatio * factor, way.X);
    }

    private float EndSpeed()
    {
        var arrival = 3 * Vector2.Distance(Landing, pull2);
        if (settings.GlideDelay > 0 || arrival <= 0) return 0;
        var glide = Vector2.Distance(Target, Landing) * MathF.PI / 2 / settings.GlideDuration;
        return Math.Clamp(glide * settings.FlightDuration / arrival, 0, 1);
    }

    /// <summary>
    /// How far along the curve the thing is when it has covered the share of the path at which it is largest.
    /// </summary>
    private float PeakProgress()
    {
        Span<float> chords = stackalloc float[Samples];
        var length = 0f;
        for (var i = 0; i < Samples; i++)
            length += chords[i] = Vector2.Distance(Curve((i + 1f) / Samples), Curve((float)i / Samples));
        var left = length * settings.PeakScalePathRatio;
        for (var i = 0; i < Samples; left -= chords[i++])
            if (chords[i] > 0 && chords[i] >= left) return Math.Clamp((i + left / chords[i]) / Samples, 0, 1);
        return settings.PeakScalePathRatio;
    }

    private float ProgressAt(float time)
    {
        time = Math.Clamp(time, 0, 1);
        return time * (2 - endSpeed - (1 - endSpeed) * time);
    }

    /// <summary>Turns <see cref="ProgressAt"/> round.</summary>
    private float TimeOf(float progress)
    {
        var first = 2 - endSpeed;
        return 2 * progress / (first + MathF.Sqrt(MathF.Max(0, first * first - 4 * (1 - endSpeed) * progress)));
    }

    private Vector2 Curve(float progress)
    {
        var rest = 1 - progress;
        return rest * rest * rest * start + 3 * rest * rest * progress * pull1
            + 3 * rest * progress * progress * pull2 + progress * progress * progress * Landing;
    }
}
