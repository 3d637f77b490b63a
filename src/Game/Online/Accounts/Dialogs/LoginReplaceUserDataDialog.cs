namespace LumoGame;

/// <summary>To cancel is to keep the game on this device; to replace is to take the account's.</summary>
public sealed record LoginReplaceUserDataDialogData(int ServerCoinCount, int ServerDiamondCount, int ServerLevelCount,
    Action? CancelBlock, Action? ReplaceBlock);

/// <summary>
/// Asks which of two games goes on, and shows all that the other one would take along. Closed without an answer, it
/// changes nothing.
/// </summary>
public sealed class LoginReplaceUserDataDialog : BaseDialog
{
    public Label ServerLevelCount = null!, ServerCoinCount = null!, ServerDiamondCount = null!;
    public Label CurrentLevelCount = null!, CurrentCointCount = null!, CurrentDiamondCount = null!;
    public Button CancelBtn = null!, ReplaceBtn = null!;

    private LoginReplaceUserDataDialogData data = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        CancelBtn.Clicked.Add(() => Answer(data.CancelBlock));
        ReplaceBtn.Clicked.Add(() => Answer(data.ReplaceBlock));
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = (LoginReplaceUserDataDialogData)userData!;
        ServerLevelCount.Text = $"{data.ServerLevelCount}";
        ServerCoinCount.Text = $"{data.ServerCoinCount}";
        ServerDiamondCount.Text = $"{data.ServerDiamondCount}";
        var own = ProxyManager.userProxy.Model;
        CurrentLevelCount.Text = $"{PuzzleMatchManager.CurrentLevel}";
        CurrentCointCount.Text = $"{own.CoinCount}";
        CurrentDiamondCount.Text = $"{own.DiamondCount}";
    }

    private void Answer(Action? choice)
    {
        Close(true);
        choice?.Invoke();
    }
}
