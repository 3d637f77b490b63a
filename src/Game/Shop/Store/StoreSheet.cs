/*
 * Asks the player to buy or cancel one store product and reports the decision through the callback
 * in Data. OnOpen keeps the callback and fills the labels; the two buttons go through Leave, and
 * another way of closing ends in OnClose. Both take the callback with TakeAnswer, which empties
 * the field, so one opening gives at most one answer.
 */
namespace LumoGame;

/// <summary>The local store's question: buy or cancel. Whatever else closes it, cancels.</summary>
public sealed class StoreSheet : BaseDialog
{
    public sealed record Data(StoreProduct Product, Action<bool> Answer);

    public Label ProductName = null!, Price = null!;
    public LiveReward Goods = null!;
    public Node Parcel = null!;
    public Button ConfirmPurchase = null!, CancelPurchase = null!;

    private Action<bool>? answer;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        ConfirmPurchase.Clicked.Add(() => Leave(agreed: true));
        CancelPurchase.Clicked.Add(() => Leave(agreed: false));
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        (var product, answer) = (Data)userData!;
        var row = ShopManager.Instance.GetDRShopByPurchaseId(product.Id);
        var goods = row is null ? [] : ShopManager.Instance.GoodsOf(row);
        ProductName.Text = row is null ? product.Id : ShopManager.Instance.NameOf(row).ToLocalizedString();
        Price.Text = product.PriceText ?? "";
        Goods.RefreshUI(goods);
        Parcel.Active = goods.Count == 0;
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        // An answer is still held here only if no button took it. The refusal is handed to
        // ServiceClock instead of being called in the middle of closing.
        if (!isShutdown && TakeAnswer() is { } unanswered) ServiceClock.After(0, () => unanswered(false));
    }

    private void Leave(bool agreed)
    {
        // Taken before Close, so that OnClose finds null and does not report a refusal as well.
        var tell = TakeAnswer();
        Close(ignoreFade: true);
        tell?.Invoke(agreed);
    }

    private Action<bool>? TakeAnswer()
    {
        var taken = answer;
        answer = null;
        return taken;
    }
}
