namespace LumoGame;

public sealed class FortuneBoostData
{
    public int version = 1;
    public int collectedTokenNum;

    /// <summary>The step that the tokens are on their way to; the last one also when it is reached.</summary>
    public int currentLevel;

    public FortuneBoostPlanType fortuneBoostType = FortuneBoostPlanType.HighPrice;
    public int maxTokenNum;

    /// <summary>Turns that have ended.</summary>
    public int activityCount;

    public bool hasPurchase, hasShowLastBuyChance;

    /// <summary>It was paid for behind its end, when there was nothing to pay out: the next turn is unlocked.</summary>
    public bool unlocksNext;

    public List<FortuneBoostPlanItem> itemList = [];

    /// <summary>Turns that have begun; each has one free gift.</summary>
    public int cycle;
}

public sealed class FortuneBoostPlanItem
{
    public int version = 1;
    public int id, level;
    public bool hasGetReward;

    public static FortuneBoostPlanItem Create(DRFortuneBoost row) => new() { id = row.Id, level = row.Level };
}

/// <summary>A step of the plan, with what its row says.</summary>
public sealed record FortuneBoostDataItem(FortuneBoostPlanItem planItem, int needTokenNum, List<RewardItem> rewardList)
{
    public int level => planItem.level;
}
