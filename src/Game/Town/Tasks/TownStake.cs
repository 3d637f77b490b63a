namespace LumoGame;

/// <summary>What the level has gathered for a task of the town.</summary>
public sealed class TownStake : ILevelStake
{
    public void AddTo(LevelStakes stakes)
    {
        if (!TownletTaskManager.Instance.HasTownletTaskRetrain(out var goal, out _)) return;
        var gathered = stakes.Scene.GetGoalCount(goal);
        if (gathered > 0 && TownletMatchGameLevelHelper.TryGetSpriteFormType(goal, out var icon))
            stakes.AddCell(StakeCell.Town, icon, $"{gathered}");
    }
}
