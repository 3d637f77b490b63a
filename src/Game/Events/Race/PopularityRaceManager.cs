namespace LumoGame;

[NotBuilt]
public sealed class PopularityRaceManager : MonoSingleton<PopularityRaceManager>
{
    public bool IsRacing => false;

    public bool IsEnd => false;

    public void LevelSucceed() { }

    public void AddRobotNeedTime(int seconds) { }
}
