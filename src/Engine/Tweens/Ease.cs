/*
 * Turns a share of time into a share of the way. Only the In curves are written out; At mirrors
 * and halves them for Out and InOut. The enum's order is therefore part of the arithmetic: Linear
 * first, then In, Out and InOut of each family, in the order of Ins.
 */
namespace Engine;

/// <summary>How a motion spreads over its time.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InElastic, OutElastic, InOutElastic,
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,
}

public static class Eases
{
    /// <summary>What every tween uses that names no other.</summary>
    public const Ease Default = Ease.OutQuad;

    /// <summary>
    /// Makes InBack dip below 0 first: at .5 it gives about -.088.
    /// </summary>
    private const float Overshoot = 1.70158f;

    private static readonly Func<float, float>[] Ins =
    [
        static t => 1 - MathF.Cos(t * MathF.PI / 2),
        static t => t * t,
        static t => t * t * t,
        static t => t * t * t * t,
        static t => t * t * t * t * t,
        static t => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        static t => 1 - MathF.Sqrt(MathF.Max(0, 1 - t * t)),
        static t => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / .3f),
        static t => t * t * ((Overshoot + 1) * t - Overshoot),
        static t => 1 - Bounce(1 - t),
    ];

    /// <summary>The share of the way at a share of the time.</summary>
    public static float At(this Ease ease, float time)
    {
        if (ease == Ease.Linear) return time;
        // OutCubic is 8, so 7 splits into family 2, the cube, and way 1, Out: at .5 it gives 1 -
        // .125 = .875.
        var (family, way) = Math.DivRem((int)ease - 1, 3);
        var curve = Ins[family];
        return way switch
        {
            0 => curve(time),
            1 => 1 - curve(1 - time),
            _ => time < .5f ? curve(time * 2) / 2 : 1 - curve(2 - time * 2) / 2,
        };
    }

    /// <summary>
    /// Four arcs of one parabola, each shifted to its own centre; the last reaches 1 at t = 1.
    /// </summary>
    private static float Bounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t -= 1.5f / 2.75f) * t + .75f,
        < 2.5f / 2.75f => 7.5625f * (t -= 2.25f / 2.75f) * t + .9375f,
        _ => 7.5625f * (t -= 2.625f / 2.75f) * t + .984375f,
    };
}
