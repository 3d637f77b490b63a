namespace LumoGame;

/// <summary>Fortune boost and piggy bank take turns.</summary>
[NotBuilt]
public sealed class FBAndPBManager : MonoSingleton<FBAndPBManager>
{
    public bool Enable => false;

    public void Init() { }

    public void CheckAndSwitchActivity() { }
}
