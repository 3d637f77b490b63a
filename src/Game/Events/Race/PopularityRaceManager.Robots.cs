using static LumoGame.PopularityRaceRobot;

namespace LumoGame;

// The rivals: who they are, and how they climb.
public sealed partial class PopularityRaceManager
{
    /// <summary>Who has spent this much today meets only ordinary robots.</summary>
    public const float CumulativeMin = 4.99f;

    /// <summary>Every robot's level lasts so much longer.</summary>
    public void AddRobotNeedTime(int seconds)
    {
        foreach (var robot in Record.Robots) robot.NeedTime += seconds;
        Save();
    }

    /// <summary>Each robot that is behind the player may jump.</summary>
    internal void CheckRobotsPassLevelAfterSuccess()
    {
        if (!IsRacing || IsEnd) return;
        foreach (var robot in Record.Robots.Where(robot => robot.PassLevels < Record.PassLevels))
            if (Node.App.Rules.Value <= PaceOf(robot.Mode).JumpRate) PassLevel(robot, Now);
        RecordWinLevels();
    }

    private List<PopularityRaceRobot> LoadRobot()
    {
        var modes = DrawField();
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
        var (weak, powerful) =
            Record.Cumulative >= CumulativeMin ? (0, 0) : (row.WeakRobotNum, PreIsFail ? 0 : row.PowerfulRobotNum);
        List<Difficulty> field =
        [
            .. Enumerable.Repeat(Difficulty.Weak, weak),
            .. Enumerable.Repeat(Difficulty.Ordinary, PopularityRaceData.RobotCount - weak - powerful),
            .. Enumerable.Repeat(Difficulty.Powerful, powerful),
        ];
        field.ShuffleSelf();
        return field;
    }

    private void MoveRobotsInTime()
    {
        if (!IsRacing) return;
        var (now, moved) = (Now, false);
        foreach (var robot in Record.Robots)
        {
            // A clock that went back would halt it.
            robot.StartTime = Math.Min(robot.StartTime, now);
            if (!IsDue(robot, now) || (!moved && IsEnd)) continue;
            PassLevel(robot, now);
            moved = true;
        }
        if (!moved) return;
        RecordWinLevels();
        Save();
    }

    /// <summary>Makes up for the time in which the game was closed.</summary>
    private void CheckRobotsPassLevelAllTime()
    {
        foreach (var robot in Record.Robots)
            while (IsDue(robot, Now)) PassLevel(robot, robot.StartTime + robot.NeedTime);
        RecordWinLevels();
    }

    private bool IsDue(PopularityRaceRobot robot, long now) =>
        now >= robot.StartTime + robot.NeedTime && robot.PassLevels < GetStageNeedLevel();

    private void PassLevel(PopularityRaceRobot robot, long at) =>
        (robot.PassLevels, robot.StartTime, robot.NeedTime) = (robot.PassLevels + 1, at, GetRobotNeedTime(robot.Mode));

    private int GetRobotNeedTime(Difficulty mode)
    {
        var (least, below, _) = PaceOf(mode);
        return Node.App.Rules.Range(least, below);
    }

    /// <summary>After some lost races in a row the robots slow down.</summary>
    private (int MinSeconds, int MaxSeconds, float JumpRate) PaceOf(Difficulty mode)
    {
        var row = Row!;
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
