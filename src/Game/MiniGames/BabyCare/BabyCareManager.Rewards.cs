namespace LumoGame;

public sealed partial class BabyCareManager
{
    /// <summary>
    /// Which rewards the invitation shows, and in which order: before the album has opened, and after.
    /// </summary>
    public const string REWARD_LIST_NO_PACK = "6:0,4:0,101:0,3:0,2:0,105:0,9:0,5:0",
        REWARD_LIST_PACK = "6:0,4:0,3:0,2:0,3003:0,3002:0,9:0,5:0";

    private const string RewardSource = "BabyCareStage";

    /// <summary>A new list each time; empty for the finished state.</summary>
    public static List<RewardItem> GetRewardListByStage(int stage) =>
        stage < MAX_STAGE && RowOf(stage) is { Rewards: not "" } row ? ItemManager.String2RewardList(row.Rewards) : [];

    /// <summary>The same without the card packs, for a player who is too early for them.</summary>
    public static List<RewardItem> GetPayableRewards(int stage)
    {
        var rewards = GetRewardListByStage(stage);
        ItemManager.FilterRewards(rewards);
        return rewards;
    }

    public List<RewardItem> GetActivityRewardList() => Data.stages.Aggregate(
        new List<RewardItem>(), (sum, stage) => ItemManager.MergeRewardList(sum, GetRewardListByStage(stage.stage)));

    // Paid in the frame that moves the stage on, so that no kill can come between the two.
    private List<RewardItem> AddStage()
    {
        TLog.Baby_Care_Volume_Clear(Data.currentStage);
        var rewards = GetPayableRewards(Data.currentStage++);
        if (Data.currentStage == MAX_STAGE && IsParticipateInBabyCare())
        {
            Data.isEarly = true;
            Rotation.EndTonight();
        }
        ItemManager.Instance.GetRewards(rewards, RewardSource, notify: true);
        return rewards;
    }
}
