namespace LumoGame;

/// <summary>Whoever takes the money. It answers through the listener, and never inside the call that asks.</summary>
public interface IStoreProvider
{
    /// <summary>Whether the platform can bring back what was bought on another device.</summary>
    bool CanRestore { get; }

    /// <summary>Something is paid for, and was not delivered yet.</summary>
    bool OwesGoods { get; }

    /// <summary>Starts what the store stands on; the callback comes however that ends.</summary>
    void InitializeCore(string environment, Action ended);

    /// <summary>Also delivers again every purchase that was not answered as complete.</summary>
    void Initialize(IStoreListener listener, IReadOnlyList<ProductDefinition> catalogue);

    StoreProduct? Find(string productId);

    void InitiatePurchase(StoreProduct product);

    void RestoreTransactions(Action<bool> ended);
}

public interface IStoreListener
{
    void OnInitialized();

    void OnInitializeFailed(string reason);

    /// <summary>The store's own screen has come up, or the player has paid on it and the store is at work.</summary>
    void OnStoreScreen(bool shown);

    PurchaseProcessingResult ProcessPurchase(PurchaseEventArgs purchase);

    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason, string message = "");
}

/// <summary>Tells whether the store has really written a purchase's receipt, for this product and price.</summary>
public interface IReceiptVerifier
{
    bool IsGenuine(PurchaseEventArgs purchase);
}

public enum PurchaseProcessingResult { Complete, Pending }

public enum PurchaseFailureReason
{
    PurchasingUnavailable, ExistingPurchasePending, ProductUnavailable, SignatureInvalid, UserCancelled,
    PaymentDeclined,
}

/// <summary>A product as the game lists it with the store.</summary>
public sealed record ProductDefinition(string Id, bool IsSubscription, decimal ListPrice);

/// <summary>A product as the store sells it in the player's country.</summary>
public sealed record StoreProduct(string Id, decimal Price, string? PriceText, string Currency, bool Available = true);

/// <summary>A payment that went through.</summary>
public sealed record PurchaseEventArgs(
    string productId, string TransactionId = "", decimal Price = 0, string Currency = "", string Receipt = "");

public sealed class StoreSettings
{
    public string Environment = "production";

    /// <summary>How the local store turns the table's dollars into its prices.</summary>
    public string Currency = "USD", Sign = "$";

    public decimal Rate = 1;

    /// <summary>None in a currency without cents.</summary>
    public int Decimals = 2;
}

public sealed partial class ServiceSettings
{
    public StoreSettings Store = new();
}
