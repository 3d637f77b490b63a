/*
 * Shows one task on a card and turns its buttons into actions on the board. UpdateTask stores the
 * task and sets each widget from its state, and the click handlers later work on that stored task.
 * Help and claim share one handler, which goes by the state and not by the button.
 */
using static LumoGame.TownletTaskState;

namespace LumoGame;

/// <summary>A card of the task dialog.</summary>
public sealed class TownletTaskItem : Component
{
    private const string TextHelp = "30802", TextHelpHim = "30858", TextHelpHer = "30859";
    private const int Male = 1;

    public TownTaskFace Face = null!;
    public Label Asker = null!;
    public Node Offered = null!, Claimed = null!, Sparks = null!;
    public Button HelpButton = null!, ClaimButton = null!, ReplaceButton = null!;

    private TownletTaskData? task;

    private static TownletTaskManager Board => TownletTaskManager.Instance;

    public void UpdateTask(TownletTaskData? shown)
    {
        // Null hides the card, which is how the panel shows a slot without a task.
        Node.Active = (task = shown) is not null;
        if (task is null) return;
        var person = GameEntry.DataTable.Row<DRTownCharacter>(task.PersonID);
        var waits = task.State == TaskWaiting;
        Face.Show(task);
        Face.Bar.Node.Active = !waits;
        Asker.Node.Active = waits;
        Offered.Active = waits;
        Asker.Text = person?.Name.ToLocalizedString() ?? "";
        HelpButton.Node.Active = ReplaceButton.Node.Active = !task.IsFinished;
        // An accepted task gets the plain help text; one still waiting is worded after the
        // person's gender, and a missing person falls to the last text.
        HelpButton.Node.Find<Label>(withHidden: true)!.TextKey =
            !waits ? TextHelp : person?.Gender == Male ? TextHelpHim : TextHelpHer;
        ClaimButton.Node.Active = task.State == TaskDone;
        Claimed.Active = task.IsClaim;
    }

    protected override void OnCreated()
    {
        HelpButton.Clicked.Add(ClickBtn);
        ClaimButton.Clicked.Add(ClickBtn);
        ReplaceButton.Clicked.Add(AskToReplace);
    }

    protected override void OnDisabled() => Sparks.Active = false;

    private void ClickBtn()
    {
        // Only a task under way leads straight to its help. A waiting or a done one closes the
        // dialog and goes on as a talk.
        if (task is not { TaskID: var id }) return;
        if (task.State == TaskDoing)
        {
            Board.TryHelpTask(id);
            return;
        }
        // The talk, and all that follows a claim, plays on the map.
        GameEntry.UI.CloseUIForm(UIFormType.TownletTaskDialog);
        Board.TryShowTalk(id, TownletPanel.TryUpdateUI);
    }

    private void AskToReplace()
    {
        // The task is captured when the question is asked, so the answer still concerns that one
        // if the card has since been given another.
        if (task is not { } asked) return;
        GameEntry.UI.OpenUIForm(UIFormType.TownletTaskRefreshDialog,
            new TownletTaskRefreshPanelData(0, () => Replace(asked)), isEnQueue: false);
    }

    private void Replace(TownletTaskData old)
    {
        if (!Board.TryGiveUp(old)) return;
        // Switching the node off first makes it start afresh when an earlier replacement has left
        // it on.
        Sparks.Active = false;
        Sparks.Active = true;
        Node.PopIn();
    }
}
