using static LumoGame.MainPageUI;

namespace LumoGame;

// The arrow over the tab, which tells of a new place.
public sealed partial class WeeklyCompetitionManager
{
    private const float RiseStays = 3;

    private OwnedTimer? hiding;

    private static RankSpecialHint? Hint => RankEntry.Instance is { } entry ? entry.RankSpecialHint : null;

    public void RefreshLastRank() => record?.Change(data => data.UserLastRank = GetUserRank());

    /// <summary>Shows the place if it has changed; a week that is over has the red dot instead.</summary>
    public void TrySetRedHint(bool autoHide)
    {
        // During a level the hub is hidden, and the news would be lost.
        if (!IsActive || TileEntryManager.InTileGame || Hint is not { } hint) return;
        RemoveRedHint();
        UIManager.SetMainBottomRedHint(BottomIconIndex.Rank, IsOver);
        var rank = GetUserRank();
        if (IsOver || rank == Data.UserLastRank) return;
        hint.SetHint(rank + 1, isUp: rank < Data.UserLastRank);
        RefreshLastRank();
        if (autoHide && hint.IsUp) hiding = After(RiseStays, RemoveRedHint);
    }

    public void RemoveRedHint()
    {
        hiding?.Cancel();
        if (Hint is { } hint) hint.Node.Active = false;
    }

    public void TryRemoveRedHint()
    {
        if (Hint is { IsUp: false }) RemoveRedHint();
    }
}
