namespace LumoGame;

/// <summary>Measures how evenly frames come.</summary>
[NotBuilt]
public sealed class FPSRecordManager : MonoSingleton<FPSRecordManager>
{
    public enum RecordType { Match = 2 }

    public void BeginRecord(RecordType recordType) { }

    public void EndRecord(RecordType recordType, params object[] args) { }
}
