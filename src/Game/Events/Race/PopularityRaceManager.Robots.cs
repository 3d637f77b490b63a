/*
 * Draws the four robots of a race and moves them up, either by the clock or by a chance jump after
 * a win of the player. Each robot carries the start and the length of its present level, and the
 * sum is the stamp at which it passes. Passing a level only changes the robot; the calling methods
 * then fix the places of those who have arrived. The table row of the present stage gives the mix
 * of strengths and their pace, so it must exist before robots are drawn.
 */
using static LumoGame.PopularityRaceRobot;

namespace LumoGame;

// The rivals: who they are, and how they climb.
public sealed partial class PopularityRaceManager
{
    /// <summary>Who has spent this much today meets only ordinary robots.</summary>
    public const float CumulativeMin = 4.99f;

    /// <summary>The stamp at which the next robot has passed its level.</summary>
    public long? NextClimb => IsRacing && !IsEnd ? Climbers.Min(static robot => (long?)robot.ArrivalTime) : null;

    /// <summary>
    /// Robots at the goal drop out, so their old stamps no longer count for the next climb.
    /// </summary>
    private IEnumerable<PopularityRaceRobot> Climbers
    {
        get
        {
            var goal = GetStageNeedLevel();
            return Record.Robots.Where(robot => robot.PassLevels < goal);
        }
    }

    /// <summary>Lets the next robot pass its level, and all that do so in the same second.</summary>
    public void MoveRobotsInTime()
    {
        // The stamp is not compared with the clock here, so the caller has to wait until it is
        // due. It is read once, before the loop, because each climb changes the arrival times.
        if (NextClimb is not { } at) return;
        foreach (var robot in Climbers.Where(robot => robot.ArrivalTime == at)) PassLevel(robot, at);
        RecordWinLevels();
        Save();
    }

    /// <summary>Every robot's level lasts so much longer.</summary>
    public void AddRobotNeedTime(int seconds)
    {
        foreach (var robot in Record.Robots) robot.NeedTime += seconds;
        Save();
    }

    /// <summary>Each robot that is behind the player may jump.</summary>
    internal void CheckRobotsPassLevelAfterSuccess()
    {
        // The player's win is already counted here, so a win that reaches the goal ends the race
        // before a robot can jump.
        if (!IsRacing || IsEnd) return;
        // A jump can draw level but not overtake: with the player at 4, a robot at 3 may reach 4,
        // while one already at 4 is passed over.
        foreach (var robot in Record.Robots.Where(robot => robot.PassLevels < Record.PassLevels))
            if (Node.App.Rules.Value <= PaceOf(robot.Mode).JumpRate) PassLevel(robot, Now);
        RecordWinLevels();
    }

    private List<PopularityRaceRobot> LoadRobot()
    {
        var modes = DrawField();
        // Four robots share out the riders 2 to 5, each used once; 1 stays with the player.
        List<int> riders = [.. Enumerable.Range(2, modes.Count)];
        riders.ShuffleSelf();
        var avatars = AvatarAndNickHelper.RandomAvatarIDList(modes.Count, notSameAsUser: true);
        AvatarAndNickHelper.RandomNickIDList(modes.Count, out var languages, out var nicks);
        return
        [
            .. modes.Select((mode, i) => new PopularityRaceRobot
            {
                AvatarID = avatars[i],
                NickID = nicks[i],
                language = languages[i],
                Mode = mode,
                NeedTime = GetRobotNeedTime(mode),
                StartTime = Now,
                KidID = riders[i],
            }),
        ];
    }

    private List<Difficulty> DrawField()
    {
        var row = Row!;
        // Ordinary robots fill what is left of the four: 1 weak and 1 powerful leave 2. The
        // table's two numbers must not exceed four together, or the count for Enumerable.Repeat
        // turns negative and it throws.
        var (weak, powerful) =
            Record.Cumulative >= CumulativeMin ? (0, 0) : (row.WeakRobotNum, PreIsFail ? 0 : row.PowerfulRobotNum);
        List<Difficulty> field =
        [
            .. Enumerable.Repeat(Difficulty.Weak, weak),
            .. Enumerable.Repeat(Difficulty.Ordinary, PopularityRaceData.RobotCount - weak - powerful),
            .. Enumerable.Repeat(Difficulty.Powerful, powerful),
        ];
        // Lanes follow the order of this list, so unshuffled the weak robots would stand leftmost.
        field.ShuffleSelf();
        return field;
    }

    private void PassLevel(PopularityRaceRobot robot, long at)
    {
        robot.PassLevels++;
        // The next level runs from the given stamp, not from the moment of the call. A robot due
        // at 1060 but moved at 1200 still starts at 1060, so late calls cost it no time and can
        // catch up one by one.
        robot.StartTime = at;
        robot.NeedTime = GetRobotNeedTime(robot.Mode);
    }

    private int GetRobotNeedTime(Difficulty mode)
    {
        var (least, below, _) = PaceOf(mode);
        return Node.App.Rules.Range(least, below);
    }

    /// <summary>After some lost races in a row the robots slow down.</summary>
    private (int MinSeconds, int MaxSeconds, float JumpRate) PaceOf(Difficulty mode)
    {
        var row = Row!;
        // The count of lost races changes only once a race has been cleared, so the robots keep
        // one pace table throughout a race. With a limit of 2, counts of 0 and 1 give the normal
        // pace and 2 the slower one.
        return (mode, Helped: Record.ConsecutiveFailCount >= row.ConsecutiveFailNum) switch
        {
            (Difficulty.Weak, false) => (row.WeakRobotMinSeconds, row.WeakRobotMaxSeconds, row.WeakRobotJumpRate),
            (Difficulty.Weak, true) =>
                (row.TargetWeakRobotMinSeconds, row.TargetWeakRobotMaxSeconds, row.TargetWeakRobotJumpRate),
            (Difficulty.Powerful, false) =>
                (row.PowerfulRobotMinSeconds, row.PowerfulRobotMaxSeconds, row.PowerfulRobotJumpRate),
            (Difficulty.Powerful, true) =>
                (row.TargetPowerfulRobotMinSeconds, row.TargetPowerfulRobotMaxSeconds, row.TargetPowerfulRobotJumpRate),
            (_, false) => (row.OrdinaryRobotMinSeconds, row.OrdinaryRobotMaxSeconds, row.OrdinaryRobotJumpRate),
            (_, true) =>
                (row.TargetOrdinaryRobotMinSeconds, row.TargetOrdinaryRobotMaxSeconds, row.TargetOrdinaryRobotJumpRate),
        };
    }
}
