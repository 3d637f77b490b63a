namespace Engine;

/// <summary>Makes tweens of any value.</summary>
public static class Motion
{
    /// <summary>An empty timeline to append steps to.</summary>
    public static Sequence Sequence() => Start(new Sequence());

    public static ValueTween<float> To(Func<float> get, Action<float> set, float end, float seconds) =>
        Value(get, set, end, seconds, static (a, b, t) => a + (b - a) * t);

    public static ValueTween<int> To(Func<int> get, Action<int> set, int end, float seconds) =>
        Value(get, set, end, seconds, static (a, b, t) => (int)MathF.Round(a + (b - a) * t));

    public static ValueTween<Vector2> To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        Value(get, set, end, seconds, static (a, b, t) => a + (b - a) * t);

    public static ValueTween<Color> To(Func<Color> get, Action<Color> set, Color end, float seconds) =>
        Value(get, set, end, seconds, Color.Mix);

    /// <summary>Counts from one number to another.</summary>
    public static ValueTween<float> Float(float from, float to, float seconds, Action<float> set) =>
        To(() => from, set, to, seconds);

    /// <summary>
    /// A motion of any shape: the function is made at the start and then called with shares of the way.
    /// </summary>
    public static ShapeTween Shape(float seconds, Func<Action<float>> begin) => Start(new ShapeTween(seconds, begin));

    /// <summary>Calls once after some seconds; belongs to nothing.</summary>
    public static Sequence After(float seconds, Action call, bool realTime = false) =>
        Sequence().Wait(seconds).Call(call).RealTime(realTime);

    private static ValueTween<T> Value<T>(Func<T> get, Action<T> set, T end, float seconds,
        Func<T, T, float, T> mix) =>
        Start(new ValueTween<T>(get, set, end, seconds, mix));

    private static T Start<T>(T tween) where T : Tween => App.Current.Tweens.Add(tween);
}
