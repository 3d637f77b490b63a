namespace LumoGame;

public sealed partial class StreakStormManager
{
    private const int RefreshInerval = 300;

    private readonly RivalModel<DRStreakStormRobot> rivals = new(
        static row => CalcRobotAddScoreRefresh(row, App.Current.Rules.Value), static (_, _) => false);

    private int refreshCutDown = RefreshInerval;
    private bool wasOverTime;

    public bool IsNewState => IsMatching && Data.NewStateScore != -1 && Data.currentScore >= Data.NewStateScore;

    private PlayerScore Player => new(Data.currentScore, IsNewState);

    /// <summary>The size of a rival's step for a draw between 0 and 1.</summary>
    public static int CalcRobotAddScoreRefresh(DRStreakStormRobot row, float draw)
    {
        var sum = 0f;
        for (var index = 0; index < MaxRateIndex; index++)
            if (draw <= (sum += row.GetAddNumAt(index))) return RateArray[index];
        return RateArray[MaxRateIndex];
    }

    public List<RankingLine> GetRankList() => Standings.Lines(Data.currentScore, Data.robotList);

    public void RobotsOnlineRefresh()
    {
        rivals.MoveOnline(Data.robotList, Player);
        UpdateRank();
    }

    private void RobotsOfflineRefresh()
    {
        var since = new DateTime(Math.Max(Data.LastRefreshTime, Data.startTime));
        rivals.MoveOffline(Data.robotList, Player, since, EndTime);
        UpdateRank();
    }

    private void InitRobots()
    {
        var robots = Data.robotList =
            rivals.Draw(static row => row.Number, static row => new StreakStormRobot { model = row.Id });
        var avatars = AvatarAndNickHelper.RandomAvatarIDListForStreakStorm(robots.Count, notSameAsUser: true);
        AvatarAndNickHelper.RandomNickIDListFromStreakStorm(robots.Count, out var languages, out var nicks);
        foreach (var (i, robot) in robots.Index())
            (robot.avatarID, robot.nickID, robot.language) = (avatars[i], nicks[i], languages[i]);
    }

    private void UpdateRank() => record?.Change(static data =>
    {
        data.currentRank = Standings.PlaceOf(data.currentScore, data.robotList);
        data.LastRefreshTime = TimeUtils.Now.Ticks;
    });

    private void Tick()
    {
        if (wasOverTime != ActivityIsOverTime)
        {
            wasOverTime = !wasOverTime;
            TellEntry();
        }
        if (!IsScoring || --refreshCutDown > 0) return;
        refreshCutDown = RefreshInerval;
        RobotsOnlineRefresh();
        TellEntry();
    }
}
