namespace LumoGame;

/// <summary>Swells and shrinks for ever, while its child "Light" dims and comes back.</summary>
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
public sealed class RB_Uv_Aniamtion : Component
{
    public float x1speed, y1speed;

    protected override void OnUpdate()
    {
        var frames = Node.App.Clock.RealDelta / Clock.CountedFrame;
        Get<Image>()!.TileOffset += new Vector2(x1speed, y1speed) * Clock.FixedStep * frames;
    }
}
