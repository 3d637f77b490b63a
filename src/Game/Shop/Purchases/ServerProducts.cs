/*
 * Carries product data and the requests around it as plain objects with public fields. A product
 * answers questions about its content by asking its rewards, and each reward derives its kind from
 * the strings in way and type together with its amount or duration.
 */
using GameNet;

namespace LumoGame;

/// <summary>A product as a server describes it; dialogs also hand it to one another.</summary>
public sealed class IAPDataItemModel
{
    public int id, type, price_gain, purchase_num;
    public double price, contrast_price;
    public string purchase_id = "", gift_right_mark = "";
    public List<IAPRewardsItem> rewards = [], daily_rewards = [];

    public ServerLocalizationModel?
        name_localization, left_mark_localization, right_mark_localization, icon_right_mark_localization,
        gift_right_mark_localization, button_text_localization, button_subtext_localization, button_desc_localization;

    /// <summary>
    /// Looks at rewards alone; lives that come through daily_rewards do not count here.
    /// </summary>
    public bool ContainLifeReward() => rewards.Exists(static reward => reward.HasLifeReward);
}

/// <summary>One reward of such a product; its duration is in seconds.</summary>
public sealed record IAPRewardsItem(int id, string? type, int num, string? way, int duration, string? icon, int times)
{
    private const string TextMinutes = "30031";

    public bool HasCountReward => way == "count" && num > 0;

    /// <summary>
    /// A timed reward with a duration of zero counts as none, so HasLifeReward is false for it too.
    /// </summary>
    public bool HasTimeReward => way == "time" && duration > 0;

    public bool IsSubscriptReward => way == "privilege";

    public bool HasLifeReward => HasTimeReward && type == "energy";

    public string DurationTxt => ItemUtils.GetDurationTxt(duration);

    /// <summary>
    /// Whole minutes, with the rest dropped: 5400 seconds give "90 ", 90 seconds give "1 ".
    /// </summary>
    public string DurationMinText => TextMinutes.ToLocalizedString().Replace("{num}", $"{duration / 60} ");
}

[StandsReady]
public sealed class IAPBuyRequestModel : NetRequest
{
    public int item_id, scene, vip_subscription;
    public string language = "";
}

[StandsReady]
public sealed class IAPBuySyncRequestModel : NetRequest
{
    public int[] item_ids = [];
}
