namespace LumoGame;

/// <summary>Offers the next floor for its price.</summary>
public sealed class DodOvavCoinUnlockFloorDialog : BaseDialog
{
    private const MainPageUI.TopBarItemIndex Purse = MainPageUI.TopBarItemIndex.Coin;

    public DodOvavFloor Store = null!;
    public Figure Keeper = null!;
    public Button Btn_Go = null!;

    private DialogData? data;
    private bool isPurseRaised;

    /// <param name="OnUnlocked">Called when it is bought and the dialog has gone.</param>
    public sealed record DialogData(DRDodOvavFloor Floor, Action? OnUnlocked);

    private int Price => Math.Max(0, data?.Floor.UnlockCoin ?? 0);

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Btn_Go.Clicked.Add(Buy);
    }

    protected override void OnOpen(object? userData)
    {
        data = userData as DialogData;
        base.OnOpen(userData);
        if (data is null)
        {
            Close(ignoreFade: true);
            return;
        }
        Store.Open(data.Floor, DodOvavFloorState.CoinLocked, DodOvavManager.DefaultProgress);
        MallFigures.Show(Keeper, MallFigures.KeeperOf(data.Floor.Id)?.Avatar ?? "");
    }

    protected override void OnDepthChanged(int uiGroupDepth, int depthInUIGroup)
    {
        base.OnDepthChanged(uiGroupDepth, depthInUIGroup);
        RaisePurse();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        if (isPurseRaised && !isShutdown) UIManager.HideMainUITop((int)Purse);
        (data, isPurseRaised) = (null, false);
        base.OnClose(isShutdown, userData);
    }

    private void RaisePurse()
    {
        if (data is not null && !isPurseRaised) isPurseRaised = UIManager.ShowMainUITop(Depth + 1, (int)Purse);
    }

    // The coins are taken when they have arrived, in the frame that gives the floor.
    private void Buy()
    {
        if (ProxyManager.userProxy.Model.CoinCount < Price)
        {
            OfferCoins();
            return;
        }
        Usable = false;
        RaisePurse();
        var buyer = data;
        if (UIManager.TryGetMainUITop((int)Purse, out var purse))
            TrailPlayUI.Instance.ShowTaskCoin(purse, Store.Gate.Coin, consume: true, () => Commit(buyer));
        else Commit(buyer);
    }

    private void Commit(DialogData? buyer)
    {
        if (data is null || data != buyer) return;
        var result = DodOvavManager.Instance.TryUnlockFloorWithCoin(data.Floor.Id);
        if (result == DodOvavFloorUnlockResult.Success)
        {
            Close(ignoreFade: true);
            buyer.OnUnlocked?.Invoke();
            return;
        }
        Usable = true;
        if (result == DodOvavFloorUnlockResult.InsufficientCoin) OfferCoins();
    }

    private static void OfferCoins() => UIManager.OpenNotEnoughCoinDialog(UIFormType.DodOvavCoinUnlockFloorDialog, isShowBottom: false);
}
