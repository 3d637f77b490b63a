namespace LumoGame;

/// <summary>Seven days in which every win is a point. The claim of one week's result begins the next.</summary>
public sealed partial class WeeklyCompetitionManager : MonoSingleton<WeeklyCompetitionManager>
{
    /// <summary>The last level before it opens.</summary>
    public const int StartLevel = 42;

    public const string WeeklyCompetitionKey = "WeeklyCompetitionKey";

    internal const string Source = "WeeklyCompetition";

    private const string WeeklyCompetitionFirstOpenKey = "WeeklyCompetitionFirstOpenKey";
    private const int DurationDay = 7, RefreshInerval = 180, FirstRefresh = 600;
    private const int FirstNewStateScore = 88, NextNewStateScoreMin = 130, NextNewStateScoreMax = 200;

    private static readonly IReadOnlyList<string> DReward =
    [
        "3004:1,3:1000,2:1000,106:900,8:1,4:1,6:1,5:1",
        "3003:1,3:500,2:500,8:1,4:1,6:1,5:1",
        "3002:1,2:300,8:1,4:1,6:1,5:1",
    ];

    private readonly WeeklyCompetitionData none = new();
    private Saved<WeeklyCompetitionData>? record;
    private int refreshCutDown = FirstRefresh;

    public static RivalModel<DRCompetition> Rivals =>
        new(static _ => 1, static (online, isTarget) => !online || isTarget);

    public bool IsFirstOpen
    {
        get => GameEntry.Setting.GetBool(WeeklyCompetitionFirstOpenKey, true);
        set => GameEntry.Setting.SetBool(WeeklyCompetitionFirstOpenKey, value);
    }

    public bool IsActive => Data.IsActive && CanOpenActivity();

    public bool IsOver => Data.IsActive && EndTime <= TimeUtils.Now;

    public bool IsNewState => IsActive && Data.NewStateScore != -1 && Data.Score >= Data.NewStateScore;

    public int Score => Data.Score;

    public double SecondsLeft => (EndTime - TimeUtils.Now).TotalSeconds;

    private static long Now => TimeUtils.GetTimeStamp(true);

    private WeeklyCompetitionData Data => record?.Value ?? none;

    private DateTime EndTime => TimeUtils.GetDateTime(Data.StartTime).Date.AddDays(DurationDay).AddSeconds(-1);

    private PlayerScore Player => new(Data.Score, IsNewState);

    /// <param name="index">The place, from 0.</param>
    public static List<RewardItem> GetReward(int index)
    {
        var rewards = index < DReward.Count ? ItemManager.String2RewardList(DReward[index]) : [];
        ItemManager.FilterRewards(rewards);
        return rewards;
    }

    public void OnAppStart()
    {
        if (record is not null) return;
        record = new(WeeklyCompetitionKey, isSound: static data => data.IsSound());
        Every(1, Tick);
        if (!Data.IsActive) return;
        refreshCutDown = RefreshInerval;
        MendDate();
        var since = TimeUtils.GetDateTime(Math.Max(Data.LastRefreshTime, Data.StartTime));
        Rivals.MoveOffline(Data.Robots, Player, since, EndTime);
        record.Change(static data => data.LastRefreshTime = Now);
    }

    public bool CanOpenActivity() => record is not null && PuzzleMatchManager.CurrentLevel > StartLevel;

    /// <summary>In the first week everybody begins with the levels that the player has won so far.</summary>
    public bool TryStartCompetition()
    {
        if (!CanOpenActivity() || Data.IsActive) return false;
        var score = PuzzleMatchManager.CurrentLevel - 1;
        Begin(score, score + FirstNewStateScore);
        return true;
    }

    public void OpenDialog()
    {
        TryStartCompetition();
        GameEntry.UI.OpenUIForm(UIFormType.WeeklyCompetitionDialog);
    }

    public void LevelSucceed()
    {
        if (IsOver) return;
        refreshCutDown += RefreshInerval;
        AddScore(1);
    }

    public void AddScore(int score) => record?.Change(data => data.Score = Math.Max(0, data.Score + score));

    /// <summary>From 0.</summary>
    public int GetUserRank() => Standings.PlaceOf(Data.Score, Data.Robots) - 1;

    public List<RankingLine> GetRankList() => Standings.Lines(Data.Score, Data.Robots);

    public bool UserHasReward() => GetUserRank() < DReward.Count;

    /// <summary>
    /// Pays a week that is over and begins the next. Returns what was paid; nothing while the week runs.
    /// </summary>
    public List<RewardItem>? Claim()
    {
        if (!IsOver) return null;
        var rewards = GetReward(GetUserRank());
        ItemManager.Instance.GetRewards(rewards, Source, notify: true);
        NextCompetition();
        return rewards;
    }

    public void RobotMove()
    {
        Rivals.MoveOnline(Data.Robots, Player);
        record?.Change(static data => data.LastRefreshTime = Now);
        if (WeeklyCompetitionPanel.Inst is { } page) page.RefreshRank();
        else TrySetRedHint(autoHide: false);
    }

    private void NextCompetition() => Begin(0, Node.App.Rules.Range(NextNewStateScoreMin, NextNewStateScoreMax));

    private void Begin(int score, int newStateScore)
    {
        record!.Value = new WeeklyCompetitionData
        {
            StartTime = Now,
            LastRefreshTime = Now,
            IsActive = true,
            Score = score,
            NewStateScore = newStateScore,
            Robots = GenerateRobots(score),
        };
        RefreshLastRank();
    }

    private List<WeeklyCompetitionRobot> GenerateRobots(int lead)
    {
        var robots = Rivals.Draw(static row => row.Number, row => new WeeklyCompetitionRobot
        {
            Model = row.Id,
            Score = lead + Node.App.Rules.Range(row.StartMin, row.StartMax + 1),
        });
        var avatars = AvatarAndNickHelper.RandomAvatarIDList(robots.Count, notSameAsUser: true);
        AvatarAndNickHelper.RandomNickIDList(robots.Count, out var languages, out var nicks);
        foreach (var (i, robot) in robots.Index())
            (robot.AvatarID, robot.NickID, robot.language) = (avatars[i], nicks[i], languages[i]);
        return robots;
    }

    /// <summary>A week that a wrong clock began far ahead counts from now.</summary>
    private void MendDate()
    {
        if (Data.StartTime - Now > DurationDay * TimeUtils.DaySeconds)
            record!.Change(static data => data.StartTime = data.LastRefreshTime = Now);
    }

    private void Tick()
    {
        if (!IsActive || --refreshCutDown > 0) return;
        refreshCutDown = RefreshInerval;
        MendDate();
        if (IsOver) TrySetRedHint(autoHide: false);
        else RobotMove();
    }
}
