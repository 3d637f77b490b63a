using System.Globalization;

namespace LumoGame;

// Rewards are written "3:100,2:5": id and amount. A wrong text throws a FormatException.
public sealed partial class ItemManager
{
    public const int FirstLevelWithPacks = 106;

    /// <summary>The player has come far enough for card packs.</summary>
    public static bool ShowsPacks => PuzzleMatchManager.CurrentLevel >= FirstLevelWithPacks;

    public static List<RewardItem> String2RewardList(string text) => [.. text.Split(',').Select(String2Reward)];

    public static RewardItem[] String2RewardArray(string text) => [.. String2RewardList(text)];

    public static RewardItem String2Reward(string text) =>
        text.Split(':') is [var id, var amount, ..]
            ? new RewardItem(Number(id), Number(amount))
            : throw new FormatException($"\"{text}\" is no reward.");

    /// <summary>One reward that may carry a text of its own: "3:100-abc".</summary>
    public static RewardItem String2RewardItem(string text)
    {
        if (text.Split(':', 2) is not [var id, var rest])
        {
            Log.Error("RewardItem String2RewardItem error:" + text);
            return new RewardItem();
        }
        var parts = rest.Split('-', 2);
        return new RewardItem(Number(id), Number(parts[0])) { ExtraInfo = parts.ElementAtOrDefault(1) ?? "" };
    }

    public static bool TryGetItem(string keyValue, out int id, out int num)
    {
        var parts = keyValue.Split(':');
        (id, num) = parts.Length == 2 ? (Number(parts[0]), Number(parts[1])) : (0, 0);
        return parts.Length == 2;
    }

    public static string RewardList2String(List<RewardItem>? rewards)
    {
        return string.Join(',', (rewards ?? []).Select(Write));

        static string Write(RewardItem reward)
        {
            var item = $"{reward.rewardID}:{reward.rewardNum}";
            return string.IsNullOrEmpty(reward.ExtraInfo) ? item : $"{item}-{reward.ExtraInfo}";
        }
    }

    /// <summary>The rewards of a text, each named after its picture; none for an empty text.</summary>
    public List<RewardItem>? HandleRewardStr(string? rewardStr)
    {
        if (string.IsNullOrEmpty(rewardStr)) return null;
        var rewards = String2RewardList(rewardStr);
        foreach (var reward in rewards) reward.rewardName = GetItem(reward.rewardID)?.IconM ?? "";
        return rewards;
    }

    /// <summary>Takes the card packs out while the player can't collect cards yet.</summary>
    public static void FilterRewards(List<RewardItem>? rewards)
    {
        if (!ShowsPacks) rewards?.RemoveAll(static reward => reward.IsPack());
    }

    public static List<RewardItem> NewRewardList(List<RewardItem> rewards) => [.. rewards];

    /// <summary>
    /// Adds the second list's amounts to the items of the first, which change thereby;
    /// items new to it are kept only with <paramref name="add"/>.
    /// </summary>
    [return: NotNullIfNotNull(nameof(list1)), NotNullIfNotNull(nameof(list2))]
    public static List<RewardItem>? MergeRewardList(List<RewardItem>? list1, List<RewardItem>? list2, bool add = true)
    {
        if (list1 is null || list2 is null) return list1 ?? list2;
        var merged = NewRewardList(list1);
        foreach (var reward in list2)
        {
            if (merged.Find(other => other.rewardID == reward.rewardID) is { } same) same.rewardNum += reward.rewardNum;
            else if (add) merged.Add(reward);
        }
        return merged;
    }

    public static bool IsOnlyHavePackReward(List<RewardItem>? rewards) =>
        rewards is { Count: > 0 } && rewards.TrueForAll(static reward => reward.IsPack());

    public static bool IsHaveNoPackReward(List<RewardItem>? rewards) =>
        rewards is { Count: > 0 } && !rewards.Exists(static reward => reward.IsPack());

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
