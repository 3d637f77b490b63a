namespace LumoGame;

[NotBuilt]
public sealed class ShopDialog : BaseDialog
{
    public sealed class Data
    {
        public int source_type;
        public bool PurchaseSuccessDialogEnterMutexQueue;
        public Action? PurchaseSuccessCloseAction;
    }
}
