namespace LumoGame;

/// <summary>Says sorry after a crash in an advertisement.</summary>
[NotBuilt]
public sealed class OopsManage : MonoSingleton<OopsManage>
{
    public bool CanOpenOops() => false;

    public string GetOopsKey() => "";

    public void ResetOopsKey() { }

    public int GetOopsRewardCount() => 0;

    public void ResetOopsRewardCount() { }
}
