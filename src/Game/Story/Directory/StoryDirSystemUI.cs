namespace LumoGame;

/// <summary>The story's table of contents. Finished chapters are played again from here, and new ones begin.</summary>
public sealed partial class StoryDirSystemUI : GuiForm, IHubPage
{
    private const string TextLocked = "30221";
    private const int FromTab = 1, FromNewStoryTask = 2, TapSound = 2003;

    /// <summary>The list opens at the player's chapter, with so many more before and after it.</summary>
    private const int SeenBeside = 2;

    public Node panel = null!, clickBlockMask = null!;
    public Button CloseButton = null!;

    private Data data = new(FromTab);
    private double openTime;

    /// <summary>The chapter that the list is about: the player's, or the one that she has just paid for.</summary>
    private int reference;

    /// <param name="source">1 from the hub's tab, 2 from a task that begins a new story.</param>
    public sealed record Data(int source, DressUpSectionModel? newStoryTask = null, Action? OnPlayNewStoryClick = null,
        bool ReturnFromStory = false, Action? OnCloseCB = null);

    public MainPageUI.BottomIconIndex Tab => MainPageUI.BottomIconIndex.Story;

    private bool fromLastChapter => data.source == FromNewStoryTask;

    private static StoryLineManager Line => StoryLineManager.Instance;

    /// <summary>Has the list read and its covers put together while the player is still at home, one a frame.</summary>
    public static IEnumerator<Wait> LoadAhead()
    {
        var current = ProxyManager.userProxy.Model.ChapterID;
        GameEntry.Resource.LoadAsset((int)UIFormType.StoryCharacterDirSystemUI, callbacks: null);
        var character = StoryDirSysHelper.GetDefaultSelectedCharacter(current);
        foreach (var row in StoryDirSysHelper.GetAllCharacDirModel(character))
        {
            yield return Wait.Frame;
            var ahead = PositionOf(row.Id) - PositionOf(current);
            if (Math.Abs(ahead) <= SeenBeside) ChapterCovers.PaintAhead(row, locked: ahead > 0);
            else ChapterCovers.Of(row);
        }
    }

    public void OnCloseClick()
    {
        Close(ignoreFade: true);
        if (UIManager.TryGetMainPageUI(out var hub)) hub.SelectBottomIcon(MainPageUI.BottomIconIndex.Home, 1);
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        CloseButton.Clicked.Add(OnCloseClick);
        InitList();
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as Data ?? new Data(FromTab);
        openTime = Node.App.Clock.RealNow;
        panel.Active = true;
        clickBlockMask.Active = false;
        AddEventListener(Constant.Event.StoryDirsytemPanelShow, _ => Run(ComeBack()));
        if (data.source == FromTab) PlayUISound(TapSound);
        var current = ProxyManager.userProxy.Model.ChapterID;
        reference = fromLastChapter ? Line.FindNextId(current) : current;
        var character = StoryDirSysHelper.GetDefaultSelectedCharacter(reference);
        var same = character == StoryDirSysHelper.GetDefaultSelectedCharacter(Line.FindPreId(reference));
        UpdateChapterContent(character, needMoveAnim: fromLastChapter && same, needLockAnim: fromLastChapter && !same);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        chapterRoot.KillTweens();
        if (!isShutdown)
        {
            TLog.catalog_popup_show(data.source, (int)(Node.App.Clock.RealNow - openTime));
            data.OnCloseCB?.Invoke();
        }
        base.OnClose(isShutdown, userData);
    }

    private void OnCoverClick(DRCharacterDirSys row)
    {
        MoveToThisChapter(row, animated: false);
        PlayUISound(TapSound);
        if (PositionOf(row.Id) > PositionOf(reference)) UIManager.ToastLocalized(TextLocked);
    }

    private void OnPlayClick()
    {
        OnCloseClick();
        if (fromLastChapter)
        {
            var tasks = DressUpManager.Instance;
            tasks.RemoveTask(data.newStoryTask);
            tasks.CheckNeedSwitchTaskList(autoShowChangeFinishScene: false, autoEnterStory: false);
            // A chapter with a finish scene would wait for its gift, and begin again with the story of its own.
            tasks.MoveOnToNextChapter();
            tasks.EnterStory();
            tasks.PreloadNextStory();
            data.OnPlayNewStoryClick?.Invoke();
        }
        PlayUISound(TapSound);
        TLog.catalog_popup_click(data.source, "catalog_click_play");
    }

    private void OnReplayClick(DRCharacterDirSys row)
    {
        if (clickBlockMask.Active) return;
        clickBlockMask.Active = true;
        StoryReplay.Begin(row.Id, covered: () => panel.Active = clickBlockMask.Active = false);
    }

    // The replay says goodbye while its last picture is still fading.
    private IEnumerator<Wait> ComeBack()
    {
        yield return Wait.Until(static () => GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>());
        // The hub has been opened anew meanwhile, and so lies on top.
        GameEntry.UI.RefocusUIForm(UIForm!);
        panel.Active = true;
    }
}
