namespace LumoGame;

/// <summary>Seven days in which every win is a point. The claim of one week's result begins the next.</summary>
public sealed partial class WeeklyCompetitionManager : MonoSingleton<WeeklyCompetitionManager>
{
    /// <summary>The last level before it opens.</summary>
    public const int StartLevel = 42;

    public const int DurationDay = 7;

    public const string WeeklyCompetitionKey = "WeeklyCompetitionKey";

    internal const string Source = "WeeklyCompetition";

    private const string WeeklyCompetitionFirstOpenKey = "WeeklyCompetitionFirstOpenKey";
    private const int RefreshInerval = 180;
    private const int FirstNewStateScore = 88, NextNewStateScoreMin = 130, NextNewStateScoreMax = 200;

    private static readonly IReadOnlyList<string> DReward =
    [
        "3004:1,3:1000,2:1000,106:900,8:1,4:1,6:1,5:1",
        "3003:1,3:500,2:500,8:1,4:1,6:1,5:1",
        "3002:1,2:300,8:1,4:1,6:1,5:1",
    ];

    private readonly WeeklyCompetitionData none = new();
    private Saved<WeeklyCompetitionData>? record;

    /// <summary>The first places, each of which wins a chest.</summary>
    public static int Chests => DReward.Count;

    public RivalModel<DRCompetition> Rivals { get; } =
        new(RefreshInerval, static _ => 1, static (online, isTarget) => !online || isTarget);

    public bool IsFirstOpen
    {
        get => GameEntry.Setting.GetBool(WeeklyCompetitionFirstOpenKey, true);
        set => GameEntry.Setting.SetBool(WeeklyCompetitionFirstOpenKey, value);
    }

    public bool IsActive => Data.IsActive && CanOpenActivity();

    public bool IsOver => Data.IsActive && EndTime <= Now;

    public bool IsNewState => IsActive && Data.NewStateScore != -1 && Data.Score >= Data.NewStateScore;

    public int Score => Data.Score;

    public double SecondsLeft => EndTime - TimeUtils.GetTimeStamp_Double();

    /// <summary>The stamp of the week's end, until the rivals have made their last move.</summary>
    public long? End => Data.IsActive && Data.LastRefreshTime < EndTime ? EndTime : null;

    /// <summary>The stamp at which the rivals play on.</summary>
    public long? NextMove => IsActive && !IsOver ? Rivals.NextMove : null;

    private static long Now => TimeUtils.GetTimeStamp(true);

    private WeeklyCompetitionData Data => record?.Value ?? none;

    private long EndTime => TimeUtils.Midnight(new DateTime(Data.EndDate)) - 1;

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
        // Older records know only when the week began.
        if (Data is { IsActive: true, EndDate: 0 })
            record.Change(static data => data.EndDate = EndDateFrom(TimeUtils.GetDateTime(data.StartTime)));
        Rivals.Resume(Data.LastRefreshTime);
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
        Calendar.Instance.Look();
        GameEntry.UI.OpenUIForm(UIFormType.WeeklyCompetitionDialog);
    }

    public void LevelSucceed()
    {
        if (IsOver) return;
        Rivals.Postpone();
        // Else the time that the win has gained would count as an absence after a restart. The week's end stays due.
        Data.LastRefreshTime = Math.Min(Rivals.LastMove, EndTime - 1);
        AddScore(1);
    }

    public void AddScore(int score) => record?.Change(data => data.Score = Math.Max(0, data.Score + score));

    /// <summary>From 0.</summary>
    public int GetUserRank() => Standings.PlaceOf(Data.Score, Data.Robots) - 1;

    public List<RankingLine> GetRankList() => Standings.Lines(Data.Score, Data.Robots);

    public bool UserHasReward() => GetUserRank() < Chests;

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

    /// <summary>The rivals' next move, or what they have won while the player was gone.</summary>
    public void RobotMove()
    {
        Rivals.Move(Data.Robots, Player, Data.LastRefreshTime, EndTime);
        record?.Change(static data => data.LastRefreshTime = Now);
        if (WeeklyCompetitionPanel.Inst is null) TrySetRedHint(autoHide: false);
    }

    protected override void OnAppPaused(bool paused)
    {
        if (!paused) Rivals.ComeBack();
    }

    private void NextCompetition() => Begin(0, Node.App.Rules.Range(NextNewStateScoreMin, NextNewStateScoreMax));

    private void Begin(int score, int newStateScore)
    {
        record!.Value = new WeeklyCompetitionData
        {
            StartTime = Now,
            EndDate = EndDateFrom(TimeUtils.Now),
            LastRefreshTime = Now,
            IsActive = true,
            Score = score,
            NewStateScore = newStateScore,
            Robots = GenerateRobots(score),
        };
        Rivals.Rest();
        RefreshLastRank();
    }

    private static long EndDateFrom(DateTime start) => start.Date.AddDays(DurationDay).Ticks;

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
        {
            robot.AvatarID = avatars[i];
            robot.NickID = nicks[i];
            robot.language = languages[i];
        }
        return robots;
    }
}
