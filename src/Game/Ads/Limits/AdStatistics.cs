/*
 * Keeps two advertisement counters directly in the app's store: each property reads its key when
 * asked and writes it when set, holding no copy here.
 */
namespace LumoGame;

/// <summary>Two saved counts of advertisements, on which no rule depends.</summary>
[StandsReady]
public sealed class AdStatistics : TSingleton<AdStatistics>
{
    private const string IconKey = "Withdraw_Icon_Ad_Count", RewardKey = "Reward_Ad_Count";

    private AdStatistics() { }

    public int WithdrawIconAdCount { get => Store.GetInt(IconKey); set => Store.SetInt(IconKey, value); }

    public int RewardAdCount { get => Store.GetInt(RewardKey); set => Store.SetInt(RewardKey, value); }

    private static Store Store => App.Current.Store;
}
