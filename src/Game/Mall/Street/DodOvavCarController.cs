namespace LumoGame;

/// <summary>
/// The cars on the street before the mall: to the right on the lane in front, to the left on the one behind. None overtakes.
/// </summary>
public sealed class DodOvavCarController : Component
{
    public const float Gap = 18;

    private const int Pool = 6;
    private const float BaseSpeed = 120, Margin = 8, Retry = .5f, Remembered = 5;

    private static readonly PerGame<Memory?> memory = new();

    /// <summary>Both share one horizontal frame.</summary>
    public Node UpperLane = null!, LowerLane = null!;

    public DodOvavCarActor Car = null!;
    public CarKind[] Kinds = [];

    /// <summary>Seconds until a lane's first car, and from one to the next.</summary>
    public Vector2 FirstIn = new(.4f, 1.5f), NextIn = new(2.5f, 5);

    private readonly List<Slot> idle = [], driving = [];
    private float upperIn, lowerIn, left, right;
    private bool isOpen, isSuspended, guestComes, guestDrives;
    private DodOvavCarActor? guestCar;

    /// <summary>A car of the pool, and where it drives.</summary>
    private sealed record Slot(DodOvavCarActor Actor, int Kind)
    {
        public Node? Lane;
        public bool MovesRight;
        public float Speed, HalfWidth;

        public float X
        {
            get => Actor.Node.AnchoredPosition.X;
            set => Actor.Node.AnchoredPosition = new Vector2(value, 0);
        }

        public bool IsAheadOf(Slot other) => Lane == other.Lane && (MovesRight ? X > other.X : X < other.X);
    }

    private sealed record Memory(double Until, float UpperIn, float LowerIn, (int Kind, bool IsLower, float X, float Speed)[] Cars);

    public bool HasActiveRegularCars => driving.Count > 0;

    /// <summary>Where the driving cars of a lane begin and end.</summary>
    public IEnumerable<(float From, float To)> Seen(bool lower) =>
        from car in driving where car.Lane == (lower ? LowerLane : UpperLane) select (car.X - car.HalfWidth, car.X + car.HalfWidth);

    private RandomSource Luck => Node.App.Looks;

    /// <summary>The traffic begins, or goes on as it was left a moment ago.</summary>
    public void Open()
    {
        Build();
        (isOpen, isSuspended, guestComes) = (true, false, false);
        ReleaseCars();
        RefreshVisibleBounds();
        if (!Restore()) DrawFirst();
    }

    public void Close() => ReleaseAll(preserveForTemporaryReturn: false);

    public void ReleaseAll(bool preserveForTemporaryReturn)
    {
        // A second call finds nothing left that could be remembered.
        if (isOpen || !preserveForTemporaryReturn) memory.Value = preserveForTemporaryReturn ? Remember() : null;
        (isOpen, isSuspended, guestComes, upperIn, lowerIn) = (false, false, false, 0, 0);
        ReleaseCars();
    }

    /// <param name="deltaTime">Seconds of real time.</param>
    public void Tick(float deltaTime)
    {
        if (!isOpen || isSuspended || deltaTime <= 0) return;
        if (right <= left) RefreshVisibleBounds();
        if (right <= left) return;
        for (var i = driving.Count - 1; i >= 0; i--) Drive(driving[i], deltaTime);
        if (guestComes) return;
        CountDown(ref lowerIn, LowerLane, movesRight: true, deltaTime);
        CountDown(ref upperIn, UpperLane, movesRight: false, deltaTime);
    }

    /// <summary>Hides the cars where they are.</summary>
    public void SetPresentationSuspended(bool suspended)
    {
        if (isSuspended == suspended) return;
        isSuspended = suspended;
        foreach (var car in driving) car.Actor.SetPresentationVisible(!suspended);
        if (guestDrives) guestCar!.SetPresentationVisible(!suspended);
    }

    /// <summary>The view was scaled.</summary>
    public void RefreshVisibleBounds()
    {
        var window = Node.FindUp<ScrollView>() is { } scroll ? scroll.Viewport : Node.Parent;
        var seen = window.Alive() ? window.BoundsIn(LowerLane) : default;
        (left, right) = (seen.X, seen.Max.X);
    }

    /// <summary>No other cars while a guest arrives; those on the way drive on.</summary>
    public bool BeginSpecialEntryPresentation()
    {
        if (!isOpen) return false;
        ReleaseSpecialEntryCar();
        return guestComes = true;
    }

    public void EndSpecialEntryPresentation()
    {
        ReleaseSpecialEntryCar();
        guestComes = false;
        if (isOpen) DrawFirst();
    }

    /// <summary>The guest's car, on the upper lane, facing right.</summary>
    public bool TryPrepareSpecialEntryCar(float displayScale, [NotNullWhen(true)] out DodOvavCarActor? actor)
    {
        actor = null;
        if (!isOpen) return false;
        if (!guestCar.Alive()) guestCar = Car.Node.Copy(UpperLane).Get<DodOvavCarActor>()!;
        guestCar.Node.Name = "SpecialEntryCar";
        guestCar.Dress(new CarKind { Body = Node.App.Sprites.Get("art/mall/street/car-guest"), Scale = displayScale, Wheels = new Vector2(40, 180) });
        guestCar.Node.AnchoredPosition = Vector2.Zero;
        guestCar.SetDriving(faceRight: true);
        guestCar.SetPresentationVisible(!isSuspended);
        actor = guestCar;
        return guestDrives = true;
    }

    /// <summary>From beyond the left edge to before the target, and on beyond the right edge; places on the upper lane.</summary>
    public bool TryGetSpecialEntryCarRoute(Node stopTarget, Vector2 stopOffset, float visualHalfWidth, float outsideMargin, out Vector2 start,
        out Vector2 stop, out float exitX)
    {
        (start, stop, exitX) = (default, default, 0);
        if (right <= left) RefreshVisibleBounds();
        if (right <= left) return false;
        var room = Math.Max(0, visualHalfWidth) + Math.Max(0, outsideMargin);
        start = new Vector2(left - room, stopOffset.Y);
        stop = new Vector2(UpperLane.ToLocal(stopTarget.WorldPosition).X + stopOffset.X, stopOffset.Y);
        exitX = right + room;
        return true;
    }

    public void ReleaseSpecialEntryCar()
    {
        guestDrives = false;
        if (guestCar.Alive()) guestCar.SetPresentationVisible(false);
    }

    private void Build()
    {
        for (var i = idle.Count + driving.Count; i < Pool; i++)
        {
            var (kind, actor) = (i % Kinds.Length, Car.Node.Copy(LowerLane).Get<DodOvavCarActor>()!);
            actor.Node.Name = $"Car_{i + 1}";
            actor.Dress(Kinds[kind]);
            idle.Add(new Slot(actor, kind));
        }
    }

    private void DrawFirst() => (lowerIn, upperIn) = (Luck.Range(FirstIn.X, FirstIn.Y), Luck.Range(FirstIn.X, FirstIn.Y));

    private void CountDown(ref float seconds, Node lane, bool movesRight, float passed)
    {
        if ((seconds -= passed) > 0) return;
        seconds = TrySpawn(lane, movesRight) ? Luck.Range(NextIn.X, NextIn.Y) : Retry;
    }

    private bool TrySpawn(Node lane, bool movesRight)
    {
        if (idle.Count == 0) return false;
        var car = idle[Luck.Range(0, idle.Count)];
        var half = Kinds[car.Kind].HalfWidth;
        var start = movesRight ? left - half - Margin : right + half + Margin;
        foreach (var other in driving)
            if (other.Lane == lane && MathF.Abs(other.X - start) - other.HalfWidth - half < Gap) return false;
        Send(car, lane, movesRight, start, BaseSpeed * Kinds[car.Kind].Pace);
        return true;
    }

    private void Send(Slot car, Node lane, bool movesRight, float x, float speed)
    {
        idle.Remove(car);
        driving.Add(car);
        car.Actor.Node.SetParent(lane, keepWorld: false);
        (car.Lane, car.MovesRight, car.Speed, car.HalfWidth, car.X) = (lane, movesRight, speed, Kinds[car.Kind].HalfWidth, x);
        car.Actor.SetDriving(movesRight);
        car.Actor.SetPresentationVisible(true);
    }

    private void Drive(Slot car, float seconds)
    {
        var way = car.Speed * seconds;
        foreach (var ahead in driving)
            if (ahead.IsAheadOf(car)) way = Math.Min(way, MathF.Abs(ahead.X - car.X) - car.HalfWidth - ahead.HalfWidth - Gap);
        car.X += car.MovesRight ? Math.Max(0, way) : -Math.Max(0, way);
        if (car.MovesRight ? car.X - car.HalfWidth > right + Margin : car.X + car.HalfWidth < left - Margin) Release(car);
    }

    private void Release(Slot car)
    {
        car.Lane = null;
        car.Actor.SetPresentationVisible(false);
        driving.Remove(car);
        idle.Add(car);
    }

    private void ReleaseCars()
    {
        ReleaseSpecialEntryCar();
        while (driving.Count > 0) Release(driving[^1]);
    }

    private Memory Remember() => new(Node.App.Clock.RealNow + Remembered, upperIn, lowerIn,
        [.. driving.Select(car => (car.Kind, car.Lane == LowerLane, car.X, car.Speed))]);

    private bool Restore()
    {
        (var kept, memory.Value) = (memory.Value, null);
        if (kept is null || Node.App.Clock.RealNow > kept.Until) return false;
        (upperIn, lowerIn) = (kept.UpperIn, kept.LowerIn);
        foreach (var (kind, isLower, x, speed) in kept.Cars)
            if (idle.Find(car => car.Kind == kind) is { } car) Send(car, isLower ? LowerLane : UpperLane, isLower, x, speed);
        return true;
    }
}
