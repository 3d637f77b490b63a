namespace LumoGame;

/// <summary>The developer's console.</summary>
[NotBuilt]
public sealed class DebugDialog : GuiForm
{
    public static bool UITesting => false;

    public static void AddDebug(string cmd, Action<string> action, string group = "") { }
}
