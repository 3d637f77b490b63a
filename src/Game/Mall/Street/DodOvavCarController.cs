namespace LumoGame;

/// <summary>The traffic before the mall: to the right on the lane in front, to the left on the one behind.</summary>
public sealed partial class DodOvavCarController : Component
{
    /// <summary>Between two cars of a lane.</summary>
    public const float Gap = 18;

    private const int Pool = 6;
    private const float BaseSpeed = 120, Retry = .5f, Remembered = 5;

    private static readonly PerGame<Memory?> memory = new();

    /// <summary>Both share one horizontal frame.</summary>
    public Node UpperLane = null!, LowerLane = null!;

    public DodOvavCarActor Car = null!;
    public CarConfig[] Kinds = [];

    /// <summary>Seconds until a lane's first car, and from one to the next.</summary>
    public Vector2 FirstIn = new(.4f, 1.5f), NextIn = new(4, 8);

    private readonly List<StreetCar> idle = [];
    private StreetLane upper = null!, lower = null!;
    private StreetLane[] lanes = [];
    private bool isOpen, isSuspended;

    /// <summary>The left and the right end of the street that is seen.</summary>
    private Vector2 view;

    private sealed record Memory(double Until, float UpperIn, float LowerIn,
        (int Kind, bool IsLower, float X, float Speed)[] Cars);

    public bool HasActiveRegularCars => Array.Exists(lanes, static lane => lane.Cars.Count > 0);

    private RandomSource Luck => Node.App.Looks;

    private bool IsSeen => view.Y > view.X;

    /// <summary>Where the driving cars of a lane begin and end.</summary>
    public IEnumerable<(float From, float To)> Seen(bool onLowerLane) =>
        from car in (onLowerLane ? lower : upper).Cars select (car.X - car.HalfWidth, car.X + car.HalfWidth);

    /// <summary>The traffic begins, or goes on as it was left a moment ago.</summary>
    public void Open()
    {
        if (lanes.Length == 0) Build();
        isOpen = true;
        isSuspended = false;
        guestComes = false;
        Clear();
        RefreshVisibleBounds();
        if (!Restore()) DrawFirst();
    }

    public void Close() => ReleaseAll(preserveForTemporaryReturn: false);

    public void ReleaseAll(bool preserveForTemporaryReturn)
    {
        // A second call finds nothing left that could be remembered.
        if (isOpen || !preserveForTemporaryReturn) memory.Value = preserveForTemporaryReturn ? Remember() : null;
        isOpen = false;
        isSuspended = false;
        guestComes = false;
        Clear();
    }

    /// <param name="deltaTime">Seconds of real time.</param>
    public void Tick(float deltaTime)
    {
        if (!isOpen || isSuspended || deltaTime <= 0) return;
        if (!IsSeen) RefreshVisibleBounds();
        if (!IsSeen) return;
        foreach (var lane in lanes)
        {
            lane.Drive(deltaTime, view);
            if (!guestComes && (lane.NextIn -= deltaTime) <= 0)
                lane.NextIn = TrySpawn(lane) ? Luck.Range(NextIn.X, NextIn.Y) : Retry;
        }
    }

    /// <summary>Hides the cars where they are.</summary>
    public void SetPresentationSuspended(bool suspended)
    {
        if (isSuspended == suspended) return;
        isSuspended = suspended;
        foreach (var car in lanes.SelectMany(static lane => lane.Cars)) car.Actor.SetPresentationVisible(!suspended);
        if (guestDrives) guestCar!.SetPresentationVisible(!suspended);
    }

    /// <summary>The view was scaled.</summary>
    public void RefreshVisibleBounds()
    {
        var window = Node.FindUp<ScrollView>() is { } scroll ? scroll.Viewport : Node.Parent;
        var seen = window.Alive() ? window.BoundsIn(LowerLane) : default;
        view = new Vector2(seen.X, seen.Max.X);
    }

    private void Build()
    {
        lanes = [lower = new StreetLane(LowerLane, movesRight: true, idle),
            upper = new StreetLane(UpperLane, movesRight: false, idle)];
        for (var i = 0; i < Pool; i++)
        {
            var (kind, actor) = (i % Kinds.Length, Car.Node.Copy(LowerLane).Get<DodOvavCarActor>()!);
            actor.Node.Name = $"Car_{i + 1}";
            actor.InitializeVisual(Kinds[kind]);
            idle.Add(new StreetCar(actor, kind));
        }
    }

    private void DrawFirst()
    {
        foreach (var lane in lanes) lane.NextIn = Luck.Range(FirstIn.X, FirstIn.Y);
    }

    private bool TrySpawn(StreetLane lane)
    {
        if (idle.Count == 0) return false;
        var car = idle[Luck.Range(0, idle.Count)];
        return lane.TryStart(car, BaseSpeed * Kinds[car.Kind].SpeedMultiplier, view);
    }

    private void Clear()
    {
        ReleaseSpecialEntryCar();
        foreach (var lane in lanes) lane.Clear();
    }

    private Memory Remember() => new(Node.App.Clock.RealNow + Remembered, upper.NextIn, lower.NextIn,
        [.. from lane in lanes from car in lane.Cars select (car.Kind, lane == lower, car.X, car.Speed)]);

    private bool Restore()
    {
        var kept = memory.Value;
        memory.Value = null;
        if (kept is null || Node.App.Clock.RealNow > kept.Until) return false;
        upper.NextIn = kept.UpperIn;
        lower.NextIn = kept.LowerIn;
        foreach (var (kind, isLower, x, speed) in kept.Cars)
            if (idle.Find(car => car.Kind == kind) is { } car) (isLower ? lower : upper).Send(car, x, speed);
        return true;
    }
}
