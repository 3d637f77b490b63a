namespace LumoGame;

/// <summary>What the level has gathered for a task of the town.</summary>
public sealed class TownStake : ILevelStake
{
    private static TownletTaskManager Board => TownletTaskManager.Instance;

    public void AddTo(LevelStakes stakes)
    {
        // A wish that was not accepted yet gains nothing from a win.
        if (Board is not { GoalTask.IsAccess: true } || !Board.HasTownletTaskRetrain(out var goal, out _)) return;
        var gathered = stakes.Scene.GetGoalCount(goal);
        if (gathered > 0 && TownletMatchGameLevelHelper.TryGetSpriteFormType(goal, out var icon))
            stakes.AddCell(StakeCell.Town, icon, $"{gathered}");
    }
}
