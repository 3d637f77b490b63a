/*
 * Runs the rivals of a storm: InitRobots draws them when the player joins, and RobotsOnlineRefresh
 * and MoveRobots let them score through the shared rival model. Each move ends in UpdateRank,
 * which stores the player's new place and the time of the last move. Init reads that time back to
 * resume the model.
 */
namespace LumoGame;

public sealed partial class StreakStormManager
{
    private const int RefreshInerval = 300;

    private readonly RivalModel<DRStreakStormRobot> rivals = new(RefreshInerval,
        static row => CalcRobotAddScoreRefresh(row, App.Current.Rules.Value), static (_, _) => false);

    /// <summary>
    /// The target is saved in score units: a first storm has 40 * 100, so the state changes at 4000
    /// gloves.
    /// </summary>
    public bool IsNewState => IsMatching && Data.NewStateScore != -1 && Data.currentScore >= Data.NewStateScore;

    /// <summary>The player and her rivals.</summary>
    public static int People => GameEntry.DataTable.Rows<DRStreakStormRobot>().Sum(static row => row.Number) + 1;

    /// <summary>The stamp at which the rivals play on.</summary>
    public long? NextMove => IsScoring ? rivals.NextMove : null;

    /// <summary>
    /// Turns the saved ticks back into the seconds that the model counts in; UpdateRank does the
    /// reverse.
    /// </summary>
    private long LastMove => TimeUtils.GetTimeStamp(new DateTime(Data.LastRefreshTime), true);

    private PlayerScore Player => new(Data.currentScore, IsNewState);

    /// <summary>The size of a rival's step for a draw between 0 and 1.</summary>
    public static int CalcRobotAddScoreRefresh(DRStreakStormRobot row, float draw)
    {
        // Adds up the shares until they cover the draw. With shares of .5, .3, .1 and .05, a draw
        // of .6 passes .5 but not .8 and gives RateArray[1], which is 5; a draw of .97 passes them
        // all and gives the top rate.
        var sum = 0f;
        for (var index = 0; index < MaxRateIndex; index++)
            if (draw <= (sum += row.GetAddNumAt(index))) return RateArray[index];
        return RateArray[MaxRateIndex];
    }

    public List<RankingLine> GetRankList() => Standings.Lines(Data.currentScore, Data.robotList);

    public void RobotsOnlineRefresh()
    {
        // Also runs after each scored win, once UpdateScore has added the gloves, so the rank
        // compares the new score.
        rivals.MoveOnline(Data.robotList, Player);
        UpdateRank();
    }

    /// <summary>Their next move, or what they have won while the player was gone.</summary>
    public void MoveRobots()
    {
        rivals.Move(Data.robotList, Player, LastMove, Rotation.EndTime);
        UpdateRank();
    }

    protected override void OnAppPaused(bool paused)
    {
        if (!paused) rivals.ComeBack();
    }

    private void InitRobots()
    {
        var robots = Data.robotList =
            rivals.Draw(static row => row.Number, static row => new StreakStormRobot { model = row.Id });
        // Avatars, nicks and languages are matched to the rivals by index, so each list is drawn
        // for the full count.
        var avatars = AvatarAndNickHelper.RandomAvatarIDListForStreakStorm(robots.Count, notSameAsUser: true);
        AvatarAndNickHelper.RandomNickIDListFromStreakStorm(robots.Count, out var languages, out var nicks);
        foreach (var (i, robot) in robots.Index())
        {
            robot.avatarID = avatars[i];
            robot.nickID = nicks[i];
            robot.language = languages[i];
        }
    }

    private void UpdateRank() => record?.Change(data =>
    {
        data.currentRank = Standings.PlaceOf(data.currentScore, data.robotList);
        data.LastRefreshTime = DateTime.UnixEpoch.AddSeconds(rivals.LastMove).Ticks;
    });
}
