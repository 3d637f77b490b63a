/*
 * Drives a pool of cars along the roads of the current town plan. ForceSimulate puts the first
 * cars out; then each update moves them, starts a car whose drive has ended on another road, and
 * sorts them by Y so that the sibling order follows their place on the map. OnCreated ties the
 * pool to its template, so it has to run before ForceSimulate takes a rider from it.
 */
namespace LumoGame;

/// <summary>A kind of car.</summary>
public sealed class TownletCarAsset : ISettingGroup
{
    public Sprite leftDownsprite = null!, rightTopsprite = null!;
    public float baseScale = 1, speed;
}

/// <summary>
/// The cars of the town. One that leaves the map comes back at once, as another car on the next road.
/// </summary>
public sealed class TrafficView : Component
{
    public const int StartMin = 9, StartMax = 12;

    public TrafficRider Template = null!;
    public TownletCarAsset[] Cars = [];

    private readonly PooledList<TrafficRider> riders = new();
    private int NextLineIndex;

    public IEnumerable<TrafficRider> Riders => riders;

    public Color Light
    {
        get;
        set
        {
            field = value;
            foreach (var rider in riders) rider.riderImage.Color = value;
        }
    } = Color.White;

    private static IReadOnlyList<Vector2[]> Lines => TownPlan.Current.Roads;

    private RandomSource Luck => Node.App.Looks;

    public void Clear() => riders.Clear();

    public void ForceSimulate(bool randomStart)
    {
        NextLineIndex = 0;
        // The upper bound is exclusive, so a random start adds 9 to 12 cars, and any other start
        // adds none. Riders already out stay.
        for (var left = randomStart ? Luck.Range(StartMin, StartMax + 1) : 0; left > 0; left--)
        {
            var (rider, line) = (riders.NewOne()!, Lines[Luck.Range(0, Lines.Count)]);
            rider.riderImage.Color = Light;
            // A road of 5 points has 4 stretches, so segment runs from 0 to 3.
            rider.Init(line, AnyCar(), segment: Luck.Range(0, line.Length - 1), share: Luck.Range(.1f, .9f));
        }
    }

    protected override void OnCreated() => riders.Init(Template, Node);

    protected override void OnUpdate()
    {
        for (var i = 0; i < riders.Count; i++)
        {
            var rider = riders[i]!;
            if (MustWait(rider) || rider.Drive(Node.App.Clock.Delta)) continue;
            rider.Init(Lines[NextLineIndex], AnyCar());
            NextLineIndex = (NextLineIndex + 1) % Lines.Count;
        }
        riders.Sort(static (a, b) => a.Place.Y.CompareTo(b.Place.Y));
        for (var i = 0; i < riders.Count; i++)
            if (riders[i]!.Node.SiblingIndex != i) riders[i]!.Node.SiblingIndex = i;
    }

    private bool MustWait(TrafficRider rider)
    {
        // The rider meets itself here too, so IsCloseBehind must be false for that pair, or no car
        // would ever drive.
        for (var i = 0; i < riders.Count; i++)
            if (rider.IsCloseBehind(riders[i]!)) return true;
        return false;
    }

    private TownletCarAsset AnyCar() => Cars[Luck.Range(0, Cars.Length)];
}
