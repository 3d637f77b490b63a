/*
 * Passes questions about the mall's fame to the prosperity topic. Levels and points wait there as
 * pending: a caller asks for them, shows them, and then claims the level or marks the points as
 * shown.
 */
namespace LumoGame;

public sealed partial class DodOvavManager
{
    private MallProsperity Fame => Topics.Prosperity;

    /// <summary>
    /// Reads the record itself and gives 0 as long as there is none.
    /// </summary>
    public int Prosperity => Data?.Prosperity ?? 0;

    public DodOvavProsperitySnapshot GetProsperitySnapshot() => Fame.Look();

    public bool TryGetPendingProsperityLevel([NotNullWhen(true)] out DRDodOvavProsperity? level) =>
        (level = Fame.PendingLevel()) is not null;

    /// <summary>
    /// The out value is filled in either way; false means that it is 0 or less.
    /// </summary>
    public bool TryGetPendingFloorProsperityReward(out int points) => (points = Fame.PendingPoints) > 0;

    /// <summary>They have been shown.</summary>
    public bool ConsumePendingFloorProsperityReward(int points) => Fame.MarkPointsShown(points);

    public List<RewardItem> GetProsperityReward(int level) => MallProsperity.RewardOf(level);

    public bool ClaimPendingProsperityReward(int level, out List<RewardItem> rewards) => Fame.Claim(level, out rewards);

    public DRDodOvavProsperity? GetProsperityConfigByLevel(int level) => MallProsperity.LevelRow(level);

    public bool HasShownProsperityTips => Fame.HasShownTips;

    public void MarkProsperityTipsShown() => Fame.MarkTipsShown();
}
