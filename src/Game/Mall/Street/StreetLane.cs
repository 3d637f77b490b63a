namespace LumoGame;

/// <summary>A lane of the street before the mall. All its cars go one way, and none overtakes.</summary>
internal sealed class StreetLane(Node node, bool movesRight, List<StreetCar> pool)
{
    private const float Gap = DodOvavCarController.Gap, Margin = 8;

    private readonly int direction = movesRight ? 1 : -1;
    private readonly List<StreetCar> cars = [];

    /// <summary>Seconds until the next car comes.</summary>
    public float NextIn;

    public IReadOnlyList<StreetCar> Cars => cars;

    /// <param name="view">The left and the right end of what is seen. Cars that have left it go back to the
    /// pool.</param>
    public void Drive(float seconds, Vector2 view)
    {
        var end = (movesRight ? view.Y : -view.X) + Margin;
        for (var i = cars.Count - 1; i >= 0; i--)
        {
            var car = cars[i];
            car.X += direction * Math.Max(0, Math.Min(car.Speed * seconds, RoomAhead(car)));
            if (Progress(car) - car.HalfWidth > end) Release(car);
        }
    }

    /// <summary>
    /// Sends a car of the pool from beyond the view, unless another one has only just left that place.
    /// </summary>
    public bool TryStart(StreetCar car, float speed, Vector2 view)
    {
        var start = (movesRight ? view.X : -view.Y) - car.HalfWidth - Margin;
        foreach (var other in cars)
            if (MathF.Abs(Progress(other) - start) - other.HalfWidth - car.HalfWidth < Gap) return false;
        Send(car, direction * start, speed);
        return true;
    }

    public void Send(StreetCar car, float x, float speed)
    {
        pool.Remove(car);
        cars.Add(car);
        car.Actor.Node.SetParent(node, keepWorld: false);
        car.X = x;
        car.Speed = speed;
        car.Actor.SetDriving(movesRight);
        car.Actor.SetPresentationVisible(true);
    }

    public void Clear()
    {
        NextIn = 0;
        while (cars.Count > 0) Release(cars[^1]);
    }

    private float Progress(StreetCar car) => direction * car.X;

    private float RoomAhead(StreetCar car)
    {
        var room = float.PositiveInfinity;
        foreach (var other in cars)
            if (Progress(other) > Progress(car))
                room = Math.Min(room, Progress(other) - Progress(car) - car.HalfWidth - other.HalfWidth - Gap);
        return room;
    }

    private void Release(StreetCar car)
    {
        car.Actor.SetPresentationVisible(false);
        cars.Remove(car);
        pool.Add(car);
    }
}

/// <summary>A car of the pool, and its place on its lane.</summary>
/// <param name="Kind">Its number among the kinds of cars.</param>
internal sealed record StreetCar(DodOvavCarActor Actor, int Kind)
{
    public float Speed;

    public float HalfWidth => Actor.HalfWidth;

    public float X
    {
        get => Actor.Node.AnchoredPosition.X;
        set => Actor.Node.AnchoredPosition = new Vector2(value, 0);
    }
}
