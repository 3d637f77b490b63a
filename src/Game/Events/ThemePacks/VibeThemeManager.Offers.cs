using static LumoGame.Constant.Item;

namespace LumoGame;

// What the present phase sells and gives.
public sealed partial class VibeThemeManager
{
    private const string FreeGiftSource = "doubleGiftFreeReward";
    private const int PurchaseSource = 5;

    public int GetNowGiftType() => (int)(Current?.giftType ?? GiftType.VibeGift);

    public bool CanBuyGift() => Current?.CanBuy() == true;

    public bool SellsNow(int shopId) => Current?.Sells(shopId) == true;

    public bool CanBuyNow(int shopId) => Current?.CanBuy(shopId) == true;

    public bool CanOpenDialog() => CanBuyGift() || NeedOpenDialog();

    public bool NeedOpenDialog() => Current?.OwesFreeGift() == true;

    public bool NeedOpenDialogOnLogin() => NeedOpenDialog();

    /// <summary>The row of the theme pack; -1 in the other phases.</summary>
    public int NowVibeShopId() => Current is { giftType: GiftType.VibeGift } phase ? phase.ShopIds(listB)[0] : -1;

    /// <summary>Opens the dialog of the present phase and gives its id; 0 if there is none.</summary>
    public int TryOpenDialog()
    {
        if (Current is not { } phase) return 0;
        var ids = phase.ShopIds(listB);
        DRShop[] rows = [.. ids.Select(ShopManager.Instance.GetByID).OfType<DRShop>()];
        if (rows.Length < ids.Length) return 0;
        var form = phase.giftType switch
        {
            GiftType.DoubleGift => UIFormType.DoubleGiftDialog,
            GiftType.AllGift => UIFormType.AllGiftDialog,
            GiftType.ExpansionGift => UIFormType.ExpansionGiftDialog,
            _ => UIFormType.VibeThemePackDialog,
        };
        GameEntry.UI.OpenUIForm(form, new ThemeOfferDialog.Data(phase, rows, themeEndTime, GetPos(), PurchaseSource));
        TLog.combine_pack_show((int)phase.giftType + 1, phase.giftIndex);
        return (int)form;
    }

    /// <summary>
    /// Books a purchase in the last phase that sold the row, which may have ended while the player paid.
    /// </summary>
    public void SuccPurchase(int id)
    {
        if ((Current?.Sells(id) == true ? Current : Phases.FindLast(phase => phase.Sells(id))) is not { } seller)
            return;
        seller.state = true;
        seller.subBuyGiftId = id;
        seller.receiveGiftCount = seller.giftType switch
        {
            GiftType.VibeGift => 0,
            // An earlier stage may come late.
            GiftType.ExpansionGift =>
                Math.Max(seller.receiveGiftCount, Array.IndexOf(seller.ShopIds(listB), id) + 1),
            _ => 1,
        };
        record.Save();
        TellChange();
    }

    /// <summary>Grants and shows the second half of a double gift that was bought; once.</summary>
    public void SuccessGainFreeGift(VibeThemData phase, Action? shown = null)
    {
        if (!phase.OwesFreeGift()) return;
        phase.receiveGiftCount = ThemeOffers.BothHalves;
        record.Save();
        UIManager.PopRewards("", FreeGiftSource, phase.FreeGift(), shown);
        TellChange();
    }

    /// <summary>A free gift is paid for, so it outlives its phase.</summary>
    public void PayLeftFreeGift()
    {
        if (Phases.Find(phase => phase.OwesFreeGift() && phase != Current) is { } left) SuccessGainFreeGift(left);
    }

    /// <summary>What the balloon gives for an advertisement.</summary>
    public List<RewardItem> GetFreeAdReward() => App.Current.Rules.Range(0, 3) switch
    {
        0 => [new(Diamond, 250)],
        1 => [new(Constant.Item.Coin, 200)],
        _ => [new(BoardColorBomb, 1), new(BoardRoundBomb, 1), new(BoardHorizontalBomb, 1)],
    };
}
