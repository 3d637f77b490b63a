/*
 * Holds two entries, of which the first leads to the discount store. Its Pack is looked up at each
 * use, and picture, caption and ad placement follow from it, so they change with the shop's list.
 * It gives way when a feature offer replaces the sale.
 */
namespace LumoGame;

/// <summary>The hub's way to the discount store, in the look of the pack that is on offer.</summary>
public sealed class SaleGiftEntry : EventEntry<SaleGiftEntry>
{
    private const int FirstLevel = 19, Source = 1;

    protected override bool IsShown => IAPManager.IAPEnable && PuzzleMatchManager.CurrentLevel >= FirstLevel
        && !ShopManager.Instance.FeatureOffers.Any(static offer => offer.ReplacesSale) && Pack is not null;

    protected override int[] RefreshedBy => [Constant.Event.SalesDialogPurchased, Constant.Event.UpdateShopInfo];

    private static DRShop? Pack => ShopManager.Instance.SpecialItemPacks().FirstOrDefault();

    /// <summary>
    /// Goes by the product id, in lower case, while the dialog's panel goes by the currency reward;
    /// a coin pack needs both to look the same in either place. Without a pack this is false.
    /// </summary>
    private static bool OfCoins => Pack?.PurchaseId.Contains("coin") == true;

    private static string Placement => OfCoins ? AdsTuKey.AD_coin_pack_free : AdsTuKey.AD_gem_pack_free;

    protected override void Fill()
    {
        var picture = SpriteAtlasManager.Instance.GetSprite(
            AtlasID.AtlasHomeEntry, OfCoins ? "ui_entry_icon_sales_coin" : "ui_entry_icon_sales");
        View.ShowPicture(picture, picture);
        View.ShowCaption(ShopRowExtensions.Unescaped(Pack?.DiscountStringEntrance ?? ""));
        var ads = AdRoasManger.Instance;
        // The dot stands for the free advertisement gift, so it also needs an advertisement that
        // can be shown now.
        View.Show(new EntryState(Dot: ads.CanShowRedDot(Placement) && ads.CanShowAd(Placement)));
    }

    protected override void OnClick()
    {
        // The tag is stored before Refresh, so the refresh already finds it.
        if (View.Dot.Active) AdRoasManger.Instance.AddShownRedDotTag(Placement);
        Refresh();
        GameEntry.UI.OpenUIForm(UIFormType.DiscountStoreDialog, new DiscountStoreDialog.Data(Source, countTimes: false),
            isEnQueue: false);
    }
}

/// <summary>The place of a sale that a server announces; none does at present.</summary>
[StandsReady]
public sealed class SpecialGiftEntry : EventEntry<SpecialGiftEntry>
{
    protected override int[] RefreshedBy => [Constant.Event.GetCommonBootServerData];

    protected override void OnClick() => TLog.super_sale_entrance();
}
