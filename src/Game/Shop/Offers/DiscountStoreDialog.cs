/*
 * Sells the first of ShopManager's special packs. OnOpen and OnBoughtLate both go through
 * OfferFirst, which fetches the list anew, fills the panel with its first row, or closes the
 * dialog if the list is empty. A tap on the price goes to IAPManager, and after payment the
 * callback closes the form and raises SalesDialogPurchased.
 */
namespace LumoGame;

/// <summary>Offers the first special pack that is still to be had.</summary>
public sealed class DiscountStoreDialog : PanelDialog<DiscountStoreDlgPanel>
{
    public sealed record Data(int SourceType, bool countTimes, Action? closeAction = null);

    private const string ShownKey = "discount_has_shown";
    private const int Impression = 9;

    private Data data = new(0, false);

    /// <summary>It opens by itself only once.</summary>
    public static bool HasShown
    {
        get => GameEntry.Setting.GetBool(ShownKey);
        set => GameEntry.Setting.SetBool(ShownKey, value);
    }

    public override void OnBoughtLate() => OfferFirst();

    protected override void OnOpen(object? userData)
    {
        data = userData as Data ?? new Data(0, false);
        base.OnOpen(userData);
        // The count and the logs come after this check and OfferFirst needs the panel, so a dialog
        // without one does none of it.
        if (!Panel.Alive()) return;
        if (data.countTimes) PurchaseGuideHelper.Instance.AddShowTimeCount();
        if (OfferFirst() is not { } model) return;
        TLog.sale_popup("show", model.PurchaseId, data.SourceType, null);
        TLog.store_impression(Impression);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // Taken before the base call, so the action that runs is the one this opening was given.
        var closed = data.closeAction;
        base.OnClose(isShutdown, userData);
        if (!isShutdown) closed?.Invoke();
    }

    private DRShop? OfferFirst()
    {
        if (ShopManager.Instance.SpecialItemPacks().FirstOrDefault() is { } model)
        {
            Panel.UpdateContent(model, () => Buy(model));
            return model;
        }
        Close(ignoreFade: true);
        return null;
    }

    private void Buy(DRShop model) => IAPManager.Instance.BuyProductID(model.PurchaseId, static _ =>
    {
        GameEntry.UI.CloseUIForm(UIFormType.DiscountStoreDialog);
        EventManager.Instance.NotifyEvent(Constant.Event.SalesDialogPurchased);
    }, data.SourceType);
}
