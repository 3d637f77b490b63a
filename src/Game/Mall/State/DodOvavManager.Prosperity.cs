namespace LumoGame;

public sealed partial class DodOvavManager
{
    public int Prosperity => Data?.Prosperity ?? 0;

    public DodOvavProsperitySnapshot GetProsperitySnapshot() => default;

    public bool TryGetPendingProsperityLevel([NotNullWhen(true)] out DRDodOvavProsperity? level) => (level = null) is not null;

    public bool TryGetPendingFloorProsperityReward(out int points) => (points = 0) > 0;

    public bool ConsumePendingFloorProsperityReward(int points) => false;

    public List<RewardItem> GetProsperityReward(int level) => [];

    public bool ClaimPendingProsperityReward(int level, out List<RewardItem> rewards)
    {
        rewards = [];
        return false;
    }

    public DRDodOvavProsperity? GetProsperityConfigByLevel(int level) => null;

    public void MarkProsperityTipsShown() { }
}
