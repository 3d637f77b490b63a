/*
 * Plays the unfolding of a letter and brings in its description and then its button over the
 * clip's end. The button can be seen before it can be used: only the end of the whole timeline
 * makes it interactable, and a click then goes to the base dialog's answer.
 */
namespace LumoGame;

/// <summary>A letter to whoever comes. It unfolds, tells what it asks, and only then can be answered.</summary>
public sealed class DodOvavPaperGuideDialog : LessonDialog
{
    private const string UnfoldClip = "Unfold";
    private const float WordsLead = .5f, RevealTime = .25f, RevealScale = 1.25f;

    public Animator Paper = null!;
    public Node Description = null!;
    public Button Btn_Help = null!;

    public sealed record DialogData(Action? OnConfirm) : LessonData(OnConfirm);

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Btn_Help.Clicked.Add(Answer);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        DodOvavSound.Play(DodOvavSound.GuidePaperAppears);
        Paper.Play(UnfoldClip);
        Description.Active = Btn_Help.Node.Active = Btn_Help.Interactable = false;
        // The description starts half a second before the paper is open: a clip of 2 seconds gives
        // a wait of 1.5. One shorter than .5 gives 0, not a negative wait.
        Timeline().Wait(Math.Max(0, Paper.LengthOf(UnfoldClip) - WordsLead))
            .Call(() => Reveal(Description)).Append(Description.ScaleTo(1, RevealTime).Ease(Ease.OutQuad))
            .Call(() => Reveal(Btn_Help.Node)).Append(Btn_Help.Node.ScaleTo(1, RevealTime).Ease(Ease.OutQuad))
            .OnComplete(() => Btn_Help.Interactable = true);
    }

    /// <summary>
    /// Sets the larger scale from which the next tween shrinks the part to 1.
    /// </summary>
    private static void Reveal(Node part)
    {
        part.Active = true;
        part.Scale = RevealScale;
    }
}
