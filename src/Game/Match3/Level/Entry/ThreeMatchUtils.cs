namespace LumoGame;

/// <summary>The way into a level and back, for everybody who offers one.</summary>
public static class ThreeMatchUtils
{
    private const string FailTimes = "THREE_MATCH_LEVEL_FAIL_TIMES", PlayTimes = "THREE_MATCH_LEVEL_PLAY_TIMES";
    private const int LevelStartSource = 3;

    public static bool HasLife =>
        ProxyManager.userProxy.Model.LiveCount > 0 || EnergyCDManager.Instance.IsInNoConsumeStatus();

    private static int WonLevel => PuzzleMatchManager.CurrentLevel - 1;

    private static int Chapter => ProxyManager.userProxy.Model.ChapterID;

    /// <summary>Opens the start dialog of the current level; without a life, the offer of lives comes first.</summary>
    public static void JumpTosThreeMatch(string source, Action? directClose = null)
    {
        if (TileEntryManager.InTileGame) return;
        if (HasLife) GotoCandySceneOrOpenGoalDialog(source, directClose);
        else OfferLives(new GetLifeDialog.Data
        {
            PlayAction = () => GotoCandySceneOrOpenGoalDialog(source), CloseAction = directClose
        });
    }

    /// <summary>For a dialog whose button leads to the level: what waits at home lets the start go first.</summary>
    public static void LeaveForLevel(string source, Action leave)
    {
        leave();
        JumpTosThreeMatch(source);
    }

    public static void GotoCandySceneOrOpenGoalDialog(string source, Action? directClose = null) =>
        OpenLevelGoalDialog(new LevelGoalDialogData(PuzzleMatchManager.CurrentLevel, source, OnGoalDialogPlayClick,
            directClose));

    public static void OpenLevelGoalDialog(LevelGoalDialogData data) =>
        GameEntry.UI.OpenUIForm(UIFormType.LevelGoalDialog, data);

    public static void OnGoalDialogPlayClick() => PlayWithLife(() =>
    {
        if (TileEntryManager.Instance is { } entry) entry.EnterGame();
    });

    /// <summary>Plays at once, or when the player has got a life from the offer.</summary>
    public static void PlayWithLife(Action play, Action? refused = null)
    {
        if (HasLife) play();
        else OfferLives(new GetLifeDialog.Data
        {
            source_type = LevelStartSource, playAfterWatchAd = true, PlayAction = play, CloseAction = refused
        });
    }

    private static void OfferLives(GetLifeDialog.Data data) =>
        GameEntry.UI.OpenUIForm(UIFormType.RefillLiveDialog, data);

    public static void BackToMain(bool hasFail)
    {
        if (!TileEntryManager.InTileGame) return;
        if (hasFail) PurchaseGuideHelper.Instance.AddBackFrom3MatchCount();
        ATTManager.Instance.AddCanydGameToHomeCount();
        AdManager.Instance.HideBanner();
        if (UIManager.TryGetMainPageUI(out var hub)) hub.WinFromCandyScene = !hasFail;
        TileEntryManager.Instance!.LeaveGame(win: !hasFail);
    }

    /// <summary>The moment between two levels at which a full-screen advertisement may come.</summary>
    public static void CheckShowReturnAd() =>
        InterAdUtils.CheckShowInterAd(WonLevel, Chapter, AdsTuKey.AD_inter_victory_return);

    /// <summary>Has the next one ready by then.</summary>
    public static void CheckLoadReturnAd() =>
        InterAdUtils.CheckInterAdConfig(WonLevel, Chapter, InterAdUtils.LoadDelay);

    public static void OnLevelFail(int level) => PrefsUtils.Count($"{FailTimes}_{level}");

    public static int GetLevelFailTimes(int level) => App.Current.Store.GetInt($"{FailTimes}_{level}");

    public static void OnLevelPlay(int level) => PrefsUtils.Count($"{PlayTimes}_{level}");

    public static int GetLevelPlayTimes(int level) => App.Current.Store.GetInt($"{PlayTimes}_{level}");

    public static void ListRandom<T>(IList<T> list) => App.Current.Rules.Shuffle(list);

    /// <summary>A cloud maker that names no direction spreads in all four.</summary>
    public static List<CloudCreaterDirectionType> GetCloudCreaterCanSpawnDirection(CandyLevelTile? tile)
    {
        var named = (int)((tile as SpecialBlockTile)?.CloudCreaterDirection ?? 0);
        CloudCreaterDirectionType[] all =
            [CloudCreaterDirectionType.Up, CloudCreaterDirectionType.Down, CloudCreaterDirectionType.Left,
                CloudCreaterDirectionType.Right];
        return [.. all.Where(direction => named == 0 || (named & (int)direction) != 0)];
    }
}
