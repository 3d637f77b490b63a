/*
 * Runs a talk in which each tap adds a line below the earlier ones, and the tap after the last
 * line answers the dialog. Opening picks the lines and shows the first; from then on taps drive
 * it, with an index to the next line as the only progress kept. Lines are copies of a left or
 * right template, destroyed at the next opening.
 */
namespace LumoGame;

/// <summary>A talk that grows line by line, with each tap.</summary>
public sealed class DodOvavTalkGuideDialog : LessonDialog
{
    public Button Btn_Continue = null!;
    public Node Content = null!, TapToContinue = null!;
    public DodOvavGuideTalkItem LeftTemplate = null!, RightTemplate = null!;
    public DodOvavGuideSpeakerStyle[] SpeakerStyles = [];
    public DodOvavGuideTalkData[] FirstEnterTalks = [], FloorCompleteTalks = [];
    public float ItemSpacing;

    private readonly List<Node> shown = [];
    private DodOvavGuideTalkData[] lines = [];
    private Sequence? arriving;
    private int next;

    public sealed record DialogData(DodOvavGuideTalkType TalkType, Action? OnComplete) : LessonData(OnComplete);

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Btn_Continue.Clicked.Add(GoOn);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        foreach (var line in shown) line.Destroy();
        shown.Clear();
        // Any other data, null included, gives the talk of the first visit.
        lines = userData is DialogData { TalkType: DodOvavGuideTalkType.FloorComplete }
            ? FloorCompleteTalks
            : FirstEnterTalks;
        next = 0;
        // A talk without lines shows the hint at once, and the first tap answers.
        TapToContinue.Active = lines.Length == 0;
        if (lines.Length > 0) ShowNext();
    }

    private void GoOn()
    {
        // A tap while a line is still popping in is dropped, so no line is skipped and the last is
        // seen in full before the answer.
        if (arriving is { Alive: true }) return;
        if (next < lines.Length) ShowNext();
        else Answer();
    }

    private void ShowNext()
    {
        var (index, line) = (next, lines[next]);
        next++;
        // Each speaker in the lines needs a style, or the talk stops here with an exception.
        var style = Array.Find(SpeakerStyles, style => style.Speaker == line.Speaker)
            ?? throw new InvalidOperationException($"Missing DodOvav guide speaker style: {line.Speaker}");
        var template = line.Side == DodOvavGuideTalkSide.Right ? RightTemplate : LeftTemplate;
        var item = template.Node.Copy(Content).Get<DodOvavGuideTalkItem>()!;
        var step = template.Node.Height + ItemSpacing;
        item.Node.Name = $"{line.Speaker}_{next}";
        // Centres the whole talk on the content's anchor, so lines never move when others come.
        // With three lines and a step of 100 they stand at 100, 0 and -100. The step comes from
        // the template of the line's own side, so spacing is even only if both are equally high.
        item.Node.AnchoredPosition = new Vector2(0, step * ((lines.Length - 1) / 2f - index));
        shown.Add(item.Node);
        item.Show(line, style);
        arriving = item.PopIn(line.Sound).OnComplete(() => TapToContinue.Active = true);
    }
}
