namespace LumoGame;

/// <summary>Shrinks and grows a little, for ever: a button that wants to be pressed.</summary>
[StandsReady]
public sealed class ButtonScale : LoopingMotion
{
    protected override Tween Begin()
    {
        Node.Scale = 1;
        return Node.ScaleTo(.9f, .5f).Ease(Ease.InBack).Loop(-1, LoopMode.BackAndForth);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Node.Scale = 1;
    }
}

/// <summary>A hint that pops up after a second and then breathes.</summary>
public sealed class ScaleImage : LoopingMotion
{
    protected override Tween Begin()
    {
        Node.Scale = 0;
        return Motion.After(1, BubbleTipAnim).OwnedBy(Node);
    }

    public void BubbleTipAnim() => Node.PopAndBreathe(1, .93f);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Node.KillTweens();
    }
}

/// <summary>An icon that settles at its size and then breathes.</summary>
[StandsReady]
public sealed class ShakeIcon : Component
{
    protected override void OnStarted() => Node.PopAndBreathe(.7f, .75f);
}

internal static class Breathing
{
    public static void PopAndBreathe(this Node node, float size, float other) =>
        node.ScaleTo(size, .2f).OnComplete(() => node.ScaleTo(other, .6f).Loop(-1, LoopMode.BackAndForth));
}
