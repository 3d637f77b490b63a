/*
 * Shows an invitation in the colours of a store, and starts the tapping finger only when the
 * invitation has fully arrived. Showing it first hides and kills what an earlier call began, then
 * dresses, fades and grows it. A zoom factor set from outside is shared by all this, and may
 * change at any moment.
 */
namespace LumoGame;

/// <summary>What a store's keeper says over the merge button, and a finger that taps it.</summary>
public sealed class DodOvavMergeEntryGuide : Component
{
    private const string TextInvitation = "31391", TextKeeper = "31484", NoName = "0", TapClip = "ClickNoCircle";
    private const float FirstScale = .85f, FadeTime = .18f, GrowTime = .25f;

    public CanvasGroup Content = null!;
    public Image Face = null!, Plate = null!, Bubble = null!;
    public Label Speaker = null!, Words = null!;
    public Animator Finger = null!;

    private Sequence? arrival;
    private float zoom = 1;

    /// <summary>
    /// With a zoom of 2 the content starts at 1.7 and grows to 2, while it fades in.
    /// </summary>
    public void Show(DRDodOvavFloor floor, DRDodOvavNPC keeper)
    {
        Hide();
        Dress(floor, keeper);
        Node.Active = true;
        Content.Node.Scale = FirstScale * zoom;
        Content.Alpha = 0;
        arrival = Motion.Sequence().OwnedBy(this).RealTime()
            .Append(Content.FadeTo(1, FadeTime)).Insert(0, Content.Node.ScaleTo(zoom, GrowTime).Ease(Ease.OutBack))
            .OnComplete(() =>
            {
                // The zoom may have changed since the growth began towards the old value, so the
                // current one is set here.
                Content.Node.Scale = zoom;
                Finger.Node.Active = true;
                Finger.SetTrigger(TapClip);
            });
    }

    public void Hide()
    {
        arrival?.Kill();
        Finger.Node.Active = Node.Active = false;
    }

    public void SetViewScaleCompensation(float value)
    {
        zoom = value;
        // A running arrival would overwrite the scale, so it is left to set the new zoom when it
        // completes.
        if (arrival is not { Alive: true }) Content.Node.Scale = zoom;
    }

    private void Dress(DRDodOvavFloor floor, DRDodOvavNPC keeper)
    {
        Face.Sprite = MallArt.Portrait(keeper.Avatar);
        Plate.Sprite = MallArt.InStoreTones(floor.AssetPrefix, "story/talk/name-rose");
        Bubble.Sprite = MallArt.InStoreTones(floor.AssetPrefix, "interface/speech");
        // A keeper without a name, "" or "0", gets the general text instead.
        Speaker.TextKey = keeper.NameLocalizationId is "" or NoName ? TextKeeper : keeper.NameLocalizationId;
        Speaker.Get<Outline>()!.OutlineColor = floor.MergeTipTxtColor.ToColor();
        Words.TextKey = TextInvitation;
    }
}
