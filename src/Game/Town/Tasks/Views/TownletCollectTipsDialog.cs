namespace LumoGame;

/// <summary>Tells what a task wants from the levels, and starts the next one.</summary>
[NotBuilt]
public sealed class TownletCollectTipsDialog : BaseDialog
{
    public sealed record TipsData(TownletTaskData Task, Action? OnClikStartCallBack = null);
}
