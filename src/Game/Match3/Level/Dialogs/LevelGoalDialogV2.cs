/*
 * Prepares the player for a level and then starts it. OnOpen updates the restart count, fills in
 * goals, boosters, badges and the advertisement offer, and last starts the guides that are due.
 * The play button, the advertisement and the detail dialog of the win streak all lead to Play,
 * which takes the selected boosters along, closes the dialog and runs playAction. The handlers
 * rely on data, which OnOpen sets.
 */
using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <param name="source">Who has sent the player here.</param>
public sealed record LevelGoalDialogData(int levelNum, string source, Action playAction, Action? closeAction = null)
{
    public const string Restart = "restart", Next = "next";
}

/// <summary>Shows a level's goals, lets the player choose boosters for it, and starts it.</summary>
public sealed class LevelGoalDialogV2 : BaseLevelGoalDialog
{
    private const string TextLevel = "30317", TextPlay = "30099", TextTryAgain = "30316", TextStep5 = "1000205";
    private const string TextFreeGo = "30098";
    private const float PlayGuideDelay = .3f, AfterGuideDelay = .2f, BoosterGuideDelay = .5f, GoalsDelay = .15f,
        GoalInterval = .07f;

    public LevelSkin skin = null!;
    public Label title = null!, playText = null!;
    public Node goals = null!, clock = null!;

    /// <summary>The purse, for a player who goes straight on from a level.</summary>
    public Node coinDiamondBar = null!;

    public GoalUiElement goalPrefab = null!;
    public BoardBoosterBtn[] boosters = [];
    public Button playButton = null!, closeButton = null!;
    public PriceButton adButton = null!;
    public TimedBoosterBadge step5Badge = null!, doubleRewardBadge = null!;
    public DoubleRewardTips doubleRewardTips = null!;
    public SuccessProgress SuccesProgress = null!;

    private LevelGoalDialogData data = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        playButton.Clicked.Add(OnPlayButtonPressed);
        closeButton.Clicked.Add(OnCloseButtonPressed);
        step5Badge.button.Clicked.Add(() => UIManager.ToastLocalized(TextStep5));
        doubleRewardBadge.button.Clicked.Add(doubleRewardTips.Show);
        SuccesProgress.button.Clicked.Add(ClickConsecutiveSuccessDetailArea);
    }

    protected override void OnOpen(object? userData)
    {
        // Runs ahead of the booster refresh further down, so that the buttons show the state it
        // leaves behind.
        BoosterHelper.AutoAddNewUserBoardBooster();
        base.OnOpen(userData);
        data = (LevelGoalDialogData)userData!;
        var again = data.source == LevelGoalDialogData.Restart;
        var progress = PuzzleMatchManager.instance;
        // Counts restarts in a row: two restarts after a fresh opening give 2, and any other
        // source sets it back to 0.
        progress.levelGoalRestartCnt = again ? progress.levelGoalRestartCnt + 1 : 0;
        playText.TextKey = again ? TextTryAgain : TextPlay;
        coinDiamondBar.Active = data.source == LevelGoalDialogData.Next;
        if (again) EventManager.Instance.NotifyEvent(Constant.Event.RefreshGameBG);

        // Must come before the lines for step5Badge, because they read clock.Active, which is set
        // in here.
        ShowLevel(LevelConfigManager.Instance.LoadCandyLevelConfig(data.levelNum));
        foreach (var booster in boosters) booster.RefreshStatus();
        SuccesProgress.RefreshUI();
        step5Badge.Refresh();
        // Against the clock there are no moves to add to.
        step5Badge.Node.Active &= !clock.Active;
        doubleRewardBadge.Refresh();
        doubleRewardTips.Node.Active = false;
        OfferHelp();
        TLog.game_entrance(data.source, "show", $"{data.levelNum}");
        StartGuides();
        if (TileEntryManager.Instance is { } entry) entry.PaintAhead();
    }

    private void ShowLevel(CandyLevel level)
    {
        title.Text = TextLevel.ToLocalizedString(data.levelNum);
        skin.Apply(level.position);
        clock.Active = level.limitType == LimitType.Time;
        // Goals left from an earlier opening go first, or the list would grow each time.
        foreach (var old in goals.FindAll<GoalUiElement>()) old.Node.Destroy();
        foreach (var (index, goal) in level.goals.Index())
        {
            var element = goalPrefab.Node.Copy(goals);
            element.Get<GoalUiElement>()!.Fill(goal, data.levelNum);
            // The goals pop in one after another: the first after .15 s, the second after .22 s,
            // the third after .29 s.
            element.PopIn(GoalsDelay + index * GoalInterval);
        }
    }

    private void OfferHelp()
    {
        adButton.Node.Active = LevelBoosterHelpDialog.IsDue;
        // Play follows the advertisement only while the dialog is still usable.
        // OnPlayButtonPressed clears Usable before its own, perhaps delayed, Play, so the level
        // isn't started a second time from here.
        adButton.AskAd(AdsTuKey.AD_level_free_power, LevelBoosterHelpDialog.GrantBoosters, InOpenForm(() =>
        {
            if (Usable) Play();
        }), TextFreeGo);
    }

    private void StartGuides()
    {
        var user = ProxyManager.userProxy;
        if (user.CheckNewUserGuideStatus(MatchGameEntry2, Dimen1, Dimen2))
            Run(GuiForm.DelayAction(PlayGuideDelay, NewPlayerGuideUI.ShowThreeMatchGuide2));
        if (!BoosterHelper.IsUnlockBoardBooster()) return;
        // Comes before the next check, which looks at the same Dimen2 and Dimen3, so that the
        // booster guide can follow in this same opening.
        if (user.CheckNewUserGuideStatusAtLeast(Completed, Dimen1, Dimen2) || NewPlayerGuideUI.FirstLineBlocked)
            user.CompleteNewUserGuide(BoardBoosterUnlockNotMeet, Dimen2, Dimen3);
        if (user.CheckNewUserGuideStatus(BoardBoosterUnlock, Dimen2, Dimen3))
            Run(GuiForm.DelayAction(BoosterGuideDelay, NewPlayerGuideUI.ShowOutsideBoosterGuide));
    }

    /// <summary>
    /// Usable is cleared first, so that no second press starts the level again during the delay.
    /// </summary>
    private void OnPlayButtonPressed()
    {
        Usable = false;
        if (NewPlayerGuideUI.CloseGuide(MatchGameEntry2, Dimen1, Dimen2))
        {
            // Stops guides that still wait for their delay. It has to stand before Run, or it
            // would cancel the delayed Play as well.
            StopRoutines();
            Run(GuiForm.DelayAction(AfterGuideDelay, Play));
        }
        else Play();
    }

    private void Play()
    {
        // The selection is handed over before playAction, so that the level started there can find
        // it.
        BoosterHelper.TakeAlong(boosters.Where(booster => booster.IsSelected).Select(booster => booster.BoosterType));
        Close();
        data.playAction();
    }

    private void ClickConsecutiveSuccessDetailArea()
    {
        // Passes OnPlayButtonPressed rather than Play, so that starting from the detail dialog
        // also closes an open guide and blocks further presses.
        GameEntry.UI.OpenUIForm(UIFormType.ConsecutiveSucsDetailDialog,
            new ConsecutiveSucsDetailDialogData(OnPlayButtonPressed));
        NewPlayerGuideUI.CloseGuide(CollectTile, Dimen3, Dimen4);
    }

    /// <summary>
    /// The only way to closeAction: Play closes the dialog without it. The action is optional and
    /// may be null.
    /// </summary>
    private void OnCloseButtonPressed()
    {
        Close();
        data.closeAction?.Invoke();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        EventManager.Instance.NotifyEvent(Constant.Event.RefreshGameBG);
    }
}
