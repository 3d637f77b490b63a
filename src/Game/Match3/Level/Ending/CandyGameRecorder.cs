namespace LumoGame;

public enum LevelStatus { Won = 1, Lost = 2 }

/// <summary>The numbers of one attempt at a level, reported when it is won or lost.</summary>
public sealed class CandyGameRecorder(int level)
{
    // A level that is given up sooner does not count towards the next full-screen advertisement.
    private const int ValidSeconds = 12;

    private static readonly PerGame<CandyGameRecorder> current =
        new(() => new CandyGameRecorder(PuzzleMatchManager.CurrentLevel));

    public readonly int level = level;
    public readonly DateTime startTime = TimeUtils.Now;
    public int use_step, extra_step_diamond, extra_step_AD, diamond_cost, continue_show;

    /// <summary>Tools and given special pieces that were used, and special pieces that the player made.</summary>
    public int selfBoosterCount, autoBoosterCount;

    public bool useBooster;

    /// <summary>The share of the goals that was reached when moves or time ran out.</summary>
    public float targe_rate;

    public static CandyGameRecorder Current => current.Value;

    public static void Start(int level) => current.Value = new CandyGameRecorder(level);

    /// <summary>After a restart of the game nothing is known of the attempt but its level.</summary>
    public static void LevelRecord(LevelStatus status, bool isRestartApp = false)
    {
        var record = isRestartApp ? new CandyGameRecorder(PuzzleMatchManager.CurrentLevel) : Current;
        var played = isRestartApp ? TimeSpan.Zero : TimeUtils.Now - record.startTime;
        if (status == LevelStatus.Won || played.TotalSeconds >= ValidSeconds)
        {
            InterAdUtils.ConsecutiveValidLevelFailCount = status == LevelStatus.Won
                ? 0
                : InterAdUtils.ConsecutiveValidLevelFailCount + 1;
            InterAdUtils.ValidLevelCount++;
        }
        TLog.level_record(record.level, (int)status, ThreeMatchUtils.GetLevelFailTimes(record.level),
            record.diamond_cost, record.use_step, record.extra_step_diamond, record.extra_step_AD, record.continue_show,
            record.targe_rate,
            (int)played.TotalMilliseconds);
    }
}
