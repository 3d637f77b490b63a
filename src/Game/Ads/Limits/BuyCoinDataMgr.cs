/*
 * Keeps a saved count of watched advertisements together with the moment it expires. Reads and
 * increments alike go through Current, which first opens a new window if the old one has run out.
 */
namespace LumoGame;

[StandsReady]
public sealed class BuyCoinSaveData
{
    public int watchADCount;
    public DateTime nextUpdateTime;
}

/// <summary>Counts advertisements that were watched for coins, anew in every half hour.</summary>
[StandsReady]
public sealed class BuyCoinDataMgr : TSingleton<BuyCoinDataMgr>
{
    private static readonly TimeSpan updateInterval = TimeSpan.FromMinutes(30);

    private readonly Saved<BuyCoinSaveData> record =
        new("BUYCOIN_SAVE_DATA_KEYS", static () => new() { nextUpdateTime = TimeUtils.Now + updateInterval });

    private BuyCoinDataMgr() { }

    public int WatchADCount => Current().watchADCount;

    public TimeSpan TimeLeft => Current().nextUpdateTime - TimeUtils.Now;

    public void AddWatchADCount() => record.Change(_ => Current().watchADCount++);

    private BuyCoinSaveData Current()
    {
        var overdue = TimeUtils.Now - record.Value.nextUpdateTime;
        if (overdue < TimeSpan.Zero && overdue >= -updateInterval) return record.Value;
        record.Change(data =>
        {
            // Keeps to the half-hour grid: 70 minutes overdue gives 2 + 1 = 3 intervals, so the
            // end moves 90 minutes and lies 20 ahead. After a clock set back it moves backwards
            // likewise.
            data.nextUpdateTime += updateInterval * (Math.Floor(overdue / updateInterval) + 1);
            data.watchADCount = 0;
        });
        return record.Value;
    }
}
