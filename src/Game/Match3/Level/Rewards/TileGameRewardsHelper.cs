namespace LumoGame;

/// <summary>Pays a won level, and remembers what it brought so that the home screen can show it.</summary>
public sealed partial class TileGameRewardsHelper : MonoSingleton<TileGameRewardsHelper>
{
    private const string MilestoneSource = "TileGameReward", NewToolSource = "LevelRewardProcessBar";
    private const string PendingMilestoneKey = "PendingLevelMilestone";

    private readonly Dictionary<int, int> rewardDics = [];

    /// <summary>The milestone that the win has reached.</summary>
    private DRLevelReward? levelReward;

    /// <summary>Diamonds that the player has, but has not seen arrive yet.</summary>
    public int DiamondRewardCount => rewardDics.GetValueOrDefault(Constant.Item.Diamond);

    /// <summary>The gift boxes of the win, and whether they have yet to fly into the mall's button.</summary>
    public int DodOvavGiftRewardCount => rewardDics.GetValueOrDefault(Constant.Item.MergeGiftBox);

    public bool dodOvavGiftPresentationPending { get; set; }

    public void OnEnterGame()
    {
        rewardDics.Clear();
        levelReward = null;
        dodOvavGiftPresentationPending = false;
        LevelEvents.Instance.ForgetShows();
    }

    /// <summary>Grants what the win dialog is going to show, and the milestone.</summary>
    public void GrantWin(LevelSuccessRewardDlgData prize)
    {
        AddReward(Constant.Item.Coin, prize.Coins);
        AddReward(Constant.Item.Diamond, prize.Diamonds);
        GrantMilestone(prize.levelNum);
    }

    private void GrantMilestone(int level)
    {
        GrantPendingMilestone();
        levelReward = LevelRewardProcessManager.Instance.ReachedBy(level);
        if (levelReward is { RewardType: (int)LevelRewardType.NewBooster })
            ItemManager.Instance.GetRewards([ItemOf(levelReward)], NewToolSource);
        if (levelReward is { RewardType: (int)LevelRewardType.Normal }) PrefsUtils.SetInt(PendingMilestoneKey, level);
        else if (levelReward is not null) Novelties.Announce(levelReward);
    }

    /// <summary>
    /// A milestone's gift waits in the store for its popup at home, or for the next start of the game.
    /// </summary>
    public static void GrantPendingMilestone()
    {
        if (LevelRewardProcessManager.Instance.ReachedBy(App.Current.Store.GetInt(PendingMilestoneKey))
            is not { } milestone)
            return;
        PrefsUtils.DeleteKey(PendingMilestoneKey);
        ItemManager.Instance.GetRewards([ItemOf(milestone)], MilestoneSource);
    }

    private static RewardItem ItemOf(DRLevelReward milestone) => new(milestone.RewardItemID, milestone.RewardCount);

    /// <summary>Grants without telling the counters; they catch up when the reward flies in.</summary>
    public void AddReward(int rewardId, int rewardCount, string source = "")
    {
        rewardDics[rewardId] = rewardDics.GetValueOrDefault(rewardId) + rewardCount;
        ItemManager.Instance.GetRewards([new RewardItem(rewardId, rewardCount)], source);
    }
}
