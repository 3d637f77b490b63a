/*
 * Handles the answers at the end of a talk: leave, get help, give the task up or claim its reward.
 * ShowButtons picks the buttons from the state of the task, and each handler works on the task
 * held in data. A claim takes longest: it locks the button, lets the reward play, and only then
 * closes the talk and shows who comes next.
 */
namespace LumoGame;

// What the player can answer, once all is said.
public sealed partial class TownletNpcTalkPanel
{
    private const int ClaimSound = 3019, LandingSound = 3020, AboveMap = 90;
    private const int DiamondCell = (int)MainPageUI.TopBarItemIndex.Diamond;

    public Button closeBtn = null!, helpBtn = null!, giveUpBtn = null!, claimBtn = null!;

    protected override void OnCreated()
    {
        closeBtn.Clicked.Add(Leave);
        helpBtn.Clicked.Add(OnClickHelp);
        giveUpBtn.Clicked.Add(OnClickRefresh);
        claimBtn.Clicked.Add(OnClickReward);
    }

    /// <param name="task">None while somebody speaks.</param>
    private void ShowButtons(TownletTaskData? task)
    {
        // A finished task that is not yet claimed offers only the claim button; an unfinished one
        // offers close, help and give up.
        closeBtn.Node.Active = task is { IsFinished: false } or { IsClaim: true };
        helpBtn.Node.Active = giveUpBtn.Node.Active = task is { IsFinished: false };
        claimBtn.Node.Active = task is { IsFinished: true, IsClaim: false };
        claimBtn.Interactable = true;
        m_taskPanel.Node.Active = task is not null;
        if (task is not null) m_taskPanel.Show(task);
    }

    private void Leave()
    {
        // Read before the form closes, because OnDisabled sets data to null.
        var closed = data?.onCloseAction;
        GameEntry.UI.CloseUIForm(UIFormType.TownletNpcTalkDialog);
        closed?.Invoke();
    }

    private void OnClickHelp()
    {
        if (data?.taskData is not { } task) return;
        // Only the tip for a collect task stays in the town; the others lead away, and nothing may open behind them.
        if (task.TaskBigType == TownletTaskBigType.Collect) Leave();
        else GameEntry.UI.CloseUIForm(UIFormType.TownletNpcTalkDialog);
        Tasks.TryHelpTask(task.TaskID);
    }

    private void OnClickRefresh()
    {
        if (data?.taskData is not { } task) return;
        Leave();
        Tasks.TryGiveUp(task);
    }

    private void OnClickReward()
    {
        if (data is not { } claimed || !claimBtn.Interactable) return;
        // Besides stopping a second claim, this keeps Follow and OnLanguageChanged from opening
        // the talk anew while the reward plays. ShowButtons unlocks it again.
        claimBtn.Interactable = false;
        if (!Tasks.TryGetTaskReward(claimed.taskData.TaskID, out var old, out var next, out var rewards))
        {
            Leave();
            return;
        }
        GameEntry.Sound.PlaySound(ClaimSound);
        var album = DecorationManager.Instance;
        if (album.CheckHaveCardPack(rewards)) album.CheckShowPackReward(rewards, callback: Finish);
        else FlyDiamonds(Finish);

        void Finish()
        {
            UIManager.RefreshTownletEntry();
            // By now the panel may be disabled or hold another talk, which must not be closed.
            // Records compare by content, so only the reference tells this talk from a later one
            // about the same task.
            if (!ReferenceEquals(data, claimed)) return;
            Leave();
            TownletPanel.TryShowNpcChange(old, next, isFinish: true);
        }
    }

    private void FlyDiamonds(Action done)
    {
        UIManager.TryGetMainUITop(DiamondCell, out var cell);
        UIManager.ShowMainUITop(SortingOrders.Above(Node) + AboveMap, DiamondCell);
        EffectMoveManager.ShowDiamondAnimation(m_taskPanel.Reward.Node, cell, consume: false, () =>
        {
            GameEntry.Sound.PlaySound(LandingSound);
            EventManager.Instance.NotifyEvent(Constant.Event.UserDataDiamondChangeNotify);
            UIManager.HideMainUITop(DiamondCell);
            done();
        });
    }
}
