namespace LumoGame;

/// <summary>Groups of players for experiments.</summary>
[NotBuilt]
public sealed class ABExperimentManager : MonoSingleton<ABExperimentManager>
{
    public void Init() { }

    public string GetGroup(string experiment) => "";

    public bool HasExperiment(string experiment) => false;

    public bool TryEnter(string experiment) => false;

    public int GetLevelStrategyGroup() => 0;

    public void TryEnterLevelStrategy() { }

    public void TryEnterTaskCost() { }

    public int GetTaskCostGroup() => 0;
}
