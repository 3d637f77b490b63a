namespace LumoGame;

/// <summary>Builds the launch scene, and begins.</summary>
public static class GameStart
{
    /// <summary>The drawing that stands for the game on a desktop.</summary>
    public const string Icon = "art/parts/heart";

    /// <summary>The curtain's, seen until the launch page is drawn.</summary>
    public static readonly Color Ground = Color.Parse("#7034BC");

    public const string MainCanvasName = "MainCanvas-375*812";

    /// <summary>
    /// The whole game, from the launch page on, in the running app. Only in an updatable mode do downloaded packs
    /// count.
    /// </summary>
    public static void Run(ResourceMode mode = ResourceMode.Package)
    {
        App.Current.Clock.Recall(App.Current.Store);
        App.Current.Words.Facts = RuleFacts.Tell;
        // A level brings cameras of its own for its layers.
        new Node("Main Camera").Add<Camera>().Sees =
            Layers.Mask(Layers.Default, Layers.UI, Layers.BaseUI, Layers.Merge);
        var entry = new Node("GameEntry");
        entry.Add<FileLogHelper>();
        entry.Add<ExceptionLogger>();
        entry.Add<GameEntry>();
        BuildInterface();
        foreach (var group in SoundGroups.All) GameEntry.Sound.AddSoundGroup(group);
        InterfaceSounds.CreateInstance();
        LoadFailures.CreateInstance();
        GameStartTimerLogger.CreateInstance();
        GameEntry.Base.ResourceMode = mode;
        GameEntry.Resource.AddReader(".json", ChapterReader.Load, ChapterReader.Folder);
        GameEntry.Procedure.Begin<ProcedureLaunch>(
            new ProcedureLaunch(), new ProcedureCheckResources(), new ProcedureUpdateResources(),
            new ProcedureInitResource(), new ProcedurePreload(),
            new ProcedureChangeScene(), new ProcedureDressUpScene(), new ProcedureStory(),
            new ProcedureChapterFinishScene());
    }

    /// <summary>
    /// Forgets the player: the game begins again at the launch page, as after a fresh install. The device may be
    /// prepared in between.
    /// </summary>
    /// <param name="welcome">Comes on the launch page, as soon as words and tables are there.</param>
    public static void StartAfresh(Action? prepare = null, Action? welcome = null) => StartAgain(welcome, () =>
    {
        App.Current.Store.DeleteAll();
        prepare?.Invoke();
    });

    /// <summary>
    /// Ends every manager, and begins again at the launch page with what is saved by then, as after a kill: nothing
    /// that was made from the earlier records can outlast them. It happens later in this frame, when the caller is
    /// done.
    /// </summary>
    public static void StartAgain(Action? welcome, Action? prepare = null)
    {
        var (app, mode) = (App.Current, GameEntry.Base.ResourceMode);
        app.Post(() =>
        {
            GameEntry.Sound.StopAllLoadedSounds();
            // The managers go first, since some save themselves as they end.
            app.Clear();
            prepare?.Invoke();
            Run(mode);
            // It lies over what the start itself asks in that moment.
            if (welcome is not null) AppUtility.WhenInitialized(() => app.Post(welcome));
        });
    }

    /// <summary>
    /// One layout alone, in place of the game. Layouts find only components whose assembly is loaded, as this one is
    /// by the call.
    /// </summary>
    public static void Show(string layout)
    {
        App.Current.Words.Facts = RuleFacts.Tell;
        // Widgets load pictures and find words by themselves.
        var managers = new Node("managers");
        managers.Add<EventComponent>();
        managers.Add<ResourceComponent>();
        var words = managers.Add<LocalizationComponent>();
        words.LoadDictionary($"uiText_{words.Language}", false, null);
        App.Current.Templates.Make(layout, new Node("canvas").Add<Canvas>().Node);
    }

    private static void BuildInterface()
    {
        var canvas = new Node(MainCanvasName).Add<Canvas>();
        var root = new Node("UI Form Instances", canvas.Node);
        root.Fill();
        var ui = GameEntry.UI;
        ui.MainCanvases = [canvas];
        ui.InstanceRoots = [root];
        ui.Node.Add<WaitingForms>();
        foreach (var (name, depth) in UIGroups.All) ui.AddUIGroup<GuiGroupHelper>(name, depth);
        LaunchUI.Instance.ShowLanuchBg();
    }
}
