/*
 * Shows the present phase's offer in the hub with its picture, remaining time, discount and red
 * dot, and opens its dialog on a tap. Fill reads everything afresh from VibeThemeManager, and the
 * events in RefreshedBy call for that after a purchase or a shop update. The dot has two sources:
 * a bundle or gift that waits, and the balloon's advertisement.
 */
using static LumoGame.VibeThemeManager;

namespace LumoGame;

/// <summary>The hub's way to whichever offer the present phase holds.</summary>
public sealed class VibeGiftEntry : EventEntry<VibeGiftEntry>
{
    private const string Placement = AdsTuKey.AD_comb_pack_free;

    /// <summary>One for each look of the theme pack.</summary>
    public Sprite[] vibeSprites = [];

    /// <summary>For the double, the all-in-one and the expansion gift.</summary>
    public Sprite[] giftSprites = [];

    public Label vibeOffText = null!;

    /// <summary>
    /// CanOpenDialog also holds while a free gift is owed, so a paid double gift keeps its entry
    /// until the second half is taken.
    /// </summary>
    protected override bool IsShown => IAPManager.IAPEnable && Gifts.CanOpenDialog();

    protected override int[] RefreshedBy => [Constant.Event.SalesDialogPurchased, Constant.Event.UpdateShopInfo];

    private static VibeThemeManager Gifts => VibeThemeManager.Instance;

    protected override void Fill()
    {
        var type = (GiftType)Gifts.GetNowGiftType();
        // giftSprites has no picture for the theme pack, so the index is shifted: DoubleGift gives
        // 0 and ExpansionGift 2.
        var picture = type == GiftType.VibeGift ? vibeSprites[Gifts.GetPos()] : giftSprites[type - GiftType.DoubleGift];
        View.ShowPicture(picture, picture);
        View.ShowTime(static () => (Gifts.themeEndTime - TimeUtils.Now).TotalSeconds);
        vibeOffText.ShowMark(ShopManager.Instance.VibeThemePack()?.DiscountStringEntrance ?? "");
        var waits = Gifts.NeedOpenDialog() || type == GiftType.ExpansionGift && ExpansionGiftDialog.hasRedDot;
        View.Show(new EntryState(Dot: waits || CanShowVibeRedDot()));
    }

    protected override void OnClick()
    {
        Gifts.TryOpenDialog();
        // The tag is stored under the phase number and must precede Refresh, which works out the
        // dot again.
        if (View.Dot.Active) AdRoasManger.Instance.AddShownRedDotTag(Placement, Gifts.VibeThemePhase);
        Refresh();
    }

    private static bool CanShowVibeRedDot() =>
        AdRoasManger.Instance.CanShowRedDot(Placement, Gifts.VibeThemePhase)
        && AdRoasManger.Instance.CanShowAd(Placement, Gifts.GetNowGiftType());
}
