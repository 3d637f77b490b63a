namespace LumoGame;

/// <summary>Swells and shrinks for ever, while its child "Light" dims and comes back.</summary>
[StandsReady]
public sealed class BreathingButton : Component
{
    private const float Half = .5f;

    protected override void OnStarted()
    {
        Swing(Node.ScaleTo(1.15f, Half), Node.ScaleTo(1, Half));
        if (Node.Child("Light") is { } child && child.Get<Image>() is { } light)
            Swing(light.FadeTo(0, Half), light.FadeTo(.1f, Half));
    }

    private void Swing(Tween there, Tween back) =>
        Motion.Sequence().Append(there.Ease(Ease.OutCubic)).Append(back.Ease(Ease.OutCubic)).Loop().OwnedBy(this);
}

/// <summary>Wobbles once a while, like a packet that wants to be opened.</summary>
[StandsReady]
public sealed class RedPackShake : LoopingMotion
{
    protected override Tween Begin()
    {
        Node.LocalAngle = 0;
        return Motion.Sequence().Wait(1)
            .Append(Node.TurnTo(-15, .2f))
            .Append(Node.TurnTo(15, .4f))
            .Append(Node.TurnTo(0, .2f))
            .Loop();
    }
}

/// <summary>Scrolls the tiled image beside it.</summary>
[StandsReady]
public sealed class RB_Uv_Aniamtion : Component
{
    public float x1speed, y1speed;

    protected override void OnUpdate()
    {
        var frames = Node.App.Clock.RealDelta / Clock.CountedFrame;
        Get<Image>()!.TileOffset += new Vector2(x1speed, y1speed) * Clock.FixedStep * frames;
    }
}

/// <summary>Scales its node, or fades the picture beside it, along a curve again and again.</summary>
[StandsReady]
public sealed class ScaleOrAlphaCurve : LoopingMotion
{
    public bool isAlpha;
    public Curve curve = Curve.EaseInOut;
    public float animationDelay, interval = .5f, duration = 1, curveMultiple = 1, curveOffset;

    protected override Tween? Begin() => curve.Keys.Count < 2 ? null
        : Motion.Float(0, curve.EndTime, duration, Follow).Ease(Ease.Linear).Loop().Delay(animationDelay + interval)
            .OwnedBy(this);

    private void Follow(float time)
    {
        var value = curve.At(time) * curveMultiple + curveOffset;
        if (!isAlpha) Node.Scale = value;
        else if (Get<Graphic>() is { } graphic) graphic.Alpha = value;
    }
}

/// <summary>Grows and shrinks like a star; a picture of its own brightens and dims as well.</summary>
[StandsReady]
public sealed class StarTwinkle : LoopingMotion
{
    public Image? starImage;
    public float animationDelay, interval = 1, duration = 1, startAlpha = .5f, endAlpha = 1, startScale = .5f,
        endScale = 1;
    public Ease ease = Ease.InOutSine;

    protected override Tween Begin()
    {
        var star = starImage.Alive() ? starImage.Node : Node;
        star.Scale = startScale;
        var there = Motion.Sequence().Append(star.ScaleTo(endScale, duration));
        if (starImage.Alive())
        {
            starImage.Alpha = startAlpha;
            there.Join(starImage.FadeTo(endAlpha, duration));
        }
        return there.Ease(ease).Loop(-1, LoopMode.BackAndForth).Delay(animationDelay + interval).OwnedBy(this);
    }
}
