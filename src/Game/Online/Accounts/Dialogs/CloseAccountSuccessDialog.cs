namespace LumoGame;

/// <summary>Says that the account is gone, and begins the game again as after a fresh install.</summary>
public sealed class CloseAccountSuccessDialog : BaseDialog
{
    public Button btnGotIt = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        btnGotIt.Clicked.Add(() =>
        {
            Usable = false;
            GameStart.StartAfresh();
        });
    }
}
