namespace MatchGame.Scenes;

/// <summary>
/// Something that flies to a goal and is no piece: from a place in the world, so many cells large. Without a picture of
/// its own it has the goal's.
/// </summary>
/// <param name="Worth">What it has added to the goal; the panel shows that at the arrival.</param>
public readonly record struct GoalCargo(Vector2 Position, float Size, Sprite? Sprite = null, int Worth = 1);

/// <summary>
/// The pictures on their way from the board to the goal panel. They are used again and again, and end with the
/// attempt.
/// </summary>
public sealed class GoalFlights : Component
{
    // In world units of the board, and seconds. A piece first dips, and then shoots off; a collectable flies straight.
    private const float Dip = 2, DipTime = .2f, PieceSpeed = 20, CollectableSpeed = 15;
    private const float Scatter = .15f, ShortestTime = .05f, RefreshDelay = .2f;
    private const float ArrivalScale = .8f, SwellShare = .2f;

    // Lifted, tilted and with a shadow, a picture is not taken for one of the pieces under it.
    private const float LiftedScale = 1.25f, MostTilt = 20;
    private const Ease FlyToTargetCurve = Ease.InQuad;
    private static readonly Color ShadowColor = new(.11f, .04f, .23f, .5f);
    private static readonly Vector2 ShadowDistance = new(2, -7);

    private sealed class Flight(Image picture)
    {
        public readonly Image Picture = picture;
        public Tile? Piece;
        public GoalUiElement Goal = null!;
        public Takeoff? Takeoff;
        public Vector2 Start, Low;
        public float Time, DipTime, Duration, Size, Tilt;

        /// <summary>One cell towards the middle of the board.</summary>
        public float Side;

        /// <summary>What the state of the level has of it already.</summary>
        public int Counted;
    }

    private readonly List<Flight> flying = [];
    private readonly Stack<Flight> idle = new();
    private Node layer = null!;
    private double refreshAt = double.PositiveInfinity;
    private int arrivalsInRow;

    private static MatchGameScene Scene => MatchGameScene.Instance;

    /// <summary>No two flights take quite the same time, so that they arrive one by one.</summary>
    public static float FlightTime(float distance, float speed) =>
        Math.Max(ShortestTime, distance / speed + App.Current.Looks.Range(-Scatter, Scatter));

    /// <summary>The scale at a share of the way.</summary>
    public static float ScaleAt(float share, float size) => share < SwellShare
        ? float.Lerp(size, size * LiftedScale, Ease.OutQuad.At(share / SwellShare))
        : float.Lerp(size * LiftedScale, ArrivalScale, Ease.InQuad.At((share - SwellShare) / (1 - SwellShare)));

    public void Launch(Tile piece, GoalUiElement goal, Takeoff? takeoff = null) =>
        Launch(new GoalCargo(piece.Node.WorldPosition, 1), goal, piece, takeoff);

    public void Launch(GoalCargo cargo, GoalUiElement goal, Tile? piece = null, Takeoff? takeoff = null)
    {
        Scene.AddFlagCount(Flag.UpdateGoals);
        var flight = idle.TryPop(out var spare) ? spare : new Flight(MakePicture());
        var (straight, cell) = (piece is Collectable, Scene.uiTileSize);
        var unit = cell / MatchGameScene.tileW;
        flight.Piece = piece;
        flight.Goal = goal;
        flight.Time = 0;
        flight.DipTime = straight ? 0 : DipTime;
        flight.Size = cargo.Size;
        flight.Tilt = Node.App.Looks.Range(-MostTilt, MostTilt);
        flight.Start = Scene.BoardToInterface(cargo.Position, layer);
        flight.Low = flight.Start - new Vector2(0, straight ? 0 : Dip * unit);
        flight.Takeoff = takeoff;
        flight.Side = cargo.Position.X < 0 ? cell : -cell;
        var speed = straight ? CollectableSpeed : PieceSpeed;
        if (takeoff.Alive())
        {
            flight.DipTime = takeoff.Seconds;
            speed = takeoff.speed;
            flight.Low = TakingOff(flight, takeoff.Seconds);
            flight.Size = takeoff.growth.At(takeoff.Seconds);
        }
        flight.Duration = FlightTime(Vector2.Distance(flight.Start, TargetOf(flight)) / unit, speed);
        flight.Picture.Sprite = cargo.Sprite ?? goal.image.Sprite;
        flight.Picture.Node.Size = new Vector2(cell);
        flight.Picture.Node.Active = true;
        flying.Add(flight);
        Show(flight);
        flight.Counted = piece is { CountsOnArrival: true } ? 0 : cargo.Worth;
        goal.Await(Scene.gameState, flight.Counted);
    }

    /// <summary>For pieces that do not fly: their numbers change once the goal has begun to bounce.</summary>
    public void RefreshSoon() => refreshAt = Math.Min(refreshAt, Node.App.Clock.Now + RefreshDelay);

    protected override void OnCreated() => layer = Scene.attempt.Keep(new Node(nameof(GoalFlights), Scene.gameUi.Node));

    protected override void OnUpdate()
    {
        if (Node.App.Clock.Now >= refreshAt)
        {
            refreshAt = double.PositiveInfinity;
            Scene.UpdateGoals();
        }
        // An arrival may end the level, and this attempt with it.
        for (var i = flying.Count - 1; i >= 0 && !IsDestroyed; i--)
        {
            var flight = flying[i];
            var leaving = flight.Time < flight.DipTime;
            flight.Time += Node.App.Clock.Delta;
            if (leaving && flight.Time >= flight.DipTime && flight.Takeoff is { leaveSound: { } sound })
                SoundManager.instance.PlaySound(sound);
            if (flight.Time < flight.DipTime + flight.Duration) Show(flight);
            else Arrive(flight);
        }
    }

    private void Show(Flight flight)
    {
        var node = flight.Picture.Node;
        var waited = flight.Takeoff.Alive() ? flight.DipTime : 0;
        if (flight.Time < waited)
        {
            (node.LocalPosition, node.Scale, node.LocalAngle) =
                (TakingOff(flight, flight.Time), flight.Takeoff!.growth.At(flight.Time), 0);
            return;
        }
        var share = (flight.Time - waited) / (flight.DipTime + flight.Duration - waited);
        node.LocalPosition = flight.Time < flight.DipTime
            ? Vector2.Lerp(flight.Start, flight.Low, Ease.OutQuad.At(flight.Time / flight.DipTime))
            : Vector2.Lerp(flight.Low, TargetOf(flight),
                FlyToTargetCurve.At((flight.Time - flight.DipTime) / flight.Duration));
        (node.Scale, node.LocalAngle) = (ScaleAt(share, flight.Size), flight.Tilt * MathF.Sin(share * MathF.PI));
    }

    private static Vector2 TakingOff(Flight flight, float time) =>
        flight.Start + new Vector2(flight.Takeoff!.swerve.At(time) * flight.Side,
            flight.Takeoff.rise.At(time) * MathF.Abs(flight.Side));

    private void Arrive(Flight flight)
    {
        flying.Remove(flight);
        idle.Push(flight);
        flight.Picture.Node.Active = false;
        var (piece, goal) = (flight.Piece, flight.Goal);
        if (piece is not Collectable) goal.PlayParticle();
        goal.ReadyForReachGoal(piece);
        goal.ReachGoal(goal.image.Node.WorldPosition);
        if (flight.Takeoff is { arriveSound: { } sound }) SoundManager.instance.PlaySound(sound);
        else SoundManager.instance.PlayStep("touch-down", arrivalsInRow);
        arrivalsInRow = flying.Count == 0 ? 0 : arrivalsInRow + 1;
        if (piece.Alive()) piece.CountArrival(Scene.gameState);
        goal.Receive(flight.Counted);
        Scene.UpdateGoals();
        goal.Bounce();
        Scene.EndGoalFlight();
    }

    private Vector2 TargetOf(Flight flight) => layer.ToLocal(flight.Goal.image.Node.WorldPosition);

    private Image MakePicture()
    {
        var picture = new Node("Flight", layer).Add<Image>();
        picture.KeepAspect = true;
        picture.TakesTaps = false;
        var shadow = picture.Node.Add<Shadow>();
        shadow.ShadowColor = ShadowColor;
        shadow.ShadowDistance = ShadowDistance;
        return picture;
    }
}
