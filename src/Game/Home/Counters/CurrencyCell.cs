namespace LumoGame;

/// <summary>Shows how much the player has of one currency, and follows every change while it is shown.</summary>
public abstract class CurrencyCell(int changeEvent) : EventView(changeEvent)
{
    public Label Txt = null!;

    /// <summary>While it is off, the old number stays until the next change is told.</summary>
    public bool UpdateEveryEnable = true;

    protected abstract int Amount { get; }

    public void Show(int amount) => Txt.Text = $"{amount}";

    public override void Refresh() => Show(Amount);

    protected override void OnShown()
    {
        if (UpdateEveryEnable) Refresh();
    }
}

/// <summary>A counter whose plus leads to the shop, as long as there is one.</summary>
public abstract class ShopCurrencyCell(int changeEvent, int shopSource) : CurrencyCell(changeEvent)
{
    public Node? AddBtn;
    public bool PurchaseSuccessDialogEnterMutexQueue = true;

    protected override void OnCreated()
    {
        if (Get<Button>() is not { } button) return;
        button.Clicked.Add(OpenShop);
        if (!AddBtn.Alive() || !AddBtn.Active || IAPManager.IAPEnable) return;
        AddBtn.Active = button.Enabled = false;
        Txt.Node.OffsetMax += new Vector2(AddBtn.Width * .7f, 0);
    }

    private void OpenShop()
    {
        // A dialog's own counter leaves the looks alone: the diamonds may be wanted for one of them.
        if (Node.FindUp<MainPageUI>() is { } hub) hub.CloseSkinView();
        GameEntry.UI.OpenUIForm(UIFormType.ShopDialog, new ShopDialog.Data
        {
            source_type = shopSource,
            PurchaseSuccessDialogEnterMutexQueue = PurchaseSuccessDialogEnterMutexQueue,
        });
    }
}

public sealed class CoinCurrentCell() : ShopCurrencyCell(Constant.Event.UserDataCoinChangeNotify, shopSource: 106)
{
    protected override int Amount => ProxyManager.userProxy.Model.CoinCount;
}

public sealed class DiamondCurrentCell() : ShopCurrencyCell(Constant.Event.UserDataDiamondChangeNotify, shopSource: 1)
{
    protected override int Amount => ProxyManager.userProxy.Model.DiamondCount;
}

public sealed class CrystalCurrentCell() : CurrencyCell(Constant.Event.UserDataCrystalChangeNotify)
{
    protected override int Amount => ProxyManager.userProxy.Model.CrystalCount;
}

[StandsReady]
public sealed class MoneyCurrentCell() : CurrencyCell(Constant.Event.UserDataMoneyChangeNotify)
{
    protected override int Amount => ProxyManager.userProxy.Model.MoneyCount;
}
