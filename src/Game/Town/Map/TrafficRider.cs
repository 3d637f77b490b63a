namespace LumoGame;

/// <summary>One car on its way along a road of the plan.</summary>
public sealed class TrafficRider : Component
{
    private const float ShakePace = .7f, OnLane = 2, SafeGap = 66, SameWay = .9f;

    public Image riderImage = null!;
    public float LocalShake = .4f;

    private Vector2[] path = [];
    private TownletCarAsset car = null!;
    private int currentIndex;
    private float driven;

    public Vector2 Place => path[currentIndex] + Heading * driven;

    public Vector2 Heading { get; private set; }

    private float SegmentLength => Vector2.Distance(path[currentIndex], path[currentIndex + 1]);

    public void Init(Vector2[] line, TownletCarAsset townletCar, int segment = 0, float share = 0)
    {
        path = line;
        car = townletCar;
        Enter(segment);
        driven = SegmentLength * share;
        Show();
    }

    /// <summary>False at the end of the road.</summary>
    public bool Drive(float seconds)
    {
        driven += car.speed * seconds;
        while (driven >= SegmentLength)
        {
            if (currentIndex + 2 == path.Length) return false;
            driven -= SegmentLength;
            Enter(currentIndex + 1);
        }
        Show();
        return true;
    }

    /// <summary>The gap is measured along the road, so that it is kept through the bends too.</summary>
    public bool IsCloseBehind(TrafficRider other)
    {
        var place = other.Place;
        if (other == this || Vector2.Distance(place, Place) > SafeGap) return false;
        var ahead = -driven;
        for (var i = currentIndex; i + 1 < path.Length && ahead < SafeGap; i++)
        {
            var length = Vector2.Distance(path[i], path[i + 1]);
            var heading = (path[i + 1] - path[i]) / length;
            var along = Math.Clamp(Vector2.Dot(place - path[i], heading), 0, length);
            if (Vector2.Distance(path[i] + heading * along, place) < OnLane
                && Vector2.Dot(heading, other.Heading) > SameWay)
                return ahead + along is > 0 and < SafeGap;
            ahead += length;
        }
        return false;
    }

    // The drawings go to the lower left and the upper right; the other two ways are their mirror images.
    private void Enter(int segment)
    {
        currentIndex = segment;
        Heading = Vector2.Normalize(path[segment + 1] - path[segment]);
        var goesDown = Heading.Y > 0;
        var mirrored = goesDown ? Heading.X >= 0 : Heading.X <= 0;
        TownPlan.Stand(riderImage, goesDown ? car.leftDownsprite : car.rightTopsprite,
            TownPlan.Current.CarPivot, Place);
        Node.LocalScale = new Vector2(mirrored ? -1 : 1, 1) * car.baseScale;
    }

    private void Show() => TownPlan.Put(Node, Place + Vector2.UnitY * LocalShake * MathF.Sin(driven * ShakePace));
}
