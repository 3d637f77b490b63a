namespace LumoGame;

public static class RewardSums
{
    public static int AmountOf(this IEnumerable<RewardItem> rewards, int itemId) =>
        rewards.Where(reward => reward.rewardID == itemId).Sum(static reward => reward.rewardNum);

    /// <summary>One new reward for each item, in the order in which the items first come.</summary>
    public static List<RewardItem> Summed(this IEnumerable<RewardItem> rewards) =>
    [
        .. from reward in rewards
           group (long)reward.rewardNum by reward.rewardID into amounts
           let sum = Math.Min(int.MaxValue, amounts.Sum())
           select new RewardItem(amounts.Key, (int)sum),
    ];
}
