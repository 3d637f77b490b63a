namespace LumoGame;

/// <summary>A win keeps the pieces that the level has counted. They are stored as owed until the bar takes them.</summary>
public sealed class CollectLevels : ILevelEvent
{
    public EventTurn Turn => EventTurn.Collect;

    public bool ShowsAlone => true;

    public GainShow? BookWin(WonLevel win)
    {
        var collect = TileCollectManager.Instance;
        collect.RecordWin();
        return collect.IsCollectEnable && win.Collected > 0 ? collect.ShowCollect : null;
    }
}
