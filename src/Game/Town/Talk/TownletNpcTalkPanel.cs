/*
 * Plays a talk about one task, either inside the map or in a dialog of its own. Open resets the
 * panel, draws the scene and lets Begin replay the earlier parts and choose the next one; the
 * routine Type then adds that part line by line and shows the buttons at the end. The fields data,
 * typing and isSkipAll carry the state between the routine, the input and the buttons. Follow and
 * a change of language go through Open again, so it must be able to start over at any moment.
 */
namespace LumoGame;

/// <summary>The talk by itself, without the map that usually holds it.</summary>
public sealed class TownletNpcTalkDialog : BaseDialog
{
    public TownletNpcTalkPanel Panel = null!;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        if (userData is TownletNpcTalkPanelData data) Panel.Open(data);
        else Close(ignoreFade: true);
    }
}

/// <summary>Somebody asks for a task, waits for it or thanks for it. What was said before stands above.</summary>
public sealed partial class TownletNpcTalkPanel : Component
{
    private const float SpeakerHeight = 218, SpeakerAside = 118, HouseFromTop = 200, PauseTime = .3f;

    private static readonly Vector2 CloseUpSize = new(250, 542);

    public Image CloseUp = null!;
    public Figure Speaker = null!;
    public ScrollView m_talkScrollRect = null!;
    public Node m_leftItemPrefab = null!, m_rightItemPrefab = null!, m_talkTimePrefab = null!;
    public TownTaskFace m_taskPanel = null!;

    private TownletNpcTalkPanelData? data;
    private Typewriter? typing;
    private bool isSkipAll;

    private static TownletTaskManager Tasks => TownletTaskManager.Instance;

    private Node Column => m_talkScrollRect.Content!;

    public bool IsAbout(int taskId) => data?.taskData.TaskID == taskId;

    public void Open(TownletNpcTalkPanelData talk)
    {
        // A task without a row in the table changes nothing, and a talk already on show goes on.
        if (talk.taskData.GetConfig() is not { } row) return;
        GameEntry.Sound.PlaySound(TownletPanel.PopSound);
        // An earlier Type may still be running, and would add its bubbles to the new talk.
        StopRoutines();
        Node.Active = true;
        data = talk;
        typing = null;
        isSkipAll = false;
        Column.DestroyChildren();
        ShowButtons(null);
        ShowScene(talk.taskData);
        Run(Type(Begin(talk.taskData, row), talk.taskData));
    }

    /// <summary>
    /// The speaker's task may have passed into the next season of its event, or have gone with it. One that was just
    /// claimed stays until its reward has flown.
    /// </summary>
    public void Follow()
    {
        // TownletTaskData defines no equality, so Contains looks for this very object. A copy with
        // the same TaskID counts as a new task, and its talk is opened again.
        if (data is not { taskData: var shown } || !claimBtn.Interactable || Tasks.Tasks.Contains(shown)) return;
        if (Tasks.Tasks.FirstOrDefault(task => task.PersonID == shown.PersonID) is { } present)
            Open(data with { taskData = present });
        else Leave();
    }

    protected override void OnEnabled() =>
        EventManager.Instance.AddEventListener(Constant.Event.RefreshSinglePanelLocaization, OnLanguageChanged);

    protected override void OnDisabled()
    {
        EventManager.Instance.RemoveEventListener(Constant.Event.RefreshSinglePanelLocaization, OnLanguageChanged);
        // From here on IsAbout is false, and a reward that lands late finds that its talk is gone.
        data = null;
    }

    protected override void OnUpdate()
    {
        if (!Node.App.Input.PointerPressed) return;
        // One press skips the whole talk, not just the current line: the flag holds until the next
        // Open, and the remaining bubbles appear complete, a frame apart.
        isSkipAll = true;
        if (typing.Alive()) typing.StopTextAnim();
    }

    private void OnLanguageChanged(object?[]? args)
    {
        // The bubbles hold text that was translated when it was parsed, so a new language needs
        // the talk built again.
        if (data is not null && claimBtn.Interactable) Open(data);
    }

    // The house fills one side of the picture, and its owner stands on the other.
    private void ShowScene(TownletTaskData task)
    {
        var plan = TownPlan.Current;
        var house = (plan.Houses.ElementAtOrDefault(task.LocationID) ?? plan.Houses[0]).At;
        var isOnRight = house.X > plan.Size.X / 2;
        // On a plan 1000 wide, a house at X 700 counts as right: the picture starts at 1000 - 250
        // = 750, and the speaker stands at -118. A house on the left gives 0 and 118.
        var corner = new Vector2(isOnRight ? plan.Size.X - CloseUpSize.X : 0, house.Y - HouseFromTop);
        var theme = TownLetBuildingTheme.Of(TownletManager.Instance.Data?.CurrentSkin ?? 0);
        CloseUp.Sprite = theme.CloseUp(new Box(corner, CloseUpSize));
        Speaker.Node.AnchoredPosition =
            Speaker.Node.AnchoredPosition with { X = isOnRight ? -SpeakerAside : SpeakerAside };
        TownPeople.Show(Speaker, task.PersonID, SpeakerHeight, happy: task.IsFinished);
        TownPeople.Greet(Speaker);
    }

    /// <summary>Shows what was said before, notes that the next part is being read, and returns that part.</summary>
    private string[] Begin(TownletTaskData task, DRTownTask row)
    {
        // A finished task replays both earlier parts and types its thanks. An accepted one replays
        // only the first part and types the progress lines. A new one replays nothing and is
        // accepted below.
        if (task.hasReadPreTalk && (task.IsAccess || task.IsFinished))
            Replay(task._ReadPreTalkTime, row.TaskPreMessage);
        if (task.IsFinished)
        {
            if (task.hasReadPostTalk) Replay(task._ReadPostTalkTime, row.TaskProgressMessage);
            AddTime(TimeUtils.Now);
            return row.TaskAfterMessage;
        }
        if (task.IsAccess)
        {
            Tasks.ReadProcessTask(task.TaskID);
            // This is the stamp that Replay puts above the same lines once the task is finished,
            // not the present time.
            AddTime(task._ReadPostTalkTime.dateTime);
            return row.TaskProgressMessage;
        }
        Tasks.AccessTask(task.TaskID);
        AddTime(TimeUtils.Now);
        return row.TaskPreMessage;
    }

    private void Replay(DateContainer time, string[] lines)
    {
        AddTime(time.dateTime);
        foreach (var line in TownletNpcTalkData.Parse(lines)) AddBubble(line).Talk(line, null, hasAnimation: false);
    }

    private IEnumerator<Wait> Type(string[] lines, TownletTaskData task)
    {
        foreach (var line in TownletNpcTalkData.Parse(lines))
        {
            var bubble = AddBubble(line);
            // Set before Talk, whose end action clears it. Were it set afterwards, text that ends
            // at once would leave an old typewriter here.
            typing = bubble.typewriter;
            bubble.Talk(line, () => typing = null, hasAnimation: !isSkipAll);
            ScrollToEnd();
            yield return Wait.While(() => typing.Alive());
            yield return isSkipAll ? Wait.Frame : Wait.Seconds(PauseTime);
        }
        // Open has hidden the buttons, so no answer can be given before the last line is out.
        ShowButtons(task);
        var town = TownletManager.Instance;
        if (!town.TryGetNewPlayerGuide(out var step)) yield break;
        town.FinishNewPlayerGuide(step);
        TownletPanel.TryShowAllNPC();
    }

    private TownletNpcTalkItem AddBubble(TownletNpcTalkData line) => GameEntry.Resource
        .Instantiate(line.OnRight ? m_rightItemPrefab : m_leftItemPrefab, Column).Get<TownletNpcTalkItem>()!;

    private void AddTime(DateTime time) =>
        GameEntry.Resource.Instantiate(m_talkTimePrefab, Column).Find<Label>()!.Text = time.To12HourStr();

    private void ScrollToEnd()
    {
        // The new bubble must be laid out first, or the column would still have its old height.
        // Leftover motion and tweens are stopped so that they don't pull against the move.
        Column.RebuildLayout();
        m_talkScrollRect.StopMotion();
        Column.KillTweens();
        Column.MoveYTo(0, PauseTime, Space.Anchored);
    }
}
