namespace LumoGame;

[NotBuilt]
public sealed class AdStrategyController : MonoSingleton<AdStrategyController>
{
    public void Check() { }

    public void RestoreBaseAdStrategy() { }

    public void TryEnterAdStrategyExperiment(int completedLevel, int chapter) { }

    public void RefreshAdStrategyExperiment() { }
}
