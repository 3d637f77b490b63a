/*
 * Sells one floor for coins. OnOpen keeps the offer and shows its floor as locked by coins.
 * OnClickGo checks the purse, locks the dialog and lets the coins fly, and Commit then asks
 * DodOvavManager for the floor. Success closes the dialog and calls OnUnlocked; any other answer
 * makes it usable again.
 */
namespace LumoGame;

/// <summary>Offers the next floor for its price.</summary>
public sealed class DodOvavCoinUnlockFloorDialog : FloorOfferDialog
{
    private const int Purse = (int)MainPageUI.TopBarItemIndex.Coin;

    private DialogData? data;

    /// <param name="OnUnlocked">Called when it is bought and the dialog has gone.</param>
    public sealed record DialogData(DRDodOvavFloor Floor, Action? OnUnlocked);

    /// <summary>
    /// A missing offer or a negative UnlockCoin counts as 0, so -5 becomes 0.
    /// </summary>
    private int Price => Math.Max(0, data?.Floor.UnlockCoin ?? 0);

    protected override void OnOpen(object? userData)
    {
        data = userData as DialogData;
        base.OnOpen(userData);
        Show(data?.Floor, DodOvavFloorState.CoinLocked);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        data = null;
        base.OnClose(isShutdown, userData);
    }

    // The coins are taken when they have arrived, in the frame that gives the floor.
    protected override void OnClickGo()
    {
        if (ProxyManager.userProxy.Model.CoinCount < Price)
        {
            OfferCoins();
            return;
        }
        Usable = false;
        var buyer = data;
        if (UIManager.TryGetMainUITop(Purse, out var purse))
            TrailPlayUI.Instance.ShowTaskCoin(purse, Store.Gate.Coin, consume: true, () => Commit(buyer));
        else Commit(buyer);
    }

    private void Commit(DialogData? buyer)
    {
        // While the coins flew the dialog may have closed or taken another offer, and that one
        // must not be bought.
        if (data is null || data != buyer) return;
        var result = DodOvavManager.Instance.TryUnlockFloorWithCoin(data.Floor.Id);
        if (result == DodOvavFloorUnlockResult.Success)
        {
            Close(ignoreFade: true);
            // Called through buyer, since OnClose empties data.
            buyer.OnUnlocked?.Invoke();
            return;
        }
        Usable = true;
        if (result == DodOvavFloorUnlockResult.InsufficientCoin) OfferCoins();
    }

    private static void OfferCoins() =>
        UIManager.OpenNotEnoughCoinDialog(UIFormType.DodOvavCoinUnlockFloorDialog, isShowBottom: false);
}
