namespace Engine;

/// <summary>One animation of a figure under way, the one that it is replacing, and those that wait.</summary>
internal sealed class FigureTrack
{
    private const float BlendSeconds = .15f;

    private FigureAnimation? before;
    private float beforeTime, blended;

    public FigureAnimation? Animation { get; private set; }

    public bool Loops { get; private set; }

    public float Time { get; set; }

    /// <summary>Its last pose stays.</summary>
    public bool Ended { get; set; }

    public int NextEvent { get; set; }

    /// <summary>Grows with every start, so that whoever calls listeners notices what they did.</summary>
    public int Starts { get; private set; }

    public Action? OnEnd { get; set; }

    /// <summary>Seconds since the first end, while another one waits.</summary>
    public float? Waited { get; set; }

    public Queue<(FigureAnimation Animation, bool Loops, float Delay)> Waiting { get; } = [];

    public bool Moves => Animation is not null && (!Ended || before is not null);

    public void Start(FigureAnimation? animation, bool loops)
    {
        before = animation is null ? null : Animation;
        beforeTime = Time;
        blended = 0;
        Animation = animation;
        Loops = loops;
        Time = 0;
        Ended = false;
        NextEvent = 0;
        OnEnd = null;
        Waited = null;
        Starts++;
    }

    /// <summary>At the same moment, with the same ones waiting; nobody hears of its end.</summary>
    public FigureTrack Copy()
    {
        var copy = new FigureTrack
        {
            Animation = Animation, Loops = Loops, Time = Time, Ended = Ended, NextEvent = NextEvent, Waited = Waited,
            before = before, beforeTime = beforeTime, blended = blended,
        };
        foreach (var next in Waiting) copy.Waiting.Enqueue(next);
        return copy;
    }

    public void Blend(float seconds)
    {
        blended += seconds / BlendSeconds;
        if (blended >= 1) before = null;
    }

    public void AddTo(Span<BonePose> poses)
    {
        if (before is not null) Add(poses, before, beforeTime, 1 - blended);
        if (Animation is not null) Add(poses, Animation, Time, before is null ? 1 : blended);
    }

    private static void Add(Span<BonePose> poses, FigureAnimation animation, float time, float weight)
    {
        foreach (var keys in animation.Bones)
            poses[keys.Bone] = poses[keys.Bone].Plus(BonePose.Mix(BonePose.None, keys.At(time), weight));
    }
}
