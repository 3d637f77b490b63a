namespace LumoGame;

public sealed class PurchaseFailedDialog : BaseDialog
{
    public Button OkButton = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        OkButton.Clicked.Add(AnimaClose);
    }
}
