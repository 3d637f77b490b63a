/*
 * Keeps the town's button on the hub up to date. A timer asks for a refresh every half second, and
 * Fill then picks what to show: a dot for a finished task, else a waiting person with a help
 * bubble, else the plain picture. Because this runs so often, the chosen person and the bubble's
 * sequence are kept in fields, and Fill changes them only when the situation does.
 */
namespace LumoGame;

/// <summary>The town's button on the home hub: a red dot for a reward, else the face of somebody who waits.</summary>
public sealed class TownletEntry : EventEntry<TownletEntry>
{
    public const int PreviewLevel = 101;

    private const string TextSoon = "30616";
    private const float RefreshEvery = .5f, BubbleTime = .3f, BubbleStay = 2;
    private const int Nobody = -1;

    public Image Guest = null!;
    public Node Ring = null!, HelpBubble = null!;
    public Sprite Plain = null!, WithGuest = null!;

    private readonly List<int> waitingNPCList = [];
    private int displayedNpcId = Nobody;
    private Sequence? helpBubbleSequence;

    public Node EntryTarget => Node;

    protected override bool IsShown => PuzzleMatchManager.CurrentLevel >= PreviewLevel;

    private static TownletTaskManager Board => TownletTaskManager.Instance;

    public void RefreshAfterWindowClosed() => After(0, Refresh, realTime: true);

    protected override void OnCreated()
    {
        base.OnCreated();
        Every(RefreshEvery, Refresh, realTime: true);
    }

    /// <summary>
    /// A disabled button drops its bubble, so it can play again after the return.
    /// </summary>
    protected override void OnDisabled() => ResetHelpBubble();

    protected override void Fill()
    {
        var atHome = !UIManager.CheckHasUIForm(UIFormType.TownletDialog);
        var rewardWaits = atHome && Board.HasBaseTaskDone();
        // The list is filled only when this call is reached; at other times it holds old ids and
        // must not be read.
        var somebodyWaits = atHome && !rewardWaits && Board.TryGetWaitingNPC(waitingNPCList);
        // A new person is drawn at random only when the shown one no longer waits, or the face
        // would change with every refresh.
        if (!somebodyWaits) ShowGuest(Nobody);
        else if (!waitingNPCList.Contains(displayedNpcId))
            ShowGuest(waitingNPCList[Node.App.Looks.Range(0, waitingNPCList.Count)]);

        View.ShowCaption(Board.IsEnable ? null : TextSoon.ToLocalizedString());
        // Without a weekly task the goal is 0, which also brings the shown count to 0. A count of
        // 7 for a goal of 5 shows as 5.
        var goal = Board.TryGetWeeklyTaskSate(out _, out var count, out _, out var chest) ? chest.TaskNumber : 0;
        View.Show(new EntryState(Math.Min(count, goal), goal, Dot: rewardWaits));

        // The bubble takes 2.6 s (.3 + 2 + .3), longer than the time between refreshes, so ??=
        // keeps each of them from starting it anew.
        if (somebodyWaits && ActiveAndEnabled && HomeGate.IsOpen) helpBubbleSequence ??= PlayHelpBubble();
        else ResetHelpBubble();
    }

    protected override void OnClick()
    {
        if (!HomeGate.IsOpen) return;
        // Checked first, so that the choice of dialog below rests on the board's state after the
        // check.
        Board.Check();
        GameEntry.UI.OpenUIForm(Board.IsEnable ? UIFormType.TownletDialog : UIFormType.TownletComingSoonDialog);
        Refresh();
    }

    private void ShowGuest(int personId)
    {
        displayedNpcId = personId;
        // Nobody is looked up like any id, and a missing row clears the picture.
        Guest.Sprite = GameEntry.DataTable.Row<DRTownCharacter>(personId)?.Bust();
        Ring.Active = personId != Nobody;
        View.ShowPicture(personId != Nobody ? WithGuest : Plain);
    }

    // The ended sequence is kept: the bubble plays once, until something has come between.
    private Sequence PlayHelpBubble()
    {
        HelpBubble.Active = true;
        HelpBubble.LocalScale = new Vector2(0, 1);
        return Motion.Sequence().OwnedBy(this).RealTime()
            .Append(HelpBubble.ScaleXTo(1, BubbleTime))
            .Wait(BubbleStay)
            .Append(HelpBubble.ScaleXTo(0, BubbleTime).Ease(Ease.InQuad))
            .OnComplete(() => HelpBubble.Active = false);
    }

    private void ResetHelpBubble()
    {
        // A killed bubble may stop halfway, so it is hidden by hand, and the null lets the next
        // one play.
        helpBubbleSequence?.Kill();
        helpBubbleSequence = null;
        HelpBubble.Active = false;
    }
}
