/*
 * Gives callers of experiments, remote values, notifications, sign-in and web pictures something
 * to call, with fixed answers and no work behind them. Nothing is stored or sent. Only two calls
 * have an effect: FBRemoteConfigManager.Init raises its event and UserLoginEngine.Login runs its
 * callback, both before they return.
 */
namespace LumoGame;

/// <summary>Groups of players for experiments.</summary>
[NotBuilt]
public sealed class ABExperimentManager : MonoSingleton<ABExperimentManager>
{
    public void Init() { }

    public string GetGroup(string experiment) => "";

    public bool HasExperiment(string experiment) => false;

    public bool TryEnter(string experiment) => false;

    public int GetLevelStrategyGroup() => 0;

    public void TryEnterLevelStrategy() { }

    public void TryEnterTaskCost() { }

    public int GetTaskCostGroup() => 0;
}

/// <summary>
/// None is -1, so Ref is 0 and each Exp number equals its value. An unset field therefore reads as
/// Ref, not None.
/// </summary>
public enum ExpGroup { None = -1, Ref, Exp_1, Exp_2, Exp_3, Exp_4, Exp_5, Exp_6 }

[NotBuilt]
public sealed class ABTestManager : TSingleton<ABTestManager>
{
    private ABTestManager() { }

    public bool gameSceneStart;

    public ExpGroup LevelModeForTest => ExpGroup.None;

    public bool HasStayTimeBooster() => false;

    /// <summary>
    /// Unlike the other experiments here, this one reports a real group, so callers take their
    /// Exp_1 branch.
    /// </summary>
    public ExpGroup ExtraCoinExp() => ExpGroup.Exp_1;

    public ExpGroup RefillLiveExp() => ExpGroup.None;

    public static bool HasFlyCandy => false;
}

/// <summary>Values that a server may change.</summary>
[NotBuilt]
public sealed class FBRemoteConfigManager : MonoSingleton<FBRemoteConfigManager>
{
    /// <summary>The values have come, or won't.</summary>
    public event Action? FetchCompleted;

    /// <summary>
    /// The event fires inside this call and isn't repeated for late listeners: subscribe before
    /// Init.
    /// </summary>
    public void Init() => FetchCompleted?.Invoke();
}

[NotBuilt]
public sealed class NotificationManager : MonoSingleton<NotificationManager>
{
    public void OnLandPage() { }

    public void CleanNotification() { }
}

[NotBuilt]
public sealed class UserArpManager : Singleton<UserArpManager>
{
    public void CheckRecordArp() { }

    public void RecordArp(double revenue) { }
}

/// <summary>Signs the player in.</summary>
[NotBuilt]
public sealed class UserLoginEngine : MonoSingleton<UserLoginEngine>
{
    public void InitInstance() { }

    /// <summary>
    /// Both numbers are ignored, and the callback, which may be null, hears nothing about success.
    /// </summary>
    public void Login(int type, int sourceType, Action? action) => action?.Invoke();
}

/// <summary>Pictures from the web, kept on disk.</summary>
[NotBuilt]
public static class WebImageManager
{
    public static void Init(int actionLimit) { }

    public static void LateUpdate() { }

    public static void SaveCachedImages() { }
}
