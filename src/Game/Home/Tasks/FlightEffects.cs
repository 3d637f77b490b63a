namespace LumoGame;

/// <summary>
/// Steers one spark. Once that has landed or is cancelled the handle does nothing, whoever flies the spark next.
/// </summary>
public sealed class DodOvavDecorationFlyHandle(FlightEffects effects, Node spark)
{
    public Node? Spark { get => field.OrNone(); private set; } = spark;

    public void MoveTo(Vector2 position)
    {
        if (Spark is { } flying) flying.WorldPosition = position;
    }

    public void Land(Vector2 position)
    {
        if (Spark.Alive()) effects.Arrive(position);
        Cancel();
    }

    public void Cancel()
    {
        if (Spark is { } flying) flying.Active = false;
        Spark = null;
    }
}

/// <summary>
/// The sparks that fly to the task button or carry decorations, with their bursts. Idle copies are used again.
/// </summary>
public sealed class FlightEffects : Component
{
    public const string LandingSound = "star-in";

    private static readonly PerGame<FlightEffects?> instance = new();

    public Node FlyToTaskParticles = null!, TaskBtnCompleteParticles = null!;

    /// <summary>By <see cref="TaskFlightStart"/>.</summary>
    public Node[] Starts = [];

    private readonly List<Node> sparks = [], arrivals = [];

    public static FlightEffects Instance => instance.Value = instance.Value.Alive()
        ? instance.Value
        : App.Current.Templates.Make("flights/TaskFlights", TrailPlayUI.Instance.Node).Get<FlightEffects>()!;

    public DodOvavDecorationFlyHandle Begin(Vector2 position)
    {
        var spark = Take(sparks, FlyToTaskParticles, static idle => !idle.Active);
        Play(spark, position);
        spark.Get<Trail>()!.Clear();
        return new DodOvavDecorationFlyHandle(this, spark);
    }

    public void Burst(TaskFlightStart kind, Vector2 position, float scale)
    {
        Starts[(int)kind].Scale = scale;
        Play(Starts[(int)kind], position);
    }

    internal void Arrive(Vector2 position) =>
        Play(Take(arrivals, TaskBtnCompleteParticles, static idle => !idle.IsEffectPlaying()), position);

    private Node Take(List<Node> copies, Node template, Predicate<Node> isIdle)
    {
        if (copies.Find(isIdle) is { } idle) return idle;
        copies.Add(template.Copy(Node));
        return copies[^1];
    }

    private static void Play(Node effect, Vector2 position)
    {
        effect.StopEffect(clear: true);
        effect.WorldPosition = position;
        effect.Active = true;
        effect.PlayEffect();
    }
}
