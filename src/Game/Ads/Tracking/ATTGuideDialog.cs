/*
 * Shows the coins on offer and passes the player's click to ATTManager, which asks the platform.
 * The answer is read when the application resumes. The opener's callbacks are optional, and
 * opening with other data leaves them out.
 */
namespace LumoGame;

public sealed record ATTGuideDialogData(Action? OnClickStartBtn = null, Action? OnCloseAction = null);

/// <summary>Explains the platform's question about tracking before it is asked.</summary>
public sealed class ATTGuideDialog : BaseDialog
{
    private const string TextDescription = "30309";

    public Label numText = null!, desText = null!;
    public Button StartButton = null!;

    private ATTGuideDialogData? data;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        StartButton.Clicked.Add(OnClickStart);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as ATTGuideDialogData;
        TLog.ad_tracking_guide_imp();
        numText.Text = ATTManager.CoinCount.Times();
        desText.Text = TextDescription.ToLocalizedString(ATTManager.CoinCount);
    }

    protected override void OnAppPaused(bool paused)
    {
        base.OnAppPaused(paused);
        // Every resume comes through here; ReadAnswer ignores those without a waiting request.
        if (!paused) ATTManager.Instance.ReadAnswer();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        // Skipped at shutdown, so the opener's follow-up doesn't run while the game is being torn
        // down.
        if (!isShutdown) data?.OnCloseAction?.Invoke();
    }

    private void OnClickStart()
    {
        ATTManager.Instance.Request();
        data?.OnClickStartBtn?.Invoke();
    }
}
