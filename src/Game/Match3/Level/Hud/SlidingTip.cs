namespace MatchGame.UI;

/// <summary>A tip that slides in from the left, waits in the middle and leaves to the right.</summary>
[StandsReady]
public sealed class SlidingTip : Component
{
    private const float Way = 400, Seconds = 1;

    public Node tipsObj = null!;

    private Sequence? tipsObjSequence;

    /// <summary>Does nothing while the tip is on its way.</summary>
    public void OpenTipsObj()
    {
        if (tipsObj.Active) return;
        tipsObj.Active = true;
        tipsObj.LocalPosition = tipsObj.LocalPosition with { X = -Way };
        tipsObjSequence = Motion.Sequence().OwnedBy(this)
            .Append(tipsObj.MoveXTo(0, Seconds, Space.Local).Ease(Ease.OutCubic))
            .Wait(Seconds)
            .Append(tipsObj.MoveXTo(Way, Seconds, Space.Local).Ease(Ease.OutCubic))
            .OnComplete(StopTipsObj);
    }

    public void StopTipsObj()
    {
        tipsObj.Active = false;
        tipsObjSequence?.Kill();
    }
}
