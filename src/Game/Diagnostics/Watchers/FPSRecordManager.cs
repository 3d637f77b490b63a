namespace LumoGame;

/// <summary>Counts the frames of a story or a level that took much longer than the three before them.</summary>
public sealed class FPSRecordManager : MonoSingleton<FPSRecordManager>
{
    public enum RecordType { None, Story, Match }

    private const int ComparedFrames = 3;
    private const float JankTime = .084f, BigJankTime = .125f;

    private readonly Queue<float> frameTimeQueue = [];
    private RecordType rt;

    public int jank { get; private set; }

    public int bigjank { get; private set; }

    /// <summary>Seconds since the record began.</summary>
    public float recordDiff { get; private set; }

    public void StartRecord(RecordType recordType)
    {
        rt = recordType;
        recordDiff = 0;
        jank = 0;
        bigjank = 0;
    }

    /// <summary>Reports the counts, with the level's number or the chapter's id.</summary>
    public void EndRecord(RecordType recordType, int where)
    {
        if (recordType != rt) return;
        if (rt == RecordType.Match) TLog.record_match_jank(jank, bigjank, recordDiff, where);
        if (rt == RecordType.Story) TLog.record_story_jank(jank, bigjank, recordDiff, where);
    }

    protected override void OnUpdate()
    {
        var seconds = Node.App.Clock.RealDelta;
        if (frameTimeQueue.Count >= ComparedFrames)
        {
            if (seconds >= JankTime && frameTimeQueue.Average() is > 0 and var mean && seconds > 2 * mean)
            {
                if (seconds >= BigJankTime) bigjank++;
                else jank++;
            }
            frameTimeQueue.Dequeue();
        }
        frameTimeQueue.Enqueue(seconds);
        recordDiff += seconds;
    }
}
