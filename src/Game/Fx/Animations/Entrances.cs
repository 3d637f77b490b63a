/*
 * Brings nodes and pictures into view. Each Begin sets the starting look and returns the tween
 * that leads to the final one. Where old tweens are killed, that comes before the starting values,
 * so that a leftover tween cannot overwrite them.
 */
namespace LumoGame;

/// <summary>Pops in like a dialog.</summary>
[StandsReady]
public sealed class DialogScaleAnimationComp : LoopingMotion
{
    public float DlgScale = 1;

    protected override Tween Begin()
    {
        Node.Scale = 0;
        // Overshoots and settles: with DlgScale 1 it grows to 1.08 in .2 s and returns to 1 in .1
        // s.
        return Motion.Sequence().Append(Node.ScaleTo(1.08f * DlgScale, .2f)).Append(Node.ScaleTo(DlgScale, .1f));
    }
}

/// <summary>Springs up to its full height.</summary>
[StandsReady]
public sealed class GrassJump : LoopingMotion
{
    public float delay, startScaleY = .8f, actionTime = 1;

    protected override Tween Begin()
    {
        Node.KillTweens();
        // Only the height is animated, so the width is set to its final 1 here.
        Node.LocalScale = new Vector2(1, startScaleY);
        return Node.ScaleYTo(1, actionTime).Ease(Ease.OutElastic).Delay(delay);
    }
}

/// <summary>Fades in, each a little later than its neighbours.</summary>
[StandsReady]
public sealed class GrassApper : LoopingMotion
{
    private const float LongestDelay = .5f;

    public Image? image;

    protected override Tween Begin()
    {
        if (!image.Alive()) image = Get<Image>()!;
        image.KillTweens();
        image.Color = Color.Clear;
        // The random delay is at most .5 s, so with the .2 s fade the picture is complete after .7
        // s at the latest.
        return image.FadeTo(1, .2f).Ease(Ease.Linear).Delay(Node.App.Looks.Range(0, LongestDelay));
    }
}

/// <summary>Fades in stretched, and swings back into shape.</summary>
[StandsReady]
public sealed class VineBounce : LoopingMotion
{
    public Image? image;

    protected override Tween Begin()
    {
        if (!image.Alive()) image = Get<Image>()!;
        Node.KillTweens();
        image.Color = Color.Clear;
        Node.LocalScale = new Vector2(1, 1.1f);
        // The swing starts at .2 s, while the fade still runs, and ends at 1.4 s.
        return Motion.Sequence().Append(image.FadeTo(1, .5f)).Insert(.2f, Node.ScaleTo(1, 1.2f).Ease(Ease.OutElastic));
    }
}

/// <summary>Dims what lies behind the picture beside it.</summary>
public sealed class MaskFadeIn : LoopingMotion
{
    private const float Darkness = .39f, Seconds = .4f;

    protected override Tween Begin()
    {
        var mask = Get<Image>()!;
        mask.Alpha = 0;
        return mask.FadeTo(Darkness, Seconds).Ease(Ease.InSine);
    }
}
