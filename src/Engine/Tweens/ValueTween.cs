namespace Engine;

/// <summary>Moves one value from where it is to where it shall be.</summary>
public sealed class ValueTween<T> : Tween
{
    private readonly Func<T> get;
    private readonly Action<T> set;
    private readonly Func<T, T, float, T> mix;
    private readonly T end;
    private T start = default!;
    private bool startGiven;

    internal ValueTween(Func<T> get, Action<T> set, T end, float length, Func<T, T, float, T> mix)
    {
        this.get = get;
        this.set = set;
        this.end = end;
        Length = length;
        this.mix = mix;
    }

    public override float Length { get; }

    /// <summary>Starts from the given value instead of the present one, and shows it at once.</summary>
    public ValueTween<T> From(T value)
    {
        start = value;
        startGiven = true;
        set(value);
        return this;
    }

    protected override void Begin()
    {
        if (!startGiven) start = get();
    }

    protected override void Apply(float share, int rounds) => set(mix(start, end, share + rounds));
}

/// <summary>A motion given as a function of its share of the way; the function is made when the tween starts.</summary>
public sealed class ShapeTween(float length, Func<Action<float>> begin) : Tween
{
    private Action<float>? apply;

    public override float Length => length;

    protected override void Begin() => apply = begin();

    protected override void Apply(float share, int rounds) => apply!(share + rounds);
}
