namespace LumoGame;

[NotBuilt]
public sealed class ABTestManager : TSingleton<ABTestManager>
{
    private ABTestManager() { }

    public bool gameSceneStart;

    public ExpGroup LevelModeForTest => ExpGroup.None;

    public bool HasStayTimeBooster() => false;

    public ExpGroup ExtraCoinExp() => ExpGroup.Exp_1;

    public ExpGroup RefillLiveExp() => ExpGroup.None;

    public static bool HasFlyCandy => false;
}
