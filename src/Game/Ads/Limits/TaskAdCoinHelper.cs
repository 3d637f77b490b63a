namespace LumoGame;

[NotBuilt]
public sealed class TaskAdCoinHelper : TSingleton<TaskAdCoinHelper>
{
    private TaskAdCoinHelper() { }

    public bool CanInsertAdTaskCell() => false;
}
