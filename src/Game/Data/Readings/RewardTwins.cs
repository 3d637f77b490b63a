namespace LumoGame;

/// <summary>Rewards that have a twin without card packs, for players whose album is not open yet.</summary>
public static class RewardTwins
{
    /// <summary>Floors and things take their twin even where that is blank.</summary>
    public static string RewardFor(this DRDodOvavFloor row, bool hasAlbum) =>
        hasAlbum ? row.CompleteReward : row.CompleteReward2;

    public static string RewardFor(this DRDodOvavOrderReward row, bool hasAlbum) =>
        Choose(row.Reward, row.Reward2, hasAlbum);

    public static string RewardFor(this DRSevenDays row, bool hasAlbum) => Choose(row.Reward, row.Reward2, hasAlbum);

    public static string RewardFor(this DRTotalDays row, bool hasAlbum) => Choose(row.Reward, row.Reward2, hasAlbum);

    public static string ClickRewardFor(this DRBrioMergeItems row, bool hasAlbum) =>
        hasAlbum ? row.ClickReward : row.ClickReward2;

    public static string RecycleRewardFor(this DRBrioMergeItems row, bool hasAlbum) =>
        hasAlbum ? row.RecycleReward : row.RecycleReward2;

    private static string Choose(string plain, string twin, bool hasAlbum) =>
        hasAlbum || string.IsNullOrWhiteSpace(twin) ? plain : twin;
}
