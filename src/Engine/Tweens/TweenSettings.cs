namespace Engine;

/// <summary>The settings of any tween, chained where it is made.</summary>
public static class TweenSettings
{
    public static T Ease<T>(this T tween, Ease ease) where T : Tween =>
        tween.With(t =>
        {
            t.Easing = ease;
            t.Curve = null;
        });

    public static T Ease<T>(this T tween, Curve curve) where T : Tween => tween.With(t => t.Curve = curve.At);

    public static T Ease<T>(this T tween, Func<float, float> curve) where T : Tween => tween.With(t => t.Curve = curve);

    public static T Delay<T>(this T tween, float seconds) where T : Tween => tween.With(t => t.StartDelay = seconds);

    /// <summary>Plays that many rounds; a negative number never ends.</summary>
    public static T Loop<T>(this T tween, int rounds = -1, LoopMode mode = LoopMode.Restart) where T : Tween =>
        tween.With(t =>
        {
            t.Rounds = rounds;
            t.Mode = mode;
        });

    /// <summary>Runs on real time, whatever the clock's scale is.</summary>
    public static T RealTime<T>(this T tween, bool real = true) where T : Tween => tween.With(t => t.Real = real);

    public static T On<T>(this T tween, object? target) where T : Tween => tween.With(t => t.Target = target);

    /// <summary>Ends silently when the owner is destroyed; on request, when it is hidden too.</summary>
    public static T OwnedBy<T>(this T tween, EngineObject owner, bool endWithHiding = false) where T : Tween =>
        tween.With(t =>
        {
            t.Owner = owner;
            t.EndsWithHiding = endWithHiding;
        });

    public static T OnUpdate<T>(this T tween, Action call) where T : Tween => tween.With(t => t.Updated += call);

    public static T OnComplete<T>(this T tween, Action call) where T : Tween => tween.With(t => t.Completed += call);

    /// <summary>At every end: killed or completed.</summary>
    public static T OnKill<T>(this T tween, Action call) where T : Tween => tween.With(t => t.Killed += call);

    private static T With<T>(this T tween, Action<Tween> set) where T : Tween
    {
        set(tween);
        return tween;
    }
}
