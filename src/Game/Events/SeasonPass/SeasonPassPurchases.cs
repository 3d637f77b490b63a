using static LumoGame.StaticShopItemID;

namespace LumoGame;

/// <summary>A pass brings the premium rewards that are reached; the upgrade brings its own.</summary>
public sealed class SeasonPassPurchases : IStoreProductRule, IProductKind
{
    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    public bool Includes(DRShop row) => row.Is(ShopType.pass);

    /// <summary>To an owner of the pass, the deluxe one comes as an upgrade.</summary>
    public bool HasUse(DRShop row) => row.Id == Deluxe_Pass_Up
        ? Pass is { IsPassPurchased: true, IsDeluxePassPurchased: false }
        : !Pass.IsPassPurchased;

    public List<RewardItem> GoodsOf(DRShop row) => row.Id == Pass_699 ? Pass.OpenedBy(crowns: 0)
        : row.Rewards().Concat(AmorelSeasonManager.DailyRewards).Concat(Pass.CoinsForCrownsBeyondLastGrade)
            .Concat(Pass.OpenedBy(AmorelSeasonManager.DELUXE_GIVE_CROWN)).Summed();

    public List<RewardItem>? RewardsOf(DRShop row) => !Includes(row) ? null
        : row.Id == Deluxe_Pass_Up ? row.Rewards()
        : Pass.GetVipRewardsWhichCouldClaim();

    public void OnGranted(DRShop row)
    {
        if (Includes(row)) TLog.Pass_Buy_Success(Pass.CurrentCycleCount, row.Price);
        if (row.Id is not (Pass_699 or Deluxe_Pass999 or Deluxe_Pass_Up)) return;
        if (row.Id != Deluxe_Pass_Up) Pass.OnPurchasePassSuccess();
        if (row.Id != Pass_699) Pass.OnPurchaseDeluxePassSuccess();
        App.Current.Post(() =>
        {
            // The pass's screen first lets the crowns fly.
            if (AmorelSeasonUI.Instance is null) Pass.ShowCrownCoins(isLate: true);
            if (row.Id == Pass_699) EventManager.Instance.NotifyEvent(Constant.Event.FantasyPassInfoUpdate);
            EventManager.Instance.NotifyEvent(Constant.Event.FantasyPassPurchasedStatusChanged);
        });
    }
}
