/*
 * Takes the beginning and the end of a recording and keeps nothing of either.
 */
namespace LumoGame;

/// <summary>Measures how evenly frames come.</summary>
[NotBuilt]
public sealed class FPSRecordManager : MonoSingleton<FPSRecordManager>
{
    /// <summary>
    /// Match follows Story and so is 2.
    /// </summary>
    public enum RecordType { Story = 1, Match }

    public void BeginRecord(RecordType recordType) { }

    public void EndRecord(RecordType recordType, params object[] args) { }
}
