namespace LumoGame;

/// <summary>
/// Where the plate and the macarons of one kind of run lie, and how large the first and the last one are.
/// </summary>
public sealed class CoinRushCourse : ISettingGroup
{
    public Vector2[] places = [];
    public float firstScale = 1, lastScale = 1;
}

/// <summary>
/// The macarons, and the crowd that hops over them. Step 0 is the plate; the others crumble when left.
/// </summary>
public sealed class CoinRushLake : Component
{
    private const int HopSound = 3003, SplashSound = 3004;
    private const string CrumbleSound = "Brick";
    private const float FirstHop = .3f, OwnHopTime = .35f, HopTime = .3f, HopInterval = .05f;
    private const float DropDelay = .5f, DropTime = .25f, CrackTime = .25f;

    public CoinRushCourse[] courses = [];
    public Node plate = null!, crumbs = null!;
    public Image[] steps = [];
    public Sprite[] wholeSteps = [], crackedSteps = [];
    public CoinRushPawn user = null!;
    public CoinRushPawn[] rivals = [];

    /// <summary>Where each rival stands on a step, and last the player.</summary>
    public Vector2[] formation = [];

    /// <summary>Where the first rivals land who drop out: around a macaron, and from the plate.</summary>
    public Vector2[] splashes = [], plateSplashes = [];

    private CoinRushCourse course = new();
    private int step;

    public Node Crowd => user.portrait.Node;

    private IEnumerable<CoinRushPawn> Everybody => rivals.Append(user);

    public Node StepOf(int level) => level == 0 ? plate : steps[level - 1].Node;

    public void Show(CoinRushType type, int level)
    {
        course = courses[(int)type];
        step = level;
        crumbs.Active = false;
        plate.AnchoredPosition = course.places[0];
        foreach (var (index, macaron) in steps.Index())
        {
            var number = index + 1;
            macaron.Node.Active = number >= level && number < course.places.Length;
            if (!macaron.Node.Active) continue;
            (macaron.Node.AnchoredPosition, macaron.Node.Scale) = (course.places[number], ScaleOf(number));
            macaron.Sprite = wholeSteps[index % wholeSteps.Length];
            // The nearer one covers the further.
            macaron.Node.SetFirst();
        }
        user.Show(CoinRushManager.GetMySprite());
        CoinRushPawn.ShowStrangers(rivals);
        foreach (var (index, pawn) in Everybody.Index())
        {
            pawn.Node.AnchoredPosition = PlaceOf(index, level);
            pawn.Node.SetLast();
        }
    }

    /// <summary>The player hops on, most of the others follow, and the rest land in the cream.</summary>
    public IEnumerator<Wait> DoJumpAnim()
    {
        yield return Wait.Seconds(FirstHop);
        GameEntry.Sound.PlaySound(HopSound);
        yield return user.HopTo(PlaceOf(rivals.Length, step + 1), OwnHopTime);
        foreach (var wait in HopOn(first: splashes.Length)) yield return wait;
        foreach (var wait in Drop(rivals[..splashes.Length])) yield return wait;
    }

    public IEnumerator<Wait> DoFailJump()
    {
        yield return Wait.Seconds(FirstHop);
        foreach (var wait in HopOn(first: 0)) yield return wait;
        foreach (var wait in Drop([user])) yield return wait;
    }

    private IEnumerable<Wait> HopOn(int first)
    {
        for (var index = first; index < rivals.Length; index++)
        {
            GameEntry.Sound.PlaySound(HopSound);
            rivals[index].HopTo(PlaceOf(index, step + 1), HopTime);
            yield return Wait.Seconds(HopInterval);
        }
    }

    private IEnumerable<Wait> Drop(CoinRushPawn[] losers)
    {
        yield return Wait.Seconds(DropDelay - CrackTime);
        if (step > 0) steps[step - 1].Sprite = crackedSteps[(step - 1) % crackedSteps.Length];
        StepOf(step).ShakeAngle(CrackTime, strength: 5);
        yield return Wait.Seconds(CrackTime);
        foreach (var (index, pawn) in losers.Index())
            pawn.HopTo(course.places[step] + (step == 0 ? plateSplashes : splashes)[index], DropTime);
        if (step > 0)
        {
            SoundManager.instance.PlaySound(CrumbleSound);
            StepOf(step).Active = false;
            crumbs.AnchoredPosition = course.places[step];
            crumbs.Active = true;
        }
        yield return Wait.Seconds(DropTime);
        GameEntry.Sound.PlaySound(SplashSound);
        foreach (var pawn in losers) pawn.Sink();
    }

    private float ScaleOf(int level) =>
        float.Lerp(course.firstScale, course.lastScale, (level - 1f) / (course.places.Length - 2));

    private Vector2 PlaceOf(int pawn, int level) => course.places[level] + formation[pawn] * ScaleOf(level);
}
