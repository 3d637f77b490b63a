namespace LumoGame;

/// <summary>The two bars that narrow the screen.</summary>
public sealed class StoryRegionalLookUI : StoryUI
{
    public Node topMask = null!, bottomMask = null!;

    private Sequence? sequence;
    private StoryRegionalLook? shown;

    /// <summary>How far the bars have grown, up to 1.</summary>
    private float share;

    /// <summary>
    /// Seconds after the talk's end at which the bars go; none while they stay for the next talk to decide.
    /// </summary>
    private float? hideAfterEnd;

    /// <summary>Bars without an exit of their own linger for as long as the next scene's fade needs.</summary>
    public void Show(StoryTalk currentTalk, StoryTalk? nextTalk, float lingering)
    {
        sequence?.Kill();
        hideAfterEnd = null;
        Node.Active = currentTalk.regionalLook is { showRegionalLook: true };
        if (currentTalk.regionalLook is not { showRegionalLook: true } look) return;
        shown = look;
        sequence = Motion.Sequence().OwnedBy(this);
        var grows = look.enterType == StoryRegionalLook.EnterExitType.ExpandShrink;
        SetShare(grows ? 0 : 1);
        if (grows) sequence.Append(Motion.Float(0, 1, StoryRegionalLook.ENTER_TIME, SetShare));
        if (!currentTalk.isAutoEnd || nextTalk?.regionalLook is { showRegionalLook: true }) return;
        if (look.exitType == StoryRegionalLook.EnterExitType.AlwaysExist) hideAfterEnd = lingering;
        else
            sequence.Insert(MathF.Max(0, currentTalk.autoEndTime - StoryRegionalLook.EXIT_TIME),
                Motion.Float(1, 0, StoryRegionalLook.EXIT_TIME, SetShare))
                .OnComplete(() => Node.Active = false);
    }

    public void OnEndAction()
    {
        if (hideAfterEnd is not { } seconds) return;
        sequence?.Kill();
        sequence = Motion.After(seconds, () => Node.Active = false).OwnedBy(this);
    }

    protected override void OnRectChanged() => SetShare(share);

    private void SetShare(float share)
    {
        this.share = share;
        if (shown is not { } look) return;
        var free = Node.Height - look.height;
        topMask.Height = MathF.Max(0, (free - look.verticalOffset) / 2 * share);
        bottomMask.Height = MathF.Max(0, (free + look.verticalOffset) / 2 * share);
    }
}
