using System.Globalization;
using Merge;

namespace LumoGame;

// What the tasks pay, one reward at a time or all at once. Each is marked before it is granted.
public sealed partial class DodOvavMergePassManager
{
    public const string ClaimRewardSource = "DodOvavMergePassReward";

    /// <summary>Whoever hears of a grant must not begin another.</summary>
    private bool isClaiming;

    /// <summary>One of the two rewards of a task.</summary>
    private readonly record struct Side(DRDodOvavMergePassReward Task, bool Premium)
    {
        public string Reward => Premium ? Task.PremiumReward : Task.FreeReward;
    }

    public bool IsClaimed(int floorId, int taskId, bool premium) =>
        IsPassActive(floorId) && Claimed(premium).Contains(taskId);

    public bool CanClaimReward(int floorId, int taskId, bool premium) => Claimable(floorId, taskId, premium).Any();

    /// <summary>What the premium row pays at once, for the tasks that are done.</summary>
    public List<RewardItem> PremiumRewards(int floorId) =>
        AddUp(Tasks(floorId).Where(task => IsTaskCompleted(floorId, task.Id))
            .Select(static task => new Side(task, Premium: true)).Where(static side => side.Reward.Length > 0)) ?? [];

    public int GetClaimableRewardCount(int floorId) => Claimable(floorId).Count();

    public bool TryClaimReward(int floorId, int taskId, bool premium, [NotNullWhen(true)] out RewardItem? reward)
    {
        reward = Claim(floorId, Claimable(floorId, taskId, premium), out var rewards) ? rewards[0] : null;
        return reward is not null;
    }

    public bool TryClaimAllRewards(int floorId, out List<RewardItem> rewards) =>
        Claim(floorId, Claimable(floorId), out rewards);

    /// <summary>Comes just before the store opens, and takes what was left.</summary>
    public bool TryClaimFinalRewards(int floorId, out List<RewardItem> rewards)
    {
        rewards = [];
        return Mall.IsCurrentMaxProgress() && TryClaimAllRewards(floorId, out rewards);
    }

    /// <summary>
    /// Above the last floor there is no next pass for a purchase that comes late. What was done there is paid at once.
    /// </summary>
    private bool TryPayLastPass(Action<List<RewardItem>>? granted)
    {
        if (!Mall.HasCompletedAllReleasedFloors() || Record.hasPurchasePremium) return false;
        var done = Tasks(Record.currentFloorId).Where(task => Record.hasCompletedIdList.Contains(task.Id));
        if (!Claim(Record.currentFloorId, done.Select(static task => new Side(task, Premium: true)), out var rewards))
            return false;
        granted?.Invoke(rewards);
        return true;
    }

    private static bool CanReceive(RewardItem reward)
    {
        switch (reward.rewardID)
        {
            case Constant.Item.Coin:
                return reward.rewardNum <= int.MaxValue - ProxyManager.userProxy.Model.CoinCount;
            case Constant.Item.MergeGiftBox:
                return reward.rewardNum <= int.MaxValue - MergeManager.Instance.GiftBoxCount;
            default:
                Log.Error($"Merge Pass 单格领取暂不支持奖励物品 {reward.rewardID}。");
                return false;
        }
    }

    /// <summary>The rewards, each item once; none if a text is wrong or a sum too large.</summary>
    private static List<RewardItem>? AddUp(IEnumerable<Side> sides)
    {
        var sums = new Dictionary<int, long>();
        foreach (var side in sides)
        {
            if (side.Reward.Split(':') is not [var item, var count]) return null;
            if ((Number(item), Number(count)) is not (var id and > 0, var amount and > 0)) return null;
            sums[id] = sums.GetValueOrDefault(id) + amount;
        }
        return sums.Values.Any(static sum => sum > int.MaxValue)
            ? null
            : [.. sums.Select(static sum => new RewardItem(sum.Key, (int)sum.Value))];

        static int Number(string text) =>
            int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    private List<int> Claimed(bool premium) =>
        premium ? Record.hasClaimedPremiumRewardIdList : Record.hasClaimedFreeRewardIdList;

    private IEnumerable<Side> Claimable(int floorId, int taskId, bool premium) =>
        Claimable(floorId).Where(side => side.Task.Id == taskId && side.Premium == premium);

    private IEnumerable<Side> Claimable(int floorId) =>
        from task in CanClaimInFloor(floorId) ? Tasks(floorId) : []
        where Record.hasCompletedIdList.Contains(task.Id)
        from side in (Side[])[new(task, Premium: false), new(task, Premium: true)]
        where side.Reward.Length > 0 && (!side.Premium || Record.hasPurchasePremium)
            && !Claimed(side.Premium).Contains(task.Id)
        select side;

    private bool Claim(int floorId, IEnumerable<Side> wanted, out List<RewardItem> rewards)
    {
        rewards = [];
        if (isClaiming) return false;
        var sides = wanted.ToList();
        if (AddUp(sides) is not { Count: > 0 } sums || !sums.TrueForAll(CanReceive)) return false;
        isClaiming = true;
        try
        {
            foreach (var side in sides) Claimed(side.Premium).Add(side.Task.Id);
            saved!.Save();
            ItemManager.Instance.GetRewards(rewards = sums, ClaimRewardSource, notify: true);
            StateChanged?.Invoke(floorId);
            return true;
        }
        finally
        {
            isClaiming = false;
        }
    }
}
