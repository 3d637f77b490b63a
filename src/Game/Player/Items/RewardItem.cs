using System.Text.Json.Serialization;

namespace LumoGame;

/// <summary>One reward: an item and how many of it, for timed items how many seconds.</summary>
public sealed class RewardItem
{
    private static readonly int[] AddPrefixItems = [Constant.Item.Coin, Constant.Item.Diamond];

    public int rewardID;

    /// <summary>Finds the item when the id has none.</summary>
    public string rewardName = "";

    public int rewardNum;
    public string ExtraInfo = "";

    private DRItem? _DRItem;

    public RewardItem() { }

    public RewardItem(int id, int amount)
    {
        rewardID = id;
        rewardNum = amount;
    }

    [JsonIgnore]
    public DRItem? DRItem =>
        _DRItem ??= ItemManager.Instance.GetItem(rewardID) ?? ItemManager.Instance.GetItem(rewardName);

    [JsonIgnore] public int RewardType => DRItem?.Type ?? 1;

    [JsonIgnore] public bool IsTimed => RewardType == (int)ItemWayType.Time;

    /// <summary>The path of the item's picture.</summary>
    [JsonIgnore] public string RewardImg => DRItem?.IconM ?? "";

    /// <summary>"+100", "x3" or "1h30min".</summary>
    [JsonIgnore]
    public string RewardString =>
        DRItem is null ? ""
        : IsTimed ? ItemUtils.GetDurationTxt(rewardNum)
        : AddPrefixItems.Contains(rewardID) ? rewardNum.Gained()
        : rewardNum.Times();

    /// <summary>None for an unknown item.</summary>
    public Sprite? GetRewardSprite() => DRItem is { } row ? ItemManager.GetItemIcon(row.Id) : null;

    public RewardItem Copy() => (RewardItem)MemberwiseClone();

    public bool IsPack() => Constant.Item.ItemIdIsPack(rewardID);
}
