/*
 * Plays the part of a store on the device: it prices the catalogue, asks the player on a sheet and
 * hands the paid purchase to the listener. Initialize must come first, because it sets the
 * listener and fills the products that Find returns. A purchase then goes from InitiatePurchase
 * through Ask and Charge to Deliver. Charge saves it in the undelivered list, and only the
 * listener's answer Complete takes it out again, so an interrupted delivery is repeated at the
 * next Initialize.
 */
using System.Globalization;

namespace LumoGame;

/// <summary>
/// A store that takes no money. It asks on a sheet, and keeps each purchase until the game has called it complete.
/// </summary>
public sealed class LocalStore : IStoreProvider
{
    private const float PaymentSeconds = .5f;

    /// <summary>
    /// A saved list counts as sound only if each entry exists and names a product; delivery and the
    /// check for pending purchases rely on that id.
    /// </summary>
    private readonly Saved<List<PurchaseEventArgs>> undelivered =
        new("local_store_undelivered",
            isSound: static list => list.TrueForAll(static one => one?.productId is not null));

    private Dictionary<string, StoreProduct> products = [];
    private IStoreListener listener = null!;

    public bool CanRestore => false;

    public bool OwesGoods => undelivered.Value.Count > 0;

    public IReadOnlyList<PurchaseEventArgs> Undelivered => undelivered.Value;

    public void InitializeCore(string environment, Action ended) => ServiceClock.After(0, ended);

    public void Initialize(IStoreListener listener, IReadOnlyList<ProductDefinition> catalogue)
    {
        this.listener = listener;
        StandIns.Answer(Service.Store, state =>
        {
            // A failing store reports so and delivers nothing; what is owed stays saved.
            if (state == ServiceState.Failing)
            {
                listener.OnInitializeFailed(nameof(PurchaseFailureReason.PurchasingUnavailable));
                return;
            }
            // In other states the store still starts, but prices nothing, so Find has no product
            // to give on a first start. Two catalogue entries with the same id would throw here.
            if (state == ServiceState.Working) products = catalogue.Select(Priced).ToDictionary(static one => one.Id);
            listener.OnInitialized();
            // Owed purchases follow once the listener knows that the store is ready. The loop runs
            // over a copy because Deliver removes completed entries from the list.
            foreach (var purchase in undelivered.Value.ToArray()) Deliver(purchase);
        });
    }

    public StoreProduct? Find(string productId) => products.GetValueOrDefault(productId);

    /// <summary>
    /// A product that is paid for but not yet delivered can't be bought again until the listener
    /// has completed it.
    /// </summary>
    public void InitiatePurchase(StoreProduct product) => StandIns.Answer(Service.Store, state =>
    {
        if (state == ServiceState.Empty)
            listener.OnPurchaseFailed(product, PurchaseFailureReason.ProductUnavailable);
        else if (undelivered.Value.Exists(purchase => purchase.productId == product.Id))
            listener.OnPurchaseFailed(product, PurchaseFailureReason.ExistingPurchasePending);
        else
            Ask(product);
    });

    public void RestoreTransactions(Action<bool> ended) => ServiceClock.After(0, () => ended(false));

    private static StoreProduct Priced(ProductDefinition product)
    {
        var settings = ServiceSettings.Current.Store;
        // A list price of 4.99 at rate 0.9 is 4.491 and becomes 4.49 with two decimals. Exact
        // halves go to the even digit: at rate 150 without decimals, 748.5 becomes 748.
        var price = Math.Round(product.ListPrice * settings.Rate, settings.Decimals);
        var text = settings.Sign + price.ToString($"F{settings.Decimals}", CultureInfo.InvariantCulture);
        return new StoreProduct(product.Id, price, text, settings.Currency);
    }

    private void Ask(StoreProduct product)
    {
        listener.OnStoreScreen(true);
        var question = new StoreSheet.Data(product, agreed =>
        {
            if (agreed) Charge(product);
            else listener.OnPurchaseFailed(product, PurchaseFailureReason.UserCancelled);
        });
        // No sheet means no answer from the player, so the failure must be reported here or the
        // listener would wait for a result that never comes.
        if (GameEntry.UI.OpenUIForm(UIFormType.StoreSheet, question) is null)
            listener.OnPurchaseFailed(product, PurchaseFailureReason.PurchasingUnavailable);
    }

    // The purchase is saved in the frame of the tap: from here on it is owed, whatever becomes of this run.
    private void Charge(StoreProduct product)
    {
        // While the sheet was open, an earlier purchase may have brought the same.
        if (!ShopManager.Instance.HasUse(product.Id))
        {
            listener.OnPurchaseFailed(product, PurchaseFailureReason.ProductUnavailable);
            return;
        }
        // The state is looked up again, since it may have changed while the sheet was open.
        // Nothing has been saved yet, so a declined payment leaves nothing owed.
        if (StandIns.StateOf(Service.Store) is ServiceState.Failing or ServiceState.Empty)
        {
            listener.OnPurchaseFailed(product, PurchaseFailureReason.PaymentDeclined);
            return;
        }
        // The fresh transaction id tells this purchase from others of the same product, and the
        // receipt covers it, so it must be set before signing.
        var paid = LocalReceipts.Sign(new(product.Id, $"{Guid.NewGuid():N}", product.Price, product.Currency));
        undelivered.Change(list => list.Add(paid));
        listener.OnStoreScreen(false);
        // Delivery follows half a second later and ignores the store's state, because the purchase
        // is already paid.
        StandIns.Answer(Service.Store, _ => Deliver(paid), PaymentSeconds);
    }

    /// <summary>
    /// Any answer but Complete leaves the purchase in the list, so OwesGoods stays true and the
    /// same transaction comes again at the next Initialize. The listener must therefore expect
    /// repeats. Remove compares by value, and the transaction id makes it hit this purchase alone.
    /// </summary>
    private void Deliver(PurchaseEventArgs purchase)
    {
        if (listener.ProcessPurchase(purchase) == PurchaseProcessingResult.Complete)
            undelivered.Change(list => list.Remove(purchase));
    }
}
