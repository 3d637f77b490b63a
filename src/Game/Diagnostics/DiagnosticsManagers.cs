namespace LumoGame;

[NotBuilt]
public sealed class DeadLoopChecker : MonoSingleton<DeadLoopChecker>
{
    public void Init() { }
}

[NotBuilt]
public static class RecordFailStateHelper
{
    public static void Init() { }
}

/// <summary>The developer's console.</summary>
[NotBuilt]
public sealed class DebugDialog : GuiForm
{
    public static bool UITesting => false;
}

public static class TestConfig
{
    public const string Key = "RT_EnableTestMode";

    /// <summary>The test mode: buttons and lines that players don't see.</summary>
    public static bool ShowTestButton => GameEntry.Setting.GetBool(Key);
}
