namespace LumoGame;

[NotBuilt]
public sealed class DailyLoginManager : MonoSingleton<DailyLoginManager>
{
    public void Init() { }

    public bool CheckShowDailyLoginDialog() => false;
}
