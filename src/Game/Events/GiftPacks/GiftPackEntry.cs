/*
 * Shows one active pack on the hub, with its picture, time and dot. Fill picks the newest, and
 * SetCurrentPurchaseId can put another in its place until the next Fill.
 */
namespace LumoGame;

/// <summary>The hub's way to the gift packs. It shows the newest, or the one that the player looked at last.</summary>
public sealed class GiftPackEntry : EventEntry<GiftPackEntry>
{
    public Sprite followUpPicture = null!, levelUpPicture = null!;
    public Label Txt_Level = null!;

    protected override bool IsShown => IAPManager.IAPEnable && Packs.GetActiveGiftPackIds().Count > 0;

    protected override int[] RefreshedBy => [Constant.Event.UpdateShopInfo];

    private static GiftPackManager Packs => GiftPackManager.Instance;

    public void SetCurrentPurchaseId(string purchaseId)
    {
        // An id that is unknown, no longer active or lost from the shop's table leaves the entry
        // as it was.
        if (Packs.GetGiftPackData(purchaseId) is not { IsActive: true, ShopData: { } row } pack) return;
        var levelUp = row.Is(ShopType.level_up_supply);
        var picture = levelUp ? levelUpPicture : followUpPicture;
        View.ShowPicture(picture, picture);
        View.ShowTime(() => pack.EndTime - TimeUtils.GetTimeStamp(true));
        View.Show(new EntryState(Dot: Packs.ShowRedDot(pack.ShopType)));
        Txt_Level.Text = levelUp ? $"{row.UnlockLevel}" : "";
    }

    /// <summary>
    /// Needs at least one active pack, which is what IsShown asks for.
    /// </summary>
    protected override void Fill() => SetCurrentPurchaseId(Packs.GetActiveGiftPackIds()[0]);

    protected override void OnClick()
    {
        // Cleared before Refresh, so that the dot is worked out from the new state.
        Packs.ClearRedDot();
        Refresh();
        GameEntry.UI.OpenUIForm(UIFormType.GiftPacksDialog);
    }
}
