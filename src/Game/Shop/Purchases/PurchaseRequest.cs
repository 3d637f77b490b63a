namespace LumoGame;

/// <summary>A screen's wish to buy. Its callbacks hear of this one purchase, and of no other.</summary>
public sealed record PurchaseRequest(string ProductId)
{
    public int sourceType { get; init; }

    /// <summary>Nobody waits for it: the store has brought it late, or after a kill.</summary>
    public bool IsUnasked { get; init; }

    /// <summary>Comes in the frame of the grant.</summary>
    public Action<string>? rewardedAction { get; init; }

    /// <summary>Lets the buyer's screen show the goods in its own way. It is asked in the frame of the grant.</summary>
    public Showing? Showing { get; init; }

    /// <summary>Hears the store's reason, or -1.</summary>
    public Action<int>? failAction { get; init; }

    /// <summary>The payment is on record.</summary>
    public Action<string>? DoubelVertifyBlock { get; init; }

    public Action? PurchaseSuccessDialogCloseAction { get; init; }

    public bool PurchaseSuccessDialogEnterMutexQueue { get; init; } = true;

    public bool PurchaseSuccessDialogAutoRemoveHighLight { get; init; } = true;
}
