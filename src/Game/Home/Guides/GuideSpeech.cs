namespace LumoGame;

/// <summary>A guide's words, and the face of whoever says them.</summary>
public sealed class GuideSpeech : Component
{
    public Label guideTipsContent = null!;
    public Image Icon = null!;
    public Animator Entrance = null!;
    public Sprite? DuzaHead, Spr_AmyHead;

    public void Say(NewPlayerGuideRequest guide)
    {
        Node.Active = !string.IsNullOrEmpty(guide.Tips);
        if (!Node.Active) return;
        guideTipsContent.Text = guide.Tips!;
        guideTipsContent.Align = guide.VisualStyle == NewPlayerGuideVisualStyle.Merge ? TextAlign.MiddleCenter : TextAlign.MiddleLeft;
        Icon.Sprite = guide.GuideHead ?? (guide.GuideHeadType == NewPlayerGuideHeadType.Amy ? Spr_AmyHead : DuzaHead);
        Entrance.RealTime = guide.UseUnscaledAnimation;
        Entrance.Play("Pop");
    }
}
