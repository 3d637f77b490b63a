/*
 * Makes one move per call in the topmost popup, if it is one of the few games known here. Act
 * first looks for a townsperson to talk to, then asks Next for a node to tap, and gives null when
 * neither is found. Begin must be called to start a new round, as the count of deeds and the
 * visited slots last until then.
 */
namespace Tools;

/// <summary>
/// Plays what lies behind the hub's entries and is more than buttons to try: the baby's case, photos, orders, the
/// town's people.
/// </summary>
internal sealed class GamesHand(PlayedGame game, Finger finger) : IHand
{
    private const float Moment = .6f;
    private const int MostDeeds = 40;

    /// <summary>
    /// Places in the town's task list, not task ids.
    /// </summary>
    private readonly HashSet<int> visited = [];
    private int deeds;

    private static BabyCareManager Baby => BabyCareManager.Instance;

    private static TownletTaskManager Town => TownletTaskManager.Instance;

    public void Begin()
    {
        deeds = 0;
        visited.Clear();
    }

    public float? Act()
    {
        if (deeds >= MostDeeds || PopupAnswers.Open is not [.., var top]) return null;
        // Slot 0 is a find too; only null means that nobody waits.
        if (top is TownletDialog { Panel: { } town } && Finger.Reaches(town.TaskButton.Node)
            && WaitingSlot(town.Map) is { } slot)
        {
            // Noted before the talk, so a slot where none comes about is not tried again this
            // round.
            visited.Add(slot);
            game.Follow($"town-talk {slot}",
                until: () => town.talkPanel.Node.ActiveInTree || PopupAnswers.Open is not [.., TownletDialog]);
        }
        else if (Next(top) is { } next) finger.Tap(next);
        else return null;
        deeds++;
        return Moment;
    }

    /// <summary>
    /// The order of names matters: for photos the completing button goes before Slot1, and the
    /// covers 0 to 35 come last.
    /// </summary>
    private Node? Next(GuiForm top) => top switch
    {
        BabyCareMainDialog when Baby.GetHammerCount() > 0 && Baby.CurrentStageData is { } stage =>
            finger.Answering(BabyCareBoardPiece.NameOf(stage.GetFingerCanSetIndex())),
        PhotoPuzzleMainDialog when PhotoPuzzleManager.Instance.CanUnlockPieces() =>
            finger.Answering(["RTrans_AutoCompletedBtn", "Slot1", .. Enumerable.Range(0, 36)
                .Select(cell => $"Cover{cell}")]),
        DodOvavOrderDialog => finger.Answering("DeliverButton"),
        _ => null,
    };

    /// <summary>Somebody on the map who has a wish, or a reward.</summary>
    private int? WaitingSlot(TownMap map) =>
        (from task in Town.Tasks.Index()
         where !visited.Contains(task.Index)
             && task.Item.State is TownletTaskState.TaskWaiting or TownletTaskState.TaskDone
             && map.Avatars.Any(person => person.TaskID == task.Item.TaskID)
         select (int?)task.Index).FirstOrDefault();
}
