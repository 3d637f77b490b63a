namespace LumoGame;

/// <summary>The milestones along the levels: gifts, tools, new pieces and features.</summary>
public sealed class LevelRewardProcessManager : MonoSingleton<LevelRewardProcessManager>
{
    public const int BoardBoostersFeature = 2000, LuckySpinFeature = 2001;

    public static IEnumerable<DRLevelReward> Milestones => GameEntry.DataTable.Rows<DRLevelReward>().Where(IsOffered);

    private static bool IsOffered(DRLevelReward milestone) => (LevelRewardType)milestone.RewardType switch
    {
        LevelRewardType.NewActivity when milestone.RewardItemID == LuckySpinFeature => IAPManager.IAPEnable,
        _ => true,
    };

    public static string PictureNameOfTile(int kind) => $"3TileShow/{kind}";

    public static Sprite? PictureOfTile(int kind) => AssetUtility.LoadSpriteSync(PictureNameOfTile(kind));

    public static Sprite? PictureOfFeature(int feature) => AssetUtility.LoadSpriteSync($"Features/{feature}");

    public DRLevelReward? ReachedBy(int wonLevel) => Milestones.FirstOrDefault(row => row.Level == wonLevel);

    /// <summary>
    /// The milestone that a won level reaches or leads towards, and the level at which the way to it began.
    /// </summary>
    public (DRLevelReward Next, int From)? StretchOf(int wonLevel) =>
        Milestones.FirstOrDefault(row => row.Level >= wonLevel) is { } next
            ? (next, Milestones.LastOrDefault(row => row.Level < wonLevel)?.Level ?? 0)
            : null;

    public DRLevelReward? Following(DRLevelReward milestone) =>
        Milestones.FirstOrDefault(row => row.Level > milestone.Level);

    /// <summary>The first level in which a tool can be used.</summary>
    public int GetBoosterUnlockLevel(BoosterType boosterType)
    {
        var item = BoosterHelper.GetItemIdByBoosterType(boosterType);
        var milestone = Milestones.FirstOrDefault(row =>
            row.RewardType == (int)LevelRewardType.NewBooster && row.RewardItemID == item);
        return 1 + (milestone?.Level ?? 0);
    }
}
