namespace LumoGame;

[NotBuilt]
public sealed class TownletTaskManager : MonoSingleton<TownletTaskManager>
{
    public void Init() { }

    public bool TryAddTaskProcess(TownletTaskType taskType, int process) => false;

    public Action? TryAddTaskProcessView(TownletTaskType taskType, int process) => null;

    public bool HasTownletTaskRetrain(out TownletMatchGameLevelHelper.MatchGameGoalsType goal, out int amount)
    {
        (goal, amount) = (TownletMatchGameLevelHelper.MatchGameGoalsType.None, 0);
        return false;
    }

    public void CheckActivityTaskOver() { }
}
