using System.Diagnostics;

namespace LumoGame;

/// <summary>
/// Shows the launch page, loads what every scene needs, starts the managers, and leads to the first scene.
/// </summary>
public sealed partial class ProcedurePreload : ProcedureBase
{
    private const int LaunchPageId = 10005, LaunchPagePriority = 50, PhoneFrameRate = 45;
    private const string
        LaunchPageAsset = "UILaunchPage#10999",
        DeviceActiveKey = "log_device_active",
        TextRestored = "1099901",
        TextStartedAnew = "1099902",
        TextGoOn = "1099903";

    private bool m_Agree;
    private GuiForm? m_loadingForm;
    private double delaytime;
    private long loadsBegan;

    /// <summary>The late preload has started.</summary>
    public bool HasPreload { get; private set; }

    /// <summary>The player's character has arrived.</summary>
    public bool HasRoleload { get; private set; }

    /// <summary>The player's story has arrived, or is not needed.</summary>
    public bool HasStoryload { get; private set; }

    /// <summary>The records and managers have started.</summary>
    public bool HasActsDataLoaded { get; private set; }

    /// <summary>Real seconds until the late preload.</summary>
    public float WaitLeft => Math.Max(0, StartUpTimes.Now.LatePreload - (float)(App.Current.Clock.RealNow - delaytime));

    public override bool UseNativeDialog => true;

    public override void OnEnter(StateMachine owner)
    {
        base.OnEnter(owner);
        delaytime = App.Current.Clock.RealNow;
        FBRemoteConfigManager.CreateInstance();
        SubscribeLoads(true);
        DebugLogUtils.LogEnalbe = TestConfig.ShowTestButton;
        RecordFirstRun();
        OpenLaunchPage();
        StartServices();
        AppUtility.WhenInitialized(TellRecovery);
        AppUtility.WhenInitialized(static () => SaveWatch.CreateInstance());
        AppUtility.WhenInitialized(PaintAhead);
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

    /// <summary>The wait is used to paint what follows it, so that the home scene comes whole.</summary>
    private static void PaintAhead()
    {
        var app = App.Current;
        if (!app.Sprites.PaintsAhead) return;
        string[] next =
        [
            AssetUtility.GetUIPrefab(SceneTransition.Curtain),
            AssetUtility.GetSceneAsset(nameof(SceneType.DressUpScene)),
            AssetUtility.GetUIPrefab(nameof(UIFormType.MainPageUI)),
        ];
        foreach (var name in next)
            if (app.Templates.Get(name) is { } template) _ = app.Sprites.Prepare(template);
    }

    /// <summary>
    /// It is used as well to read what would hold up the home scene, or the first opening of a dialog.
    /// </summary>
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
        if (!AppUtility.IsAppInitialized)
            Log.Info($"Loads took {Stopwatch.GetElapsedTime(loadsBegan).TotalMilliseconds:0} ms.");
        AppUtility.IsAppInitialized = true;
        if (!HasPreload && WaitLeft == 0) PreloadFirstScene();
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
        else HasStoryload = true;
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
