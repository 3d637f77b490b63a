namespace LumoGame;

/// <summary>One car on its way along a road of the plan.</summary>
public sealed class TrafficRider : Component
{
    private const float ShakePace = .7f, LeastGap = 3, SafeGap = 58, SameWay = .9f;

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
        (path, car) = (line, townletCar);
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

    public bool IsCloseBehind(TrafficRider other)
    {
        var way = other.Place - Place;
        var gap = way.Length();
        return gap is > LeastGap and < SafeGap
            && Vector2.Dot(Heading, other.Heading) > SameWay && Vector2.Dot(Heading, way) > gap * SameWay;
    }

    // The drawings go to the lower left and the upper right; the other two ways are their mirror images.
    private void Enter(int segment)
    {
        (currentIndex, Heading) = (segment, Vector2.Normalize(path[segment + 1] - path[segment]));
        var goesDown = Heading.Y > 0;
        var mirrored = goesDown ? Heading.X >= 0 : Heading.X <= 0;
        TownPlan.Stand(riderImage, goesDown ? car.leftDownsprite : car.rightTopsprite, TownPlan.Current.CarPivot, Place);
        Node.LocalScale = new Vector2(mirrored ? -1 : 1, 1) * car.baseScale;
    }

    private void Show() => TownPlan.Put(Node, Place + Vector2.UnitY * LocalShake * MathF.Sin(driven * ShakePace));
}
