namespace LumoGame;

// Who leads, and who has arrived.
public sealed partial class PopularityRaceManager
{
    public const int PlayerPosition = 2;

    /// <summary>By lane: ties go to the player, then from the middle outwards.</summary>
    private static readonly IReadOnlyList<int> PositionPriority = [3, 1, 0, 2, 4];

    /// <summary>The player has arrived, or three others have.</summary>
    public bool IsEnd => IsRacing && GetStageNeedLevel() is var goal
        && (Record.PassLevels >= goal || Record.Robots.Count(robot => robot.PassLevels >= goal) >= Cups);

    public List<PopularityRacePlayer> GetSortPlayerList()
    {
        var wins = Math.Min(Record.PassLevels, GetStageNeedLevel());
        var player = new PopularityRacePlayer(PlayerPosition, wins, Record.FinishedIndex, null);
        return
        [
            .. Record.Robots.Select(Entrant).Append(player)
                .OrderBy(static entrant => entrant.FinishedIndex < 0 ? int.MaxValue : entrant.FinishedIndex)
                .ThenByDescending(static entrant => entrant.PassLevel)
                .ThenBy(static entrant => PositionPriority[entrant.Index]),
        ];

        static PopularityRacePlayer Entrant(PopularityRaceRobot robot, int index)
        {
            var lane = index < PlayerPosition ? index : index + 1;
            return new(lane, robot.PassLevels, robot.FinishedIndex, robot);
        }
    }

    /// <summary>Gives those who have reached the goal their places for good.</summary>
    public void RecordWinLevels()
    {
        foreach (var (place, entrant) in GetSortPlayerList().Index())
        {
            if (entrant.FinishedIndex >= 0 || entrant.PassLevel < GetStageNeedLevel()) continue;
            if (entrant.Robot is { } robot) robot.FinishedIndex = place;
            else Record.FinishedIndex = place;
            DirectSave();
        }
    }

    /// <summary>From 0.</summary>
    public int GetPlayerRank()
    {
        RecordWinLevels();
        return GetSortPlayerList().FindIndex(static entrant => !entrant.IsRobot);
    }

    public void GetState(out int Stage, out int Rank)
    {
        Stage = Record.Stage;
        Rank = GetPlayerRank();
    }

    public int GetOldPassLevelInPosition(int index) => index == PlayerPosition
        ? Record.OldPassLevels
        : Record.Robots[index < PlayerPosition ? index : index - 1].OldPassLevels;

    /// <summary>The screen has shown where everybody stands, and goes on from there.</summary>
    public void RecordOldPassLevels()
    {
        Record.OldPassLevels = Record.PassLevels;
        foreach (var robot in Record.Robots) robot.OldPassLevels = robot.PassLevels;
        DirectSave();
    }
}
