namespace LumoGame;

/// <summary>
/// The mall's fame. Each store brings points, and the number of open stores makes the level; a new level pays once.
/// </summary>
public sealed class MallProsperity(DodOvavManager mall) : MallTopic(mall)
{
    private const string RewardSource = "DodOvavProsperity";

    public bool HasShownTips => Data.HasShownProsperityTips;

    public int PendingPoints => Data.PendingFloorProsperityReward;

    private static DataTable<DRDodOvavProsperity> Levels => GameEntry.DataTable.Rows<DRDodOvavProsperity>();

    public static DRDodOvavProsperity? LevelRow(int level) => Levels.FirstOrDefault(row => row.Level == level);

    public static List<RewardItem> RewardOf(int level) => RewardsOf(LevelRow(level)?.Reward);

    /// <summary>
    /// The floors below the first store are open from the start; so are, in a save older than this topic, all below
    /// the present one.
    /// </summary>
    public override bool Ensure()
    {
        if (Data.ProsperityInitialized || FloorRows.Count == 0) return false;
        var open = FloorRows.FromBelow().Where(row => row.FloorLevel < Data.CurrentFloorLevel).ToList();
        Data.CompletedFloorIds = open.ConvertAll(static row => row.Id);
        Data.Prosperity = open.Sum(PointsOf);
        Data.ClaimedProsperityLevel = GetProsperityLevel(open.Count);
        Data.PendingProsperityLevel = 0;
        Data.PendingFloorProsperityReward = 0;
        return Data.ProsperityInitialized = true;
    }

    /// <summary>A store has opened. False if it was open before.</summary>
    public bool TryRegisterCompletedFloor(DRDodOvavFloor floor)
    {
        Ensure();
        if (Data.CompletedFloorIds.Contains(floor.Id)) return false;
        var before = GetProsperityLevel(Data.CompletedFloorIds.Count);
        Data.CompletedFloorIds.Add(floor.Id);
        Data.Prosperity += PointsOf(floor);
        Data.PendingFloorProsperityReward = PointsOf(floor);
        var level = GetProsperityLevel(Data.CompletedFloorIds.Count);
        if (level > before && level > Data.ClaimedProsperityLevel)
            Data.PendingProsperityLevel = Math.Max(Data.PendingProsperityLevel, level);
        Mall.Save();
        if (PointsOf(floor) == 0) Tell(Constant.Event.OnDodOvavProsperityChanged);
        return true;
    }

    /// <summary>While a store's points have not been shown, the mall is as famous as before it.</summary>
    public DodOvavProsperitySnapshot Look()
    {
        var hidden = Math.Max(0, PendingPoints);
        var count = Math.Max(0, Data.CompletedFloorIds.Count - (hidden > 0 ? 1 : 0));
        var reached = Levels.Reached(count);
        var next = Levels.OrderBy(static row => row.Level)
            .FirstOrDefault(row => row.Level > (reached?.Level ?? int.MinValue));
        return new(reached, next, Math.Max(0, Data.Prosperity - hidden), count);
    }

    public DRDodOvavProsperity? PendingLevel() =>
        LevelRow(Data.PendingProsperityLevel) is { } row && row.Level > Data.ClaimedProsperityLevel ? row : null;

    /// <summary>The reception opens before the first visit begins, and its points are shown in it.</summary>
    public bool PrepareReception()
    {
        if (FloorRows.Find(DodOvavManager.ReceptionFloorId) is not { } reception) return false;
        if (!TryRegisterCompletedFloor(reception) && PendingPoints < 1)
            Data.PendingFloorProsperityReward = PointsOf(reception);
        Mall.Save();
        return PendingPoints > 0;
    }

    public bool MarkPointsShown(int points)
    {
        if (points < 1 || points != PendingPoints) return false;
        Data.PendingFloorProsperityReward = 0;
        Mall.Save();
        Tell(Constant.Event.OnDodOvavProsperityChanged);
        return true;
    }

    public bool Claim(int level, out List<RewardItem> rewards)
    {
        rewards = [];
        if (level <= Data.ClaimedProsperityLevel || level != Data.PendingProsperityLevel) return false;
        rewards = RewardOf(level);
        Data.ClaimedProsperityLevel = level;
        Data.PendingProsperityLevel = 0;
        Mall.Save();
        ItemManager.Instance.GetRewards(rewards, RewardSource);
        Tell(Constant.Event.OnDodOvavProsperityChanged);
        return true;
    }

    public void MarkTipsShown()
    {
        Data.HasShownProsperityTips = true;
        Mall.Save();
    }

    private static int PointsOf(DRDodOvavFloor floor) => Math.Max(0, floor.ProsperityReward);

    private static int GetProsperityLevel(int openStores) => Levels.Reached(openStores)?.Level ?? 0;
}
