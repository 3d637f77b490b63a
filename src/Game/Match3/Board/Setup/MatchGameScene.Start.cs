/*
 * Takes the scene from its creation to a level in play. DelayStartGame clears the screen and runs
 * EnterLevel, which calls InitData; that loads and checks the level, and hands it to
 * ResetLevelData to wipe the last try, build the board and start the game. Only then does the
 * board slide in, so the procedure is already Playing while it moves. A level that can't be loaded
 * leads back to the main screen instead.
 */
using System.Text.Json;

namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private const string TextLevelRefused = "20081";
    /// <summary>
    /// World height of the board's centre; over a banner it sits .2 higher.
    /// </summary>
    private const float BoardHeight = -.6f, BoardHeightOverBanner = -.4f;

    /// <summary>Holds the pools, and so everything on the board.</summary>
    public Node rootObject = null!;

    private BoardGround ground = null!;

    /// <summary>For players that are programs: neither lessons nor tips hold the level up.</summary>
    public bool SkipsLessons { get; set; }

    /// <summary>The board of a level has been built.</summary>
    public event Action? OnGameDataInit;

    protected override void OnCreated()
    {
        Instance = this;
        Node.App.AskBeforeClosing = AskBeforeClosing;
        CommonDefine.SetToken();
        tilePool = new Node("TilePool", rootObject).Add<MatchTilePool>();
        fxPool = new Node("FxPool", rootObject).Add<MatchEffectPool>();
        // Hangs under the tile pool's node, so it moves and scales with the pieces.
        ground = new Node("Ground", tilePool.Node).Add<BoardGround>();
        Node.App.Screen.Resized += AdapterUI;
        StringEventManager.Instance.AddEventListener(EventDefine.UpdateGamePage, UpdateGamePage);
        SoundManager.instance.Prepare();
    }

    protected override void OnDestroyed()
    {
        // Takes back what OnCreated has subscribed; a new subscription there needs its counterpart
        // here.
        Node.App.Screen.Resized -= AdapterUI;
        StringEventManager.Instance.RemoveEventListener(EventDefine.UpdateGamePage, UpdateGamePage);
        ABTestManager.Instance.gameSceneStart = false;
    }

    private void UpdateGamePage(object? sender, object? args) => gameUi.RefreshBoosterButtons();

    /// <summary>Clears the screen; at the end of the next frame the current level is built and slides in.</summary>
    public void DelayStartGame()
    {
        SwitchProcedure(GameProcedure.NoStart);
        EndAttempt();
        // Has to come before Run, or it would stop the new EnterLevel too. It also ends one that
        // is still waiting from an earlier call.
        StopRoutines();
        ParkBoard();
        tilePool.Node.Scale = 1;
        gameUi.HideBeforeEnterAnima();
        topBarUI.HideBeforeEnterAnima();
        Run(EnterLevel());
    }

    private IEnumerable<Wait> EnterLevel()
    {
        // This frame has changed the whole screen.
        yield return Wait.Frame;
        yield return Wait.FrameEnd;
        if (!InitData()) yield break;
        gameUi.ShowEnterAnima();
        topBarUI.ShowEnterAnima();
        Tell(static watcher => watcher.ShowEnterAnima());
        SoundManager.instance.PlaySound("level-start");
        // Waits for the slide to end, so watchers hear of the shown board only once it is in
        // place.
        yield return SlideBoardIn();
        Tell(static watcher => watcher.OnBoardShown());
        StringEventManager.Instance.DispatchEvent(EventDefine.GameSceneActive);
    }

    private bool InitData()
    {
        // Set before loading, because LoadLevel reads the number from this field, for the file and
        // for the log.
        currentSelectLevel = GetLastLevel();
        if (LoadLevel() is not { } loaded)
        {
            GameLeveChecker.Instance.EndLevel();
            ThreeMatchUtils.BackToMain(hasFail: true);
            UIManager.ToastLocalized(TextLevelRefused);
            return false;
        }
        GameLeveChecker.Instance.StartLevel();
        ResetLevelData(loaded);
        FPSRecordManager.Instance.StartRecord(FPSRecordManager.RecordType.Match);
        // Listeners find the board built and the game started.
        OnGameDataInit?.Invoke();
        return true;
    }

    /// <summary>
    /// Both ways to fail, an unreadable level and one that LevelNeeds turns down, end in the same
    /// log entry and null. Exceptions of other kinds pass through to the caller.
    /// </summary>
    private CandyLevel? LoadLevel()
    {
        string? fault;
        try
        {
            var loaded = LevelConfigManager.Instance.LoadCandyLevelConfig(currentSelectLevel);
            if ((fault = LevelNeeds.Fault(loaded)) is null) return loaded;
        }
        catch (Exception e) when (e is IOException or JsonException or NotSupportedException)
        {
            fault = e.Message;
        }
        Log.Error($"Level {currentSelectLevel} can't be played: {fault}");
        return null;
    }

    private void ResetLevelData(CandyLevel loaded)
    {
        // First of all, so that nothing of the last try goes on and nothing of this one is stopped.
        BeginAttempt();
        // ForgetLastTry already counts floors and clouds from the new level, so the field is set
        // before it.
        level = loaded;
        // Has to precede BuildBoard, since it resets the pools that the new pieces are taken from.
        ForgetLastTry();
        BuildBoard(AdManager.Instance.CanShowBanner() ? BoardHeightOverBanner : BoardHeight);
        CalculatePromoteComboWeight();
        UpdateCandySprite();
        Tell(static watcher => watcher.BeginLevel());
        AdapterUI();
        // Switches the warning of few moves off, so it stands before StartGame, which shows it
        // again if the new level begins with so few.
        UpdateTopbarUI();
        gameUi.RefreshBoosterButtons();
        if (!AutoMatchState && !SkipsLessons) Try2GuidePlay();
        StartGame();
        ThreeMatchUtils.OnLevelPlay(currentSelectLevel);
        // Comes last, when the limit is handed out and the procedure is Playing.
        AutoMatch();
    }

    /// <summary>
    /// Clears what outlives a level, because the scene itself is reused. A new field that belongs
    /// to one try needs its reset here or in one of the methods called.
    /// </summary>
    private void ForgetLastTry()
    {
        ClearSuggestedMatch();
        ClearFlag();
        CloseAllPopup(immediately: true);
        gameState.Begin(level);
        currentLimit = 0;
        usePerform = 0;
        realLeftLimit = 0;
        accCheckRegeneratingTime = 0;
        goalCompleted = false;
        guideCompose = false;
        operaType = OperationType.None;
        ResetResolution();
        ResetLevelPlay();
        ResetExtraProps();
        EndHighlightAllObject();
        holidayGift = null;
        // The pools go last, after suggestions, popups and highlights have been ended.
        tilePool.Reset();
        fxPool.Reset();
    }

    private void UpdateTopbarUI()
    {
        gameUi.UpdateTopbar(currentSelectLevel);
        gameUi.ShowLeftMoveEffect(false);
    }
}
