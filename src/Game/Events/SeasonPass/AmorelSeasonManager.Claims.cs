namespace LumoGame;

// Every claim grants and marks in one call, and answers whether there was anything to take.
public sealed partial class AmorelSeasonManager
{
    public const int COIN_BANK_NUM = 3000;
    public const string ClaimSource = "Pass", BankSource = "pass_coin_bank";

    /// <summary>It opens at the last grade, for whoever has paid.</summary>
    private bool CoinBankWaits => IsPassPurchased && !stateData.coin_bank_claimed && GetCoinBankProgress() >= 1;

    public bool ClaimFreeReward(int id, string source = ClaimSource) =>
        Row(id) is { FreeWaits: true } row && Pay(stateData.claim_ids, id, [row.free_reward!], source);

    /// <summary>The season may have ended while its advertisement was watched.</summary>
    public bool ClaimBonusReward(AmorelSeasonGradeReward row, string source = ClaimSource) =>
        row.BonusWaits && Pay(row.Season.bonus_claim_ids, row.grade, [row.bonus_reward!], source);

    public bool ClaimPassReward(int id) =>
        Row(id) is { PassWaits: true } row && Pay(stateData.pass_claim_ids, id, row.pass_rewards, ClaimSource);

    /// <summary>The coins that the bank has saved at that grade. It pays only when it is full.</summary>
    public int SavedAt(int grade) => COIN_BANK_NUM * grade / Math.Max(1, MaxGrade);

    public float GetCoinBankProgress() => MaxGrade > 0 ? Math.Min(1, (float)CurrentLevel / MaxGrade) : 0;

    /// <summary>The counter does not hear of these coins: they are going to fly.</summary>
    public List<RewardItem>? ClaimCoinBank()
    {
        if (!CoinBankWaits) return null;
        List<RewardItem> coins = [new(Constant.Item.Coin, COIN_BANK_NUM)];
        ItemManager.Instance.GetRewards(coins, BankSource);
        stateData.coin_bank_claimed = true;
        SavePassStateData();
        return coins;
    }

    /// <summary>What the end of the season hands out. Bonuses, the coin bank and the deluxe pass's day lapse.</summary>
    public List<RewardItem> GetUnclaimedRewards() => MergeRewardListToMap(passRewards.SelectMany(static row =>
        (row.PassWaits ? row.pass_rewards : []).Prepend(row.FreeWaits ? row.free_reward : null)));

    public bool IsRedPoint() => passRewards.Exists(static row => row.FreeWaits || row.PassWaits) || DailyRewardWaits;

    public bool NowCanGetADSOrFreeReward() => passRewards.Exists(static row => row.AnyWaits);

    /// <summary>How many rewards this player can still take this season, at once or by more crowns.</summary>
    public int GetCanReachRewardCount() => passRewards.Sum(static row => row.Untaken);

    private static List<RewardItem> MergeRewardListToMap(IEnumerable<RewardItem?> rewards) =>
        rewards.OfType<RewardItem>()
        .Where(static reward => ItemManager.Instance.GetItem(reward.rewardID) is not null)
        .Summed();

    private bool Pay(List<int> claimed, int grade, List<RewardItem> rewards, string source)
    {
        claimed.Add(grade);
        SavePassStateData();
        ItemManager.Instance.GetRewards(rewards, source, notify: true);
        EventNews.AchievedUnseen(Achievement.PassReward);
        return true;
    }
}
