/*
 * Opens the dialog box, types a line into it and closes it again. ShowContent resets the state,
 * dresses the box for the kind of line and the speaker's side, and measures the height; then
 * ShowDialogContent types, at once or after the opening animation. A tap during typing stops the
 * text animation, and when the typewriter reports the end, the tap hint appears and the caller's
 * action runs. Opening and closing share the sequence field, so each stops the other. The current
 * line, kept in currentContentText, steers colours, sprites and hint.
 */
namespace LumoGame;

/// <summary>The box in which a line is typed. It hangs from its upper edge and is as tall as the line needs.</summary>
public sealed class StoryDialogUI : StoryUI
{
    private const float NO_CONTENT_HEIGHT = 100, CONTENT_VERTICAL_PADDING = 98, CONTENT_TAP_TO_CONTINUE_PADDING = 32,
        DEFAULT_POS_Y = -11;
    private const float PaddingAboveChoices = 25, LeastNameWidth = 52, AroundName = 64;

    /// <summary>Fades box, plate, tail and dots as one.</summary>
    public CanvasGroup bgRT = null!;

    public Image bgImg = null!, nameBg = null!, arrow = null!;
    public Label characterName = null!;
    public Typewriter content = null!;
    public Node bubble = null!, SkipIconBtn = null!, SkipTextBtn = null!;
    public Sprite? speakDialogSprite, thinkDialogSprite, narratorDialogSprite, nameBgSprite, tailSprite;
    public Color inkColor, narratorInkColor;

    /// <summary>
    /// Stressed words are written for a pale box; on the narrator's dark one they take the second colour.
    /// </summary>
    public string stressColor = "", narratorStressColor = "";

    private StoryDialog currentContentText = new();
    private Sequence? sequence;
    private Tween? shake;
    private bool isTypewriting, hasSelections;

    public Action? TypingBegins { get; set; }

    private bool Narrates => currentContentText.type == StoryDialog.Type.Narrator;

    /// <summary>
    /// For other kinds the stress colour is replaced by itself, which leaves the text as it is.
    /// Measuring and typing both use this text, so the height fits what is typed.
    /// </summary>
    private string Line =>
        currentContentText.LocalizationText.Replace(stressColor, Narrates ? narratorStressColor : stressColor);

    /// <summary>The action runs once, when the whole line stands.</summary>
    public void ShowContent(StoryDialog contentText, string characterName, StoryTalk.Position position,
        bool withShowingAnimation, bool hasSelections, Action endAction)
    {
        // An opening left running would still type the former line and pass on its action.
        sequence?.Kill();
        shake?.Kill();
        // Set before the calls below, because Narrates, Line and ShowTapToContinue read these
        // fields and not the parameters.
        currentContentText = contentText;
        this.hasSelections = hasSelections;
        // Until typing begins, a tap is not used up here.
        isTypewriting = false;
        Node.Active = true;
        Node.AnchoredPosition = new Vector2(0, contentText.positionVerticalOffset + DEFAULT_POS_Y);
        ShowTapToContinue(false);
        ShowKind(contentText, characterName);
        ShowSide(position == StoryTalk.Position.Left ? 0 : 1);
        content.ClearText();
        content.textComponent.Color = Narrates ? narratorInkColor : inkColor;
        var below = hasSelections ? PaddingAboveChoices : CONTENT_TAP_TO_CONTINUE_PADDING;
        // Text 80 high gives 80 + 98 + 32 = 210, or 80 + 98 + 25 = 203 when choices follow.
        var height = GetTextPreferedHeight(Line) + CONTENT_VERTICAL_PADDING + below;
        (bgRT.Alpha, Node.Height) = withShowingAnimation ? (0, NO_CONTENT_HEIGHT) : (1, height);
        // The animated way fades for .3 seconds and then grows for .2, so typing begins after half
        // a second.
        if (!withShowingAnimation) ShowDialogContent(contentText, endAction);
        else
            sequence = Motion.Sequence().OwnedBy(this)
                .Append(bgRT.FadeTo(1, .3f).Ease(Ease.InOutCubic))
                .Append(Node.SizeTo(Node.Size with { Y = height }, .2f).Ease(Ease.InOutCubic))
                .OnComplete(() => ShowDialogContent(contentText, endAction));
    }

    public void ShowDialogContent(StoryDialog contentText, Action endAction)
    {
        // Line reads this field, so it has to be set here too for callers that skip ShowContent.
        currentContentText = contentText;
        isTypewriting = true;
        if (contentText.shake) shake = Node.Shake(1, new Vector2(5)).Ease(Ease.Linear);
        TypingBegins?.Invoke();
        content.ShowText(Line, () =>
        {
            // State and hint are settled before endAction, so if that action hides the box or
            // shows another line, its changes are not overwritten here.
            isTypewriting = false;
            ShowTapToContinue(true);
            endAction();
        });
    }

    public void HideContent(Action? endAction)
    {
        sequence?.Kill();
        content.StopRoutines();
        isTypewriting = false;
        ShowTapToContinue(false);
        // The parts overlap: text fades from 0 to .2, box from .05 to .2, and the height shrinks
        // from .1 to .4. So endAction comes after .4 seconds, with the node already inactive.
        sequence = Motion.Sequence().OwnedBy(this)
            .Insert(0, content.textComponent.FadeTo(0, .2f).Ease(Ease.InOutCubic))
            .Insert(.1f, Node.SizeTo(Node.Size with { Y = NO_CONTENT_HEIGHT }, .3f))
            .Insert(.05f, bgRT.FadeTo(0, .15f).Ease(Ease.InOutCubic))
            .OnComplete(() =>
            {
                content.ClearText();
                Node.Active = false;
                endAction?.Invoke();
            });
    }

    public static float GetTextPreferedWidth(string text, Label txt) => txt.Measure(text).X;

    /// <summary>
    /// Wraps at the present width of the content node, so a change of that width calls for
    /// measuring again.
    /// </summary>
    public float GetTextPreferedHeight(string text) => content.textComponent.Measure(text, content.Node.Width).Y;

    protected override bool OnHandleClickEvent()
    {
        // False leaves the tap to whoever called HandleClickEvent, so a tap on a finished line is
        // not swallowed.
        if (!isTypewriting) return false;
        content.StopTextAnim();
        return true;
    }

    private void ShowTapToContinue(bool show)
    {
        var inWords =
            currentContentText.tapToContinueTipsType == StoryDialog.TapToContinueTipsType.TapToContinueTipsTypeText;
        // At most one of the two hints shows, and neither when choices follow, since a choice
        // button then carries the story on.
        SkipIconBtn.Active = show && !hasSelections && !inWords;
        SkipTextBtn.Active = show && !hasSelections && inWords;
    }

    private void ShowKind(StoryDialog line, string name)
    {
        var thinks = line.type == StoryDialog.Type.Thinking;
        bubble.Active = thinks;
        // A line of type None keeps the sprites, plate and name of the line before; just the
        // thought bubble is switched off.
        if (line.type == StoryDialog.Type.None) return;
        // Each sprite falls back by itself, so a line may replace the box and keep the usual plate
        // and tail.
        var own = line.changeDialogBackground ? line : null;
        bgImg.Sprite = own?.dialogBackgroundSprite
            ?? (Narrates ? narratorDialogSprite : thinks ? thinkDialogSprite : speakDialogSprite);
        nameBg.Sprite = own?.dialogNameBgSprite ?? nameBgSprite;
        arrow.Sprite = own?.dialogTailSprite ?? tailSprite;
        nameBg.Node.Active = !Narrates;
        arrow.Node.Active = !Narrates && !thinks;
        characterName.Text = Narrates ? "" : name;
        // A name 40 wide gives max(40, 68) + 64 = 132; one 100 wide gives 164.
        nameBg.Node.Width = MathF.Max(GetTextPreferedWidth(name, characterName), LeastNameWidth + 16) + AroundName;
    }

    /// <summary>0 is left, 1 right.</summary>
    private void ShowSide(int side)
    {
        bgImg.FlipX = side == 1;
        foreach (var node in (Node[])[nameBg.Node, arrow.Node, bubble])
        {
            // The place is read before anchors and pivot change and is written back from that
            // copy.
            var (corner, place) = (new Vector2(side, 1), node.AnchoredPosition);
            node.SetAnchors(corner, corner);
            node.Pivot = corner;
            // Starting from the absolute value makes repeated calls harmless: an x of 30 or -30
            // becomes 30 on the left and -30 on the right.
            node.AnchoredPosition = place with { X = MathF.Abs(place.X) * (1 - 2 * side) };
        }
        // Mirrors the whole bubble with its contents, by a scale of -1 on the right.
        bubble.LocalScale = new Vector2(1 - 2 * side, 1);
    }
}
