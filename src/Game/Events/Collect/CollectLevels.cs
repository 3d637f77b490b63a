/*
 * Books a won level's pieces with the collect manager and lets the event's entry show the gain,
 * unless the event is off or the level gathered nothing.
 */
namespace LumoGame;

/// <summary>A win keeps the pieces that the level has counted.</summary>
public sealed class CollectLevels : ILevelEvent
{
    public EventTurn Turn => EventTurn.Collect;

    public Sprite? DoubledGain =>
        TileCollectManager.Instance is { IsCollectEnable: true } collect ? collect.GetCollectProcessIcon() : null;

    public bool ShowsAlone => true;

    public GainShow? BookWin(WonLevel win)
    {
        var collect = TileCollectManager.Instance;
        if (!collect.IsCollectEnable || win.Collected < 1) return null;
        // RecordWin raises collectNum, so the count to start from must be read first.
        var before = collect.Data.collectNum;
        collect.RecordWin(win.Collected * win.Factor);
        if (CollectEntry.Instance is { } waiting) waiting.AwaitsPieces = true;
        return CollectEntry.Show((entry, done) => entry.ShowCollect(win, before, done));
    }
}
