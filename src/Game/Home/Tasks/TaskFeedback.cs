namespace LumoGame;

public sealed class TaskFeedbackData
{
    // East Asian scripts have their own.
    private static readonly char[] Colons = [':', '：'];

    /// <summary>In the player's language.</summary>
    public string text = "";

    public Action? closeBlock;

    /// <summary>Who speaks, and in which mood: "oda/happy". Empty for nobody in particular.</summary>
    public string SpriteName = "";

    /// <summary>The one who was dressed speaks, seen live.</summary>
    public bool IsUndertake;

    public static IEnumerable<TaskFeedbackData> LinesOf(DRTasks task) => Enumerable.Range(0, task.TaskFeedBackCount)
        .Where(line => SkinTables.IsNamed(task.GetTaskFeedBackAt(line)))
        .Select(line => Of(task, line));

    public static bool HasFeedback(DRTasks task) => LinesOf(task).Any();

    /// <summary>Shows a task's lines one after the other; without any, what follows them comes at once.</summary>
    public static void Tell(DRTasks task, Action afterwards)
    {
        TaskFeedbackData[] lines = DebugDialog.UITesting ? [] : [.. LinesOf(task)];
        if (lines is [.., var last]) last.closeBlock = afterwards;
        else afterwards();
        foreach (var line in lines) GameEntry.UI.OpenUIForm(UIFormType.TaskFeedBack, line);
    }

    /// <summary>One of a task's lines. A line that begins with a name and a colon is said by that person.</summary>
    public static TaskFeedbackData Of(DRTasks task, int line)
    {
        var (written, id) = (task.GetTaskFeedBackAt(line), task.GetTaskFeedBackLocalIDAt(line));
        var other = GameEntry.DataTable.Rows<DRCharacters>()
            .FirstOrDefault(row => row.IsHuman == 1
                && written.StartsWith($"{row.CharacDirSysName}: ", StringComparison.Ordinal));
        var text = id == -1 ? written : $"{id}".ToLocalizedString();
        return new TaskFeedbackData
        {
            // The portrait beside it says who speaks.
            text = other is null ? text : text[(text.IndexOfAny(Colons) + 1)..].TrimStart(),
            SpriteName = other is not null ? $"{other.CharacDirSysIcon}/neutral"
                : SkinTables.IsNamed(task.FeedBackIcon) ? task.FeedBackIcon : "",
            IsUndertake = task.FeedBackUnderTake && other is null,
        };
    }
}

/// <summary>One line that somebody says about a finished task. A tap anywhere goes on.</summary>
public sealed class TaskFeedback : GuiForm
{
    private const float HiddenAt = -100, ShownAt = 28, SlideTime = .2f;

    public Node ContainView = null!, undertakeIcon = null!;
    public Label ContentLab = null!;
    public Image Icon = null!;
    public Sprite defalutSprite = null!;
    public Button TapArea = null!;

    private TaskFeedbackData viewModel = new();

    public void OnClickClose()
    {
        var afterwards = viewModel.closeBlock;
        Close(ignoreFade: true);
        afterwards?.Invoke();
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        TapArea.Clicked.Add(OnClickClose);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        viewModel = userData as TaskFeedbackData ?? new TaskFeedbackData();
        ContentLab.Text = viewModel.text;
        Icon.Sprite = LookPictures.Find(viewModel.SpriteName) ?? defalutSprite;
        var live = viewModel.IsUndertake && CameraManager.Instance.Alive();
        (undertakeIcon.Active, Icon.Node.Active) = (live, !live);
        if (live) ShowHead(CameraManager.Instance!);
        // The second half of a double tap would take the line away unread.
        Usable = false;
        After((float)Pointer.DoubleClickTime, () => Usable = true);
        ContainView.AnchoredPosition = new Vector2(0, HiddenAt);
        ContainView.MoveYTo(ShownAt, SlideTime, Space.Anchored);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        ContainView.KillTweens();
        if (viewModel.IsUndertake && CameraManager.Instance is { } camera) camera.HideCharacterCamera();
        base.OnClose(isShutdown, userData);
    }

    private void ShowHead(CameraManager camera)
    {
        var (chapter, id) = (DressUpManager.Instance.CurrentConfigModel, DressUpHelper.CurrentCharacterID);
        var second = chapter.UseCustomHeadCameraPos && id != chapter.characterID;
        Vector3 place = second ? chapter.secondCharacterHeadCameraPos
            : chapter.UseCustomHeadCameraPos ? chapter.characterHeadCameraPos
            : ProxyManager.userProxy.GetCharacterById(id)?.CharacterHeadCameraPos ?? Vector3.Zero;
        undertakeIcon.LocalScale = new Vector2(second ? 1 : -1, 1);
        camera.ShowCharacterCamera(place, undertakeIcon);
    }
}
