namespace LumoGame;

[NotBuilt]
public sealed class UserArpManager : Singleton<UserArpManager>
{
    public void CheckRecordArp() { }

    public void RecordArp(double revenue) { }
}
