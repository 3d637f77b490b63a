namespace LumoGame;

/// <summary>Toasts, veils and popups for everybody, and what is open now.</summary>
public static partial class UIManager
{
    private static UIComponent UI => GameEntry.UI;

    public static bool IsLoading => UI.GetUIForm(UIFormType.LoadingUI) is { } veil && veil.Node.ActiveInTree;

    public static void Toast(string toast)
    {
        if (TryGetUIForm<GlobalToast>(UIFormType.GlobalToast, out var shown)) shown.Show(toast);
        else UI.OpenUIForm(UIFormType.GlobalToast, toast);
    }

    public static void Toast(string? toast, object? arg0) => Toast(Format(toast, arg0));

    public static void ToastLocalized(string localizedKey) => Toast(localizedKey.ToLocalizedString());

    public static void ToastLocalized(string localizedKey, object? arg0) =>
        Toast(Format(localizedKey.ToLocalizedString(), arg0));

    private static string Format(string? format, object? arg0) =>
        format is null ? throw new FrameworkException("Format is invalid.") : string.Format(format, arg0);

    /// <summary>Covers the screen until it is closed, or for some seconds at most.</summary>
    public static void ShowLoading(bool dog, float duraing = float.MaxValue, Action? timeOutBlock = null) =>
        UI.OpenUIForm(UIFormType.LoadingUI, new LoadingUIData(dog, duraing, timeOutBlock));

    public static void CloseLoading() => UI.CloseUIForm(UIFormType.LoadingUI);

    /// <summary>Keeps taps away for some seconds.</summary>
    public static void BlockUser(float blockTime, Action? closeAction = null) =>
        UI.OpenUIForm(UIFormType.BlockUserDialog, new BlockUserDialog.BlockUserData(blockTime, closeAction));

    /// <summary>Keeps taps and exclusive dialogs away for some seconds.</summary>
    public static void BlockUserAndDialog(float blockTime, Action? openAction, Action? closeAction) =>
        MutexEmptyUI.StartMutex(openAction, closeAction, blockTime);

    /// <summary>
    /// Opens the shop for a price that the player can't pay. An opener with a follow-up gets the player back:
    /// once a purchase has brought enough, the shop closes and the follow-up runs.
    /// </summary>
    public static void OfferDiamonds(int price, ShopDialog.Data? shop = null)
    {
        if (shop?.PurchaseSuccessCloseAction is { } goOn)
        {
            shop.PurchaseSuccessCloseAction = () =>
            {
                if (!ProxyManager.userProxy.HasDiamonds(price)) return;
                UI.CloseUIForm(UIFormType.ShopDialog);
                // The diamonds are still on their way to the shop's counter; the opener's must not wait for that.
                EventManager.Instance.NotifyEvent(Constant.Event.UserDataDiamondChangeNotify);
                goOn();
            };
        }
        UI.OpenUIForm(UIFormType.ShopDialog, shop, isEnQueue: false);
    }

    public static void ShakePhone() => AndroidUtils.Instance.Vibrate();
}
