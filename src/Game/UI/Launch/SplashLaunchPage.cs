/*
 * Fills a loading bar at startup and then lets the player in, by itself or through the play
 * button. Given a preload, OnInit starts it, OnUpdate moves the bar until it is full, and
 * ShowContent then picks between AutoEnter and the button. Opened without user data, the page
 * skips the bar, shows the button at once and leads to the story scene. Accepted consent can press
 * play too, so the entered flag, cleared at each opening, lets just one of these routes through.
 */
using System.Globalization;

namespace LumoGame;

/// <summary>What the player sees while the game loads, and the way in.</summary>
public sealed partial class SplashLaunchPage : GuiForm
{
    /// <summary>
    /// The bar counts as full from .99 on, so the launch does not depend on a tween landing on
    /// exactly 1.
    /// </summary>
    private const float Full = .99f, FirstStep = .01f, Step = .1f, StepTime = .3f, PulseTime = 1.4f, PulseScale = .9f,
        ArrivalScale = .6f, LookAgain = .1f;

    public SewnBar m_Process = null!;
    public Node loadingPart = null!;

    /// <summary>Shown at the first launch: play, sign-in and the agreement.</summary>
    public Node firstLaunch = null!;
    public Button playButton = null!;

    private ProcedurePreload? m_PreLoadState;
    private Tween? motion;
    private bool m_IsLaunching, directSwitchStory, waitForAutoEnter, ending, entered;
    /// <summary>
    /// Share of BarByTime that has passed; it runs on whatever the bar does, and may be ahead of it
    /// or behind.
    /// </summary>
    private float curtotalvalue;

    private float Progress { get => m_Process.Value; set => m_Process.Value = value; }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        BindButtons();
        ShowTexts();
        // Without a preload m_IsLaunching is not set here, and OnUpdate then leaves the bar alone.
        if (userData is not ProcedurePreload preload) return;
        m_PreLoadState = preload;
        Progress = 0;
        loadingPart.Active = true;
        firstLaunch.Active = false;
        _ = Node.App.Sprites.Prepare(firstLaunch);
        preload.BeginGame();
        m_IsLaunching = true;
        TLog.loading_page_enter();
        AdHelper.RecoardIfHasPersistence();
        AdHelper.RecoardIfHasPersistenceClose();
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        AddEventListener(Constant.Event.UMPAccept, OnUMPAccept);
        entered = waitForAutoEnter = false;
        if (userData is not null) return;
        directSwitchStory = true;
        ShowContent();
        LaunchUI.Instance.ShowLanuchBg();
    }

    protected override void OnUpdate(float elapseSeconds, float realElapseSeconds)
    {
        base.OnUpdate(elapseSeconds, realElapseSeconds);
        if (!m_IsLaunching) return;
        if (m_PreLoadState is { IsFirstSceneReady: true })
        {
            // Asked for once: a new tween in each frame would kill the one before it and start its
            // time again.
            if (!ending) MoveBar(1, StartUpTimes.Now.BarToEnd);
            ending = true;
        }
        else CreepOn(elapseSeconds);
        if (Progress < Full) return;
        m_IsLaunching = false;
        // A tween still running could write its own value over the 1.
        motion?.Kill();
        Progress = 1;
        ShowContent();
    }

    /// <summary>Moves on in steps with the time, so that the bar never seems to stand.</summary>
    private void CreepOn(float elapse)
    {
        curtotalvalue += elapse / StartUpTimes.Now.BarByTime;
        // The next step waits until time has overtaken the bar and the last step has ended.
        if (curtotalvalue <= Progress || motion is { Alive: true }) return;
        // The stops are .01, .11, .21 and so on: at .25 the floor of 2.4 is 2, which gives .31.
        // Past .91 the sum is 1.01, hence the cap; time alone can thus fill the bar.
        var next = FirstStep + Step * (MathF.Floor((curtotalvalue - FirstStep) / Step) + 1);
        MoveBar(Math.Min(1, next), StepTime);
    }

    private Tween MoveBar(float to, float seconds)
    {
        motion?.Kill();
        return motion = Motion.To(() => Progress, p => Progress = p, to, seconds).OwnedBy(Node);
    }

    private void ShowContent()
    {
        Log.Info("The player may enter.");
        UserLoginEngine.Instance.InitInstance();
        loadingPart.Active = false;
        // AutoEnter and EnterStory both store this flag, so a later launch with a preload goes in
        // without a press.
        var known = GameEntry.Setting.GetBool(Constant.Setting.EULA);
        // Without the preload behind it the page has nobody to tell, so the player always presses play.
        if (known && !directSwitchStory)
        {
            firstLaunch.Active = false;
            AutoEnter();
            if (PrefsUtils.GetString(Constant.Setting.ActivateVersion).Length == 0)
                PrefsUtils.SetString(Constant.Setting.ActivateVersion, "1.0.0");
            TLog.loading_page_show(2);
        }
        else
        {
            // Once consent has come, DelayAutoTapToPlay is waiting to press play, so the button
            // stays hidden.
            if (!waitForAutoEnter)
            {
                firstLaunch.Active = true;
                Pulse();
            }
            PrefsUtils.SetString(Constant.Setting.ActivateVersion, App.Current.Version);
            UserLTManager.Instance.RecordActivateTime();
            TLog.loading_page_show(1);
        }
        ShowTexts();
        TLog.language_record("default_set");
    }

    private void Pulse()
    {
        var button = playButton.Node;
        // An earlier pulse loops on and would fight the new one over the same scale.
        button.KillTweens();
        button.Scale = ArrivalScale;
        button.ScaleTo(1, StepTime).Ease(Ease.OutBack)
            .OnComplete(() => button.ScaleTo(PulseScale, PulseTime).Ease(Ease.InOutSine)
                .Loop(-1, LoopMode.BackAndForth));
    }

    private void AutoEnter()
    {
        if (entered) return;
        entered = true;
        m_PreLoadState?.LaunchFinish();
        GameEntry.Setting.SetBool(Constant.Setting.EULA, true);
        GameEntry.Setting.Save();
        EventManager.Instance.NotifyEvent(Constant.Event.ApplicationStart);
        UserArpManager.Instance.CheckRecordArp();
    }

    public void OnPlayButton()
    {
        if (entered) return;
        GameEntry.Setting.SetString("registTime", TimeUtils.GetTimeStamp(true).ToString(CultureInfo.InvariantCulture));
        if (directSwitchStory) EnterStory();
        else AutoEnter();
    }

    private void EnterStory()
    {
        // Set before the fade, so a press during it is ignored; the page closes last, in the
        // callback.
        entered = true;
        GameEntry.Setting.SetBool(Constant.Setting.EULA, true);
        GameEntry.Setting.Save();
        SceneTransition.Instance.PerformBlackTransition(Constant.Config.StoryScene, 0, key =>
        {
            GameEntry.Setting.SetBool(Constant.Setting.MusicMuted, false);
            ((ProcedureBase)GameEntry.Procedure.CurrentProcedure!)
                .SwitchScene(key!, false, false, false, Constant.Config.DressUpScene, -1);
            GameEntry.Sound.SetVolume(SoundGroups.Tunes, 1);
            playButton.Node.KillTweens();
            LaunchUI.Instance.HideLanuchBg();
            Close(true);
        });
    }

    /// <summary>Consent is given: play is pressed as soon as the bar is full.</summary>
    private void OnUMPAccept(object?[]? args)
    {
        // With a bar that is not full, a player whose flag is stored needs nothing here, as
        // ShowContent enters alone; others are waited for just when privacy options are required.
        if (Progress >= Full) OnPlayButton();
        else if (!GameEntry.Setting.GetBool(Constant.Setting.EULA) && ConsentService.Instance.PrivacyOptionsRequired)
            Run(DelayAutoTapToPlay());
    }

    private IEnumerator<Wait> DelayAutoTapToPlay()
    {
        waitForAutoEnter = true;
        while (Progress < Full) yield return Wait.Seconds(LookAgain);
        OnPlayButton();
    }
}
