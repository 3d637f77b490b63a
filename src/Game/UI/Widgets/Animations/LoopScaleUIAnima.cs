namespace LumoGame;

/// <summary>Lets a row of objects grow one after the other, again and again.</summary>
[StandsReady]
public sealed class LoopScaleUIAnima : LoopingMotion
{
    public Node[] targets = [];
    public float startScale, endScale = 1, duration = .5f, interval = .5f, loopDelay = 2;

    protected override Tween Begin()
    {
        var sequence = Motion.Sequence();
        foreach (var target in targets)
        {
            target.Scale = startScale;
            sequence.Append(target.ScaleTo(endScale, duration)).Wait(interval);
        }
        return sequence.Wait(loopDelay).Loop().OwnedBy(this);
    }
}
