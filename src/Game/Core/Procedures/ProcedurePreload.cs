using System.Diagnostics;

namespace LumoGame;

/// <summary>
/// Shows the launch page, loads what every scene needs, starts the managers, and leads to the first scene.
/// </summary>
public sealed partial class ProcedurePreload : ProcedureBase
{
    private const double LoadingTime = .05;
    private const int LaunchPageId = 10005, LaunchPagePriority = 50, PhoneFrameRate = 45;
    private const string
        LaunchPageAsset = "UILaunchPage#10999",
        DeviceActiveKey = "log_device_active",
        TextRestored = "1099901",
        TextStartedAnew = "1099902",
        TextGoOn = "1099903";

    private static readonly TimeSpan LongestPainting = TimeSpan.FromSeconds(3);

    private bool m_Agree;
    private GuiForm? m_loadingForm;
    private long loadsBegan;
    private double usualSpareTime;
    private Task painting = Task.CompletedTask;

    /// <summary>What only the first scene needs is on its way.</summary>
    public bool HasPreload { get; private set; }

    /// <summary>The player's character has arrived.</summary>
    public bool HasRoleload { get; private set; }

    /// <summary>The player's story has arrived, or is not needed.</summary>
    public bool HasStoryload { get; private set; }

    /// <summary>The records and managers have started.</summary>
    public bool HasActsDataLoaded { get; private set; }

    /// <summary>The first scene can stand whole as soon as the player enters.</summary>
    public bool IsFirstSceneReady =>
        HasPreload && HasRoleload && HasStoryload && HasActsDataLoaded && painting.IsCompleted;

    public override bool UseNativeDialog => true;

    public override void OnEnter(StateMachine owner)
    {
        base.OnEnter(owner);
        FBRemoteConfigManager.CreateInstance();
        SubscribeLoads(true);
        DebugLogUtils.LogEnalbe = TestConfig.ShowTestButton;
        RecordFirstRun();
        OpenLaunchPage();
        StartServices();
        AppUtility.WhenInitialized(TellRecovery);
        AppUtility.WhenInitialized(static () => SaveWatch.CreateInstance());
        AppUtility.WhenInitialized(ReadAhead);
        GameEntry.Base.FrameRate = PhoneFrameRate;
    }

    private void OpenLaunchPage()
    {
        var page = AssetUtility.GetUIPrefab(LaunchPageAsset);
        if (App.Current.Templates.IsSound(page))
            GameEntry.UI.OpenUIForm(page, UIGroups.Dialog, LaunchPagePriority, false, this, LaunchPageId);
        else
        {
            Log.Error($"Can not load the launch page from '{page}'.");
            LoadFailures.Tell(OpenLaunchPage);
        }
    }

    /// <summary>The home scene comes whole, unless its pictures take too long.</summary>
    private static Task PaintHome()
    {
        var app = App.Current;
        if (!app.Sprites.PaintsAhead) return Task.CompletedTask;
        string[] next =
        [
            AssetUtility.GetUIPrefab(SceneTransition.Curtain),
            AssetUtility.GetSceneAsset(nameof(SceneType.DressUpScene)),
            AssetUtility.GetUIPrefab(nameof(UIFormType.MainPageUI)),
        ];
        foreach (var name in next)
            if (app.Templates.Get(name) is { } template) _ = app.Sprites.Prepare(template);
        return Task.WhenAny(app.Sprites.Hurry(), Task.Delay(LongestPainting));
    }

    /// <summary>Idle frames read what would hold up the home scene, or the first opening of a dialog.</summary>
    private static void ReadAhead()
    {
        if (!App.Current.Sprites.PaintsAhead) return;
        var (resources, templates) = (GameEntry.Resource, App.Current.Templates);
        resources.WhenIdle(static () => DodOvavManager.Instance.IsDodOvavUnlocked());
        resources.WhenIdle(static () => TLog.GetUserAdjustEventConfig());
        resources.WhenIdle(static () => LevelPosition.Of(PuzzleMatchManager.CurrentLevel));
        foreach (var name in templates.All()) resources.WhenIdle(() => templates.Get(name));
    }

    /// <summary>Says what has become of a save that could not be read.</summary>
    private static void TellRecovery()
    {
        var recovery = App.Current.Store.Recovery;
        if (recovery == Recovery.None) return;
        var text = recovery == Recovery.FromBackup ? TextRestored : TextStartedAnew;
        UICommonDialog.Ask(CommonDialogData.Create(text.ToLocalizedString(), TextGoOn.ToLocalizedString(), null));
    }

    private static void RecordFirstRun()
    {
        var setting = GameEntry.Setting;
        if (!setting.GetBool(DeviceActiveKey))
        {
            TLog.device_active();
            setting.SetBool(DeviceActiveKey, true);
            PrefsUtils.SetString(UserStateHelper.FirstVersionKey, App.Current.Version);
        }
        if (setting.GetString(UserProxy.ActiveDayKey).Length == 0)
            setting.SetString(UserProxy.ActiveDayKey, SavedRecord.Write(TimeUtils.Now.Date));
    }

    /// <summary>The launch page stands and the loading may begin.</summary>
    public void BeginGame()
    {
        loadsBegan = Stopwatch.GetTimestamp();
        // Nobody acts yet, so the loads may take more of a frame than later ones.
        var pace = App.Current.Pace;
        usualSpareTime = pace.SpareTime;
        pace.SpareTime = Math.Max(usualSpareTime, LoadingTime);
        m_LoadedFlag.Clear();
        GameEntry.Setting.Save();
        PreloadResources();
    }

    /// <summary>The player has entered.</summary>
    public void LaunchFinish()
    {
        m_Agree = true;
        NativeSample.Instance.recordIfNotificationIsOn();
    }

    public override void OnUpdate(StateMachine owner, float elapse, float realElapse)
    {
        base.OnUpdate(owner, elapse, realElapse);
        if (!HasActsDataLoaded || m_LoadedFlag.ContainsValue(false)) return;
        if (!HasPreload)
        {
            Log.Info($"Loads took {Stopwatch.GetElapsedTime(loadsBegan).TotalMilliseconds:0} ms.");
            App.Current.Pace.SpareTime = usualSpareTime;
            AppUtility.IsAppInitialized = true;
            PreloadFirstScene();
        }
        if (m_Agree) EnterFirstScene();
    }

    private void PreloadFirstScene()
    {
        HasPreload = true;
        var model = ProxyManager.userProxy.Model;
        var chapter = Math.Max(1, model.ChapterID);
        if (!PrefabPoolManager.Instance.PreloadCharacData(chapter, LoadCallbacks.Either(() => HasRoleload = true)))
            HasRoleload = true;
        if (model.status == UserModel.Status.Story && StoryLineManager.GetStoryPart(chapter) is { } part)
            GameEntry.Resource.LoadAsset(AssetUtility.GetAsset(part.StoryAssetsPath),
                new LoadCallbacks((_, story, _, _) => OnStoryLoaded(story), (_, _, _, _) => HasStoryload = true));
        else
        {
            HasStoryload = true;
            painting = PaintHome();
        }
    }

    // Its opening is painted while the player still looks at the launch page.
    private void OnStoryLoaded(object story)
    {
        HasStoryload = true;
        if (story is StoryPart { scenes: [var first, ..] }) StoryRehearsal.PrepareOpening(first);
    }

    private void EnterFirstScene()
    {
        m_Agree = false;
        var scene = DressUpManager.FirstScene;
        if (scene == Constant.Config.DressUpScene)
            SwitchScene(scene, false, false, false, Constant.Config.DressUpScene, -1);
        else
            SceneTransition.Instance.PerformBlackTransition(scene, 0,
                key => SwitchScene(key!, false, false, false, Constant.Config.DressUpScene, -1));
    }

    public override void OnLeave(StateMachine owner, bool isShutdown)
    {
        SubscribeLoads(false);
        m_Agree = false;
        if (!isShutdown && m_loadingForm.Alive()) GameEntry.UI.CloseUIForm(m_loadingForm);
        base.OnLeave(owner, isShutdown);
        if (!isShutdown) IAPManager.Instance.Run(IAPManager.Instance._Initialize());
    }
}
