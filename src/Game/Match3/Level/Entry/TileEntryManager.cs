namespace LumoGame;

/// <summary>Shows the match-3 game in place of the home scene, and hands back to the hub afterwards.</summary>
public sealed class TileEntryManager : Component
{
    private const string LevelTemplate = "CandyGame";
    private const int LevelMusic = 1002;
    private const float LookInterval = .2f;

    private static readonly PerGame<TileEntryManager?> instance = new();

    private Node? tileGames;
    private Routine? warmUp;
    private bool inLevel;

    public static TileEntryManager? Instance => instance.Value.OrNone();

    public static bool InTileGame => Instance is { inLevel: true };

    /// <summary>The level object stands ready.</summary>
    public bool IsLoaded => tileGames.Alive();

    /// <summary>False from the return until the hub's popups have had their turn.</summary>
    public bool IsDialogCheckDone { get; set; } = true;

    /// <summary>A double reward that runs out during the level still counts for it.</summary>
    public bool EnterGameWithInDoubleReward { get; private set; }

    protected override void OnStarted()
    {
        if (!Instance.Alive()) instance.Value = this;
        ABResourceLoader.LoadAssetAsync(LevelTemplate, template => Run(CreateAtHome(template)));
    }

    private IEnumerator<Wait> CreateAtHome(Node template)
    {
        while (!GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>()) yield return Wait.Seconds(LookInterval);
        tileGames = template.Copy(null);
        tileGames.Active = false;
        // This frame has opened the home scene.
        yield return Wait.Frame;
        PaintAhead();
    }

    /// <summary>What was painted long ago may have given way to other pictures.</summary>
    public void PaintAhead()
    {
        warmUp?.Stop();
        if (IsLoaded) warmUp = Run(BoardWarmUp.Run(MatchGameScene.Instance));
    }

    protected override void OnDestroyed()
    {
        if (tileGames.Alive()) tileGames.Destroy();
    }

    public void EnterGame()
    {
        if (inLevel) return;
        if (!IsLoaded)
        {
            Log.Error("TileGame prefab not loaded yet!");
            return;
        }
        AdStrategyController.Instance.Check();
        inLevel = true;
        WaitingForms.KeepForHome();
        CloseWhatLedHere();
        TileGameRewardsHelper.Instance.OnEnterGame();
        EnterGameWithInDoubleReward = BoosterHelper.HasDoubleRewardBooster();
        NewPlayerGuideUI.Withdraw();
        if (CameraManager.Instance is { } camera) camera.HideCharacterCamera();
        if (!UIManager.TryGetMainPageUI(out var hub))
        {
            ShowLevel();
            return;
        }
        // A start dialog may have waited until a page was open.
        hub.Tabs.GoHome();
        UIManager.HoldMainBottom(this);
        hub.ShowMainUI(false, true, () =>
        {
            ShowLevel();
            UIManager.ReleaseMainBottom(this);
        });
    }

    // The start dialog may lie over others, of which each has led to the next.
    private static void CloseWhatLedHere()
    {
        foreach (var dialog in GameEntry.UI.GetUIGroup(UIGroups.Dialog)!.Forms.Reverse().ToArray())
            ((GuiForm)dialog.Logic).Close();
    }

    private void ShowLevel()
    {
        Dissolve.Begin();
        tileGames!.Active = true;
        ShowHome(false);
        MatchGameScene.Instance.ReloadScene();
        GameEntry.Sound.PlayMusic(LevelMusic);
        NewPlayerGuideUI.Withdraw();
    }

    public void LeaveGame(bool win)
    {
        Dissolve.Begin();
        inLevel = false;
        MatchGameScene.Instance.HideScene();
        tileGames!.Active = false;
        ShowHome(true);
        if (UIManager.TryGetMainPageUI(out var hub)) ReturnTo(hub, win);
        else
        {
            GameEntry.UI.OpenUIForm(UIFormType.MainPageUI);
            PlayHomeMusic();
        }
        EventManager.Instance.NotifyEvent(Constant.Event.UpdateRoomAudio);
        if (!win) LevelConfigManager.Instance.CatchReloadClone();
    }

    private void ReturnTo(MainPageUI hub, bool win)
    {
        IsDialogCheckDone = false;
        if (win)
        {
            // The counters wait with their old numbers until the rewards have flown in.
            hub.SetCoinEnableUpdateState(false);
            hub.SetFakeDiamond();
            hub.HoldInput(this);
        }
        hub.ResetViewPort();
        hub.ShowMainUI(true, true, () =>
        {
            OnEnterHome(hub, win);
            PlayHomeMusic();
        });
    }

    private void OnEnterHome(MainPageUI hub, bool win)
    {
        hub.WinFormCandyGameScene = win;
        if (!win) hub.BlackToMainWhenGameFail();
        LevelEvents.Instance.ComeHome(win, () =>
        {
            if (win) ShowRewards(hub);
            else HandOver(hub, win);
        });
    }

    private void ShowRewards(MainPageUI hub) => TileGameRewardsHelper.Instance.ShowReward(() =>
    {
        hub.SetCoinEnableUpdateState(true);
        hub.ReleaseInput(this);
        HandOver(hub, win: true);
    });

    private void HandOver(MainPageUI hub, bool win)
    {
        hub.HandleDialogShow(true, win);
        IsDialogCheckDone = true;
        AdManager.Instance.CheckLoadInterAndBannerAd();
    }

    private static void ShowHome(bool show)
    {
        foreach (var character in DressUpHelper.curCharacters.Append(DressUpHelper.undertakeChara))
            if (character.Alive()) character.Node.Active = show;
        HomeBg.ShowBg(show);
    }

    private static void PlayHomeMusic() => GameEntry.Sound.PlayMusic(MainController.CurrentPlayingMusicID);
}
