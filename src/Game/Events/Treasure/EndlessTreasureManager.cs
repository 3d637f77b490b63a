namespace LumoGame;

[NotBuilt]
public sealed class EndlessTreasureManager : MonoSingleton<EndlessTreasureManager>
{
    public void Init() { }

    public bool CheckDayFirstOpen() => false;

    public bool HasFreeReward() => false;

    public bool CheckDayFinshLevelFirst() => false;
}
