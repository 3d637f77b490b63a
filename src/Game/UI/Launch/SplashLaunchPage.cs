using System.Globalization;

namespace LumoGame;

/// <summary>What the player sees while the game loads, and the way in.</summary>
public sealed partial class SplashLaunchPage : GuiForm
{
    private const float Full = .99f, FirstStep = .01f, Step = .1f, StepTime = .3f, PulseTime = 1.4f, PulseScale = .9f, LookAgain = .1f;

    /// <summary>The progress bar: the thread, and the needle that sews along it.</summary>
    public Node m_Process = null!, shuazi = null!;
    public Image imgProcess = null!;

    /// <summary>Shown at the first launch, and while nobody has signed in.</summary>
    public Node firstLaunch = null!;
    public Node? noLoginPart;
    public Button playButton = null!;

    private ProcedurePreload? m_PreLoadState;
    private Tween? motion;
    private bool m_IsLaunching, directSwitchStory, waitForAutoEnter, ending;
    private float curtotalvalue;

    /// <summary>The share of the bar that is sewn.</summary>
    private float Progress
    {
        get;
        set
        {
            field = value;
            var (line, thread) = (imgProcess.Node.Parent!, imgProcess.Node);
            thread.Width = thread.Height + (line.Width - thread.Height) * value;
            shuazi.AnchoredPosition = shuazi.AnchoredPosition with { X = thread.Width - thread.Height / 2 };
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        EventManager.Instance.AddEventListener(Constant.Event.UMPAccept, OnUMPAccept);
        BindButtons();
    }

    protected override void OnDestroyed()
    {
        EventManager.Instance.RemoveEventListener(Constant.Event.UMPAccept, OnUMPAccept);
        base.OnDestroyed();
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        ShowTexts();
        if (userData is not ProcedurePreload preload) return;
        m_PreLoadState = preload;
        Progress = 0;
        m_Process.Active = true;
        firstLaunch.Active = false;
        preload.BeginGame();
        m_IsLaunching = true;
        TLog.loading_page_enter();
        AdHelper.RecoardIfHasPersistence();
        AdHelper.RecoardIfHasPersistenceClose();
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        if (userData is not null) return;
        directSwitchStory = true;
        ShowContent();
        LaunchUI.Instance.ShowLanuchBg();
    }

    protected override void OnUpdate(float elapseSeconds, float realElapseSeconds)
    {
        base.OnUpdate(elapseSeconds, realElapseSeconds);
        if (!m_IsLaunching) return;
        if (m_PreLoadState is { HasRoleload: true, HasStoryload: true, HasActsDataLoaded: true })
        {
            if (!ending) MoveBar(1, StartUpTimes.Now.BarToEnd);
            ending = true;
        }
        else CreepOn(elapseSeconds);
        if (Progress < Full) return;
        m_IsLaunching = false;
        motion?.Kill();
        ShowContent();
    }

    /// <summary>Moves on in steps with the time, so that the bar never seems to stand.</summary>
    private void CreepOn(float elapse)
    {
        curtotalvalue += elapse / StartUpTimes.Now.BarByTime;
        if (curtotalvalue <= Progress || motion is { Alive: true }) return;
        var next = FirstStep + Step * (MathF.Floor((curtotalvalue - FirstStep) / Step) + 1);
        MoveBar(Math.Min(1, next), StepTime);
    }

    private void MoveBar(float to, float seconds)
    {
        motion?.Kill();
        motion = Motion.To(() => Progress, p => Progress = p, to, seconds).OwnedBy(Node);
    }

    private void ShowContent()
    {
        UserLoginEngine.Instance.InitInstance();
        m_Process.Active = false;
        var known = GameEntry.Setting.GetBool(Constant.Setting.EULA);
        // Without the preload behind it the page has nobody to tell, so the player always presses play.
        if (known && !directSwitchStory)
        {
            firstLaunch.Active = false;
            AutoEnter();
            if (PrefsUtils.GetString(Constant.Setting.ActivateVersion).Length == 0) PrefsUtils.SetString(Constant.Setting.ActivateVersion, "1.0.0");
            TLog.loading_page_show(2);
        }
        else
        {
            if (!waitForAutoEnter)
            {
                firstLaunch.Active = true;
                Pulse();
            }
            PrefsUtils.SetString(Constant.Setting.ActivateVersion, App.Current.Version);
            UserLTManager.Instance.RecordActivateTime();
            TLog.loading_page_show(1);
        }
        if (noLoginPart.Alive()) noLoginPart.Active = false;
        ShowTexts();
        TLog.language_record("default_set");
    }

    private void Pulse() => playButton.Node.ScaleTo(PulseScale, PulseTime).Loop(-1, LoopMode.BackAndForth);

    private void AutoEnter()
    {
        m_PreLoadState?.LaunchFinish();
        GameEntry.Setting.SetBool(Constant.Setting.EULA, true);
        GameEntry.Setting.Save();
        EventManager.Instance.NotifyEvent(Constant.Event.ApplicationStart);
        UserArpManager.Instance.CheckRecordArp();
    }

    public void OnPlayButton()
    {
        GameEntry.Setting.SetString("registTime", TimeUtils.GetTimeStamp(true).ToString(CultureInfo.InvariantCulture));
        playButton.Interactable = false;
        if (directSwitchStory) EnterStory();
        else AutoEnter();
    }

    private void EnterStory()
    {
        GameEntry.Setting.SetBool(Constant.Setting.EULA, true);
        GameEntry.Setting.Save();
        SceneTransition.Instance.PerformBlackTransition(Constant.Config.StoryScene, 0, key =>
        {
            GameEntry.Setting.SetBool(Constant.Setting.MusicMuted, false);
            ((ProcedureBase)GameEntry.Procedure.CurrentProcedure!).SwitchScene(key!, false, false, false, Constant.Config.DressUpScene, -1);
            GameEntry.Sound.SetVolume("Music", 1);
            playButton.Node.KillTweens();
            LaunchUI.Instance.HideLanuchBg();
            Close(true);
        });
    }

    /// <summary>Consent is given: play is pressed as soon as the bar is full.</summary>
    private void OnUMPAccept(object?[]? args)
    {
        if (Progress >= Full) OnPlayButton();
        else if (!GameEntry.Setting.GetBool(Constant.Setting.EULA) && ConsentService.Instance.PrivacyOptionsRequired) Run(DelayAutoTapToPlay());
    }

    private IEnumerator<Wait> DelayAutoTapToPlay()
    {
        waitForAutoEnter = true;
        while (Progress < Full) yield return Wait.Seconds(LookAgain);
        OnPlayButton();
    }
}
