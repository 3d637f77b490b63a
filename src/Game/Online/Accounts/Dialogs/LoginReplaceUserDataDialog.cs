namespace LumoGame;

/// <summary>To cancel is to keep the game on this device; to replace is to take the account's.</summary>
public sealed record LoginReplaceUserDataDialogData(int ServerCoinCount, int ServerLevelCount, Action? CancelBlock,
    Action? ReplaceBlock);

/// <summary>Asks which of two games goes on. Closed without an answer, it changes nothing.</summary>
public sealed class LoginReplaceUserDataDialog : BaseDialog
{
    public Label ServerLevelCount = null!, ServerCoinCount = null!, CurrentLevelCount = null!,
        CurrentCointCount = null!;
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
        CurrentLevelCount.Text = $"{PuzzleMatchManager.CurrentLevel}";
        CurrentCointCount.Text = $"{ProxyManager.userProxy.Model.CoinCount}";
    }

    private void Answer(Action? choice)
    {
        Close(true);
        choice?.Invoke();
    }
}
