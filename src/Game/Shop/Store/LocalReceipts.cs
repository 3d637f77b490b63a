/*
 * Gives a purchase a receipt and later tells whether the receipt still fits it. Sign and IsGenuine
 * both compute the same keyed hash over product, transaction, price and currency, so a change to
 * any of these makes the check fail. The key lies in the app's own storage and is shared by both.
 */
using System.Security.Cryptography;
using System.Text;

namespace LumoGame;

/// <summary>Signs the local store's purchases with a key that is made at first use, and checks them.</summary>
public sealed class LocalReceipts : IReceiptVerifier
{
    private const string KeyName = "local_store_key";
    private const int KeyLength = 64;

    public static PurchaseEventArgs Sign(PurchaseEventArgs purchase) => purchase with { Receipt = Signature(purchase) };

    /// <summary>
    /// A purchase without a transaction id or receipt fails before any hash is computed. Receipts
    /// of unequal length compare as false.
    /// </summary>
    public bool IsGenuine(PurchaseEventArgs purchase) => purchase is { Receipt: { } receipt, TransactionId.Length: > 0 }
        && CryptographicOperations.FixedTimeEquals(Bytes(receipt), Bytes(Signature(purchase)));

    private static string Signature(PurchaseEventArgs purchase)
    {
        var store = App.Current.Store;
        // Made only when absent: a new key would invalidate the receipts of purchases still
        // awaiting delivery.
        if (!store.Has(KeyName)) store.SetString(KeyName, RandomNumberGenerator.GetHexString(KeyLength));
        // The fixed culture and format give equal prices equal text, so 4.9 and 4.900 both sign as
        // 4.90.
        var signed = FormattableString.Invariant(
            $"{purchase.productId}\n{purchase.TransactionId}\n{purchase.Price:0.00##}\n{purchase.Currency}");
        return Convert.ToHexString(HMACSHA256.HashData(Bytes(store.GetString(KeyName)), Bytes(signed)));
    }

    private static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);
}
