/*
 * Takes record names but keeps none, so ContainRecordName answers false even for a name just
 * added.
 */
namespace LumoGame;

[NotBuilt]
public static class RecordFailStateHelper
{
    public static void Init() { }

    public static void AddRecordName(string recordName, string value = "") { }

    public static void RemoveRecordName(string recordName) { }

    public static bool ContainRecordName(string recordName) => false;
}
