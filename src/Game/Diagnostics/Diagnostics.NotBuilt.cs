/*
 * Gives the game's calls to its diagnostics something to land on: the methods have empty bodies,
 * and the questions answer false. Callers need no checks of their own around them.
 */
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

    public static void AddRecordName(string recordName, string value = "") { }

    public static void RemoveRecordName(string recordName) { }

    /// <summary>
    /// Nothing is kept, so this is false even right after AddRecordName was given the same name.
    /// </summary>
    public static bool ContainRecordName(string recordName) => false;
}

/// <summary>Measures how evenly frames come.</summary>
[NotBuilt]
public sealed class FPSRecordManager : MonoSingleton<FPSRecordManager>
{
    /// <summary>
    /// The number is written out, so Match is 2 without a member before it.
    /// </summary>
    public enum RecordType { Match = 2 }

    public void BeginRecord(RecordType recordType) { }

    public void EndRecord(RecordType recordType, params object[] args) { }
}

/// <summary>The developer's console.</summary>
[NotBuilt]
public sealed class DebugDialog : GuiForm
{
    public static bool UITesting => false;

    public static void AddDebug(string cmd, Action<string> action, string group = "") { }
}
