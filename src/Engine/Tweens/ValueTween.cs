namespace Engine;

/// <summary>How a kind of value is mixed and added.</summary>
internal sealed record Mixer<T>(Func<T, T, float, T> Mix, Func<T, T, T> Add);

internal static class Mixers
{
    public static readonly Mixer<float> Float = new((a, b, t) => a + (b - a) * t, (a, b) => a + b);
    public static readonly Mixer<int> Int = new((a, b, t) => (int)MathF.Round(a + (b - a) * t), (a, b) => a + b);
    public static readonly Mixer<Vector2> Vector = new((a, b, t) => a + (b - a) * t, (a, b) => a + b);
    public static readonly Mixer<Color> Color =
        new(Engine.Color.Mix, (a, b) => new Color(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A));
}

/// <summary>Moves one value from where it is to where it shall be.</summary>
public sealed class ValueTween<T> : Tween
{
    private readonly Func<T> get;
    private readonly Action<T> set;
    private readonly Mixer<T> mixer;
    private T start = default!, end;
    private bool startGiven, relative;

    internal ValueTween(Func<T> get, Action<T> set, T end, float length, Mixer<T> mixer)
    {
        this.get = get;
        this.set = set;
        this.end = end;
        Length = length;
        this.mixer = mixer;
    }

    public override float Length { get; }

    /// <summary>Starts from the given value instead of the present one, and shows it at once.</summary>
    public ValueTween<T> From(T value)
    {
        (start, startGiven) = (value, true);
        set(value);
        return this;
    }

    /// <summary>Jumps to the named value at once, and goes from there to the present one.</summary>
    public ValueTween<T> Backwards()
    {
        var present = get();
        From(end);
        end = present;
        return this;
    }

    /// <summary>The end counts from the start value.</summary>
    public ValueTween<T> Relative()
    {
        relative = true;
        return this;
    }

    protected override void Begin()
    {
        if (!startGiven) start = get();
        if (relative) end = mixer.Add(start, end);
    }

    protected override void Apply(float share, int rounds) => set(mixer.Mix(start, end, share + rounds));
}

/// <summary>A motion given as a function of its share of the way; the function is made when the tween starts.</summary>
public sealed class ShapeTween(float length, Func<Action<float>> begin) : Tween
{
    private Action<float>? apply;

    public override float Length => length;

    protected override void Begin() => apply = begin();

    protected override void Apply(float share, int rounds) => apply!(share + rounds);
}
