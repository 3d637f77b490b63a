/*
 * Presents a new event with a timed entry, then sends its picture to the event's button. OnOpen
 * fills in the texts and starts the entry, whose last step shows the continue button. OnClickClose
 * stops the entry, fades the rest, and either flies the picture to the town button or leaves at
 * once. OnClose kills the tweens, removes the flight copies and resets the panel, so the dialog
 * can open again; the caller's action runs last.
 */
namespace LumoGame;

/// <summary>
/// Presents an event that has just opened. Its picture then flies into the event's button on the home page.
/// </summary>
public sealed class ActivityIntroduceDialog : BaseDialog
{
    public enum ActivityIntroduceEnum { Townlet }

    /// <summary>
    /// Without such data the dialog opens as Townlet and has no closing action.
    /// </summary>
    public sealed record DialogData(ActivityIntroduceEnum activityType, Action? OnCloseAction = null);

    private const string TextTitle = "30737", TextTown = "30763", TextAboutTown = "30969";
    private const int Fanfare = 3009;
    private const float FadeIn = .4f, SlideWay = 500, RestTime = .7f;

    public Image image = null!;
    public Label tileText = null!, desText = null!, nameText = null!;
    public Node effects_explode = null!, effects_firework = null!, effects_keep = null!;

    /// <summary>Shown where the picture arrives.</summary>
    public Node effects_boom = null!;

    public Button tapToContinueBtn = null!;
    public Graphic[] fadeGraphics = [];
    public GuiGradient guiGradient = null!;

    /// <summary>The panel that slides in with the description.</summary>
    public Image tipsTrans = null!;

    /// <summary>
    /// Indexed by the value of ActivityIntroduceEnum, so it needs a picture for each value, in that
    /// order.
    /// </summary>
    public Sprite[] ActivitySprites = [];

    private DialogData? dialogData;
    private Sequence? entryTween, exitTween, flightTween;
    private Node? flightIcon, flightEffect;
    /// <summary>
    /// The panel's resting place, taken on the first opening, before any slide has moved it.
    /// </summary>
    private Vector2? tipsOrigin;
    private bool closing;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        tapToContinueBtn.Clicked.Add(OnClickClose);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        closing = false;
        // Later openings reuse the stored place, so slides don't add up.
        tipsTrans.Node.LocalPosition = tipsOrigin ??= tipsTrans.Node.LocalPosition;
        tileText.Text = TextTitle.ToLocalizedString();
        dialogData = userData as DialogData;
        var type = dialogData?.activityType ?? ActivityIntroduceEnum.Townlet;
        image.Sprite = ActivitySprites[(int)type];
        if (type == ActivityIntroduceEnum.Townlet)
        {
            nameText.Text = TextTown.ToLocalizedString();
            desText.Text = TextAboutTown.ToLocalizedString();
        }
        GameEntry.Sound.PlaySound(Fanfare);
        ShowStartAnimation();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // Killed before the copies below are destroyed, so that no step still works on them.
        foreach (var tween in (Tween?[])[entryTween, exitTween, flightTween]) tween?.Kill();
        CUtility.Components.Destroy(flightIcon);
        CUtility.Components.Destroy(flightEffect);
        tipsTrans.Node.LocalPosition = tipsOrigin!.Value;
        // Read before dialogData is cleared and called after the base has closed. On shutdown it
        // is skipped.
        var action = dialogData?.OnCloseAction;
        dialogData = null;
        base.OnClose(isShutdown, userData);
        if (!isShutdown) action?.Invoke();
    }

    private void ShowStartAnimation()
    {
        SetFadedAlpha(0);
        ShowEffects(false);
        tapToContinueBtn.Node.Active = false;
        tipsTrans.Alpha = 1;
        desText.Alpha = 1;
        var panel = tipsTrans.Node;
        // Starts 500 to the right of its resting place; the entry below slides it back.
        panel.LocalPosition += new Vector2(SlideWay, 0);
        // The gradient fades in from 0 to .4 s while the bursts switch at .1 and .2 s, and the
        // panel slides from .4 to .8 s. The button appears after RestTime more, so a tap cannot
        // cut the entry short.
        entryTween = Motion.Sequence().OwnedBy(this)
            .Append(guiGradient.DOFade(1, FadeIn))
            .CallAt(.1f, () => effects_explode.Active = effects_firework.Active = true)
            .CallAt(.2f, () =>
            {
                effects_explode.Active = false;
                effects_keep.Active = true;
            })
            .Insert(FadeIn, panel.MoveTo(tipsOrigin!.Value, FadeIn, Space.Local))
            .Wait(RestTime)
            .Call(() => tapToContinueBtn.Node.Active = true);
        // Inserted at 0 so that these fade in together with the gradient rather than one after
        // another.
        foreach (var graphic in fadeGraphics) entryTween.Insert(0, graphic.FadeTo(1, FadeIn));
    }

    public void OnClickClose()
    {
        // The exit may run once per opening; a second call would start another flight.
        if (closing) return;
        closing = true;
        // Has to stop before the lines below, or its later steps would switch the effects and the
        // button on again.
        entryTween?.Kill();
        ShowEffects(false);
        SetFadedAlpha(0);
        tapToContinueBtn.Node.Active = false;
        exitTween = Motion.Sequence().OwnedBy(this).Append(tipsTrans.FadeTo(0, FadeIn))
            .Join(desText.DOOneRichTextColorFade(0, FadeIn));
        if (dialogData is { activityType: not ActivityIntroduceEnum.Townlet }) return;
        // A hidden button is no place to land, so the dialog then leaves without a flight.
        if (TownletEntry.Instance is { EntryTarget: { ActiveInTree: true } target }) FlyTo(target);
        else Leave();
    }

    private void FlyTo(Node target)
    {
        var icon = flightIcon = image.Node.ClonePicture(Node);
        var effect = flightEffect = effects_boom.Copy(Node);
        // OnClickClose has just set the faded graphics to 0, and the copy must be visible even if
        // the picture is one of them.
        icon.Get<Image>()!.Alpha = 1;
        // The pulses, the pause, the small lift and the shrinking take 1.05 s before FlyTo starts.
        // The flight aims at where the target stood when the sequence was built, whereas the
        // landing effect reads its position on arrival. Another .4 s leaves that effect time to be
        // seen.
        flightTween = Motion.Sequence().OwnedBy(this)
            .Append(icon.ScaleTo(1.2f, .15f)).Append(icon.ScaleTo(1, .1f))
            .Append(icon.ScaleTo(1.05f, .1f)).Append(icon.ScaleTo(1, .1f))
            .Wait(.1f)
            .Append(icon.MoveYTo(icon.LocalPosition.Y + 16, .2f, Space.Local))
            .Append(icon.ScaleTo(.9f, .3f))
            .Append(icon.FlyTo("town", target.WorldPosition))
            .Call(() =>
            {
                icon.Destroy();
                effect.WorldPosition = target.WorldPosition;
                effect.Active = true;
            })
            .Wait(.4f)
            .Call(Leave);
    }

    private void Leave()
    {
        Dissolve.Begin();
        Close(true);
    }

    private void ShowEffects(bool shown) =>
        effects_explode.Active = effects_firework.Active = effects_keep.Active = shown;

    /// <summary>
    /// Sets at once what the entry fades in: the listed graphics and both ends of the gradient. 0
    /// prepares the entry and also clears the view on leaving.
    /// </summary>
    private void SetFadedAlpha(float alpha)
    {
        foreach (var graphic in fadeGraphics) graphic.Alpha = alpha;
        guiGradient.TopColor = guiGradient.TopColor.Fade(alpha);
        guiGradient.BottomColor = guiGradient.BottomColor.Fade(alpha);
    }
}
