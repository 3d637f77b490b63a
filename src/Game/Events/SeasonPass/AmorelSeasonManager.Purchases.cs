namespace LumoGame;

// The pass, the deluxe pass and its daily reward.
public sealed partial class AmorelSeasonManager
{
    public const int DELUXE_GIVE_CROWN = 50;
    public const string DELUXE_DAILY_COIN_REWARD = "3:100,108:1200", DailySource = "AmorelSeasonDailyReward";

    private const string DailyKey = "AmorelSeasonCanShowDeluxeDailyReward";
    private const string OverflowSource = "pass_deluxe_crown_overflow";
    private const int CoinsForCrown = 10;

    /// <summary>Granted for crowns beyond the last grade, and not shown yet.</summary>
    private List<RewardItem> crownCoins = [];

    public static List<RewardItem> DailyRewards => ItemManager.String2RewardList(DELUXE_DAILY_COIN_REWARD);

    public bool IsPassPurchased => stateData.has_buy_pass;

    public bool IsDeluxePassPurchased => stateData.has_buy_deluxe_pass;

    public DRShop? PassShopItem => ShopManager.Instance.GetDRShop(StaticShopItemID.Pass_699);

    public DRShop? DeluxePassShopItem => ShopManager.Instance.GetDRShop(StaticShopItemID.Deluxe_Pass999);

    public DRShop? UpDeluxePassShopItem => ShopManager.Instance.GetDRShop(StaticShopItemID.Deluxe_Pass_Up);

    public bool CanShowDeluxeDailyReward
    {
        get => GameEntry.Setting.GetBool(DailyKey);
        set
        {
            GameEntry.Setting.SetBool(DailyKey, value);
            Revision++;
        }
    }

    public bool DailyRewardWaits => IsDeluxePassPurchased && CanShowDeluxeDailyReward;

    /// <summary>After the last call a purchase brings every reached grade at once, before it only the first.</summary>
    private IEnumerable<AmorelSeasonGradeReward> BoughtAtOnce =>
        passRewards.Where(row => stateData.has_show_remind_popup ? row.IsReached : row.grade == 0);

    public List<RewardItem> GetVipRewardsWhichCouldClaim() =>
        MergeRewardListToMap(BoughtAtOnce.SelectMany(static row => row.pass_rewards));

    /// <summary>What the pass with so many more crowns adds to all that can be claimed without them.</summary>
    public List<RewardItem> OpenedBy(int crowns) => MergeRewardListToMap(passRewards
        .Where(static row => !row.pass_claim && !row.PassWaits)
        .Where(row => row.IsReached || row.total_crown_num <= CurrentCrown + crowns)
        .SelectMany(static row => row.pass_rewards));

    /// <summary>What the deluxe pass brings in place of crowns that no grade needs any more.</summary>
    public List<RewardItem> CoinsForCrownsBeyondLastGrade =>
        CrownsBeyondLastGrade > 0 ? [new(Constant.Item.Coin, CoinsForCrown * CrownsBeyondLastGrade)] : [];

    private int CrownsBeyondLastGrade => Math.Clamp(CurrentCrown + DELUXE_GIVE_CROWN - MaxCrown, 0, DELUXE_GIVE_CROWN);

    /// <summary>The shop has granted <see cref="GetVipRewardsWhichCouldClaim"/> in this frame.</summary>
    public void OnPurchasePassSuccess()
    {
        stateData.has_buy_pass = true;
        stateData.pass_claim_ids = [.. stateData.pass_claim_ids.Union(BoughtAtOnce.Select(static row => row.grade))];
        SavePassStateData();
    }

    public void OnPurchaseDeluxePassSuccess()
    {
        // An upgrade may be delivered only after its season has ended.
        stateData.has_buy_pass = true;
        stateData.has_buy_deluxe_pass = true;
        AddDeluxePassCrown();
    }

    /// <summary>Shows the coins that the deluxe pass has brought in place of crowns, once.</summary>
    /// <param name="isLate">They wait until the goods of the purchase have been seen.</param>
    public void ShowCrownCoins(bool isLate = false)
    {
        if (crownCoins.Count == 0) return;
        UIManager.ShowGranted(new PurchaseSuccessDialog.Data
        {
            rewardItems = crownCoins,
            rewardTitleStyle = PurchaseSuccessDialog.RewardTitleStyle.Congratulation,
        }, isLate: isLate);
        crownCoins = [];
    }

    /// <summary>The coins are going to fly.</summary>
    public List<RewardItem>? ClaimDeluxeDailyReward()
    {
        if (!DailyRewardWaits) return null;
        CanShowDeluxeDailyReward = false;
        var rewards = DailyRewards;
        ItemManager.Instance.GetRewards(rewards, DailySource);
        return rewards;
    }

    private void AddDeluxePassCrown()
    {
        crownCoins = CoinsForCrownsBeyondLastGrade;
        ItemManager.Instance.GetRewards(crownCoins, OverflowSource);
        AddCrownIfDataOutOfDate(DELUXE_GIVE_CROWN - CrownsBeyondLastGrade);
    }
}
