using static LumoGame.FortuneBoostPlanType;

namespace LumoGame;

/// <summary>For five days wins bring tokens, which climb fifteen steps. One purchase unlocks what they pay.</summary>
public sealed partial class FortuneBoostManager : MonoSingleton<FortuneBoostManager>, IActivity
{
    public const string Source = "FortuneBoost", LastChanceSource = "FortuneBoostLastChance";
    public const int PurchaseSource = 111;

    private const string FORTUNE_BOOST_DATA_KEY = "FortuneBoostData_SaveKey";
    private const float AnyPrice = .001f;

    /// <summary>Tokens of a won level by its difficulty.</summary>
    public static readonly IReadOnlyDictionary<int, int> levelTokenDict =
        new Dictionary<int, int> { [0] = 5, [1] = 10, [2] = 15 };

    private static readonly IReadOnlyDictionary<FortuneBoostPlanType, int> shopDict =
        new Dictionary<FortuneBoostPlanType, int> { [HighPrice] = 120, [MiddlePrice] = 121, [LowPrice] = 122 };

    private readonly Saved<FortuneBoostData> record = new(FORTUNE_BOOST_DATA_KEY, isSound: data =>
        Enum.IsDefined(data.fortuneBoostType) && data.itemList?.TrueForAll(item => item is not null) == true);

    private List<FortuneBoostDataItem>? list;

    public FortuneBoostData Data => record.Value;

    public bool WasBought => Data.hasPurchase;

    public bool HasCollectedMaxTokens => Data.collectedTokenNum >= Data.maxTokenNum;

    public int ReachedCount => GetItemListInTable().Count(IsReached);

    public bool IsTurnOver => !HasPlan || (WasBought
        ? HasGetAllReward() || Turns.IsTimeUp && HasGetAllRewardCanClaim()
        : Turns.IsTimeUp && !IsLastChanceDue);

    public bool IsLastChanceDue =>
        Turns.ShowFortuneBoostEntry && Turns.IsTimeUp && HasPlan && HasCollectedMaxTokens
        && !WasBought && !Data.hasShowLastBuyChance;

    public int StepCount => GetItemListInTable().Count;

    /// <summary>Diamonds and coins of all steps together.</summary>
    public List<RewardItem> PlanRewards => Sum(GetItemListInTable());

    /// <summary>Those of the steps that are reached: what a purchase pays at once.</summary>
    public List<RewardItem> ReachedRewards => Sum(GetItemListInTable().Where(IsReached));

    /// <summary>Those of the steps that lie ahead.</summary>
    public List<RewardItem> RewardsAhead => Sum(GetItemListInTable().Where(step => !IsReached(step)));

    private static FBAndPBManager Turns => FBAndPBManager.Instance;

    private bool HasPlan => GetItemListInTable().Count > 0;

    public bool HasPurchaseFortuneBoost() => WasBought;

    public bool HasThrowOneLevel() => level == 1;

    public bool IsReached(FortuneBoostDataItem step) => Data.collectedTokenNum >= step.needTokenNum;

    public bool IsClaimable(FortuneBoostDataItem step) => WasBought && IsReached(step) && !step.planItem.hasGetReward;

    public bool HasGetAllReward() => WasBought && GetItemListInTable().TrueForAll(step => step.planItem.hasGetReward);

    public bool HasGetAllRewardCanClaim() => WasBought && !GetItemListInTable().Exists(IsClaimable);

    public bool CanShowFortuneBoostEntry() =>
        Turns.Enable && Turns.ShowFortuneBoostEntry && !Turns.IsTimeUp && HasPlan && !HasGetAllReward();

    public DRShop? GetDRShop() => ShopManager.Instance.GetDRShop(shopDict[Data.fortuneBoostType]);

    /// <summary>The steps of this turn, without those that the table has lost.</summary>
    public List<FortuneBoostDataItem> GetItemListInTable() => list ??=
    [
        .. from item in Data.itemList
           join row in GameEntry.DataTable.Rows<DRFortuneBoost>() on item.id equals row.Id
           select new FortuneBoostDataItem(item, row.NeedTokens, ItemManager.String2RewardList(row.Reward)),
    ];

    public int GetLevelTokenNum(int planLevel) =>
        GetItemListInTable().Find(step => step.level == planLevel)?.needTokenNum ?? 0;

    public void StartActivity()
    {
        // Something is left only if the last turn was cut short, as by a lost record.
        Claim(notify: true);
        var tier = ChooseTier();
        var rows = GameEntry.DataTable.Rows<DRFortuneBoost>().Where(row => row.PriceType == (int)tier).ToList();
        list = null;
        record.Value = new FortuneBoostData
        {
            currentLevel = 1,
            fortuneBoostType = tier,
            hasPurchase = Data.unlocksNext,
            maxTokenNum = rows.LastOrDefault()?.NeedTokens ?? 0,
            activityCount = Data.activityCount,
            itemList = rows.ConvertAll(FortuneBoostPlanItem.Create),
            cycle = Data.cycle + 1,
        };
        record.Save();
        ResetHasData();
        Turns.SetActivityEndTime(TimeUtils.GetTimeStamp(true) + FBAndPBManager.FBDURATION * TimeUtils.DaySeconds);
    }

    public void EndActivity() => record.Change(data => data.activityCount++);

    public void AddTokenNum(int tokens) =>
        record.Change(data => data.collectedTokenNum = Math.Min(data.collectedTokenNum + tokens, data.maxTokenNum));

    public void UpdateCurrentLevel()
    {
        if (!HasPlan) return;
        var steps = GetItemListInTable();
        var next = (steps.Find(step => !IsReached(step)) ?? steps[^1]).level;
        if (HasCollectedMaxTokens || next > Data.currentLevel) CanShowRedPoint = CanShowMainAnima = true;
        record.Change(data => data.currentLevel = Math.Max(data.currentLevel, next));
    }

    public void PurchaseFortuneBoostSuccess() => record.Change(data => data.hasPurchase = true);

    /// <summary>
    /// Bought as a last chance or paid for behind the end of its turn, a plan has no ladder to claim from. It pays at
    /// once, and the call returns what that was.
    /// </summary>
    public List<RewardItem> PayLatePurchase()
    {
        Calendar.Instance.Look();
        if (Turns is { ShowFortuneBoostEntry: true, IsTimeUp: false }) return [];
        var rewards = Claim(source: LastChanceSource);
        record.Change(data => data.unlocksNext = rewards.Count == 0);
        Turns.SetActivityIntevralTime();
        return rewards;
    }

    /// <summary>Grants and marks one step, or all that can be claimed, and returns what they paid.</summary>
    public List<RewardItem> Claim(FortuneBoostDataItem? only = null, string source = Source, bool notify = false)
    {
        var steps = GetItemListInTable().FindAll(step => IsClaimable(step) && (only is null || step == only));
        if (steps.Count == 0) return [];
        foreach (var step in steps) step.planItem.hasGetReward = true;
        record.Save();
        var rewards = Sum(steps);
        ItemManager.Instance.GetRewards(rewards, source, notify);
        return rewards;
    }

    private static List<RewardItem> Sum(IEnumerable<FortuneBoostDataItem> steps) =>
        steps.SelectMany(step => step.rewardList).Summed();

    private FortuneBoostPlanType ChooseTier() => (Data.fortuneBoostType, WasBought) switch
    {
        _ when Data.activityCount < 1 => PiggyBankManager.Instance.HasPurchasePiggyBank() ? HighPrice
            : ShopManager.Instance.HadPasureLE(AnyPrice, out _) ? MiddlePrice
            : LowPrice,
        (LowPrice, true) => MiddlePrice,
        (MiddlePrice, false) => LowPrice,
        var (same, _) => same,
    };
}
