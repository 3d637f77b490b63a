namespace LumoGame;

[NotBuilt]
public sealed class CharaGroupManager : Singleton<CharaGroupManager>
{
    public void CheckIsNewPlayer() { }
}
