namespace LumoGame;

/// <summary>The developer's console.</summary>
[NotBuilt]
public sealed class DebugDialog : GuiForm
{
    /// <summary>The preference that, at 1, keeps the first guides away.</summary>
    public const string DebugDialogBlockUserGuide = "DebugDialogBlockUserGuide";

    public static bool UITesting => false;

    public static void AddDebug(string cmd, Action<string> action, string group = "") { }
}
