namespace LumoGame;

/// <summary>Turns into view each time it appears.</summary>
[StandsReady]
public sealed class CloseButton : LoopingMotion
{
    protected override Tween Begin()
    {
        (Node.Scale, Node.LocalAngle) = (1, 0);
        return Motion.Sequence()
            .Insert(.02f, Node.ScaleTo(1, .5f).From(Vector2.Zero).Ease(Ease.InOutCubic))
            .Insert(.12f, Motion.To(() => Node.LocalAngle, angle => Node.LocalAngle = angle, 0, .5f).From(180)
                .Ease(Ease.OutQuart))
            .OwnedBy(Node);
    }
}

/// <summary>Turns all the time, by so many degrees a second.</summary>
public sealed class UIRotate : Component
{
    public float speed = 360;

    protected override void OnUpdate() => Node.LocalAngle += speed * Node.App.Clock.Delta;
}

/// <summary>Trembles all the time.</summary>
[StandsReady]
public sealed class UIShake : LoopingMotion
{
    protected override Tween Begin()
    {
        Node.LocalAngle = 0;
        return Node.ShakeAngle(1, 10, 5, fadeOut: false).Loop();
    }
}
