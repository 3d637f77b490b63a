namespace LumoGame;

/// <summary>A guide's words, and the face of whoever says them.</summary>
public sealed class GuideSpeech : Component
{
    public Label guideTipsContent = null!;
    public Image Icon = null!;
    public Animator Entrance = null!;
    public Sprite? Spr_AmyHead;

    /// <summary>The heroine herself, who speaks unless another head is asked for.</summary>
    public Node DuzaHead = null!;

    /// <summary>Shown in the dark where nothing has to be done but to read.</summary>
    public Node TapHint = null!;

    public void Say(NewPlayerGuideRequest guide)
    {
        Node.Active = !string.IsNullOrEmpty(guide.Tips);
        if (!Node.Active) return;
        guideTipsContent.Text = guide.Tips!;
        var centred = guide.VisualStyle == NewPlayerGuideVisualStyle.Merge;
        guideTipsContent.Align = centred ? TextAlign.MiddleCenter : TextAlign.MiddleLeft;
        Icon.Sprite = guide.GuideHead ?? (guide.GuideHeadType == NewPlayerGuideHeadType.Amy ? Spr_AmyHead : null);
        Icon.Node.Active = Icon.Sprite is not null;
        DuzaHead.Active = !Icon.Node.Active;
        TapHint.Active = guide is { CloseOnMaskClick: true, Look.Dims: true };
        Entrance.RealTime = guide.UseUnscaledAnimation;
        Entrance.Play("Pop");
    }
}
