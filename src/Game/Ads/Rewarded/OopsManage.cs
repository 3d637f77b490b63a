namespace LumoGame;

/// <summary>Says sorry after a crash in an advertisement.</summary>
[NotBuilt]
public sealed class OopsManage : MonoSingleton<OopsManage>
{
    public bool CanOpenOops => false;
}
